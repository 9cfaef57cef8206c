/*
 * Reads all question rows once and finds them by title, so that the player can spot a question on
 * the screen and pick a right or wrong answer on purpose.
 */
using Kelvo.Engine.Files;
using Kelvo.Game;
using static Kelvo.Model.Content.QUESTIONS_STYLE;

namespace Kelvo.Tests.Play;

/// <summary>The right answers, for somebody who has read all questions.</summary>
static class QuestionBank
{
    /// <summary>
    /// A lookup allows several rows per title and yields none for an unknown one.
    /// </summary>
    static readonly ILookup<string, List<string>> rows = AssetFolder.OfProgram().AddressesIn("Questions", ".csv")
        .SelectMany(address => File.ReadLines(AssetFolder.OfProgram().Find(address, ".csv")!))
        .Select(QUESTION_DATA.parse_csv_line)
        .ToLookup(row => row[(int)COLUMN.TITLE]);

    public static bool IsQuestion(string text) => rows.Contains(text);

    /// <summary>
    /// Text that is none of a row's three answers is false either way.
    /// </summary>
    public static bool IsAnswer(string question, string text, bool isRight) =>
        rows[question].Any(row => isRight
            ? row[(int)COLUMN.CORRECT_ANSWER] == text
            : row[(int)COLUMN.INCORRECT_ANSWER_1] == text || row[(int)COLUMN.INCORRECT_ANSWER_2] == text);
}
