using System.Numerics;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>What a visual painted, without the empty edges.</summary>
sealed class KeptBitmap(SKImage? image, SKPointI corner, Vector2 scale) : IDisposable
{
    public static KeptBitmap Empty(Vector2 scale) => new(null, default, scale);

    public bool IsDropped { get; private set; }

    /// <summary>None when nothing was painted.</summary>
    public SKImage? Image => image;

    /// <summary>Where the bitmap begins, in its own pixels from the upper left corner of the visual's rectangle.</summary>
    public SKPointI Corner => corner;

    /// <summary>Pixels for each canvas unit.</summary>
    public Vector2 Scale => scale;

    public bool IsOpaque { get; } = image?.AlphaType == SKAlphaType.Opaque;

    public long Bytes { get; } = image == null ? 0 : (long)image.Width * image.Height * 4;

    /// <summary>The number of the last picture that needed it.</summary>
    public long LastUse { get; set; }

    /// <summary>The visual that showed it last looks different now, so that it may never be needed again.</summary>
    public bool IsOutdated { get; set; }

    /// <summary>The part that it covers, in canvas units of the visual.</summary>
    public SKRect Area { get; } = image == null
        ? SKRect.Empty
        : new SKRect(corner.X / scale.X, corner.Y / scale.Y, (corner.X + image.Width) / scale.X, (corner.Y + image.Height) / scale.Y);

    public void Dispose()
    {
        IsDropped = true;
        image?.Dispose();
    }
}
