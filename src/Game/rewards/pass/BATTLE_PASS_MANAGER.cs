namespace Kelvo.Game;

/// <summary>
/// Knows which season of the pass runs, and what the player has reached and taken in it. A season is two timed events, one
/// for each track; their rewards are the levels.
/// </summary>
public sealed partial class BATTLE_PASS_MANAGER
{
    const int SWITCHED_OFF = -1;
    const int MILLISECONDS_BETWEEN_LOOKS = 500;

    static readonly SHARED<BATTLE_PASS_MANAGER?> instance = new();

    IReadOnlyList<TimedEventView> all_running_events = [];
    IDisposable? events_updated_subscription;
    TaskCompletionSource? get_pass_task_completion_source;
    int player_level_at_start = GLOBAL.INVALID_INT;
    TimedEventView? free_pass_event;
    TimedEventView? premium_pass_event;
    string prowler_id = "";

    BATTLE_PASS_MANAGER()
    {
        if (BACKEND_MANAGER.get().inventory_view is { } view)
            take_records(view, is_news: false);
    }

    public delegate void BATTLE_PASS_CHANGED_DELEGATE();

    /// <summary>Something that screens show has changed. New listeners are called at once when the pass is known.</summary>
    public static readonly SIGNAL<BATTLE_PASS_CHANGED_DELEGATE> battle_pass_changed_event = new()
    {
        may_go_unheard = true,
        catch_up = listener =>
        {
            if (instance.value is { getting_new_pass: false, battle_pass_active: true })
                listener();
        },
    };

    public enum EVENTS_STATE
    {
        UNKNOWN,
        RUNNING,
        NOT_RUNNING,
    }

    public EVENTS_STATE events_state { get; private set; }

    /// <summary>Below 0 there is no pass for anybody.</summary>
    public int battle_pass_unlock_level { get; private set; } = SWITCHED_OFF;

    /// <summary>Says where the premium pass is sold.</summary>
    public BATTLE_PASS_CONTENT? battle_pass_content { get; private set; }

    public static bool inited => instance.value != null;

    public bool battle_pass_config_on => battle_pass_unlock_level >= 0;

    public bool battle_pass_active_for_player => battle_pass_config_on && KELVO_SAVE_MANAGER.get().player_level >= battle_pass_unlock_level;

    public bool battle_pass_active => free_pass_event != null;

    /// <summary>The player has a pass, and which one it is will be known in a moment.</summary>
    public bool is_expected => battle_pass_active_for_player && events_state != EVENTS_STATE.NOT_RUNNING && !battle_pass_active;

    public static BATTLE_PASS_MANAGER get() => instance.value ??= new();

    /// <summary>To be called for each player who signs in.</summary>
    public static Task init()
    {
        instance.value?.follow_events(false);
        instance.value = null;
        return get().check_config();
    }

    public async Task check_config()
    {
        battle_pass_unlock_level = (await CONFIG_MANAGER.get_client()).battle_pass_unlock_level;
        battle_pass_content = await BACKEND.api.Content.Get(new ContentRef<BATTLE_PASS_CONTENT>(BATTLE_PASS_CONTENT.CONTENT_ID));

        // The level that opens the pass may be reached at any time.
        KELVO_SAVE_MANAGER.subscribed_values_updated.remove(follow_player_level);
        KELVO_SAVE_MANAGER.subscribed_values_updated.add(follow_player_level);
        follow_player_level();
    }

    public TimedEventView? get_free_pass_event() => free_pass_event;

    public TimedEventView? get_premium_pass_event() => premium_pass_event;

    public int get_player_level_at_start() => player_level_at_start;

    /// <summary>The prowler whose pieces the free track gives.</summary>
    public string get_prowler_id() => prowler_id;

    void follow_player_level() => follow_events(battle_pass_active_for_player && instance.value == this);

    void follow_events(bool is_active)
    {
        if (is_active == (events_updated_subscription != null))
            return;

        if (is_active)
        {
            events_updated_subscription = BACKEND.api.Events.Subscribe(on_events_updated);
            BACKEND_MANAGER.subscribe_to_inventory_change(on_inventory_updated);
            return;
        }

        events_updated_subscription!.Dispose();
        events_updated_subscription = null;
        BACKEND_MANAGER.unsubscribe_to_inventory_change(on_inventory_updated);
    }

    void on_events_updated(IReadOnlyList<TimedEventView> running_events)
    {
        all_running_events = running_events;

        if (find_running(free_pass_event?.Id) is { } free && find_running(premium_pass_event?.Id) is { } premium)
            (free_pass_event, premium_pass_event) = (free, premium);
        else
            get_pass_when_allowed();
    }

    TimedEventView? find_running(string? id) => all_running_events.FirstOrDefault(running => running.Id == id);

    async Task get_pass()
    {
        var getting = get_pass_task_completion_source = new();
        waiting_to_get_pass = false;

        try
        {
            events_state = await find_pass() ? EVENTS_STATE.RUNNING : EVENTS_STATE.NOT_RUNNING;
        }
        catch (Exception error)
        {
            // Nobody waits for it any more. The next news of the events leads here again.
            GLOBAL.DEBUG_ERROR($"The season of the pass is not known: {error.Message}");
            events_state = EVENTS_STATE.NOT_RUNNING;
        }

        getting.SetResult();

        if (events_state != EVENTS_STATE.RUNNING || instance.value != this)
            return;

        // With a season comes its mail.
        BACKEND_MANAGER.get().force_mail_download();
        battle_pass_changed_event.raise?.Invoke();
    }

    /// <returns>Whether a season runs.</returns>
    async Task<bool> find_pass()
    {
        while (true)
        {
            var reply = await RETRY_ENDPOINT.call(() => new KelvoMicroserviceClient().get_battle_pass(), nameof(KelvoMicroserviceClient.get_battle_pass), silent: true);

            if (reply.code != GET_BATTLE_PASS_RESPONSE_CODE.SUCCESS)
                return false;

            if (find_running(reply.free_pass_event_id) is { } free && find_running(reply.premium_pass_event_id) is { } premium)
            {
                (free_pass_event, premium_pass_event, player_level_at_start) = (free, premium, reply.player_level_at_start);
                begin_record_if_new();
                prowler_id = await get_pass_prowler_id(free);
                has_premium_pass = have_premium_pass_for_event(free, BACKEND_MANAGER.get().inventory_view);
                return true;
            }

            // The news of a season that has just begun are on their way.
            await ENGINE.world.Clock.Delay(MILLISECONDS_BETWEEN_LOOKS);
        }
    }

    /// <returns>Empty when the season gives no pieces.</returns>
    static async Task<string> get_pass_prowler_id(TimedEventView pass_event)
    {
        var pieces = pass_event.ScoreRewards.Select(reward => reward.Currencies.FirstOrDefault()?.Id ?? "")
            .FirstOrDefault(id => id.StartsWith(CURRENCIES.PROWLER_PIECES_PREFIX, StringComparison.Ordinal));

        return pieces != null && await BACKEND.api.Content.Get(pieces) is PROWLER_PIECE_CONTENT content ? content.prowler.Id : "";
    }
}
