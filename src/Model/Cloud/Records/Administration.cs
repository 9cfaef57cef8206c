using Kelvo.Model.Player;

namespace Kelvo.Model.Cloud;

// Replies to those who run the service. The game never asks for them.

public record ADMIN_RESPONSE : GENERIC_RESPONSE
{
    public Dictionary<string, object?> result = [];
}

public record ADMIN_LEADERBOARD_RESPONSE : LEADERBOARD_RESPONSE
{
    public string guid = "";
    public float time;
    public List<LEADERBOARD_SERVER_ENTRY> old_all_time_entries = [];
    public List<LEADERBOARD_SERVER_ENTRY> old_tcp_entries = [];
}

public record ADMIN_STATS_RESPONSE : PLAYER_STATS_RESPONSE
{
    public string guid = "";
    public float time;
}

/// <summary>The data is an EXPORT_DATA as JSON.</summary>
public record EXPORT_USER_RESPONSE
{
    public string error = "";
    public string data_json = "";
}

/// <summary>All that a player has.</summary>
public record EXPORT_DATA
{
    public record CURRENCY(string id, long amount);

    public record ITEM(string id, Dictionary<string, string> properties);

    public USER_DATA? user_data;
    public List<CURRENCY> currencies = [];
    public List<ITEM> items = [];
}

public record IMPORT_USER_RESPONSE
{
    public string error = "";
}

public record SET_TCP_RESPONSE
{
    public string error = "";
}
