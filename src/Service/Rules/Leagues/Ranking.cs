using Kelvo.Model.Cloud;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Rules.Leagues;

/// <summary>Puts the player among the rivals of a board.</summary>
sealed class Ranking(Progress progress)
{
    /// <summary>The best first. With equal scores, rivals stand before the player.</summary>
    public List<LEADERBOARD_SERVER_ENTRY> Rank(IEnumerable<LEADERBOARD_SERVER_ENTRY> rivals, Account player, long score) =>
    [
        .. rivals.Append(ShowPlayer(player, score))
            .OrderByDescending(row => row.score)
            .Select((row, index) => row with { rank = index + 1 }),
    ];

    public LEADERBOARD_SERVER_ENTRY ShowPlayer(Account player, long score) => new()
    {
        user_id = player.Id,
        player_name = player.Document.Content.single_player_info.local_name,
        image_url = player.Document.Content.single_player_info.profile_picture_url,
        rank = LEADERBOARD_SERVER_ENTRY.DID_NOT_PLAY_RANK,
        score = score,
        tier = player.Document.Standing.Tier,
        level = progress.LevelOf(player),
    };
}
