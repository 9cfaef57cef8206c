/*
 * Tests the weekly league: its boards, the rivals on them, the settlement at the end of a week and
 * its behaviour under a wrong clock. InLeague prepares a player with just enough xp, Play earns
 * points and Look asks for the boards. Looking is more than reading, since it can settle a
 * finished week and send its result by mail. Results therefore counts the league's messages, which
 * shows whether a week was paid once, twice or not at all.
 */
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Model.Player;
using Kelvo.Model.Rules;
using static Kelvo.Model.Content.CURRENCIES;

namespace Kelvo.Tests.Service;

/// <summary>The league of a player who has just reached the level for it, on a Wednesday.</summary>
public class RulesLeagueTests
{
    static readonly TimeSpan week = TimeSpan.FromDays(7);

    [Fact]
    public void The_league_opens_at_level_3_and_not_before()
    {
        using var player = new RulesPlayer();
        Assert.Equal(USER_DATA.NEVER_PLAYED_TIER, player.Account.Document.Standing.Tier);
        Assert.Empty(Look(player).current_entries);

        player.Give(PLAYER_XP_ID, 490);
        var boards = Look(player);
        Assert.Equal(USER_DATA.NOVICE_TIER, player.Account.Document.Standing.Tier);
        Assert.All(
            [boards.current_entries, boards.all_time_entries, boards.tcp_entries],
            board =>
            {
                // The rows must arrive already sorted, with ranks from 1 to the full size and
                // neither gaps nor ties.
                Assert.Equal(Enumerable.Range(1, LEADERBOARD_STYLE.LEADERBOARD_MAX_SIZE), board.Select(row => row.rank));
                Assert.Equal(board.Count, board.DistinctBy(row => row.player_name).Count());
                Assert.Single(board, row => row.user_id == player.Account.Id);
            });
    }

    [Fact]
    public void Rivals_score_by_day_and_night_overtake_each_other_and_never_lose_anything()
    {
        using var player = InLeague();
        var before = Look(player).current_entries;
        var (moves, overtakings) = (0, 0);
        for (var hour = 0; hour < 96; hour++)
        {
            player.Now += TimeSpan.FromHours(1);
            // Rows are matched by user id, so a rival who vanished from one hour to the next would
            // fail at the lookup.
            var now = Look(player).current_entries.ToDictionary(row => row.user_id);
            Assert.All(before, row => Assert.True(now[row.user_id].score >= row.score));
            moves += before.Count(row => now[row.user_id].score > row.score);
            overtakings += before.Count(row => now[row.user_id].rank < row.rank);
            before = [.. now.Values];
        }

        // The whole-number average counts rows that gained points in an hour. The player's own row
        // stands still, so not everybody can move.
        Assert.InRange(moves / 96, 80, 99);
        Assert.True(overtakings > 500);

        player.Restart();
        // A restart at the same moment must show the same board, so neither rivals nor scores may
        // be drawn anew.
        Assert.Equal(before, Look(player).current_entries);
    }

    [Fact]
    public void A_round_moves_the_player_up_and_shows_from_where()
    {
        using var player = InLeague();
        // Two days give the rivals time to score, so that there is somebody to overtake.
        player.Now += TimeSpan.FromDays(2);
        var before = Place(player);

        player.StartCashBuilder();
        var reply = player.SettleCashBuilder(right: 10).leaderboard_response!;

        var after = reply.current_entries.Single(row => row.user_id == player.Account.Id);
        // The reply to the round carries the old rank beside the new board, and the game can show
        // the climb without a second request.
        Assert.Equal(before, reply.previous_player_entry!.rank);
        Assert.True(after.rank < before);
        Assert.Equal(6_000, after.score);
        Assert.Equal(after.rank, Place(player));
    }

    [Fact]
    public void A_newcomer_overtakes_some_with_the_first_round_and_not_nearly_everybody()
    {
        using var player = InLeague();
        player.StartCashBuilder();
        player.SettleCashBuilder(right: 12);
        // Twelve right answers in a single round must lead to the middle of the board: neither
        // stuck at its end nor close to the top.
        Assert.InRange(Place(player), 30, 90);
    }

    /// <summary>
    /// Sixty right answers bring first place, the next tier, 100 gold and 300 of the case currency.
    /// None bring the last place, the same tier and 40 gold.
    /// </summary>
    [Theory]
    [InlineData(60, 1, 100, 300)]
    [InlineData(0, 0, 40, 0)]
    public void The_end_of_a_week_moves_and_pays_once_however_long_the_player_was_away(int right, int tier, int gold, int coins)
    {
        using var player = InLeague();
        Play(player, right);

        // Five weeks pass but only the one with a round is settled. The empty weeks after it may
        // neither pay nor move the tier.
        player.Now += 5 * week;
        var boards = Look(player);

        Assert.True(boards.has_league_end_result);
        Assert.Equal(USER_DATA.NOVICE_TIER, boards.previous_player_entry!.tier);
        Assert.Equal(right > 0 ? 1 : 100, boards.previous_player_entry.rank);
        Assert.Equal(tier, player.Account.Document.Standing.Tier);
        Assert.Equal(0, boards.current_entries.Single(row => row.user_id == player.Account.Id).score);
        // A reward of 0 does not appear in the mail, so it is removed from the expected list too.
        Assert.Equal(
            new[] { (GOLD_ID, (long)gold), (CASE_PREFIX + "premium_case", coins) }.Where(each => each.Item2 > 0),
            Assert.Single(Results(player)).Rewards.Currencies.Select(each => (each.Symbol, each.Amount)));

        player.Now += 3 * week;
        // The result is announced once; later looks find nothing new to report.
        Assert.False(Look(player).has_league_end_result);
        Assert.Equal(tier, player.Account.Document.Standing.Tier);
        Assert.Single(Results(player));
    }

    [Fact]
    public void An_open_game_gets_the_result_at_midnight_without_asking()
    {
        using var player = InLeague();
        Play(player, right: 0);
        // This is the last minute of Sunday, and so of the league's week.
        player.Now = new DateTimeOffset(2026, 3, 8, 23, 59, 0, TimeSpan.Zero);
        player.Client.Pump();
        Assert.Empty(Results(player));

        player.Now += TimeSpan.FromMinutes(1);
        // Only a frame is shown here and no board is requested, yet the result has to arrive.
        player.Client.Pump();
        Assert.Single(Results(player));
    }

    [Fact]
    public void Turning_the_clock_to_and_fro_pays_each_week_once()
    {
        using var player = InLeague();
        for (var turn = 0; turn < 5; turn++)
        {
            // Points are earned on both sides of the week's end and Look follows each move of the
            // clock, so every turn offers a chance to settle the same week again.
            Play(player, right: 60);
            player.Now += week;
            Look(player);
            Play(player, right: 60);
            player.Now -= week;
            Look(player);
        }

        Assert.Single(Results(player));
        Assert.Equal(1, player.Account.Document.Standing.Tier);
    }

    [Fact]
    public void After_a_clock_that_was_years_ahead_the_league_goes_on_at_once()
    {
        using var player = InLeague();
        var today = player.Now;
        player.Now = today.AddYears(4);
        // One round is played in the far future, so the league has really recorded a week there
        // before the clock is put right.
        Play(player, right: 0);
        player.Now = today;

        Look(player);
        Play(player, right: 60);
        // Points earned now must count in the present week and not wait until the recorded one is
        // reached.
        Assert.Equal(1, Place(player));
        player.Now += week;
        Assert.True(Look(player).has_league_end_result);
    }

    /// <summary>
    /// The rows vary how far the clock goes back, whether it returns to the same week or the next,
    /// and whether the week already had points.
    /// </summary>
    [Theory]
    [InlineData(30, 0, true)]
    [InlineData(3_650, 0, true)]
    [InlineData(30, 7, true)]
    [InlineData(30, 0, false)]
    public void A_week_outlives_a_clock_that_was_set_back_for_a_while(int daysBack, int daysLater, bool isPlayedBefore)
    {
        using var player = InLeague();
        if (isPlayedBefore)
            Play(player, right: 10);
        var place = Place(player);

        player.Now -= TimeSpan.FromDays(daysBack);
        Play(player, right: 10);
        player.Now += TimeSpan.FromDays(daysBack + daysLater);

        var boards = Look(player);
        // When a week has passed, the old score is found in the previous entry; otherwise it is
        // still on the current board.
        var after = daysLater > 0 ? boards.previous_player_entry! : boards.current_entries.Single(row => row.user_id == player.Account.Id);
        // All points of this player belong to one week, so its score must equal the all-time
        // score. Points earned while the clock was back are included.
        Assert.Equal(player.Account.Document.Standing.AllTimeScore, after.score);
        // Back at the same moment the rivals stand where they stood, and more points cannot make
        // the player's rank worse.
        Assert.True(daysLater > 0 || after.rank <= place);
        Assert.Equal(daysLater > 0, boards.has_league_end_result);
    }

    [Fact]
    public void Everybody_on_the_boards_can_be_looked_up_and_is_the_same_each_time()
    {
        using var player = InLeague();
        player.Now += TimeSpan.FromDays(4);
        var boards = Look(player);
        Assert.All(boards.current_entries.Concat(boards.all_time_entries).Concat(boards.tcp_entries).Where(row => row.user_id != player.Account.Id), row =>
        {
            var stats = Ask(player, row.user_id);
            Assert.Equal((row.level, row.tier), (stats.player_level, stats.tier));
            // The third board ranks collection power and not cash, so its scores are exempt from
            // this comparison.
            Assert.True(stats.total_cash_won >= row.score || boards.tcp_entries.Contains(row));
            Assert.Equal(stats.total_prowlers_owned, stats.prowler_collection_list.Count);
        });

        // Whoever is rich enough for one board stands on the other as well, with what the profile says.
        var power = boards.tcp_entries.ToDictionary(row => row.user_id, row => row.score);
        // The lookup in power throws for anyone missing there, which proves that both boards hold
        // the same people.
        Assert.All(boards.all_time_entries.Where(row => row.user_id != player.Account.Id), row =>
        {
            var stats = Ask(player, row.user_id);
            Assert.Equal((row.score, power[row.user_id]), (stats.total_cash_won, stats.total_collection_power));
        });

        var strongest = boards.tcp_entries[0];
        // Comparing the written JSON covers the whole profile, nested lists included, and not just
        // single values.
        Assert.Equal(WireJson.Write(Ask(player, strongest.user_id)), WireJson.Write(Ask(player, strongest.user_id)));
    }

    /// <summary>
    /// 490 xp is exactly level 3, and the first look enters the player. The caller owns the
    /// returned player and has to dispose of it.
    /// </summary>
    static RulesPlayer InLeague()
    {
        var player = new RulesPlayer();
        player.Give(PLAYER_XP_ID, 490);
        Look(player);
        return player;
    }

    static LEADERBOARD_RESPONSE Look(RulesPlayer player) => player.Call<LEADERBOARD_RESPONSE>("get_leaderboards_1_0_2");

    static PLAYER_STATS Ask(RulesPlayer player, long id) => player.Call<PLAYER_STATS_RESPONSE>("get_player_stats", ("user_id", id)).player_stats;

    static int Place(RulesPlayer player) => Look(player).current_entries.Single(row => row.user_id == player.Account.Id).rank;

    /// <summary>
    /// Plays one round and right / 2 more: 60 makes 31 rounds, 10 makes 6 and 0 a single one. That
    /// one still matters, as it makes the week a played one.
    /// </summary>
    static void Play(RulesPlayer player, int right)
    {
        Assert.Equal(default, player.StartCashBuilder());
        player.SettleCashBuilder(right);
        for (var more = 0; more < right / 2; more++)
        {
            // Rounds become dearer the more are played, so each additional one is given energy
            // beforehand.
            player.Give(ENERGY_ID, 10);
            player.StartCashBuilder();
            player.SettleCashBuilder(right);
        }
    }

    static IEnumerable<MailMessage> Results(RulesPlayer player) => player.Account.Mail.Messages.Where(message => message.Category == "league");
}
