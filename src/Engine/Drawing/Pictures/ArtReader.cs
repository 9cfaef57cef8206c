using System.Xml;
using Kelvo.Engine.Files;
using Kelvo.Engine.Text;
using SkiaSharp;
using Svg.Skia;

namespace Kelvo.Engine.Drawing.Pictures;

/// <summary>Reads drawings and single groups of them from SVG files.</summary>
sealed class ArtReader(Typesetting typesetting)
{
    readonly Dictionary<string, SKSvg> drawings = [];
    readonly Dictionary<string, string> texts = [];

    /// <summary>Whether the file names such a group. That is known long before the drawing is understood.</summary>
    /// <param name="id">Empty for the whole drawing, which is there.</param>
    public bool Has(string path, string id)
    {
        if (id == "")
            return true;

        if (!texts.TryGetValue(path, out var text))
            texts[path] = text = File.ReadAllText(path);
        return text.Contains($"id=\"{id}\"", StringComparison.Ordinal);
    }

    /// <param name="id">The group that is wanted; empty for the whole drawing.</param>
    /// <returns>None if there is no such group.</returns>
    public Art? Read(string path, string id)
    {
        var drawing = ReadDrawing(path);
        var page = drawing.Picture!.CullRect;
        return id == "" ? new Art(drawing.Picture, page, page) : CutOut(drawing, id);
    }

    SKSvg ReadDrawing(string path)
    {
        if (drawings.TryGetValue(path, out var drawing))
            return drawing;

        drawing = new SKSvg { Settings = { TypefaceProviders = [new FontsOfArt(typesetting)] } };
        try
        {
            if (drawing.Load(path) == null)
                throw new InvalidDataException($"{path} draws nothing");
        }
        catch (XmlException fault)
        {
            throw new InvalidDataException($"{Path.GetFileName(path)}({fault.LineNumber}): {fault.Message}", fault);
        }

        return drawings[path] = drawing;
    }

    static Art? CutOut(SKSvg drawing, string id)
    {
        if (!drawing.TryGetRetainedSceneNodeById(id, out var node) || node == null)
            return null;

        // Outlines and shadows lie outside the measured shapes, so more than those must be recorded.
        var bounds = ToRect(node.TransformedBounds);
        const float margin = 80;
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
        return new Art(recorder.EndRecording(), FrameOf(node), drawing.Picture!.CullRect);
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

/// <param name="Frame">The part that counts as the picture; what is drawn beyond it overhangs.</param>
/// <param name="Page">The whole sheet from which it was cut.</param>
sealed record Art(SKPicture Orders, SKRect Frame, SKRect Page);
