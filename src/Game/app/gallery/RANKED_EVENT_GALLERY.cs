/*
 * Builds a ranked event in memory and shows it in the real milestone screens. setup_scenes_to_load
 * registers three scenes, and loading_scene_finished connects their delegates and opens the detail
 * screen once they are there. create_event supplies the event with its rewards, and get_board
 * supplies the rankings when the screen asks for them. Both take their scores from get_score, so
 * the player has the same score in the event and on the board.
 */
namespace Kelvo.Game;

/// <summary>An event that ranks its players, which the calendar has none of: each rank has its prizes, and the board is full.</summary>
public class RANKED_EVENT_GALLERY : BASE_SCENE_DATA_DRIVEN
{
    const string EVENT = "MILESTONE_ANSWERS";
    /// <summary>
    /// Used for the remaining seconds and for the end date, so that the two agree.
    /// </summary>
    const int DAYS_LEFT = 2;
    const int PLAYERS_RANK = 312;
    /// <summary>
    /// Others placed before the player, and at most as many after.
    /// </summary>
    const int NUM_NEIGHBOURS = 50;

    public SCENE_OBJECT<MILESTONE_DETAIL> milestone_detail = new();
    public SCENE_OBJECT<MILESTONE_SCORING_POPUP> milestone_scoring_popup = new();
    public SCENE_OBJECT<PLAYER_STATS_POPUP> player_stats_popup = new();

    public MILESTONE_DATA_TABLE_SO milestone_so = null!;

    /// <summary>Where the button of the event leads, too.</summary>
    public LOAD_SCENE way_back = null!;

    protected override void setup_scenes_to_load()
    {
        base.setup_scenes_to_load();
        add_scene_object_to_load(milestone_detail);
        add_scene_object_to_load(milestone_scoring_popup);
        add_scene_object_to_load(player_stats_popup);
    }

    /// <summary>
    /// The popups are reached through obj, which is why the delegates are connected here and not
    /// while the scenes are still being registered.
    /// </summary>
    protected override void loading_scene_finished()
    {
        base.loading_scene_finished();
        MENU_SCREEN.menu_screen_button_pressed_delegate.listen(this, _ => way_back.LoadScene());
        MILESTONE_INFO.show_or_hide_milestone_info_popup.listen(this, milestone_scoring_popup.obj.show_popup);
        LEADERBOARD_LIST_ENTRY.leaderboard_show_player_stats_popup_delegate.listen(this, player_stats_popup.obj.show_specific_player_stats_popup);

        // The table and the source of the board are set before init, so that the detail screen
        // finds them when it receives the event.
        MILESTONE_MANAGER.milestone_so.value = milestone_so;
        milestone_detail.obj.get_board = get_board;
        UTILITIES.show_object(milestone_detail.obj);
        milestone_detail.obj.init(create_event());
    }

    static EVENT_VIEW create_event()
    {
        // Rank 312 gives 60,000 / 352, cut to 170. That passes the steps 20, 50, 90 and 140, so
        // four rewards are earned and the next claim index is 4, which is the step at 200. Each
        // step brings a tenth of itself in gold, from 2 up to 45.
        var score = get_score(PLAYERS_RANK);
        var steps = new[] { 20, 50, 90, 140, 200, 270, 350, 450 };
        // One phase serves as the current one and as the whole list of phases.
        var phase = new EventPhase
        {
            Name = EVENT,
            Rules = [new($$"""{"type":"EARN","currency":"event_token.correct_answers","text_ls":"{{EVENT}}_RULE","value_ls":"{{EVENT}}_VALUE"}""", "1")],
        };

        return new(new()
        {
            Id = EVENT,
            Name = EVENT,
            Score = score,
            Rank = PLAYERS_RANK,
            SecondsRemaining = DAYS_LEFT * GLOBAL.SECONDS_PER_DAY,
            EndTime = BASE_UTILITIES.get_date_time_for_epoch(UTILITIES.get_real_world_epoch()).AddDays(DAYS_LEFT),
            CurrentPhase = phase,
            AllPhases = [phase],
            ScoreRewards = [.. steps.Select(step => new EventReward { Min = step, Earned = step <= score, Currencies = [new(CURRENCIES.GOLD_ID, step / 10)] })],
            RankRewards =
            [
                create_prize(1, 1, gold: 500, coins: 1_000, cash: 250_000),
                create_prize(2, 3, gold: 300, coins: 600, cash: 100_000),
                create_prize(4, 10, gold: 150, coins: 300),
                create_prize(11, 100, gold: 50, coins: 100),
                create_prize(101, 500, gold: 20),
                create_prize(501, 0, gold: 5),
            ],
        })
        {
            stat_json = new() { next_claim_index = steps.Count(step => step <= score) },
        };
    }

    /// <param name="last">Before the first one: for all that come after it.</param>
    static EventReward create_prize(int first, int last, int gold, int coins = 0, int cash = 0) => new()
    {
        Min = first,
        Max = last,
        Currencies =
        [
            .. new EventCurrency[] { new(CURRENCIES.CASH_ID, cash), new(CURRENCIES.PREMIUM_CASE_ID, coins), new(CURRENCIES.GOLD_ID, gold) }
                .Where(currency => currency.Amount > 0),
        ],
    };

    /// <summary>
    /// Falls as the rank grows, so a board in order of rank is also in order of score: 1,463 for
    /// rank 1, 170 for rank 312. Whole-number division lets neighbours far down share a score.
    /// </summary>
    static long get_score(int rank) => 60_000 / (rank + 40);

    /// <summary>Those who are on the other boards play here as well.</summary>
    static async Task<MILESTONE_LEADERBOARD_RESPONSE?> get_board(string board_id)
    {
        var boards = LEADERBOARDS_MANAGER.get();
        // The lists below are read only after this has finished.
        await boards.get_leaderboards();
        // Takes up to 100 others and puts the player at index 50. The ranks start at 312 - 50 =
        // 262, so index 50 becomes rank 312, as in the event. Math.Min keeps the insertion inside
        // a shorter list, where the player comes last.
        var neighbours = get_others(boards.tcp_leaderboard_data_list).Take(2 * NUM_NEIGHBOURS).ToList();
        neighbours.Insert(Math.Min(NUM_NEIGHBOURS, neighbours.Count), new() { user_id = BACKEND_MANAGER.get().get_user_id() ?? GLOBAL.INVALID_LONG });

        return new()
        {
            top_100_rankings = rank(get_others(boards.all_time_leaderboard_data_list), first: 1),
            find_me_rankings = rank(neighbours, first: PLAYERS_RANK - NUM_NEIGHBOURS),
        };

        // Leaves out the player's own row, since get_board inserts the player itself. The score of
        // 0 holds only until rank replaces it.
        static IEnumerable<LEADERBOARD_SERVER_ENTRY> get_others(LEADERBOARD_DATA_LIST board) =>
            board.get_list().Where(row => !row.is_player).Select(row => MILESTONE_MANAGER.get_row(row, score: 0));

        // Numbers the rows by their position and derives the score from the new rank. The with
        // expression makes copies, so the rows passed in keep their values.
        static List<LEADERBOARD_SERVER_ENTRY> rank(IEnumerable<LEADERBOARD_SERVER_ENTRY> rows, int first) =>
            [.. rows.Select((row, index) => row with { rank = first + index, score = get_score(first + index) })];
    }
}
