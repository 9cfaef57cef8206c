namespace Kelvo.Game;

public delegate void ACHIEVEMENT_MANAGER_DELEGATE();

/// <summary>All goals of the player, the long ones and those of the day, which begin anew at midnight of the server's time (UTC).</summary>
public partial class ACHIEVEMENT_MANAGER
{
    static readonly SHARED<ACHIEVEMENT_MANAGER?> instance = new();

    readonly Dictionary<ACHIEVEMENT_ID, ACHIEVEMENT> achievements = Enum.GetValues<ACHIEVEMENT_ID>()
        .Where(id => id != ACHIEVEMENT_ID.INVALID)
        .ToDictionary(id => id, id => new ACHIEVEMENT(ACHIEVEMENTS_DATA.get_content(id)));

    ACHIEVEMENT_MANAGER()
    {
    }

    /// <summary>The goals are there and those of yesterday have been reset.</summary>
    public static readonly SIGNAL<ACHIEVEMENT_MANAGER_DELEGATE> achievement_manager_inited_delegate = new() { may_go_unheard = true };

    public static bool is_inited => instance.value != null;

    public static ACHIEVEMENT_MANAGER get() => instance.obj;

    /// <summary>
    /// Needs <see cref="ACHIEVEMENTS_DATA"/> and the player's document. The goals are there at once, the day's reset follows
    /// as soon as the server has told the time.
    /// </summary>
    public static async Task init()
    {
        instance.value = new ACHIEVEMENT_MANAGER();
        await F2P_UTILITIES.get_server_epoch_async();
        check_daily_goal_expiration();
        achievement_manager_inited_delegate.raise?.Invoke();

        ONE_SECOND_TIMER.one_second_timer_triggered.remove(check_daily_goal_expiration);
        ONE_SECOND_TIMER.one_second_timer_triggered.add(check_daily_goal_expiration);
    }

    /// <summary>The goal that counts for this player, where there are variants of one.</summary>
    public ACHIEVEMENT get_achievement(ACHIEVEMENT_ID id) => achievements[id switch
    {
        ACHIEVEMENT_ID.ACH2_WIN_PROWLES
            or ACHIEVEMENT_ID.ACH2_WIN_PROWLES_UK_STARTER
            or ACHIEVEMENT_ID.ACH2_WIN_PROWLES_US_STARTER
            or ACHIEVEMENT_ID.ACH2_WIN_PROWLES_AUS_STARTER => get_win_prowles_id(),
        ACHIEVEMENT_ID.FREE_CASES_TIMED_REWARD1 or ACHIEVEMENT_ID.FREE_CASES_TIMED_REWARD2 => FREE_CASES.should_show_double_timed_reward()
            ? ACHIEVEMENT_ID.FREE_CASES_TIMED_REWARD2
            : ACHIEVEMENT_ID.FREE_CASES_TIMED_REWARD1,
        _ => id,
    }];

    // Its first reward suits the prowler that the player began with.
    static ACHIEVEMENT_ID get_win_prowles_id() => F2P_SAVE_MANAGER.get().user_data.starter_case_region switch
    {
        GLOBAL.REGION_UK_STRING => ACHIEVEMENT_ID.ACH2_WIN_PROWLES_UK_STARTER,
        GLOBAL.REGION_US_STRING => ACHIEVEMENT_ID.ACH2_WIN_PROWLES_US_STARTER,
        GLOBAL.REGION_AU_STRING => ACHIEVEMENT_ID.ACH2_WIN_PROWLES_AUS_STARTER,
        _ => ACHIEVEMENT_ID.ACH2_WIN_PROWLES,
    };

    /// <summary>Those that can still be reached, the most complete first.</summary>
    public List<ACHIEVEMENT> get_achievements(ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE type) =>
        [.. achievements.Values
            .Where(achievement => achievement.type == type && achievement.is_active())
            .OrderByDescending(achievement => achievement.get_fraction_complete())];

    public IReadOnlyCollection<ACHIEVEMENT> get_all_achievements() => achievements.Values;

    public int get_num_achievements_ready_to_claim(ACHIEVEMENT_CONTENT.ACHIEVEMENT_TYPE type) =>
        achievements.Values.Count(achievement => achievement.type == type && achievement.is_ready_to_claim());
}
