using System.Globalization;

namespace Kelvo.Game;

/// <summary>
/// The question bank: one question a line, its columns separated by commas. A column that holds a comma or a quotation mark
/// stands in quotation marks, and those inside it are doubled.
/// </summary>
public class QUESTION_DATA
{
    /// <summary>In the order of the file. The columns of a question are those of <see cref="QUESTIONS_STYLE.COLUMN"/>.</summary>
    public readonly List<string[]> questions = [];

    /// <summary>Where two questions have the same id, it means the later one.</summary>
    public readonly Dictionary<string, int> question_id_index = [];

    public string[]? find(string question_id) =>
        question_id_index.TryGetValue(question_id, out var index) ? questions[index] : null;

    /// <summary>Reads the bank of that name. What makes no question is reported and left out.</summary>
    public void load_questions_file(string file_name)
    {
        var assets = ENGINE.world.Assets;

        if (assets.Find(QUESTIONS_STYLE.QUESTIONS_PATH + file_name, ".csv") is not { } file)
        {
            GLOBAL.DEBUG_ERROR($"Questions {file_name} could not be loaded.");
            return;
        }

        foreach (var (index, line) in File.ReadLines(file).Index())
        {
            if (split_question_line(line) is { } question)
                add(question);
            else
                GLOBAL.DEBUG_ERROR($"{assets.NameOf(file)}({index + 1}): no question; the line is left out: {line}");
        }
    }

    void add(string[] question)
    {
        question_id_index[question[(int)QUESTIONS_STYLE.COLUMN.ID]] = questions.Count;
        questions.Add(question);
    }

    static string[]? split_question_line(string line)
    {
        var fields = parse_csv_line(line);

        return fields.Count >= QUESTIONS_STYLE.NUM_COLUMNS_PER_QUESTION
            && float.TryParse(fields[QUESTIONS_STYLE.QUESTION_DIFFICULTY_INDEX], CultureInfo.InvariantCulture, out _)
                ? [.. fields.Take(QUESTIONS_STYLE.NUM_COLUMNS_PER_QUESTION)]
                : null;
    }

    /// <summary>A field whose closing mark is missing takes the rest of the line.</summary>
    public static List<string> parse_csv_line(string line)
    {
        const char QUOTE = QUESTIONS_STYLE.QUESTION_QUOTE_CHAR;
        var fields = new List<string>(QUESTIONS_STYLE.NUM_COLUMNS_PER_QUESTION);

        for (var start = 0; start <= line.Length;)
        {
            var is_quoted = start < line.Length && line[start] == QUOTE;
            if (is_quoted)
                start++;

            var end = is_quoted ? find_closing_quote(line, start) : line.IndexOf(QUESTIONS_STYLE.QUESTION_DELIMITER_CHAR, start);
            if (end < 0)
                end = line.Length;

            fields.Add(line[start..end].Replace($"{QUOTE}{QUOTE}", $"{QUOTE}"));
            start = end + (is_quoted ? 2 : 1);
        }

        return fields;
    }

    static int find_closing_quote(string line, int start)
    {
        var quote = line.IndexOf(QUESTIONS_STYLE.QUESTION_QUOTE_CHAR, start);

        while (quote >= 0 && quote + 1 < line.Length && line[quote + 1] == QUESTIONS_STYLE.QUESTION_QUOTE_CHAR)
            quote = line.IndexOf(QUESTIONS_STYLE.QUESTION_QUOTE_CHAR, quote + 2);

        return quote;
    }
}
