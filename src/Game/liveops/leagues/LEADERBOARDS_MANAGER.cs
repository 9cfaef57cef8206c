using System.Text.Json;

namespace Kelvo.Game;

/// <summary>
/// The boards as the service has told them last: the player's league, the one of all time and the one of power. Ranks, scores
/// and the end of a week are the service's business; here they are only shown.
/// </summary>
public partial class LEADERBOARDS_MANAGER : Component
{
    /// <summary>The service tells once how a week has ended, and the game may be closed before the player has seen it.</summary>
    const string UNSEEN_RESULT_PREFERENCE = "unseen_league_result";

    static readonly SHARED<LEADERBOARDS_MANAGER?> instance = new();

    bool fetching_current_leaderboard;
    int old_rank_index = GLOBAL.INVALID_INDEX;
    uint league_of_old_rank;

    /// <summary>The player has reached the level for the league.</summary>
    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> leagues_just_unlocked_delegate = new() { may_go_unheard = true };

    /// <summary>There are newer boards.</summary>
    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> leaderboards_updated_delegate = new() { may_go_unheard = true };

    public LEADERBOARD_DATA_LIST my_leaderboard_data_list { get; private set; } = new([]);
    public LEADERBOARD_DATA_LIST all_time_leaderboard_data_list { get; private set; } = new([]);
    public LEADERBOARD_DATA_LIST tcp_leaderboard_data_list { get; private set; } = new([]);

    /// <summary>How the player's last week has ended, until the player has been told.</summary>
    public LEADERBOARD_SERVER_ENTRY? previous_player_entry { get; private set; }

    /// <summary>The player level that opens the league.</summary>
    public int min_level { get; private set; } = 3;

    /// <summary>Whoever is first has nowhere to climb.</summary>
    public bool player_leads_league => my_leaderboard_data_list.get_player_index() == GLOBAL.FIRST_INDEX;

    /// <summary>Until the week ends.</summary>
    public long seconds_left => Math.Max(0, user_data.current_league_end_epoch - F2P_UTILITIES.get_server_epoch_using_cached_data());

    /// <summary>The new week is on its way.</summary>
    public bool league_ended => seconds_left == 0;

    public bool has_valid_leagues => my_leaderboard_data_list.get_num_entries() > 0;

    static USER_DATA user_data => F2P_SAVE_MANAGER.get().user_data;

    /// <summary>Made when it is first needed.</summary>
    public static LEADERBOARDS_MANAGER get()
    {
        if (!instance.is_valid)
            instance.value = UTILITIES.create_kept_component<LEADERBOARDS_MANAGER>();

        return instance.obj;
    }

    /// <summary>To be called when somebody else plays: they have boards of their own.</summary>
    public static void forget()
    {
        if (instance.is_valid)
            instance.obj.Node.Destroy();
    }

    /// <summary>Does nothing while it is done already.</summary>
    public async Task get_leaderboards()
    {
        if (fetching_current_leaderboard)
            return;

        fetching_current_leaderboard = true;

        try
        {
            var client = new KelvoMicroserviceClient();
            process_leaderboard_response(await RETRY_ENDPOINT.call(client.get_leaderboards_1_0_2, nameof(client.get_leaderboards_1_0_2), silent: true));
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR($"The boards stay as they are: {error.Message}");
        }
        finally
        {
            fetching_current_leaderboard = false;
        }
    }

    [Cheat("Request Leaderboard Data")]
    public void request_leaderboard_data() => ENGINE.world.MainThread.Forget(get_leaderboards());

    /// <summary>Takes over what a reply says of the boards. A board of which it has no rows stays.</summary>
    public void process_leaderboard_response(LEADERBOARD_RESPONSE response)
    {
        if (response.has_error)
            return;

        min_level = response.min_level;
        take_over_standing(response.user_data_json);

        if (response.has_league_end_result)
            keep_result(response.previous_player_entry);

        if (response.current_entries.Count > 0)
        {
            my_leaderboard_data_list = new(response.current_entries);
            count_climb();
        }

        if (response.all_time_entries.Count > 0)
            all_time_leaderboard_data_list = new(response.all_time_entries);

        if (response.tcp_entries.Count > 0)
            tcp_leaderboard_data_list = new(response.tcp_entries);

        leaderboards_updated_delegate.raise?.Invoke();
    }

    /// <summary>The player knows how the last week has ended.</summary>
    public void clear_previous_results() => keep_result(null);

    public string get_time_left_label() => UTILITIES.get_friendly_time_left_label(seconds_left);

    protected override void OnCreated()
    {
        previous_player_entry = read_unseen_result() is { } unseen && unseen.user_id == user_data._id ? unseen : null;
        CHEAT_MANAGER.update_cheat_keys(this);
        ONE_SECOND_TIMER.one_second_timer_triggered.listen_always(this, fetch_if_week_ends);
        KELVO_SAVE_MANAGER.subscribed_values_updated.listen_always(this, fetch_if_league_opens);
    }

    static LEADERBOARD_SERVER_ENTRY? read_unseen_result()
    {
        try
        {
            return WireJson.Read<LEADERBOARD_SERVER_ENTRY>(UTILITIES.get_player_prefs(UNSEEN_RESULT_PREFERENCE, ""));
        }
        catch (JsonException)
        {
            return null;
        }
    }

    void keep_result(LEADERBOARD_SERVER_ENTRY? result)
    {
        previous_player_entry = result;
        UTILITIES.set_player_prefs(UNSEEN_RESULT_PREFERENCE, result == null ? "" : WireJson.Write(result));
    }

    static void take_over_standing(string user_data_json)
    {
        if (user_data_json == "")
            return;

        var were_locked = user_data.leagues_locked;
        F2P_SAVE_MANAGER.get().update_server_controlled_fields(USER_DATA.deserialise_server_controlled_fields(user_data_json, GLOBAL.DEBUG_ERROR));

        if (were_locked && !user_data.leagues_locked)
            leagues_just_unlocked_delegate.raise?.Invoke();
    }

    // In a new league, everybody begins anew.
    void count_climb()
    {
        if (league_of_old_rank != user_data.current_league_end_epoch)
            old_rank_index = GLOBAL.INVALID_INDEX;

        var index = my_leaderboard_data_list.get_player_index();

        if (index != GLOBAL.INVALID_INDEX && index < old_rank_index)
            ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.DAILY10_GOING_PLACES).add_progress(1);

        (old_rank_index, league_of_old_rank) = (index, user_data.current_league_end_epoch);
    }

    // The service may need another moment for the new week, so it is asked until there is one. An end that is further away
    // than a week is that of a clock that was wrong.
    void fetch_if_week_ends()
    {
        if (!user_data.leagues_locked && seconds_left is 0 or > GLOBAL.DAYS_PER_WEEK * GLOBAL.SECONDS_PER_DAY)
            request_leaderboard_data();
    }

    void fetch_if_league_opens()
    {
        if (user_data.leagues_locked && KELVO_SAVE_MANAGER.get().player_level >= min_level)
            request_leaderboard_data();
    }
}
