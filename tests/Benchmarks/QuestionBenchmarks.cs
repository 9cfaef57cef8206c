/*
 * Fills a temporary folder with a large made-up question bank, starts a game on it and times how
 * long the next question takes to find, first from all subjects and then from one.
 */
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Benchmarks;

/// <summary>The next question is there as soon as the last answer has been understood, however large the bank grows.</summary>
static class QuestionBenchmarks
{
    const int NumQuestions = 20_000;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("kelvo-benchmark-").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "Questions"));
        // The bank has to be written before the world is made, which takes this folder for both
        // its data and its assets.
        File.WriteAllLines(Path.Combine(folder, "Questions", "questions.csv"), Enumerable.Range(0, NumQuestions).Select(MakeQuestion));
        using var world = GameWorld.Make(new HeadlessHost(folder), new AssetFolder(folder));
        KELVO_SAVE_MANAGER.init();

        var questions = new KELVO_QUESTION_MANAGER();
        questions.init_before_game();
        questions.final_prowle_prowler_turn_starts();

        Measure.Run($"Next of {NumQuestions:N0} questions", 1, () => questions.get_next_question(false));

        questions.set_category_to_use("Art");
        Measure.Run($"Next of {NumQuestions:N0} questions, in one subject", 1, () => questions.get_next_question(true));

        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Number 123 becomes ID0000123 with 0.23. The values from 0.00 to 0.99 repeat every hundred
    /// rows, so each occurs 200 times, and the subjects take turns.
    /// </summary>
    static string MakeQuestion(int number) =>
        $"ID{number:0000000},Who was the first to do what is number {number} here?,Somebody,Nobody,Everybody,0.{number % 100:00},{(QUESTIONS_STYLE.SUBJECTS)(number % QUESTIONS_STYLE.NUM_QUESTION_SUBJECTS)},";
}
