using Kelvo.Engine.Files;
using SkiaSharp;
using Svg.Skia;

namespace Kelvo.Engine.Drawing.Pictures;

/// <summary>
/// The pictures of the asset folder, read when they are first asked for. "Sprites/icons" is a whole file,
/// "Sprites/icons#icon-gold" one group of it.
/// </summary>
public sealed class PictureStore(AssetFolder assets, Log log)
{
    static readonly string[] PixelEndings = [".png", ".jpg", ".webp"];

    readonly Dictionary<string, Picture> pictures = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, SKSvg> drawings = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Bitmaps of pictures for whoever draws them anew in each frame.</summary>
    internal KeptPictures Kept { get; } = new();

    /// <summary>None for an empty address. A missing picture gives one error line and a placeholder.</summary>
    public Picture? Get(string address)
    {
        if (address == "")
            return null;

        if (!pictures.TryGetValue(address, out var picture) || !picture.IsAlive)
            pictures[address] = picture = Read(address);
        return picture;
    }

    Picture Read(string address)
    {
        try
        {
            if (ReadArt(address) is { } picture)
                return picture;

            log.Error($"{address}: no such picture; a placeholder is shown");
        }
        catch (Exception error)
        {
            log.Error($"{address}: the picture cannot be read: {error.Message}; a placeholder is shown");
        }

        return Placeholder.Make(address);
    }

    Picture? ReadArt(string address)
    {
        var mark = address.IndexOf('#');
        var file = mark < 0 ? address : address[..mark];
        if (assets.Find(file, ".svg") is not { } path)
            return mark < 0 ? ReadPixels(address) : null;

        if (!drawings.TryGetValue(file, out var drawing))
        {
            drawing = new SKSvg();
            if (drawing.Load(path) == null)
                throw new InvalidDataException("it draws nothing");
            drawings[file] = drawing;
        }

        var page = drawing.Picture!.CullRect;
        return mark < 0 ? new Picture(address, drawing.Picture!, page, page) : CutOut(drawing, address, address[(mark + 1)..]);
    }

    Picture? ReadPixels(string address) =>
        PixelEndings.Select(ending => assets.Find(address, ending)).FirstOrDefault(path => path != null) is { } found
            ? Picture.FromFile(File.ReadAllBytes(found), address) ?? throw new InvalidDataException("it is no picture")
            : null;

    static Picture? CutOut(SKSvg drawing, string address, string id)
    {
        if (!drawing.TryGetRetainedSceneNodeById(id, out var node) || node == null)
            return null;

        // Outlines and shadows lie outside the measured shapes, so more than those must be recorded.
        var bounds = node.TransformedBounds;
        var margin = MathF.Max(bounds.Width, bounds.Height) / 4 + 40;
        var recorded = new ShimSkiaSharp.SKRect(bounds.Left - margin, bounds.Top - margin, bounds.Right + margin, bounds.Bottom + margin);
        var art = drawing.CreateRetainedSceneNodePicture(node, recorded);
        return art == null ? null : new Picture(address, art, FrameOf(node), drawing.Picture!.CullRect);
    }

    /// <summary>A group can say which rectangle counts as its own, data-frame="x y width height"; else its shapes do.</summary>
    static SKRect FrameOf(SvgSceneNode node)
    {
        var bounds = node.TransformedBounds;
        if (node.Element?.CustomAttributes.TryGetValue("data-frame", out var written) is not true)
            return new SKRect(bounds.Left, bounds.Top, bounds.Right, bounds.Bottom);

        var values = TextValues.Read<float[]>(written.Replace(' ', ','));
        var matrix = node.TotalTransform;
        return new SKMatrix(matrix.ScaleX, matrix.SkewX, matrix.TransX, matrix.SkewY, matrix.ScaleY, matrix.TransY, 0, 0, 1)
            .MapRect(SKRect.Create(values[0], values[1], values[2], values[3]));
    }
}
