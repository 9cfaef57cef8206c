namespace Kelvo.Game;

/// <summary>Another game of the publisher.</summary>
public class MORE_GAMES_INFO
{
    public string name = "";
    public string version = "";
    public string region = "";
    public string channel = "";

    /// <summary>Where its picture lies.</summary>
    public string image = "";

    /// <summary>Where it can be had.</summary>
    public string google = "";

    public string get_link() => google;
}

public class MORE_GAMES_INFO_LIST
{
    public List<MORE_GAMES_INFO> games = [];

    public int get_num_games() => games.Count;

    /// <summary>An empty one where there is none.</summary>
    public MORE_GAMES_INFO get_game(int index) => games.ElementAtOrDefault(index) ?? new();

    public void add_game(MORE_GAMES_INFO game) => games.Add(game);
}
