/*
 * Fits a question into a label by trial: it writes each candidate into the label and reads
 * LineCount back. The label's layout therefore has to be settled before show is called.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Breaks a long question near its middle where that saves a line.</summary>
static class QUESTION_LINES
{
    public static void show(Label label, string question)
    {
        var text = question.Replace('\n', ' ');
        label.Text = text;
        var lines = label.LineCount;
        var breaks = lines < 2 ? [] : find_breaks(text);

        if (breaks is [var only])
        {
            label.Text = only;
        }
        else if (breaks is [var first, var second])
        {
            // Counting leaves the candidate in the label, so the final text is set again below. If
            // the plain text takes 3 lines, the first candidate 3 and the second 2, the second
            // wins; a tie below 3 goes to the first, and with no gain the plain text returns.
            var lines_of_second = count_lines(label, second);
            var lines_of_first = count_lines(label, first);

            if (lines_of_first >= lines && lines_of_second >= lines)
                label.Text = text;
            else
                label.Text = lines_of_first <= lines_of_second ? first : second;
        }
    }

    /// <summary>The text with a break at the nearest space before its middle and at the one behind it, the nearer one first.</summary>
    static List<string> find_breaks(string text)
    {
        var found = new List<string>();
        var middle = text.Length / 2;
        var before = false;
        var behind = false;

        for (var step = 0; middle >= 1 && middle < text.Length && !(before && behind); step++)
        {
            before = before || try_break(text, middle - step, found);
            behind = behind || try_break(text, middle + step, found);

            // Keeps the next two positions inside the text. In "one two six" the middle is 5, and
            // step 2 finds the spaces at 3 and 7.
            if (middle - step <= 1 || middle + step >= text.Length - 1)
                break;
        }

        return found;
    }

    static bool try_break(string text, int position, List<string> found)
    {
        if (text[position] != ' ')
            return false;

        found.Add($"{text[..position]}\n{text[(position + 1)..]}");
        return true;
    }

    static int count_lines(Label label, string text)
    {
        label.Text = text;
        return label.LineCount;
    }
}
