/*
 * Checks the history of won and lost games, from which win rates and streaks are computed. Played
 * turns a text, oldest result first, into such data. The history has a capacity and drops its
 * oldest items beyond it, both when results are added and when stored data is read.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Player;

namespace Kelvo.Tests.Model;

public class ResultHistoryTests
{
    static GAME_RESULTS_DATA Played(string results)
    {
        var data = new GAME_RESULTS_DATA();
        foreach (var result in results)
            data.add_game_result(won: result == 'W');
        return data;
    }

    /// <summary>
    /// The recent rate gives the closing streak extra weight: in "WLL" two losses count 12 against
    /// 1 for the win, hence 1/13, and in "LWWW" three wins count 54 against 1. Without any result
    /// the rates are 0.
    /// </summary>
    [Theory]
    [InlineData("", 0, 0f, 0f)]
    [InlineData("W", 1, 1f, 1f)]
    [InlineData("WLL", 2, 1 / 3f, 1 / 13f)]
    [InlineData("LWWW", 3, 3 / 4f, 54 / 55f)]
    [InlineData("WWLL", 2, 1 / 2f, 2 / 14f)]
    public void The_current_streak_outweighs_earlier_results(string results, int streak, float allTime, float recent)
    {
        var data = Played(results);

        Assert.Equal(streak, data.get_current_winning_or_losing_streak_length());
        Assert.Equal(allTime, data.get_all_time_average_win_rate_fraction());
        Assert.Equal(recent, data.get_recent_average_win_rate_fraction());
        Assert.Equal(results.EndsWith('W'), data.player_won_last_game());
    }

    [Fact]
    public void Only_the_newest_results_are_kept()
    {
        // These are 21 results for 20 places, so the loss at the start drops out and only wins are
        // left.
        var data = Played("L" + new string('W', 20));
        Assert.Equal((20, 20), (data.recent_win_history.num_items, data.get_current_winning_or_losing_streak_length()));

        data.set_num_samples_in_recent_history(10);
        data.add_game_result(won: false);
        Assert.Equal(10, data.recent_win_history.num_items);
        Assert.False(data.recent_win_history.get_item_in_newest_to_oldest_order(0));
    }

    [Fact]
    public void A_stored_history_beyond_its_capacity_loses_its_oldest_items() =>
        Assert.Equal([3, 4], WireJson.Read<HISTORY<int>>("""{"data":[1,2,3,4],"capacity":2}""")!.data);
}
