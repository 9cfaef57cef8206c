/*
 * Edits one line of text through two indices, Position and Anchor, which are equal when nothing is
 * selected. Take turns keys into MoveTo and Insert, while Replace swaps the whole text. New text
 * enters only through Fit, and both indices stay within 0 and the text's length.
 */
using Kelvo.Engine.Hosts;

namespace Kelvo.Engine.Controls;

/// <summary>A line of text with a caret and a selection, and what typing does to them.</summary>
public sealed class TextEditing
{
    public string Text { get; private set; } = "";

    /// <summary>The caret stands before this character.</summary>
    public int Position { get; private set; }

    /// <summary>The other end of the selection.</summary>
    public int Anchor { get; private set; }

    /// <summary>0 for no limit.</summary>
    public int Limit { get; set; }

    public string SelectedText => Text[Start..End];

    int Start => Math.Min(Position, Anchor);

    int End => Math.Max(Position, Anchor);

    /// <returns>Whether it has changed.</returns>
    public bool Replace(string text)
    {
        text = Fit(text, "");
        // Compared after fitting, so text that differs only in what Fit drops leaves caret and
        // selection alone.
        if (text == Text)
            return false;

        Text = text;
        Position = Anchor = text.Length;
        return true;
    }

    public void SelectAll()
    {
        Anchor = 0;
        Position = Text.Length;
    }

    public void MoveTo(int position, bool select)
    {
        Position = Math.Clamp(position, 0, Text.Length);
        if (!select)
            Anchor = Position;
    }

    /// <summary>Takes the place of the selection.</summary>
    public void Insert(string text)
    {
        var rest = Text.Remove(Start, End - Start);
        // The selection is already gone from rest, so its length counts as free room: with limit 5
        // and 2 of 4 letters selected, 3 fit.
        text = Fit(text, rest);
        var at = Start;
        Text = rest.Insert(at, text);
        Position = Anchor = at + text.Length;
    }

    public bool Take(KeyPressed key)
    {
        var select = key.Modifiers.HasFlag(KeyModifiers.Shift);
        var byWord = key.Modifiers.HasFlag(KeyModifiers.Command) || key.Modifiers.HasFlag(KeyModifiers.Alt);
        switch (key.Key)
        {
            case Key.Left:
                // Without Shift, a selection collapses to its near edge instead of moving a step.
                MoveTo(Position == Anchor || select ? Next(-1, byWord) : Start, select);
                return true;
            case Key.Right:
                MoveTo(Position == Anchor || select ? Next(1, byWord) : End, select);
                return true;
            case Key.Home or Key.Up:
                MoveTo(0, select);
                return true;
            case Key.End or Key.Down:
                MoveTo(Text.Length, select);
                return true;
            case Key.Backspace or Key.Delete:
                // With nothing selected, the neighbour is selected first, so that the empty insert
                // removes it.
                if (Position == Anchor)
                    MoveTo(Next(key.Key == Key.Backspace ? -1 : 1, byWord), select: true);
                Insert("");
                return true;
            default:
                return false;
        }
    }

    // A field holds one line, whatever is pasted into it.
    string Fit(string text, string rest)
    {
        text = string.Concat(text.Where(letter => !char.IsControl(letter)));
        var room = Limit > 0 ? Math.Max(0, Limit - rest.Length) : text.Length;
        if (text.Length <= room)
            return text;

        // Cuts one earlier rather than split a surrogate pair: with room 3 and a high surrogate at
        // index 2, 2 remain.
        return text[..(room > 0 && char.IsHighSurrogate(text[room - 1]) ? room - 1 : room)];
    }

    int Next(int way, bool byWord)
    {
        var at = Step(Position, way);
        // Stops where a word begins or at either end of the text: in "ab cd", 5 leads left to 3,
        // and 0 right to 3.
        while (byWord && at > 0 && at < Text.Length && !(char.IsWhiteSpace(Text[at - 1]) && !char.IsWhiteSpace(Text[at])))
            at = Step(at, way);
        return at;
    }

    int Step(int at, int way)
    {
        at = Math.Clamp(at + way, 0, Text.Length);
        // Landing between the halves of a surrogate pair goes one further the same way.
        return at > 0 && at < Text.Length && char.IsLowSurrogate(Text[at]) && char.IsHighSurrogate(Text[at - 1]) ? at + way : at;
    }
}
