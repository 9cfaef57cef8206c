namespace Kelvo.Game;

/// <summary>Which steps the player has been shown, and how each of them is shown.</summary>
public static partial class TUTORIAL_DATA
{
    public const int NUM_TUTORIAL_IDS = (int)TUTORIAL_ID.NUM_TUTORIAL_IDS;

    /// <summary>From these levels on the steps about levelling prowlers up and about the next stage come.</summary>
    public const int LEVEL_FOR_LEVELLING_UP_PROWLERS = 2;
    public const int LEVEL_FOR_UNLOCKING_NEW_STAGE = 4;

    /// <summary>The shop points at the listings whose ids have these words.</summary>
    public const string SHOP_ID_KEYWORD_FOR_TUT43 = "premium_case_gold";
    public const string SHOP_ID_KEYWORD_FOR_TUT66 = "red_star_case";

    public static bool can_check_status => SAVE_MANAGER.is_valid;

    public static bool can_show_tutorial(TUTORIAL_ID id) => !have_seen_tutorial(id);

    public static bool have_seen_tutorial(TUTORIAL_ID id)
    {
        if (can_check_status)
            return F2P_SAVE_MANAGER.get().user_data.get_tutorial_shown((int)id);

        GLOBAL.DEBUG_ERROR("Trying to check tutorials before SAVE_MANAGER initialised");
        return false;
    }

    /// <summary>The player has made all first steps.</summary>
    public static bool account_past_ftux() => have_seen_tutorial(TUTORIAL_ID.TUT19_PROWLER_CONTINUE);

    /// <summary>Who was shown the way there need not have gone it.</summary>
    public static bool knows_leagues => have_seen_tutorial(TUTORIAL_ID.TUT40_LEAGUES) || have_seen_tutorial(TUTORIAL_ID.TUT41_LEAGUE_SYSTEM);

    /// <summary>Most flags leave with the next save of the player's document.</summary>
    public static void set_tutorial_been_shown(TUTORIAL_ID id)
    {
        F2P_SAVE_MANAGER.get().user_data.set_tutorial_shown((int)id);

        if (get_info(id).save_when_closing)
            F2P_SAVE_MANAGER.get().start_async_user_data_save();
    }

    /// <summary>For developers who want to begin somewhere in the middle.</summary>
    public static void set_all_tutorials_shown_except(params TUTORIAL_ID[] ids)
    {
        for (var id = TUTORIAL_ID.FIRST_MAIN_TUTORIAL; id < TUTORIAL_ID.NUM_TUTORIAL_IDS; id++)
        {
            if (!ids.Contains(id))
                set_tutorial_been_shown(id);
        }
    }

    /// <summary>For developers who want to begin anew.</summary>
    public static void reset_all_tutorials_for_first_time_user_experience() =>
        Array.Clear(F2P_SAVE_MANAGER.get().user_data.tutorial_shown_array);
}
