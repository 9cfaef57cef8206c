namespace Kelvo.Game;

/// <summary>A board, the best first.</summary>
public class LEADERBOARD_DATA_LIST : BASE_DATA_LIST<LEADERBOARD_DATA>
{
    public LEADERBOARD_DATA_LIST(IEnumerable<LEADERBOARD_SERVER_ENTRY> entries) => copy_list([.. entries.Select(entry => new LEADERBOARD_DATA(entry))]);

    /// <summary><see cref="GLOBAL.INVALID_INDEX"/> if the player is not on it.</summary>
    public int get_player_index()
    {
        var index = get_list().ToList().FindIndex(row => row.is_player);
        return index < 0 ? GLOBAL.INVALID_INDEX : index;
    }
}
