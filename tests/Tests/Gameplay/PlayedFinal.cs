/*
 * Drives the final round for tests, through the player's turn and then the prowler's. The base
 * class starts the scene and waits for a valid round, and the constructor then notes cash and
 * jackpot. The waiting methods act within their conditions, closing offers and touching answers as
 * the game runs.
 */
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Tests.Sound;

namespace Kelvo.Tests.Gameplay;

sealed class PlayedFinal : PlayedRound<FINAL_PROWLE_SCENE>
{
    public PlayedFinal(bool isNewPlayer = false, RecordedOutput? speakers = null)
        : base(SCENE_STYLE.FINAL_PROWLE_PARENT_SCENE, scene => scene.final_prowle.is_valid, isNewPlayer, speakers)
    {
        Round = Controller!.final_prowle.obj;
        (CashBefore, Jackpot) = (Cash, GAMEPLAY_DATA.get().total_cash);
    }

    public FINAL_PROWLE Round { get; }

    public FINAL_PROWLE_BAR Bar => Round.final_prowle_bar;

    public override GAMEPLAY_QUESTION_ANSWERS_GROUP Questions => Round.gameplay_question_answers_group;

    public string Clock => Round.time_left_label!.Text;

    public long CashBefore { get; }

    public long Jackpot { get; }

    public int SentResults => CountSent("energy_final_prowle_apply_results_with_params");

    public BUY_POWERUP_POPUP Offer => Controller!.buy_powerup_popup.obj;

    /// <summary>
    /// HasLeft is asked first, because the offer is reached through the controller of the scene.
    /// </summary>
    public bool HasOffer => !HasLeft && Offer.ok_button is { Enabled: true, Node.IsActive: true };

    /// <summary>Answers whatever can be answered, and takes no offers.</summary>
    public double AnswerUntil(bool isRight, Func<bool> condition) => WaitUntil(() =>
    {
        // Nothing is touched once the condition holds. It is checked again at the end, since a
        // touch may have just fulfilled it.
        if (!condition())
        {
            if (HasOffer)
                Press(Key.Escape);
            else if (CanAnswer && Controller!.interaction_is_enabled())
                Touch(Answer(isRight).Node);
        }

        return condition();
    });

    /// <summary>Lets the player's minute pass.</summary>
    public void PlayFirstTurn(bool isRight) => AnswerUntil(isRight, () => Round.skip_button.Node.IsActive);

    /// <summary>In the prowler's turn: until it has erred, and the player has the question.</summary>
    public void WaitForAnswers() => WaitUntil(() =>
    {
        // An open offer is turned down with Escape, so that the turn can go on.
        if (HasOffer)
            Press(Key.Escape);
        return CanAnswer;
    });
}
