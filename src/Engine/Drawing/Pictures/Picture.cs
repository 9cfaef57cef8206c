using System.Drawing;
using SkiaSharp;

namespace Kelvo.Engine.Drawing.Pictures;

/// <summary>Something drawn that components show: art from a file, or pixels made in code.</summary>
public sealed class Picture : EngineObject
{
    readonly Lazy<Art>? art;
    readonly SKImage? pixels;
    readonly SKRect area;

    /// <param name="art">Read when the picture is first needed: most of those that files name are not seen for long, or ever.</param>
    internal Picture(string name, Lazy<Art> art)
    {
        Name = name;
        this.art = art;
    }

    Picture(string name, SKImage pixels)
    {
        Name = name;
        this.pixels = pixels;
        area = SKRect.Create(pixels.Width, pixels.Height);
    }

    SKRect Frame => art?.Value.Frame ?? area;

    SKRect Page => art?.Value.Page ?? area;

    /// <summary>By what name it was found; empty for pictures made in code.</summary>
    public string Name { get; }

    /// <summary>Its own size in canvas units.</summary>
    public SKSize Size => Frame.Size;

    /// <summary>Whether it draws beyond its size.</summary>
    internal bool Overhangs => Frame != Page;

    /// <param name="colours">Row by row from the upper left corner.</param>
    public static Picture FromPixels(int width, int height, ReadOnlySpan<SKColor> colours)
    {
        if (width < 1 || height < 1 || colours.Length != width * height)
            throw new ArgumentException($"{colours.Length} colours do not make a picture of {width} x {height}");

        using var bitmap = new SKBitmap(width, height, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        bitmap.Pixels = colours.ToArray();
        return new Picture("", SKImage.FromBitmap(bitmap));
    }

    /// <summary>Reads PNG, JPEG or WebP; none if the bytes are nothing of these.</summary>
    public static Picture? FromFile(ReadOnlySpan<byte> bytes, string name = "") =>
        SKImage.FromEncodedData(bytes) is { } image ? new Picture(name, image.ToRasterImage(ensurePixelData: true)) : null;

    /// <summary>For files of strangers: none if it isn't PNG or JPEG, or would take too much memory. That is known before it is unpacked.</summary>
    /// <param name="longestSide">In pixels.</param>
    public static Picture? FromStranger(byte[] bytes, int longestSide)
    {
        using var codec = SKCodec.Create(new MemoryStream(bytes));
        return codec is { EncodedFormat: SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg } && Math.Max(codec.Info.Width, codec.Info.Height) <= longestSide
            ? FromFile(bytes)
            : null;
    }

    /// <summary>A file of a part of it, measured in pixels from the upper left corner; none if nothing of it lies there. Only for pictures that are pixels.</summary>
    public byte[]? ToJpeg(Rectangle part)
    {
        const int Quality = 90;
        using var cut = pixels?.Subset(SKRectI.Intersect(pixels.Info.Rect, SKRectI.Create(part.X, part.Y, part.Width, part.Height)));
        using var file = cut?.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return file?.ToArray();
    }

    /// <summary>A file of the whole picture in the middle of a square.</summary>
    /// <param name="side">In pixels.</param>
    public byte[] ToPng(int side)
    {
        var scale = side / Math.Max(Size.Width, Size.Height);
        var (width, height) = (Size.Width * scale, Size.Height * scale);
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        Draw(surface.Canvas, SKRect.Create((side - width) / 2, (side - height) / 2, width, height));
        using var image = surface.Snapshot();
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    /// <summary>Takes the image over.</summary>
    internal static Picture FromImage(SKImage image) => new("", image);

    public override void Destroy()
    {
        if (!IsAlive)
            return;

        IsAlive = false;
        if (art is { IsValueCreated: true })
            art.Value.Orders.Dispose();
        pixels?.Dispose();
    }

    public void Draw(SKCanvas canvas, SKRect target) => Draw(canvas, Frame, target);

    /// <summary>Draws it where it stands on its sheet, with the whole sheet filling the target.</summary>
    internal void DrawOnPage(SKCanvas canvas, SKRect target) => Draw(canvas, Page, target);

    /// <summary>The part of the target that <see cref="DrawOnPage"/> draws on.</summary>
    internal SKRect AreaOnPage(SKRect target)
    {
        var drawn = art?.Value.Orders.CullRect ?? Page;
        var (x, y) = (target.Width / Page.Width, target.Height / Page.Height);
        return SKRect.Intersect(target, new SKRect(
            target.Left + (drawn.Left - Page.Left) * x, target.Top + (drawn.Top - Page.Top) * y,
            target.Left + (drawn.Right - Page.Left) * x, target.Top + (drawn.Bottom - Page.Top) * y));
    }

    /// <summary>Draws only a part, measured from the picture's upper left corner, so that it fills the target.</summary>
    internal void DrawPart(SKCanvas canvas, SKRect part, SKRect target)
    {
        canvas.Save();
        canvas.ClipRect(target);
        part.Offset(Frame.Location);
        Draw(canvas, part, target);
        canvas.Restore();
    }

    /// <summary>At one pixel for each unit.</summary>
    internal SKShader MakeShader()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(Size.Width), (int)MathF.Ceiling(Size.Height)));
        Draw(surface.Canvas, SKRect.Create(Size));
        using var image = surface.Snapshot();
        return image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Samplings.Smooth);
    }

    // Such as a picture of the whole game, for which the slower way takes several frames.
    static bool IsInItsOwnSize(SKMatrix toPixels, SKRect part, SKRect target) =>
        toPixels.MapRect(target) is var drawn && MathF.Abs(drawn.Width - part.Width) < 1 && MathF.Abs(drawn.Height - part.Height) < 1;

    void Draw(SKCanvas canvas, SKRect part, SKRect target)
    {
        if (!IsAlive || part.IsEmpty || target.IsEmpty)
            return;

        if (pixels != null)
        {
            canvas.DrawImage(pixels, part, target, IsInItsOwnSize(canvas.TotalMatrix, part, target) ? Samplings.Smooth : Samplings.Sharp);
            return;
        }

        canvas.Save();
        canvas.Translate(target.Left, target.Top);
        canvas.Scale(target.Width / part.Width, target.Height / part.Height);
        canvas.Translate(-part.Left, -part.Top);
        canvas.DrawPicture(art!.Value.Orders);
        canvas.Restore();
    }
}
