using Kelvo.Model.Cloud;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Rules.Leagues;

/// <summary>What the game is shown of the league and of the two boards that never end.</summary>
sealed class Boards(LeagueWeeks leagues, Rivals rivals, Ranking ranking)
{
    public LEADERBOARD_RESPONSE Show(Account player)
    {
        leagues.BringUpToDate(player);
        leagues.Unlock(player);

        var standing = player.Document.Standing;
        var result = LeagueWeeks.TakeResult(player);
        return new()
        {
            min_level = LeagueWeeks.FirstLevel,
            user_data_json = player.Document.ShowStanding(),
            has_league_end_result = result != null,
            previous_player_entry = result,
            current_entries = LeagueWeeks.IsIn(player) ? leagues.Show(player) : [],
            all_time_entries = ranking.Rank(rivals.OfAllTime, player, standing.AllTimeScore),
            tcp_entries = ranking.Rank(rivals.ByPower, player, standing.CollectionPower),
        };
    }

    /// <summary>
    /// Counts what a round has won. The reply shows the player as before it and the league as after it, so that the game can
    /// show the climb; who has not climbed needs no rows, and replies are kept for days.
    /// </summary>
    /// <remarks>A jackpot counts when it is won and again when it is paid.</remarks>
    public LEADERBOARD_RESPONSE Add(Account player, long winnings)
    {
        var isCompeting = LeagueWeeks.IsIn(player);
        var before = isCompeting ? Find(player, leagues.Show(player)) : ranking.ShowPlayer(player, score: 0);
        player.Document.Standing.AllTimeScore += winnings;
        LeagueWeeks.Add(player, winnings);
        var after = isCompeting ? leagues.Show(player) : [];

        return new()
        {
            min_level = LeagueWeeks.FirstLevel,
            user_data_json = player.Document.ShowStanding(),
            previous_player_entry = before,
            current_entries = isCompeting && Find(player, after).rank < before.rank ? after : [],
        };
    }

    static LEADERBOARD_SERVER_ENTRY Find(Account player, List<LEADERBOARD_SERVER_ENTRY> rows) =>
        rows.Single(row => row.user_id == player.Id);
}
