namespace Kelvo.Model.Content;

/// <summary>A goal: how often something must be done for each level, and what that earns.</summary>
public class ACHIEVEMENT_CONTENT : ContentObject
{
    public enum ACHIEVEMENT_TYPE
    {
        ACHIEVEMENT,
        DAILY_GOAL_OPTIONAL,
        DAILY_GOAL_MANDATORY,
        DAILY_GOAL_OPTIONAL_ENERGY,
        FREE_CASES,
    }

    /// <summary>The screen that the goal's button opens.</summary>
    public enum GO_BUTTON_STATE
    {
        INVALID,
        MAIN_MENU,
        PROWLER_COLLECTION,
        ACHIEVEMENTS,
        SHOP,
        ONE_QUESTION_SHOOTOUT,
    }

    public record LEVEL(long times, ContentRef<ACHIEVEMENT_REWARD_CONTENT> reward);

    public ACHIEVEMENT_ID achievement_id;
    public ACHIEVEMENT_TYPE type;

    /// <summary>Each level counts from the beginning, not from the level before.</summary>
    public List<LEVEL> levels = [];
    public bool repeat_last;
    public long default_progress_value;
    public string name_text_id = "";
    public string description_text_id = "";
    public GO_BUTTON_STATE go_button_state;

    /// <summary>
    /// How often it must have been done for a level; nothing once all levels are done. A goal that repeats its last level
    /// goes on in steps as long as the last one.
    /// </summary>
    public long? get_objective(int level)
    {
        if (level < levels.Count)
            return levels[level].times;

        if (!repeat_last || levels is not [.., var last])
            return null;

        var step = levels.Count > 1 ? last.times - levels[^2].times : last.times;
        return last.times + step * (level - levels.Count + 1);
    }
}

/// <summary>All goals. A claim names its goal by the member's name.</summary>
public enum ACHIEVEMENT_ID
{
    ACH2_WIN_PROWLES_UK_STARTER = -3,
    ACH2_WIN_PROWLES_US_STARTER = -2,
    ACH2_WIN_PROWLES_AUS_STARTER = -1,
    ACH1_COMPLETE_CASH_BUILDERS = 0,
    ACH2_WIN_PROWLES = 1,
    ACH3_WIN_FINAL_PROWLES = 2,
    ACH4_ANSWER_QUESTIONS_CORRECTLY = 3,
    ACH5_PLAY_FOR_DAYS = 4,
    ACH6_WIN_TOTAL_CASH = 5,
    ACH7_SPEND_CASH = 6,
    ACH8_RANK_UP_PROWLERS = 7,
    ACH9_REACH_PLAYER_LEVEL = 8,
    ACH10_PLAY_CONSECUTIVE_DAYS = 9,
    ACH11_CONNECT_TO_FACEBOOK = 10,
    ACH12_COLLECT_PROWLERS = 11,
    ACH13_PUSH_BACK_PROWLER = 12,
    DAILY1_IN_THE_MONEY = 1000,
    DAILY2_THE_PROWLE_IS_ON = 1001,
    DAILY3_FINAL_SHOWDOWN = 1002,
    DAILY4_GET_LUCKY = 1003,
    DAILY5_FULL_HOUSE = 1004,
    DAILY6_GRAB_A_BARGAIN = 1005,
    DAILY7_VICTORIOUS_CHAMPION = 1006,
    DAILY8_POWER_UP = 1007,
    DAILY9_SUPPLIES_RESTOCKED = 1008,
    DAILY10_GOING_PLACES = 1009,
    DAILY11_FULL_HOUSE2 = 1010,
    DAILY12_TIMED_REWARD = 1011,
    DAILY13_ACHIEVEMENT_HUNTER = 1012,
    DAILY14_OQS_CHALLENGED = 1013,
    DAILY15_BATTLE_PASS_UNLOCKED = 1014,
    ENERGY1_TIMED_REWARD = 2000,
    FREE_CASES_TIMED_REWARD1 = 2001,
    FREE_CASES_TIMED_REWARD2 = 2002,
    INVALID = 100000,
}
