using System.Numerics;
using SkiaSharp;

namespace Kelvo.Engine.Text;

// Single characters, counted in the shown text: for texts that appear bit by bit, for carets and links.
public sealed partial class Label
{
    SKColor?[]? characterColours;

    public int CharacterCount => Marked.Text.Length;

    /// <summary>What stands between spaces and line ends.</summary>
    public IReadOnlyList<TextWord> Words => Marked.Words;

    /// <summary>Whether anything is drawn for a character: not for spaces, nor for what was cut off.</summary>
    public bool IsCharacterVisible(int index) =>
        index < CharacterCount && !char.IsWhiteSpace(Marked.Text[index]) && (MaxLines == 0 || Layout.BoxOf(index).Width > 0);

    public SKColor GetCharacterColour(int index) => ColourOf(index, MarkAt(index));

    /// <summary>Gives one character a colour of its own until the text changes; its alpha counts whatever that of the label is.</summary>
    public void SetCharacterColour(int index, SKColor value)
    {
        characterColours ??= new SKColor?[CharacterCount];
        if (characterColours[index] == value)
            return;

        characterColours[index] = value;
        Repaint();
    }

    /// <summary>All characters take the label's colours again.</summary>
    public void ResetCharacterColours()
    {
        characterColours = null;
        Repaint();
    }

    /// <summary>Where a character is painted, from the upper left corner of the label's rectangle, y downwards. The place behind the last one has no width.</summary>
    public SKRect BoxOf(int index) => Layout.BoxOf(index);

    /// <summary>The character before which a caret would stand that is put at this point of the scene.</summary>
    public int CaretAt(Vector2 scenePoint) => Layout.CaretAt(ToLayout(scenePoint), CharacterCount);

    /// <summary>The address of the link at a point of the scene, if there is one.</summary>
    public string? LinkAt(Vector2 scenePoint) => Layout.At(ToLayout(scenePoint))?.Mark.Link;

    SKPoint ToLayout(Vector2 scenePoint)
    {
        var point = Placement.FromScene(scenePoint);
        return new SKPoint(point.X - Placement.Min.X, Placement.Max.Y - point.Y);
    }

    TextMark MarkAt(int index)
    {
        var mark = TextMark.None;
        foreach (var span in Marked.Spans)
        {
            if (span.Start > index)
                break;

            mark = span.Mark;
        }

        return mark;
    }

    SKColor ColourOf(int index, TextMark mark)
    {
        if (characterColours?[Math.Min(index, characterColours.Length - 1)] is { } own)
            return own;

        return mark.Colour is { } marked ? marked.WithAlpha((byte)(marked.Alpha * Colour.Alpha / 255)) : Colour;
    }
}
