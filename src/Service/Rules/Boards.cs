using Kelvo.Model.Cloud;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Rules;

/// <summary>The boards, on which every player finds at least themselves.</summary>
sealed class Boards(Progress progress)
{
    const int LevelOfLeagues = 3;

    public LEADERBOARD_RESPONSE Show(Account player)
    {
        var standing = player.Document.Standing;
        var row = new LEADERBOARD_SERVER_ENTRY
        {
            user_id = player.Id,
            player_name = player.Document.Content.single_player_info.local_name,
            rank = 1,
            score = standing.AllTimeScore,
            tier = standing.Tier,
            level = progress.LevelOf(player),
        };

        return new LEADERBOARD_RESPONSE
        {
            min_level = LevelOfLeagues,
            previous_player_entry = row,
            current_entries = [row],
            all_time_entries = [row],
            tcp_entries = [row with { score = standing.CollectionPower }],
        };
    }

    /// <summary>Counts what a round has won. The reply shows the player as before it, so that the game can show the step.</summary>
    /// <remarks>A jackpot counts when it is won and again when it is paid.</remarks>
    public LEADERBOARD_RESPONSE Add(Account player, long winnings)
    {
        var before = Show(player);
        player.Document.Standing.AllTimeScore += winnings;
        return before;
    }
}
