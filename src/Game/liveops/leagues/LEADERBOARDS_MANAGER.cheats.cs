namespace Kelvo.Game;

/// <remarks>Developers choose how the week of the league has ended for them.</remarks>
public partial class LEADERBOARDS_MANAGER
{
    const float DELAY_SECONDS = 2;
    const int RANK_THAT_STAYS = 50;
    const int LAST_RANK = 100;

    LEADERBOARD_MOCK_ENDPOINT_TYPES mock_type;

    public enum LEADERBOARD_MOCK_ENDPOINT_TYPES
    {
        NONE,
        PLAYER_PROMOTED,
        PLAYER_STAY,
        PLAYER_DEMOTED,
    }

    [Cheat(label_method_name: nameof(get_mock_type))]
    public void cheat_change_mock_type() => CHEAT_MANAGER.next_enum(ref mock_type);

    public string get_mock_type() => $"Mock: {mock_type}";

    [Cheat("Request Leaderboard Data (with delay)")]
    public void request_leaderboard_data_with_delay() => CallLater(request_leaderboard_data, DELAY_SECONDS);

    /// <summary>To be called before a result is shown, which then is what the developer has chosen.</summary>
    public void mock_end_of_league_results(LEADERBOARD_SERVER_ENTRY result)
    {
        if (!CHEAT_MANAGER.cheats_enabled || mock_type == LEADERBOARD_MOCK_ENDPOINT_TYPES.NONE)
            return;

        // From the middle, all ways are open.
        var tier = user_data.tier = LEADERBOARD_STYLE.tier_strings.Length / 2;
        (result.tier, result.rank) = mock_type switch
        {
            LEADERBOARD_MOCK_ENDPOINT_TYPES.PLAYER_PROMOTED => (tier - 1, 1),
            LEADERBOARD_MOCK_ENDPOINT_TYPES.PLAYER_DEMOTED => (tier + 1, LAST_RANK),
            _ => (tier, RANK_THAT_STAYS),
        };
    }
}
