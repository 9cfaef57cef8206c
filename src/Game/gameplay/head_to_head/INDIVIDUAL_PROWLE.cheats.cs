/*
 * Lets a developer end the section at once. The finished state must be set before the clockwork
 * enters FINISHED, because hand_over_to_ladder reads it there.
 */
namespace Kelvo.Game;

public partial class INDIVIDUAL_PROWLE
{
    /// <summary>Home in one go.</summary>
    [Cheat("Skip Section", hide_on_press: true)]
    protected override void cheat_skip_section_body()
    {
        LADDER.cheat_force_contestant_won.value = true;
        finished_state = FINISHED_STATE.PLAYER_MOVES;
        clockwork.set_state(STATE.FINISHED);
    }

    [Cheat(label_method_name: nameof(force_prowler_state))]
    public void force_prowler() => PROWLER.force_prowler();

    public string force_prowler_state() => PROWLER.force_prowler_state();
}
