/*
 * Makes one league for each row and takes the row's position in the list as its tier number, so
 * reordering rows changes both ids and edges. The lowest tier demotes nobody and the highest
 * promotes nobody: of three tiers, the middle one alone has both percentages above 0. A single
 * tier gets 0 for both.
 */
using Kelvo.Model.Content;

namespace Kelvo.Service.Content;

/// <summary>One tier of leagues.json, the lowest first.</summary>
record LeagueRow(
    int PromotionGold,
    int StayGold,
    int DemotionGold,
    int CoinsForFirst,
    int CoinsForSecond,
    int CoinsForThird,
    int CoinsForTop5,
    int CoinsForTop10);

/// <summary>
/// Two digits keep the ids in text order up to tier 99; tier_100 would sort before tier_11.
/// </summary>
static class LeagueContents
{
    const int PercentageThatPromotes = 20;
    const int PercentageThatIsDemoted = 15;
    /// <summary>
    /// Serves as the minimum for promotion and demotion alike.
    /// </summary>
    const int SmallestLeagueWithMoves = 10;

    // The game sorts the tiers by their ids as texts, so the numbers have two digits.
    public static IEnumerable<LEAGUE_CONTENT> Make(List<LeagueRow> tiers) => tiers.Select((row, tier) => new LEAGUE_CONTENT
    {
        Id = $"leagues.tier_{tier:00}",
        promotion_gold = row.PromotionGold,
        stay_gold = row.StayGold,
        demotion_gold = row.DemotionGold,
        coins_for_first = row.CoinsForFirst,
        coin_type_for_first = CASE_COIN_TYPE.PREMIUM_CASE,
        coins_for_second = row.CoinsForSecond,
        coin_type_for_second = CASE_COIN_TYPE.PREMIUM_CASE,
        coins_for_third = row.CoinsForThird,
        coin_type_for_third = CASE_COIN_TYPE.PREMIUM_CASE,
        coins_for_top5 = row.CoinsForTop5,
        coin_type_for_top5 = CASE_COIN_TYPE.COUNTRY_CASE,
        coins_for_top10 = row.CoinsForTop10,
        coin_type_for_top10 = CASE_COIN_TYPE.BASIC_CASE,
        percentage_that_promote = tier == tiers.Count - 1 ? 0 : PercentageThatPromotes,
        percentage_that_demote = tier == 0 ? 0 : PercentageThatIsDemoted,
        min_players_for_promotion = SmallestLeagueWithMoves,
        min_players_for_demotion = SmallestLeagueWithMoves,
    });
}
