/*
 * Limits drawing to a mask's rectangle, which may have round corners, fading edges or the shape of
 * a picture. Enter and Leave work as a pair round the masked drawing: Enter saves the canvas and
 * clips it, and for soft or shaped masks opens a layer, whose opacity Leave then cuts down before
 * it restores. These two deal with this mask alone, while Bounds, FullySeen and Contains also take
 * in the outer clips.
 */
using System.Numerics;
using Kelvo.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>What a mask leaves visible.</summary>
sealed record MaskClip(Clip? Outer, Matrix3x2 ToWindow, Vector2 Corner, SKSize Size, Vector2 Softness, Vector2 Radius, Picture? Shape) : Clip
{
    public override bool IsRectangle => HasHardEdges && Radius == Vector2.Zero && FromCorner.IsUpright() && (Outer?.IsRectangle ?? true);

    public override SKRectI FullySeen
    {
        get
        {
            if (!HasHardEdges || !FromCorner.IsUpright())
                return SKRectI.Empty;

            // Without round corners this is the same rounding as in Enter, so both name the same
            // pixels. A radius of 10 at scale 2 takes 20 * .293 = 5.86 pixels off each side;
            // Inward then turns 0 to 100 into 7 to 93.
            var own = Radius == Vector2.Zero
                ? OwnBounds.Rounded()
                : OwnBounds.WithinCorners(MathF.Max(Radius.X, Radius.Y) * FromCorner.M11).Inward();
            return Outer == null ? own : SKRectI.Intersect(own, Outer.FullySeen);
        }
    }

    bool HasHardEdges => Softness == Vector2.Zero && Shape == null;

    /// <summary>From the upper left corner of the mask, y downwards, to window pixels.</summary>
    Matrix3x2 FromCorner => new Matrix3x2(1, 0, 0, -1, Corner.X, Corner.Y + Size.Height) * ToWindow;

    public override SKRect Bounds => Outer == null ? OwnBounds : SKRect.Intersect(OwnBounds, Outer.Bounds);

    SKRect OwnBounds => SKRect.Create(Size).MappedBy(FromCorner);

    /// <summary>
    /// The whole rectangle counts, whatever corners, fades or shape hide. A matrix that can't be
    /// inverted contains nothing.
    /// </summary>
    public override bool Contains(Vector2 windowPoint) =>
        (Outer?.Contains(windowPoint) ?? true)
        && Matrix3x2.Invert(FromCorner, out var toCorner)
        && SKRect.Create(Size).Contains(Vector2.Transform(windowPoint, toCorner).ToPoint());

    public void Enter(SKCanvas canvas)
    {
        canvas.Save();
        var matrix = FromCorner;
        if (matrix.IsUpright())
        {
            // Whole pixels keep the copying of bitmaps fast.
            var area = SKRect.Create(Size).MappedBy(matrix).Rounded();
            if (Radius == Vector2.Zero)
                canvas.ClipRect(area);
            else
                ClipRound(canvas, area, matrix.M11);
        }
        else
        {
            // A turned mask is clipped in its own units. The clip outlasts the matrix, which is
            // put back for what is drawn next.
            var before = canvas.TotalMatrix;
            canvas.Concat(matrix.ToSkia());
            ClipRound(canvas, SKRect.Create(Size), scale: 1);
            canvas.SetMatrix(before);
        }

        // The layer holds the masked drawing apart, so that DstIn in Leave doesn't erase what
        // already lies behind it.
        if (!HasHardEdges)
            canvas.SaveLayer();
    }

    public override void Leave(SKCanvas canvas)
    {
        if (!HasHardEdges)
        {
            canvas.Concat(FromCorner.ToSkia());
            FadeEdges(canvas, new SKPoint(Size.Width, 0), Softness.X / Size.Width);
            FadeEdges(canvas, new SKPoint(0, Size.Height), Softness.Y / Size.Height);
            if (Shape != null)
                CutOut(canvas, Shape);
            canvas.Restore();
        }

        canvas.Restore();
    }

    void ClipRound(SKCanvas canvas, SKRect area, float scale)
    {
        var (upper, lower) = (new SKPoint(Radius.X * scale, Radius.X * scale), new SKPoint(Radius.Y * scale, Radius.Y * scale));
        using var corners = new SKRoundRect();
        corners.SetRectRadii(area, [upper, upper, lower, lower]);
        canvas.ClipRoundRect(corners, antialias: true);
    }

    void FadeEdges(SKCanvas canvas, SKPoint along, float part)
    {
        // Written this way round it also turns away NaN, which 0 / 0 gives for a mask without
        // extent.
        if (!(part > 0))
            return;

        // The two fades meet in the middle at most, which keeps the gradient's stops in order:
        // softness 30 on a width of 40 gives .75, cut to .5.
        part = MathF.Min(part, .5f);
        using var shader = SKShader.CreateLinearGradient(default, along,
            [SKColors.Transparent, SKColors.White, SKColors.White, SKColors.Transparent], [0, part, 1 - part, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.DstIn };
        canvas.DrawRect(SKRect.Create(Size), paint);
    }

    void CutOut(SKCanvas canvas, Picture shape)
    {
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstIn };
        // Through a layer, DstIn also clears what the shape's drawing leaves untouched.
        canvas.SaveLayer(paint);
        shape.Draw(canvas, SKRect.Create(Size));
        canvas.Restore();
    }
}
