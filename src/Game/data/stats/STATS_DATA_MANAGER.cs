namespace Kelvo.Game;

/// <summary>The profiles of several players, found by their names. Whoever derives from it says who plays now, and how they are ranked.</summary>
public class STATS_DATA_MANAGER<T> where T : PROFILE_DATA
{
    public const int MAX_LIST_ENTRIES = 100;

    protected readonly List<T> profile_data_list = [];

    public IReadOnlyList<T> get_profile_data_list() => profile_data_list;

    public int get_profile_data_list_count() => profile_data_list.Count;

    public int get_stats_index_for_player(string name)
    {
        var index = profile_data_list.FindIndex(profile => profile.get_player_name() == name);
        return index < 0 ? GLOBAL.INVALID_INDEX : index;
    }

    public T? get_stats_for_player(string name) => profile_data_list.Find(profile => profile.get_player_name() == name);

    public bool has_valid_stats_for_player(string name) => get_stats_for_player(name) != null;

    public int get_num_profiles_with_name(string name) => profile_data_list.Count(profile => profile.get_player_name() == name);

    /// <summary>Only for players who are known. The new profile stands last.</summary>
    public void set_stats_for_player(string name, T stats)
    {
        var index = get_stats_index_for_player(name);

        if (index < 0)
            return;

        profile_data_list.RemoveAt(index);
        profile_data_list.Add(stats);
    }

    public void delete_stats_for_player(string name)
    {
        var index = get_stats_index_for_player(name);

        if (index >= 0)
            profile_data_list.RemoveAt(index);

        delete_stats_for_player_index(name, index);
    }

    public bool has_valid_stats_for_current_player() => has_valid_stats_for_player(get_current_player_name());

    public void create_new_stats_for_current_player() => create_new_stats_for_player(get_current_player_name());

    public T? get_stats_for_current_player() => get_stats_for_player(get_current_player_name());

    public void set_stats_for_current_player(T stats) => set_stats_for_player(get_current_player_name(), stats);

    /// <summary>Moves a profile one place towards the end.</summary>
    public void swap_positions(int index) =>
        (profile_data_list[index], profile_data_list[index + 1]) = (profile_data_list[index + 1], profile_data_list[index]);

    /// <summary>Lets neighbours change places until none wants to any more.</summary>
    public void update_profile_positions()
    {
        bool has_swapped;

        do
        {
            has_swapped = false;

            for (var i = 0; i + 1 < profile_data_list.Count; i++)
                has_swapped |= swap_positions(profile_data_list[i], profile_data_list[i + 1]);
        }
        while (has_swapped);
    }

    /// <returns>Whether the two have changed places.</returns>
    protected virtual bool swap_positions(T a, T b) => false;

    protected virtual string get_current_player_name() => "";

    protected virtual void create_new_stats_for_player(string name)
    {
    }

    /// <param name="index">Where the profile stood; an invalid index if there was none.</param>
    protected virtual void delete_stats_for_player_index(string name, int index)
    {
    }
}
