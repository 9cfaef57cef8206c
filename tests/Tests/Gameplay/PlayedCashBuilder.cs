/*
 * Drives a cash builder round from its scene's start to the next scene. The base class starts the
 * scene and waits until the round is valid, so the constructor can read it afterwards and keep the
 * cash from before.
 */
using Kelvo.Engine.Speech;
using Kelvo.Game;
using Kelvo.Tests.Sound;

namespace Kelvo.Tests.Gameplay;

sealed class PlayedCashBuilder : PlayedRound<CASH_BUILDER_SCENE>
{
    public PlayedCashBuilder(bool isNewPlayer = false, bool isFast = false, RecordedOutput? speakers = null, SystemSpeech? voices = null)
        : base(SCENE_STYLE.CASH_BUILDER_PARENT_SCENE, scene => scene.cash_builder.is_valid, isNewPlayer, speakers, voices)
    {
        // Set only after the base constructor has started the scene, so the round must read it
        // later than that.
        F2P_SAVE_MANAGER.get_app_data().prowle_fast_mode_enabled = isFast;
        Round = Controller!.cash_builder.obj;
        CashBefore = Cash;
    }

    public CASH_BUILDER Round { get; }

    public override GAMEPLAY_QUESTION_ANSWERS_GROUP Questions => Round.gameplay_question_answers_group;

    public long CashBefore { get; }

    public int SentResults => CountSent("energy_cash_builder_apply_results_with_params");

    public string Clock => Round.time_left_label!.Text;

    /// <summary>Plays until the next scene: from the first question to the result.</summary>
    /// <returns>How many answers were right.</returns>
    public int AnswerUntilTheEnd(Func<int, bool> isRight)
    {
        var (asked, right) = (0, 0);
        // The condition does the playing: whenever an answer is possible, it asks isRight with the
        // number of the question, counted from 0, and touches accordingly.
        WaitUntil(() =>
        {
            if (CanAnswer && Controller!.interaction_is_enabled())
            {
                var answersRight = isRight(asked++);
                right += answersRight ? 1 : 0;
                Touch(Answer(answersRight).Node);
            }

            return HasLeft;
        });
        return right;
    }
}
