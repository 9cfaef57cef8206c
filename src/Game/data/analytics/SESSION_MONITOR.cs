/*
 * Watches for long breaks in play by unscaled time and logs the player's tier, balances and level
 * whenever play stops or resumes. init makes the single kept component, but nothing is reported
 * until session_started switches the monitor on. From then on OnStep compares the time with the
 * last input, and the handler that OnCreated registers sends a closing report when the application
 * shuts down.
 */
namespace Kelvo.Game;

/// <summary>Reports how the player stands when a session begins and ends, and before and after each long break.</summary>
public class SESSION_MONITOR : Component
{
    public const float SESSION_END_INACTIVE_TIME = 1800;

    static readonly SHARED<SESSION_MONITOR?> instance = new();

    STATE state = STATE.ACTIVE;
    double last_played;
    bool monitor_enabled;
    bool done_destroy;

    public enum STATE
    {
        INACTIVE,
        ACTIVE,
    }

    public static bool is_valid => instance.is_valid;

    public static SESSION_MONITOR get() => instance.obj;

    public static void init()
    {
        if (!is_valid)
            instance.value = UTILITIES.create_kept_component<SESSION_MONITOR>();
    }

    public void session_started()
    {
        (state, last_played, monitor_enabled) = (STATE.ACTIVE, World.Clock.UnscaledSeconds, true);
        send_player_status_event();
    }

    public static void send_player_status_event()
    {
        var save_manager = KELVO_SAVE_MANAGER.get();
        F2P_ANALYTICS_MANAGER.log_event("playerStatus", new()
        {
            ["currentPlayerLeague"] = save_manager.user_data.tier,
            ["cashBalance"] = save_manager.player_cash,
            ["goldBalance"] = save_manager.player_gold,
            ["playerLevel"] = save_manager.player_level,
        });
    }

    protected override void OnCreated() => World.Application.BeforeLeaving(() =>
    {
        if (World.Application.IsClosing)
            destroy();

        return Task.CompletedTask;
    });

    protected override void OnStep()
    {
        if (!monitor_enabled)
            return;

        var now = World.Clock.UnscaledSeconds;

        if (World.Input.Pointer.IsDown || World.Input.Keyboard.IsAnyHeld)
            last_played = now;

        // Exactly 1800 seconds still count as active: after input at 100, the state turns INACTIVE
        // just past 1900. Input sets last_played to now, so the difference is 0 and the same step
        // turns it back.
        var new_state = now - last_played > SESSION_END_INACTIVE_TIME ? STATE.INACTIVE : STATE.ACTIVE;

        if (new_state == state)
            return;

        state = new_state;
        send_player_status_event();
    }

    void destroy()
    {
        // A second call sends nothing, nor does closing before a session has started.
        if (done_destroy || !monitor_enabled)
            return;

        done_destroy = true;
        send_player_status_event();
    }
}
