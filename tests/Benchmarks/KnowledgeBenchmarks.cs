using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Benchmarks;

/// <summary>
/// How many right answers a minute brings: to players who read and know a share of them, and to somebody who presses any
/// answer as soon as that is possible. It decides the pauses of the rounds: who hammers a key must earn the least.
/// </summary>
static class KnowledgeBenchmarks
{
    const int Minutes = 20;
    const float SecondsToReadAndChoose = 2.6f;

    /// <summary>The economy expects that a minute brings the same in both rounds.</summary>
    const double MostApart = 0.5;

    static readonly double[] shares = [0.45, 0.65, 0.85];

    public static void Run()
    {
        var inCashBuilder = Compare("Cash builder", _ => { });
        var inFinal = Compare("Players' turn of the final", round => round.UsePaceOfFinal());
        Measure.Within("  furthest from the cash builder", inFinal.Zip(inCashBuilder, (here, there) => Math.Abs(here - there)).Max(), MostApart, "right answers a minute");
    }

    /// <returns>What each share of known answers brings.</returns>
    static double[] Compare(string what, Action<OpenedRound> setPauses)
    {
        var known = shares.Select(share => CountRight(share, SecondsToReadAndChoose, setPauses)).ToArray();
        var hammered = CountRight(1.0 / QUESTIONS_STYLE.NUM_ANSWERS, secondsToChoose: 0, setPauses);
        Console.WriteLine($"{what}, right answers a minute: {string.Join(", ", shares.Zip(known, (share, right) => $"{right:F1} of who knows {share:P0}"))}");
        Measure.Within($"{what}, who hammers a key", hammered, known[0], "right answers a minute");
        return known;
    }

    /// <summary>One long round, so that its beginning and its end hardly count.</summary>
    static double CountRight(double share, float secondsToChoose, Action<OpenedRound> setPauses)
    {
        using var round = new OpenedRound();
        round.Screen.cash_builder_so.cash_builder_num_seconds = 60 * Minutes;
        setPauses(round);

        var (asked, right) = (0, 0);
        var cameAt = 0.0;
        var isOver = false;
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_question_text_appeared.add(() => cameAt = round.World.Clock.UnscaledSeconds);
        GAMEPLAY_SCREEN.gameplay_screen_time_expired_delegate.add(() => isOver = true);

        while (!isOver)
        {
            round.StepUntil(() => isOver || (round.CanAnswer && round.World.Clock.UnscaledSeconds - cameAt >= secondsToChoose));
            var isRight = right < ++asked * share;
            right += isRight ? 1 : 0;
            round.Questions.answer_buttons.First(button => button == round.Questions.get_correct_answer_button() == isRight).choose();
            round.StepUntil(() => isOver || !round.CanAnswer);
        }

        return right / (double)Minutes;
    }
}
