namespace Kelvo.Game;

/// <remarks>
/// Watches the game being minimised and coming back. After a long absence much has changed on the server, so the game
/// begins anew from the menus, unless the player is in the middle of something that must not be lost.
/// </remarks>
public partial class ONE_SECOND_TIMER
{
    public const int MIN_SECONDS_TO_FORCE_RESTART = 600;

    const int MIN_SECONDS_TO_FORCE_RESTART_IN_TESTS = 30;

    uint epoch_when_paused;
    bool was_paused;

    public delegate void ENABLE_INPUT_DELEGATE(bool blocked);

    /// <summary>The menus put their input blocker up (true) or take it down.</summary>
    public static readonly SIGNAL<ENABLE_INPUT_DELEGATE> enable_input = new() { may_go_unheard = true };

    public static int get_min_seconds_to_force_restart() =>
        KELVO_CHEAT_MANAGER.active is { } cheats ? cheats.min_seconds_to_force_restart
        : BACKEND_CONSTANTS.is_production_realm() ? MIN_SECONDS_TO_FORCE_RESTART : MIN_SECONDS_TO_FORCE_RESTART_IN_TESTS;

    public static void block_input() => enable_input.raise?.Invoke(true);

    public static void unblock_input() => enable_input.raise?.Invoke(false);

    protected override void OnPaused(bool paused)
    {
        if (paused == was_paused)
            return;

        was_paused = paused;

        if (paused)
        {
            block_input();
            epoch_when_paused = BASE_UTILITIES.get_current_epoch();
            return;
        }

        unblock_input();
        seconds_since_resumed = 0;

        if (epoch_when_paused != 0 && can_restart())
            World.MainThread.Forget(restart());
    }

    bool can_restart()
    {
        // A clock that was set back says nothing about how long it was: that counts as long.
        var elapsed = unchecked(BASE_UTILITIES.get_current_epoch() - epoch_when_paused);

        return TUTORIAL_DATA.can_check_status
            && elapsed >= get_min_seconds_to_force_restart()
            && TUTORIAL_DATA.have_seen_tutorial(TUTORIAL_ID.TUT19_PROWLER_CONTINUE)
            && MENUS_SCENE.can_restart
            && INDIVIDUAL_PROWLE_SCENE.can_restart.value
            && !BACKEND_MANAGER.playing_on_another_device.value;
    }

    static async Task restart()
    {
        block_input();

        try
        {
            await FIRST_START.restart_from_menus();
        }
        finally
        {
            unblock_input();
        }
    }
}
