namespace Kelvo.Game;

/// <summary>One row of a board.</summary>
public class LEADERBOARD_DATA : ICloneable
{
    public long user_id;
    public string player_name = "";

    /// <summary>The best has 1.</summary>
    public int rank;
    public string image_url = "";
    public long score;

    /// <summary>-1 for players who have never been in a league.</summary>
    public int tier;
    public int level;

    /// <summary>The one who plays here.</summary>
    public bool is_player;

    public LEADERBOARD_DATA(LEADERBOARD_SERVER_ENTRY entry)
    {
        is_player = entry.user_id == BACKEND_MANAGER.get().get_user_id();
        user_id = entry.user_id;
        player_name = is_player ? F2P_SAVE_MANAGER.get().user_data.single_player_info.local_name : entry.player_name;
        rank = entry.rank;
        image_url = entry.image_url;
        score = entry.score;
        tier = entry.tier;
        level = entry.level;
    }

    public object Clone() => MemberwiseClone();
}
