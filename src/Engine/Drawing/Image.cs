using System.Numerics;
using Kelvo.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

public enum ImageFit
{
    /// <summary>As large as fits into the rectangle, in the middle.</summary>
    Inside,
    /// <summary>As small as covers the rectangle; what stands out is cut off.</summary>
    Cover,
    /// <summary>Stretched to the rectangle.</summary>
    Stretch,
    /// <summary>For a part of a larger drawing: where it stands there, when the whole drawing fills the rectangle.</summary>
    OnPage,
}

/// <summary>Shows a picture in its node's rectangle.</summary>
public class Image : Visual
{
    Picture? picture;
    ImageFit fit;
    Vector2 slice;
    float grey;
    int repeats = 1;
    bool isPaintedAnew;
    SKColor silhouette;
    SKColor light = SKColors.White;

    public Picture? Picture { get => picture; set => RepaintIfNew(ref picture, value); }

    public ImageFit Fit { get => fit; set => RepaintIfNew(ref fit, value); }

    /// <summary>
    /// Width of the left and right, height of the upper and lower edge, in units of the picture: the edges keep their
    /// width while the rest is stretched.
    /// </summary>
    public Vector2 Slice { get => slice; set => RepaintIfNew(ref slice, value); }

    /// <summary>How much of its colour is gone: 0 to 1.</summary>
    public float Grey { get => grey; set => RepaintIfNew(ref grey, value); }

    /// <summary>Shows the picture as one flat shape in this colour. The more transparent it is, the more of the picture shines through.</summary>
    public SKColor Silhouette { get => silhouette; set => RepaintIfNew(ref silhouette, value); }

    /// <summary>Multiplies its colours like a tint, but is painted in: for what never changes, that costs no time in each picture.</summary>
    public SKColor Light { get => light; set => RepaintIfNew(ref light, value); }

    /// <summary>So often it stands side by side in the rectangle: a row of stars whose <see cref="Visual.FillAmount"/> counts them.</summary>
    public int Repeats { get => repeats; set => RepaintIfNew(ref repeats, Math.Max(1, value)); }

    /// <summary>For large drawings of flat colours that turn: painting them takes less time than turning all their pixels.</summary>
    public bool Anew { get => isPaintedAnew; set => Change(ref isPaintedAnew, value); }

    Picture? Shown => Material?.Picture ?? Picture;

    protected internal override bool IsPaintedAnew => isPaintedAnew;

    float Blur => Material?.Get<float>(Material.Blur) ?? 0;

    protected internal override SKRect PaintedArea(SKSize size) =>
        fit == ImageFit.OnPage && Shown is { } shown ? shown.AreaOnPage(SKRect.Create(size)) : base.PaintedArea(size);

    protected internal override float Overhang => (fit != ImageFit.OnPage && Shown is { Overhangs: true } ? 60 : 0) + 3 * Blur;

    protected internal override object? SharedLook => (Shown, fit, slice, grey, repeats, silhouette, light, Blur);

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        if (Shown is not { IsAlive: true } shown)
            return;

        using var filter = silhouette.Alpha > 0 ? SKColorFilter.CreateBlendMode(silhouette, SKBlendMode.SrcATop)
            : grey > 0 ? SKColorFilter.CreateColorMatrix(GreyMatrix(grey))
            : light != SKColors.White ? SKColorFilter.CreateBlendMode(light, SKBlendMode.Modulate)
            : null;
        using var blur = Blur > 0 ? SKImageFilter.CreateBlur(Blur, Blur) : null;
        using var paint = new SKPaint { ColorFilter = filter, ImageFilter = blur };
        var before = filter != null || blur != null ? canvas.SaveLayer(paint) : canvas.Save();

        for (var i = 0; i < repeats; i++)
            PaintOne(canvas, shown, SKRect.Create(size.Width / repeats * i, 0, size.Width / repeats, size.Height));

        canvas.RestoreToCount(before);
    }

    void PaintOne(SKCanvas canvas, Picture shown, SKRect target)
    {
        if (slice != Vector2.Zero)
        {
            PaintSlices(canvas, shown, target);
        }
        else if (fit == ImageFit.OnPage)
        {
            shown.DrawOnPage(canvas, target);
        }
        else
        {
            if (fit == ImageFit.Cover)
                canvas.ClipRect(target, antialias: true);
            shown.Draw(canvas, fit == ImageFit.Stretch ? target : Fitted(shown.Size, target, fit == ImageFit.Cover));
        }
    }

    protected static SKRect Fitted(SKSize size, SKRect target, bool covers)
    {
        var (x, y) = (target.Width / size.Width, target.Height / size.Height);
        var scale = covers ? MathF.Max(x, y) : MathF.Min(x, y);
        return SKRect.Create(target.MidX - size.Width * scale / 2, target.MidY - size.Height * scale / 2, size.Width * scale, size.Height * scale);
    }

    void PaintSlices(SKCanvas canvas, Picture shown, SKRect target)
    {
        // Edges that do not fit side by side shrink together.
        var shrink = MathF.Min(1, MathF.Min(target.Width / MathF.Max(1, slice.X * 2), target.Height / MathF.Max(1, slice.Y * 2)));
        var edge = slice * shrink;
        float[] fromX = [0, slice.X, shown.Size.Width - slice.X, shown.Size.Width];
        float[] fromY = [0, slice.Y, shown.Size.Height - slice.Y, shown.Size.Height];
        float[] toX = [target.Left, target.Left + edge.X, target.Right - edge.X, target.Right];
        float[] toY = [target.Top, target.Top + edge.Y, target.Bottom - edge.Y, target.Bottom];
        for (var y = 0; y < 3; y++)
        {
            for (var x = 0; x < 3; x++)
                shown.DrawPart(canvas, new SKRect(fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]), new SKRect(toX[x], toY[y], toX[x + 1], toY[y + 1]));
        }
    }

    static float[] GreyMatrix(float amount)
    {
        var (r, g, b, keep) = (.2126f * amount, .7152f * amount, .0722f * amount, 1 - amount);
        return
        [
            r + keep, g, b, 0, 0,
            r, g + keep, b, 0, 0,
            r, g, b + keep, 0, 0,
            0, 0, 0, 1, 0,
        ];
    }
}
