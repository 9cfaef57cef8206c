/*
 * Draws a rounded box on a Skia canvas as layers from back to front: glow or shadow, base, ink
 * outline, face, rim, shine and gloss. The constructor settles the geometry once from style, size
 * and sink; Paint and OpaqueArea both read it, so the reported opaque part follows the drawn face.
 * Apart from the face, a layer is skipped when its colour, width or strength leaves nothing to
 * see.
 */
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Paints the layers of a box, from its shadow to the sheen on its face.</summary>
sealed class BoxPainter
{
    /// <summary>
    /// Sigma of the blur. Reach allows three of them, 42 units, beyond which a Gaussian is
    /// practically invisible.
    /// </summary>
    const float Blur = 14;
    const float GlowReach = 14;
    const float ShadowDrop = 8;

    readonly SKCanvas canvas;
    readonly BoxStyle style;
    readonly SKRect body;
    readonly SKRect face;
    readonly float radius;

    // A face that lies on a base leaves the ink free; one without a base reaches under it.
    readonly float edge;

    /// <summary>
    /// Sinking moves the top down and leaves the bottom in place. With size 200 x 100, depth 10,
    /// outline 4 and a visible base, sink 0 gives a face from y 2 to 90, and sink 10 one from 12 to
    /// 98.
    /// </summary>
    public BoxPainter(SKCanvas canvas, BoxStyle style, SKSize size, float sink)
    {
        this.canvas = canvas;
        this.style = style;
        sink = Math.Clamp(sink, 0, style.Depth);
        body = new SKRect(0, sink, size.Width, size.Height);
        edge = style.Base.Alpha > 0 ? style.Outline / 2 : 0;
        face = new SKRect(edge, sink + edge, size.Width - edge, size.Height - MathF.Max(edge, style.Depth - sink));
        radius = RadiusOf(style, new SKSize(body.Width, body.Height), size.Height);
    }

    /// <summary>
    /// Without a radius in the style it is 34% of the height, up to 54: height 100 gives 34, height
    /// 200 gives 54. Half the shorter side of the body limits both cases.
    /// </summary>
    public static float RadiusOf(BoxStyle style, SKSize body, float height) =>
        Math.Min(style.Radius ?? Math.Min(height * .34f, 54), Math.Min(body.Width, body.Height) / 2);

    /// <summary>How far a box paints beyond its rectangle.</summary>
    public static float Reach(BoxStyle style, float glow) =>
        glow > 0 || style.Shadow.Alpha > 0 ? Blur * 3 + MathF.Max(GlowReach, style.Depth + ShadowDrop) : style.Outline;

    /// <summary>A part of the face that nothing shines through.</summary>
    public static SKRect OpaqueArea(BoxStyle style, SKSize size, float sink)
    {
        // Colours blended between opaque ones are opaque too, so one translucent colour is enough
        // to give up.
        if (!Array.TrueForAll(style.Face, colour => colour.Alpha == 255))
            return SKRect.Empty;

        // Only the geometry is read, so this painter needs no canvas, and Paint must not be called
        // on it.
        var painter = new BoxPainter(null!, style, size, sink);
        return painter.face.WithinCorners(painter.FaceRadius);
    }

    public void Paint(float lighter, float glow)
    {
        if (body.Width <= 0 || body.Height <= 0)
            return;

        // A glow replaces the shadow. The shadow does not depend on the sink, so it stays still
        // while the body goes down.
        if (glow > 0)
            PaintBlurred(SKRect.Inflate(body, GlowReach, GlowReach), radius + GlowReach, Faded(style.Glow, glow));
        else
            PaintBlurred(new SKRect(4, style.Depth + ShadowDrop, body.Right - 4, body.Bottom + style.Depth + 2), radius, style.Shadow);

        PaintShape(body, radius, style.Base);
        // Without an edge the ink goes over the border of the face; with one, the face starts
        // where the inner half of the line ends.
        if (edge == 0)
            PaintFace(lighter);
        PaintLine(body, radius, style.Ink, style.Outline);
        if (edge > 0)
            PaintFace(lighter);
        // A stroke is centred on its path, so half its width keeps the rim inside the face. Ink
        // that lies over the face pushes it further in: rim 4 and outline 6 without a base give 2
        // + 3 = 5.
        var rimDepth = style.RimWidth / 2 + (edge == 0 && style.Ink.Alpha > 0 ? style.Outline / 2 : 0);
        PaintLine(SKRect.Inflate(face, -rimDepth, -rimDepth), FaceRadius - rimDepth, style.Rim, style.RimWidth);
        PaintShine();
        PaintGloss();
    }

    /// <summary>
    /// Taking the inset off the radius keeps the corners of face and body concentric.
    /// </summary>
    float FaceRadius => MathF.Max(0, radius - edge);

    static SKColor Faded(SKColor colour, float strength) => colour.WithAlpha((byte)(colour.Alpha * Math.Clamp(strength, 0, 1)));

    static SKColor Mixed(SKColor colour, float white) => new(
        (byte)(colour.Red + (255 - colour.Red) * white), (byte)(colour.Green + (255 - colour.Green) * white),
        (byte)(colour.Blue + (255 - colour.Blue) * white), colour.Alpha);

    void PaintBlurred(SKRect shape, float corner, SKColor colour)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Blur);
        using var paint = new SKPaint { Color = colour, MaskFilter = blur, IsAntialias = true };
        if (colour.Alpha > 0)
            canvas.DrawRoundRect(shape, corner, corner, paint);
    }

    void PaintShape(SKRect shape, float corner, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        if (colour.Alpha > 0)
            canvas.DrawRoundRect(shape, corner, corner, paint);
    }

    void PaintLine(SKRect shape, float corner, SKColor colour, float width)
    {
        using var paint = new SKPaint { Color = colour, IsStroke = true, StrokeWidth = width, IsAntialias = true };
        // Skia draws a stroke of width 0 as a hairline, so that width has to be skipped here.
        if (colour.Alpha > 0 && width > 0)
            canvas.DrawRoundRect(shape, corner, corner, paint);
    }

    void PaintFace(float lighter)
    {
        var colours = Array.ConvertAll(style.Face, colour => Mixed(colour, lighter));
        // Stops count only if there is one for each colour; with null, Skia spreads the colours
        // evenly.
        var stops = style.Stops.Length == colours.Length ? style.Stops : null;
        using var gradient = SKShader.CreateLinearGradient(new SKPoint(0, face.Top), new SKPoint(0, face.Bottom), colours, stops, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = gradient, IsAntialias = true, IsDither = true };
        canvas.DrawRoundRect(face, FaceRadius, FaceRadius, paint);
    }

    void PaintShine()
    {
        var (width, down) = style.ShineShare > 0 ? (face.Height * style.ShineShare, face.Height * .27f) : (5, 16);
        using var paint = new SKPaint { Color = style.Shine, IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, IsAntialias = true };
        // The line runs between the round corners, so it needs a straight stretch there.
        if (style.Shine.Alpha > 0 && face.Width > radius * 2)
            canvas.DrawLine(face.Left + radius, face.Top + down, face.Right - radius, face.Top + down, paint);
    }

    void PaintGloss()
    {
        if (style.Gloss <= 0)
            return;

        var side = radius * .32f;
        var sheen = SKRect.Create(side, body.Top + 10, body.Width - side * 2, (face.Height + edge) * .36f);
        // Half the height is the limit, so that a flat sheen ends in half circles at most.
        var corner = MathF.Min(radius * .7f, sheen.Height / 2);
        SKColor[] colours = [Faded(SKColors.White, style.Gloss), Faded(SKColors.White, style.Gloss * .15f)];
        using var gradient = SKShader.CreateLinearGradient(new SKPoint(0, sheen.Top), new SKPoint(0, sheen.Bottom), colours, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = gradient, IsAntialias = true };
        canvas.DrawRoundRect(sheen, corner, corner, paint);
    }
}
