namespace Kelvo.Game;

/// <summary>The figures of a player, under a name that can be taken back once.</summary>
public class PROFILE_DATA(string name) : BASE_STATS_DATA
{
    public const string DEFAULT_PLAYER_NAME = "Player";

    string player_name = name;
    string old_player_name = name;
    bool modified;
    bool ever_selectable;

    public string get_player_name() => player_name;

    public void set_player_name(string new_name) => (old_player_name, player_name) = (player_name, new_name);

    /// <summary>The second time, the change is made again.</summary>
    public void restore_old_player_name() => (player_name, old_player_name) = (old_player_name, player_name);

    public void set_modified() => modified = true;

    public void clear_modified() => modified = false;

    public bool has_been_modified() => modified;

    public void set_ever_selectable() => ever_selectable = true;

    public bool was_ever_selectable() => ever_selectable;

    /// <summary>Takes as many figures as there are places for.</summary>
    public void copy_values_from(PROFILE_DATA other)
    {
        (player_name, ever_selectable) = (other.player_name, other.ever_selectable);
        other.data.AsSpan(0, Math.Min(data.Length, other.data.Length)).CopyTo(data);
    }

    /// <summary>Nobody takes pictures here: whoever asks shows a silhouette.</summary>
    public static bool has_any_valid_selfie_images()
    {
        BASE_UTILITIES.WARN_NOT_IMPLEMENTED(nameof(PROFILE_DATA), nameof(has_any_valid_selfie_images));
        return false;
    }
}
