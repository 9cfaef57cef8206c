/*
 * Answers questions about league tiers through one shared LEAGUE_TABLE, to which the getters hand
 * their arguments unchanged. Until init_from_backend puts a table with contents in place, the
 * answers come from one built without any, so callers that need real tiers check has_infos first.
 */
namespace Kelvo.Game;

/// <summary>The tiers of the leagues, lowest first.</summary>
public static class LEAGUE_DATA
{
    static readonly SHARED<LEAGUE_TABLE> table = new(() => new());

    /// <summary>
    /// Replaces the whole table instead of adding to it, so tiers from an earlier call don't
    /// linger. Cast is lazy: an entry that isn't a LEAGUE_CONTENT throws only when it is
    /// enumerated.
    /// </summary>
    public static void init_from_backend(IEnumerable<ContentObject> tiers) => table.value = new LEAGUE_TABLE(tiers.Cast<LEAGUE_CONTENT>());

    public static bool inited() => has_infos;

    public static bool has_infos => table.value.has_infos;
    public static int num_leagues => table.value.num_leagues;

    public static LEAGUE_CONTENT get_info(int tier) => table.value.get_info(tier);
    public static int get_num_players_to_promote(int league_size, int tier) => table.value.get_num_players_to_promote(league_size, tier);
    public static int get_num_players_to_demote(int league_size, int tier) => table.value.get_num_players_to_demote(league_size, tier);
    public static int get_min_players_for_promotion(int tier) => table.value.get_min_players_for_promotion(tier);
    public static int get_min_players_for_demotion(int tier) => table.value.get_min_players_for_demotion(tier);
    public static long get_end_of_league_gold(int previous_tier, int new_tier) => table.value.get_end_of_league_gold(previous_tier, new_tier);
    public static int get_coin_amount_for_ranking(int rank, int tier) => table.value.get_coin_amount_for_ranking(rank, tier);
    public static CASE_COIN_TYPE get_coin_type_for_ranking(int rank, int tier) => table.value.get_coin_type_for_ranking(rank, tier);
}
