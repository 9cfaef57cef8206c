using Kelvo.Engine.Files;
using Kelvo.Engine.Text;
using SkiaSharp;
using Svg.Skia;

namespace Kelvo.Engine.Drawing.Pictures;

/// <summary>
/// The pictures of the asset folder, read when they are first asked for. "icons" is the whole file Sprites/icons.svg,
/// "icons#icon-gold" one group of it.
/// </summary>
public sealed class PictureStore
{
    const string Folder = "Sprites/";

    static readonly string[] PixelEndings = [".png", ".jpg", ".webp"];

    readonly AssetFolder assets;
    readonly Typesetting typesetting;
    readonly NamedAssets names;
    readonly Dictionary<string, Picture?> pictures = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, SKSvg> drawings = new(StringComparer.OrdinalIgnoreCase);

    public PictureStore(AssetFolder assets, Typesetting typesetting, DesignFiles files)
    {
        this.assets = assets;
        this.typesetting = typesetting;
        names = files.Assets;
        names.Add(Get);
        foreach (var ending in PixelEndings.Append(".svg"))
            files.Readers.Add(Folder, ending, address => Get(address[Folder.Length..]));
    }

    /// <summary>Bitmaps of pictures for whoever draws them anew in each frame.</summary>
    internal KeptPictures Kept { get; } = new();

    /// <summary>The picture of that name; a missing one gives one error line and a placeholder.</summary>
    public Picture Get(string name)
    {
        if (Find(name) is { } picture)
            return picture;

        return Replace(name, $"there is no picture \"{name}\"");
    }

    /// <summary>None if there is no such picture.</summary>
    public Picture? Find(string name)
    {
        if (!pictures.TryGetValue(name, out var picture) || picture is { IsAlive: false })
            pictures[name] = picture = Read(name);
        return picture;
    }

    Picture? Read(string name)
    {
        try
        {
            var mark = name.IndexOf('#');
            var file = mark < 0 ? name : name[..mark];
            if (FindFile(file, ".svg") is not { } path)
                return mark < 0 ? ReadPixels(name) : null;

            var drawing = ReadDrawing(path);
            var page = drawing.Picture!.CullRect;
            return mark < 0 ? new Picture(name, drawing.Picture, page, page) : CutOut(drawing, name, name[(mark + 1)..]);
        }
        catch (Exception error)
        {
            return Replace(name, $"the picture \"{name}\" cannot be read: {error.Message}");
        }
    }

    Picture Replace(string name, string fault)
    {
        names.Report<Picture>(name, fault, "a placeholder is shown");
        var placeholder = MissingPicture.Make(name);
        pictures[name] = placeholder;
        return placeholder;
    }

    string? FindFile(string name, string ending) => assets.Find(Folder + name, ending) ?? assets.Find(name, ending);

    SKSvg ReadDrawing(string path)
    {
        if (drawings.TryGetValue(path, out var drawing))
            return drawing;

        drawing = new SKSvg { Settings = { TypefaceProviders = [new FontsOfArt(typesetting)] } };
        if (drawing.Load(path) == null)
            throw new InvalidDataException($"{path} draws nothing");
        return drawings[path] = drawing;
    }

    Picture? ReadPixels(string name) =>
        PixelEndings.Select(ending => FindFile(name, ending)).FirstOrDefault(path => path != null) is { } found
            ? Picture.FromFile(File.ReadAllBytes(found), name) ?? throw new InvalidDataException("it is no picture")
            : null;

    static Picture? CutOut(SKSvg drawing, string name, string id)
    {
        if (!drawing.TryGetRetainedSceneNodeById(id, out var node) || node == null)
            return null;

        // Outlines and shadows lie outside the measured shapes, so more than those must be recorded.
        var bounds = ToRect(node.TransformedBounds);
        var margin = MathF.Max(bounds.Width, bounds.Height) / 4 + 40;
        bounds.Inflate(margin, margin);

        // A group is drawn in the space of the one around it, so that one's place on the page is added.
        var place = node.Parent == null ? SKMatrix.Identity : ToMatrix(node.Parent.TotalTransform);
        var own = place.Invert().MapRect(bounds);
        if (drawing.CreateRetainedSceneNodePicture(node, new ShimSkiaSharp.SKRect(own.Left, own.Top, own.Right, own.Bottom)) is not { } art)
            return null;

        using var recorder = new SKPictureRecorder();
        using var page = recorder.BeginRecording(bounds);
        page.Concat(place);
        page.DrawPicture(art);
        return new Picture(name, recorder.EndRecording(), FrameOf(node), drawing.Picture!.CullRect);
    }

    /// <summary>A group can say which rectangle counts as its own, data-frame="x y width height"; else its shapes do.</summary>
    static SKRect FrameOf(SvgSceneNode node)
    {
        if (node.Element?.CustomAttributes.TryGetValue("data-frame", out var written) is not true)
            return ToRect(node.TransformedBounds);

        var values = TextValues.Read<float[]>(written.Replace(' ', ','));
        return ToMatrix(node.TotalTransform).MapRect(SKRect.Create(values[0], values[1], values[2], values[3]));
    }

    static SKRect ToRect(ShimSkiaSharp.SKRect rect) => new(rect.Left, rect.Top, rect.Right, rect.Bottom);

    static SKMatrix ToMatrix(ShimSkiaSharp.SKMatrix matrix) =>
        new(matrix.ScaleX, matrix.SkewX, matrix.TransX, matrix.SkewY, matrix.ScaleY, matrix.TransY, 0, 0, 1);
}
