namespace Kelvo.Game;

/// <remarks>Who has never stood on a ladder is told what each offer means before the next one comes.</remarks>
public partial class LADDER
{
    const float DELAY_AFTER_TUTORIAL = 0.5f;

    public TUTORIAL_POPUP tut9_middle_offer = null!;
    public TUTORIAL_POPUP tut10_low_offer = null!;
    public TUTORIAL_POPUP tut11_high_offer = null!;
    public TUTORIAL_POPUP tut12_decision_time = null!;

    /// <param name="seconds">For a player who knows it all.</param>
    void go_on_after(TUTORIAL_POPUP popup, STATE next, float seconds)
    {
        if (explain(popup, () => clockwork.make_a_pause(next, DELAY_AFTER_TUTORIAL)))
            clockwork.set_state(STATE.WAITING_FOR_TUTORIAL);
        else
            clockwork.make_a_pause(next, seconds);
    }
}
