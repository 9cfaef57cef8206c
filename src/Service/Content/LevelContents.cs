using Kelvo.Model.Content;

namespace Kelvo.Service.Content;

/// <summary>levels.json: what one level gained gives, and the ranks of the stars.</summary>
record LevelTable(Dictionary<string, int> LevelUp, List<PROWLER_LEVELS_AND_STARS_CONTENT.STAR_RANK> StarRanks);

/// <summary>The levels of players and prowlers, which follow a curve.</summary>
static class LevelContents
{
    const int Levels = 100;

    /// <summary>Each level adds this share of what a new prowler offers.</summary>
    const float GrowthPerLevel = 0.03f;

    public static IEnumerable<ContentObject> Make(LevelTable table, IReadOnlyCollection<StageRow> stages)
    {
        yield return new XP_LEVELS_CONTENT
        {
            Id = "xp_levels.levels",
            player_level_up_cash = table.LevelUp["cash"],
            player_level_up_gold = table.LevelUp["gold"],
            player_level_up_premium_case_coins = table.LevelUp["case_coin.premium_case"],
            level_up_rewards = [.. table.LevelUp.Select(reward =>
                new XP_LEVELS_CONTENT.LEVEL_UP_REWARD(new(Ids.Currency(reward.Key)), reward.Value))],
            levels = [new(0, 0), .. Enumerable.Range(1, Levels - 1).Select(level =>
                new XP_LEVELS_CONTENT.INFO(XpNeeded(level), stages.Last(stage => stage.UnlockLevel <= level).Cost))],
        };

        yield return new PROWLER_LEVELS_AND_STARS_CONTENT
        {
            Id = "prowler_tables.levels_and_stars",
            levels = [.. Enumerable.Range(0, Levels).Select(steps => OffersAt(growth: 1 + GrowthPerLevel * steps))],
            star_ranks = table.StarRanks,
        };
    }

    static PROWLER_LEVELS_AND_STARS_CONTENT.LEVEL OffersAt(float growth) => new()
    {
        min_middle_offer_multiplier = 1.5f * growth,
        max_middle_offer_multiplier = 2.4f * growth,
        max_offer_multiplier = 2.6f * growth,
    };

    /// <summary>XP from this level to the next, in tens.</summary>
    public static int XpNeeded(int level) => (240 + 14 * (level - 1) * (level - 1) + 5) / 10 * 10;
}
