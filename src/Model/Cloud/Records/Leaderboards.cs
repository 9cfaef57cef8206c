namespace Kelvo.Model.Cloud;

/// <summary>The boards as the player may see them, or why there are none.</summary>
public record LEADERBOARD_RESPONSE
{
    public string error = "";
    public bool has_league_end_result;
    public int mocked_user_tier_to_let_server_force_tier_in_user_data;
    public List<LEADERBOARD_SERVER_ENTRY> current_entries = [];
    public List<LEADERBOARD_SERVER_ENTRY> all_time_entries = [];

    /// <summary>The board of total collection power.</summary>
    public List<LEADERBOARD_SERVER_ENTRY> tcp_entries = [];
    public LEADERBOARD_SERVER_ENTRY? previous_player_entry;
    public string user_data_json = "";

    /// <summary>The player level from which on one takes part.</summary>
    public int min_level;

    public bool has_error => !string.IsNullOrEmpty(error);
    public bool is_success => !has_error;
}

/// <summary>One row of a board.</summary>
public record LEADERBOARD_SERVER_ENTRY
{
    public const int DID_NOT_PLAY_RANK = -1;

    public long user_id;
    public string player_name = "";
    public int rank;
    public string image_url = "";
    public long score;
    public int tier;
    public int level;

    public LEADERBOARD_SERVER_ENTRY()
    {
    }

    public LEADERBOARD_SERVER_ENTRY(
        long user_id, string player_name, int tier, long score, int rank, string image_url, int level)
    {
        this.user_id = user_id;
        this.player_name = player_name;
        this.tier = tier;
        this.score = score;
        this.rank = rank;
        this.image_url = image_url;
        this.level = level;
    }

    public Dictionary<string, object?> as_dictionary() => new()
    {
        [nameof(user_id)] = user_id,
        [nameof(player_name)] = player_name,
        [nameof(rank)] = rank,
        [nameof(image_url)] = image_url,
        [nameof(score)] = score,
        [nameof(tier)] = tier,
        [nameof(level)] = level,
    };
}

/// <summary>How the week before ended for the player.</summary>
public record LEAGUE_RESULT
{
    public LEADERBOARD_SERVER_ENTRY? last_week_player_entry;

    public bool has_last_week_player_entry => last_week_player_entry != null;
}
