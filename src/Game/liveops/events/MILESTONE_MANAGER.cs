using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Game;

public delegate void MILESTONE_MANAGER_CONTENT_UPDATED_DELEGATE(bool forced_update);

/// <summary>
/// The live events: which of them the player sees, what they change for the rest of the game while they run, and what the player
/// has reached in them. Events with rewards for a score are milestones.
/// </summary>
public sealed partial class MILESTONE_MANAGER
{
    const int SWITCHED_OFF = -1;

    static readonly SHARED<MILESTONE_MANAGER> instance = new(() => new());

    IDisposable? events_updated_subscription;
    (bool events, bool milestones) active_before;

    MILESTONE_MANAGER()
    {
    }

    /// <summary>False for news that a calendar has still to explain, true for a new calendar.</summary>
    public static readonly SIGNAL<MILESTONE_MANAGER_CONTENT_UPDATED_DELEGATE> milestone_manager_content_updated_delegate = new() { may_go_unheard = true };

    /// <summary>From this level on. Below 0 there are no events for anybody.</summary>
    public int unlock_milestone_level { get; private set; } = SWITCHED_OFF;

    public int events_active_level { get; private set; } = SWITCHED_OFF;

    public bool events_config_on => unlock_milestone_level >= 0;

    public bool milestones_active_for_player => events_config_on && KELVO_SAVE_MANAGER.get().player_level >= unlock_milestone_level;

    public bool events_active_for_player => events_config_on && KELVO_SAVE_MANAGER.get().player_level >= events_active_level;

    public static MILESTONE_MANAGER get() => instance.value;

    /// <summary>To be called for each player who signs in.</summary>
    public static Task subscribe_to_milestone_events(MILESTONE_DATA_TABLE_SO milestone_data_so)
    {
        get().follow_events(false);
        KELVO_SAVE_MANAGER.subscribed_values_updated.remove(get().follow_player_level);

        milestone_so.value = milestone_data_so;
        instance.value = new();
        KELVO_SAVE_MANAGER.subscribed_values_updated.add(get().follow_player_level);
        return get().check_config();
    }

    public async Task check_config()
    {
        var config = await CONFIG_MANAGER.get_client();
        (unlock_milestone_level, events_active_level) = (config.milestone_unlock_level, config.events_active_level);
        follow_events(events_config_on && instance.value == this);
        follow_player_level();
    }

    /// <summary>The level that opens them may be reached at any time.</summary>
    void follow_player_level()
    {
        var active_now = (events_active_for_player, milestones_active_for_player);

        if (active_now == active_before)
            return;

        active_before = active_now;
        ENGINE.world.MainThread.Forget(force_get_latest_milestone_events_async());
    }

    void follow_events(bool is_active)
    {
        if (is_active == (events_updated_subscription != null))
            return;

        if (is_active)
        {
            events_updated_subscription = BACKEND.api.Events.Subscribe(on_events_updated);
            return;
        }

        events_updated_subscription!.Dispose();
        events_updated_subscription = null;
        forget_events();
        apply_effects([]);
    }

    /// <summary>The backend tells which events run now. More about them is in the calendar.</summary>
    void on_events_updated(IReadOnlyList<TimedEventView> running_events)
    {
        if (!events_active_for_player)
            return;

        var app_data = F2P_SAVE_MANAGER.get_app_data();
        app_data.content_events_updated = true;
        app_data.events_update_forced = is_forcing_events_update;

        // The calendar that is on its way knows all this.
        if (is_forcing_events_update)
            return;

        var views = running_events.Where(view => !should_ignore_event(view.Id)).Select(view => new EVENT_VIEW(view)).Where(check_requirements_met).ToList();
        views.ForEach(tell_progress);
        apply_effects(views);
        milestone_manager_content_updated_delegate.raise?.Invoke(false);
    }
}
