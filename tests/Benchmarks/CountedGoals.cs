using Kelvo.Game;
using Kelvo.Model;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Model.Player;
using Kelvo.Tests.Service;
using static Kelvo.Model.Content.ACHIEVEMENT_CONTENT;

namespace Kelvo.Benchmarks;

/// <summary>The goals of one player after the other, counted by the game in its open world and paid by the player's own service.</summary>
sealed class CountedGoals
{
    const string ProwlerOfFullHouse = "items.prowlers.Grindel";

    readonly RulesPlayer player;

    public CountedGoals(RulesPlayer player)
    {
        this.player = player;
        F2P_SAVE_MANAGER.get().clear_user_data();
        Document.starter_case_region = GLOBAL.REGION_UK_STRING;
        TUTORIAL_DATA.set_all_tutorials_shown_except();
    }

    public static USER_DATA Document => F2P_SAVE_MANAGER.get().user_data;

    static ACHIEVEMENT_MANAGER Goals => ACHIEVEMENT_MANAGER.get();

    /// <summary>Its reward is another one once its prowler has all stars.</summary>
    ACHIEVEMENT FullHouse => Goals.get_achievement(
        player.Items(ProwlerOfFullHouse).Any(each => each.Properties[PROWLER_CONTENT.STARS_KEY] == $"{PROWLER_CONTENT.PROWLER_MAX_STARS}")
            ? ACHIEVEMENT_ID.DAILY11_FULL_HOUSE2
            : ACHIEVEMENT_ID.DAILY5_FULL_HOUSE);

    public static void Count(ACHIEVEMENT_ID goal, long amount = 1) => Goals.get_achievement(goal).add_progress(amount);

    public void BeginDay()
    {
        Goals.reset_daily_goals();
        Count(ACHIEVEMENT_ID.ACH5_PLAY_FOR_DAYS);
        Count(ACHIEVEMENT_ID.ACH10_PLAY_CONSECUTIVE_DAYS);
    }

    /// <summary>Takes all that is reached, and the presents that are due.</summary>
    public void Claim()
    {
        Goals.get_achievement(ACHIEVEMENT_ID.ACH9_REACH_PLAYER_LEVEL).set_progress(STAGE_DATA.get_player_level_from_player_xp(player.Xp));
        Goals.get_achievement(ACHIEVEMENT_ID.ACH12_COLLECT_PROWLERS).set_progress(player.Prowlers.Count());

        foreach (var goal in Goals.get_all_achievements().Where(goal => goal == Goals.get_achievement(goal.id)))
        {
            while (goal.is_ready_to_claim() && IsPaid(goal))
            {
                goal.on_reward_claimed();
                if (goal.type == ACHIEVEMENT_TYPE.DAILY_GOAL_MANDATORY && goal != FullHouse)
                    FullHouse.increment_progress();
            }
        }
    }

    /// <summary>What comes every few hours. The service knows whether it is time, and whether two cases are due.</summary>
    public void ClaimPresents()
    {
        foreach (var present in Goals.get_all_achievements().Where(goal => goal.id >= ACHIEVEMENT_ID.ENERGY1_TIMED_REWARD).OrderByDescending(goal => goal.id))
            IsPaid(present);
    }

    bool IsPaid(ACHIEVEMENT goal) => player.Call<GENERIC_RESPONSE>("energy_claim_reward",
        ("parameters", new ENERGY_CLAIM_REWARD_ENDPOINT_PARAMETERS(goal.id.ToString(), goal.get_reward_content().Id, 0))).success;

    /// <summary>Saves the document as the game does at the end of a day.</summary>
    public void Save()
    {
        Document._id = player.Account.Id;
        player.Call<string>("store_user_data_1_4_0", ("serialised_user_data", WireJson.Write(Document)));
    }
}
