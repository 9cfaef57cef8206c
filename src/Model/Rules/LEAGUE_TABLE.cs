using Kelvo.Model.Content;

namespace Kelvo.Model.Rules;

/// <summary>The tiers of the leagues, lowest first: who moves at the end of a week, and what that and a rank earn.</summary>
public class LEAGUE_TABLE(IEnumerable<LEAGUE_CONTENT> tiers)
{
    readonly LEAGUE_CONTENT no_tier = new();

    // The ids of the contents number the tiers.
    readonly LEAGUE_CONTENT[] infos = [.. tiers.OrderBy(tier => tier.Id, StringComparer.Ordinal)];

    public LEAGUE_TABLE() : this([])
    {
    }

    public bool has_infos => infos.Length > 0;
    public int num_leagues => infos.Length;

    /// <summary>A player who has not been in any league yet counts as being in the first tier.</summary>
    public LEAGUE_CONTENT get_info(int tier) =>
        infos.ElementAtOrDefault(tier) ?? infos.FirstOrDefault() ?? no_tier;

    public int get_num_players_to_promote(int league_size, int tier)
    {
        var info = get_info(tier);
        return get_num_players_to_move(league_size, info.min_players_for_promotion, info.percentage_that_promote);
    }

    public int get_num_players_to_demote(int league_size, int tier)
    {
        var info = get_info(tier);
        return get_num_players_to_move(league_size, info.min_players_for_demotion, info.percentage_that_demote);
    }

    static int get_num_players_to_move(int league_size, int min_players, int percentage) =>
        league_size < min_players ? 0 : (int)MathF.Round(percentage / 100f * league_size);

    public int get_min_players_for_promotion(int tier) => get_info(tier).min_players_for_promotion;
    public int get_min_players_for_demotion(int tier) => get_info(tier).min_players_for_demotion;

    public int get_coin_amount_for_ranking(int rank, int tier) => get_prize(rank, tier).coins;
    public CASE_COIN_TYPE get_coin_type_for_ranking(int rank, int tier) => get_prize(rank, tier).type;

    // Ranks below 1 belong to players who did not play.
    (int coins, CASE_COIN_TYPE type) get_prize(int rank, int tier)
    {
        var info = get_info(tier);
        return rank switch
        {
            < 1 or > 10 => (0, CASE_COIN_TYPE.NONE),
            1 => (info.coins_for_first, info.coin_type_for_first),
            2 => (info.coins_for_second, info.coin_type_for_second),
            3 => (info.coins_for_third, info.coin_type_for_third),
            <= 5 => (info.coins_for_top5, info.coin_type_for_top5),
            _ => (info.coins_for_top10, info.coin_type_for_top10),
        };
    }

    /// <summary>What the tier of the week before pays for moving up, down or not at all.</summary>
    public long get_end_of_league_gold(int previous_tier, int new_tier)
    {
        var info = get_info(previous_tier);
        return new_tier > previous_tier ? info.promotion_gold
            : new_tier < previous_tier ? info.demotion_gold
            : info.stay_gold;
    }
}
