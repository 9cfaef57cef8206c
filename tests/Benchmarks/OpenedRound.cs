using Kelvo.Game;

namespace Kelvo.Benchmarks;

/// <summary>The game in a cash builder.</summary>
sealed class OpenedRound : OpenedGame
{
    public OpenedRound() => Screen = CashBuilderScene.Open(World, condition => StepUntil(condition));

    public CASH_BUILDER Screen { get; }

    public GAMEPLAY_QUESTION_ANSWERS_GROUP Questions => Screen.gameplay_question_answers_group;

    public bool CanAnswer => Questions.answer_buttons[0].Enabled;
}
