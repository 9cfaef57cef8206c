/*
 * Opens the game and brings it into a cash builder, whose questions can then be answered from code
 * or set to the pace of the final round.
 */
using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>The game in a cash builder.</summary>
sealed class OpenedRound : OpenedGame
{
    /// <summary>
    /// The base constructor has run by now, so the world and its service exist.
    /// </summary>
    public OpenedRound() => Screen = CashBuilderScene.Open(World, condition => StepUntil(condition));

    public CASH_BUILDER Screen { get; }

    public GAMEPLAY_QUESTION_ANSWERS_GROUP Questions => Screen.gameplay_question_answers_group;

    public bool CanAnswer => Questions.answer_buttons[0].Enabled;

    /// <summary>Its questions come and go as in the final round.</summary>
    public FINAL_PROWLE_SO UsePaceOfFinal()
    {
        var final = World.Files.Read<FINAL_PROWLE_SO>("Data/Rounds/FinalProwle");
        var pauses = Screen.cash_builder_so;
        // Written into the screen's own settings, while what was read is returned unchanged for
        // the caller to reckon with.
        pauses.seconds_before_answers_open = final.seconds_before_answers_open;
        pauses.delay_for_correct_answer = final.delay_for_correct_answer;
        pauses.delay_for_incorrect_answer = final.delay_for_lesson;
        Questions.set_double_speed();
        return final;
    }
}
