/*
 * Cheats that set off the timer's input block, its restart after an absence and a deep link by
 * hand.
 */
using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

public partial class ONE_SECOND_TIMER
{
    bool input_blocked;

    [Cheat("Toggle input", cheat_key: Key.I)]
    public void toggle_input()
    {
        input_blocked = !input_blocked;
        enable_input.raise?.Invoke(input_blocked);
    }

    /// <summary>As if the game had been away for long.</summary>
    [Cheat("Force restart", cheat_key: Key.R)]
    public void force_restart()
    {
        // OnPaused returns early if the state has not changed, so a pause has to be pretended
        // first.
        was_paused = true;
        // With a threshold of 600 the pause began 1200 seconds ago, which passes the elapsed
        // check; the other conditions in can_restart still apply.
        epoch_when_paused = BASE_UTILITIES.get_current_epoch() - (uint)(2 * get_min_seconds_to_force_restart());
        OnPaused(paused: false);
    }

    [Cheat("Receive Deep Link", cheat_key: Key.D)]
    public void fake_event_deeplink() => FIRST_START.deep_link.value = FIRST_START.DEEP_LINK_TRAVEL_PASS;
}
