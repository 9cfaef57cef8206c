/*
 * Pins down how LEAGUE_TABLE turns league sizes, ranks and changes of tier into moves, coins and
 * gold. The shared table holds a single tier whose rewards all differ, so a mixed-up field shows
 * as a wrong number. Tests only read it; the one about sorting builds its own.
 */
using Kelvo.Model.Content;
using Kelvo.Model.Rules;

namespace Kelvo.Tests.Model;

public class LeagueTests
{
    static readonly LEAGUE_CONTENT tier = new()
    {
        promotion_gold = 100,
        stay_gold = 40,
        demotion_gold = 10,
        coins_for_first = 5,
        coins_for_second = 4,
        coins_for_third = 3,
        coins_for_top5 = 2,
        coins_for_top10 = 1,
        coin_type_for_top10 = CASE_COIN_TYPE.MEGA_CASE,
        percentage_that_promote = 10,
        percentage_that_demote = 50,
        min_players_for_promotion = 15,
        min_players_for_demotion = 30,
    };

    static readonly LEAGUE_TABLE table = new([tier]);

    /// <summary>
    /// Halves go to the even neighbour: 10 % of 15 is 1.5 and gives 2, 10 % of 25 is 2.5 and also
    /// gives 2, and 50 % of 35 is 17.5 and gives 18. Below 15 players nobody rises, below 30 nobody
    /// falls.
    /// </summary>
    [Theory]
    [InlineData(14, 0, 0)]
    [InlineData(15, 2, 0)]
    [InlineData(25, 2, 0)]
    [InlineData(35, 4, 18)]
    public void A_share_of_a_league_moves_once_it_is_large_enough(int size, int up, int down)
    {
        Assert.Equal(up, table.get_num_players_to_promote(size, 0));
        Assert.Equal(down, table.get_num_players_to_demote(size, 0));
    }

    /// <summary>
    /// Ranks count from 1, and 5 and 10 are the last ranks of their brackets.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(1, 5)]
    [InlineData(3, 3)]
    [InlineData(5, 2)]
    [InlineData(10, 1)]
    [InlineData(11, 0)]
    public void Only_the_best_ten_who_played_earn_coins(int rank, int coins) =>
        Assert.Equal(coins, table.get_coin_amount_for_ranking(rank, 0));

    [Fact]
    public void Tiers_stand_in_the_order_of_their_ids()
    {
        var tiers = new LEAGUE_TABLE([new() { Id = "tier_2" }, new() { Id = "tier_10" }, new() { Id = "tier_1" }]);
        // Ids are compared as text, so "tier_10" comes before "tier_2", and the index of a tier
        // need not match its number.
        Assert.Equal(["tier_1", "tier_10", "tier_2"], Enumerable.Range(0, 3).Select(i => tiers.get_info(i).Id));
    }

    [Fact]
    public void A_player_without_a_tier_is_treated_as_one_of_the_first() => Assert.Same(tier, table.get_info(-1));

    [Theory]
    [InlineData(0, 1, 100)]
    [InlineData(1, 1, 40)]
    [InlineData(1, 0, 10)]
    public void The_old_tier_pays_for_the_move(int previous, int next, long gold) =>
        Assert.Equal(gold, table.get_end_of_league_gold(previous, next));

    /// <summary>
    /// 11 ends in 1 but takes "th", unlike 1.
    /// </summary>
    [Theory]
    [InlineData(1, "st")]
    [InlineData(11, "th")]
    [InlineData(22, "nd")]
    [InlineData(93, "rd")]
    [InlineData(100, "th")]
    [InlineData(0, "th")]
    public void Ranks_have_their_endings(int rank, string ending) =>
        Assert.Equal(ending, LEADERBOARD_STYLE.get_number_suffix_for_rank(rank));
}
