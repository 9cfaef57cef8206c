using Kelvo.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// Turns one picture into another, both in the same place: faces that change their expression. While it is not
/// blending it is an ordinary image.
/// </summary>
public sealed class CrossFade : Image
{
    // Two faces are never seen at once, for two pairs of eyes look like a fault. The head nods a little as it changes.
    const float Nod = .03f;

    Picture? from;
    Picture? to;
    SKColor blendTint = SKColors.White;
    float fade;
    bool isBlending;

    /// <summary>On: <see cref="From"/> and <see cref="To"/> are shown; off: the image's own picture.</summary>
    public bool IsBlending { get => isBlending; set => RepaintIfNew(ref isBlending, value); }

    public Picture? From { get => from; set => RepaintIfNew(ref from, value); }

    public Picture? To { get => to; set => RepaintIfNew(ref to, value); }

    /// <summary>0 shows the first picture, 1 the second.</summary>
    public float Fade { get => fade; set => RepaintIfNew(ref fade, Math.Clamp(value, 0, 1)); }

    /// <summary>Multiplies both while blending; black makes a silhouette.</summary>
    public SKColor BlendTint { get => blendTint; set => RepaintIfNew(ref blendTint, value); }

    protected internal override bool IsPaintedAnew => isBlending && fade is > 0 and < 1;

    protected internal override float Overhang => isBlending ? 0 : base.Overhang;

    protected internal override object? SharedLook => isBlending ? (from, to, fade, blendTint, Silhouette) : base.SharedLook;

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        if (!isBlending)
        {
            base.Paint(canvas, size);
            return;
        }

        using var tint = Silhouette.Alpha > 0
            ? SKColorFilter.CreateBlendMode(Silhouette, SKBlendMode.SrcATop)
            : SKColorFilter.CreateBlendMode(blendTint, SKBlendMode.Modulate);
        using var whole = new SKPaint { ColorFilter = tint };
        canvas.SaveLayer(whole);
        if (from == null || to == null)
        {
            Add(canvas, size, from, 1 - fade);
            Add(canvas, size, to, fade);
        }
        else
        {
            canvas.Scale(1, 1 - Nod * MathF.Sin(MathF.PI * fade), 0, size.Height);
            Add(canvas, size, fade < .5f ? from : to, 1);
        }
        canvas.Restore();
    }

    void Add(SKCanvas canvas, SKSize size, Picture? picture, float strength)
    {
        if (picture == null || strength <= 0)
            return;

        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * strength)) };
        World.Pictures.Kept.Draw(canvas, picture, Fitted(picture.Size, SKRect.Create(size), Fit == ImageFit.Cover), paint);
    }
}
