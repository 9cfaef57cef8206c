namespace Kelvo.Game;

public delegate void EVENTS_BUTTON_FUNCTIONS_CONTENT_UPDATED_DELEGATE();

public delegate void EVENTS_BUTTON_FUNCTION_NEW_EVENTS_UPDATED(int total_new_events);

/// <summary>
/// The way to the events: locked for beginners, and with a badge for each event that the player has not seen yet. It also chooses
/// which events of the calendar the events screen shows.
/// </summary>
public partial class EVENTS_BUTTON_FUNCTIONS : Component
{
    public LOCKABLE_BUTTON lockable_button = null!;
    public INDICATOR breadcrumbs = null!;

    /// <summary>The manager has a new list of events to show.</summary>
    public static readonly SIGNAL<EVENTS_BUTTON_FUNCTIONS_CONTENT_UPDATED_DELEGATE> events_button_functions_content_update_delegate = new() { may_go_unheard = true };

    public static readonly SIGNAL<EVENTS_BUTTON_FUNCTION_NEW_EVENTS_UPDATED> events_button_functions_new_events_updated = new() { may_go_unheard = true };

    static MILESTONE_MANAGER manager => MILESTONE_MANAGER.get();

    protected override void OnCreated()
    {
        if (!BACKEND_MANAGER.is_valid)
            return;

        MILESTONE_MANAGER.milestone_manager_content_updated_delegate.listen_always(this, content_events_updated);
        EVENT_ITEM.event_item_update_events_delegate.listen_always(this, content_events_updated);

        // At midnight events are announced or can't be looked at any longer, also when none begins or ends.
        ACHIEVEMENT_MANAGER.achievement_manager_daily_goals_reset.listen_always(this, () => content_events_updated(forced_update: false));
        EVENTS.events_set_viewed_delegate.listen_always(this, show_new_events);
    }

    // What has happened in a round, or before there was a home screen, is found out now.
    protected override void OnStarted()
    {
        if (!BACKEND_MANAGER.is_valid)
            return;

        var app_data = F2P_SAVE_MANAGER.get_app_data();
        content_events_updated(forced_update: app_data.events_last_update_epoch > 0 && (app_data.events_update_forced || !app_data.content_events_updated));
    }

    protected override void OnEnabled()
    {
        if (!BACKEND_MANAGER.is_valid)
            return;

        KELVO_SAVE_MANAGER.subscribed_values_updated.listen(this, update_lock);
        update_lock();
    }

    void update_lock()
    {
        if (manager.events_config_on)
            lockable_button.set_lock_state(!manager.events_active_for_player, manager.events_active_level);
    }

    /// <param name="forced_update">The calendar is new already.</param>
    void content_events_updated(bool forced_update) => World.MainThread.Forget(check_for_events(forced_update));

    async Task check_for_events(bool has_latest_events)
    {
        F2P_SAVE_MANAGER.get_app_data().events_last_update_epoch = UTILITIES.get_real_world_epoch();

        if (!has_latest_events)
            await manager.force_get_latest_milestone_events_async();

        if (!IsAlive)
            return;

        manager.calendar_events = get_shown_events();
        remember_events();
        update_lock();
        show_new_events();
        events_button_functions_content_update_delegate.raise?.Invoke();
    }

    void show_new_events()
    {
        var total_new_events = manager.events_active_for_player ? get_number_of_new_events() : 0;
        breadcrumbs.setup(total_new_events);
        events_button_functions_new_events_updated.raise?.Invoke(total_new_events);
    }
}
