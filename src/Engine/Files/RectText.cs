using System.Numerics;

namespace Kelvo.Engine.Files;

/// <summary>
/// Where an object lies in its parent, as designers write it. There are two forms.
/// <list type="bullet">
/// <item><c>ANCHOR X Y WIDTHxHEIGHT</c>, for example <c>bottom 0 40 640x150</c>: the object's lower edge lies 40 above
/// its parent's, in the middle. Anchors: centre, left, right, top, bottom, top-left, top-right, bottom-left,
/// bottom-right. X grows to the right and Y upwards, so what hangs from the top has a negative Y. A width or height of
/// <c>*</c> is the parent's, <c>*-80</c> is 80 less. X and Y may be left out, and so may the size, where a template
/// has one.</item>
/// <item><c>fill</c>: covers the parent. Margins may follow: one for all sides, or left and right together, then
/// bottom and top together, or each: left bottom right top.</item>
/// </list>
/// </summary>
public sealed record RectText
{
    static readonly Dictionary<string, Vector2> anchors = new()
    {
        ["centre"] = new(.5f, .5f),
        ["left"] = new(0, .5f),
        ["right"] = new(1, .5f),
        ["top"] = new(.5f, 1),
        ["bottom"] = new(.5f, 0),
        ["top-left"] = new(0, 1),
        ["top-right"] = new(1, 1),
        ["bottom-left"] = new(0, 0),
        ["bottom-right"] = new(1, 0),
    };

    public static RectText Fill { get; } = new() { Width = Length.OfParent, Height = Length.OfParent };

    Vector2 Anchor { get; init; } = new(.5f, .5f);

    Vector2 Offset { get; init; }

    Length? Width { get; init; }

    Length? Height { get; init; }

    /// <exception cref="FormatException">The text is no such rectangle.</exception>
    public static RectText Read(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words is ["fill", .. var margins])
            return ReadFill(text, [.. margins.Select(TextValues.Read<float>)]);
        if (words is not [var name, .. var rest] || !anchors.TryGetValue(name, out var anchor))
            throw new FormatException($"\"{text}\" does not start with \"fill\" or an anchor such as \"centre\" or \"top-left\"");

        var rect = new RectText { Anchor = anchor };
        if (rest is [.., var size] && size.Contains('x'))
        {
            var at = size.IndexOf('x');
            rect = rect with { Width = Length.Read(size[..at]), Height = Length.Read(size[(at + 1)..]) };
            rest = rest[..^1];
        }

        return rest switch
        {
            [] => rect,
            [var x, var y] => rect with { Offset = new Vector2(TextValues.Read<float>(x), TextValues.Read<float>(y)) },
            _ => throw new FormatException($"\"{text}\" is no rectangle such as \"centre 0 -120 760x180\""),
        };
    }

    /// <summary>Takes the size from another rectangle where this one has none.</summary>
    public RectText WithSizeOf(RectText? other) => this with { Width = Width ?? other?.Width, Height = Height ?? other?.Height };

    public void Place(Placement placement)
    {
        var (width, height) = (Width ?? default, Height ?? default);
        var spans = new Vector2(width.IsOfParent ? 1 : 0, height.IsOfParent ? 1 : 0);

        // What spans its parent lies in its middle, whatever the anchor says of that direction.
        var side = Anchor * (Vector2.One - spans) + new Vector2(.5f) * spans;
        placement.AnchorMin = Anchor * (Vector2.One - spans);
        placement.AnchorMax = placement.AnchorMin + spans;
        placement.SizeDelta = new Vector2(width.Units, height.Units);
        placement.AnchoredPosition = Offset + (placement.Pivot - side) * placement.SizeDelta;
    }

    static RectText ReadFill(string text, float[] margins)
    {
        var (left, bottom, right, top) = margins switch
        {
            [] => (0, 0, 0, 0),
            [var all] => (all, all, all, all),
            [var horizontal, var vertical] => (horizontal, vertical, horizontal, vertical),
            [var l, var b, var r, var t] => (l, b, r, t),
            _ => throw new FormatException($"\"{text}\": after \"fill\" come no, one, two or four margins"),
        };
        return new RectText
        {
            Width = Length.OfParent with { Units = -left - right },
            Height = Length.OfParent with { Units = -bottom - top },
            Offset = new Vector2(left - right, bottom - top) / 2,
        };
    }

    readonly record struct Length(bool IsOfParent, float Units)
    {
        public static Length OfParent { get; } = new(true, 0);

        public static Length Read(string text) => text switch
        {
            "*" => OfParent,
            ['*', .. var more] => new Length(true, TextValues.Read<float>(more)),
            _ => new Length(false, TextValues.Read<float>(text)),
        };
    }
}
