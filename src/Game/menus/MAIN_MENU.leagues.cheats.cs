namespace Kelvo.Game;

/// <remarks>Developers can see the climb in the league from anywhere to the player's place, without a round.</remarks>
public partial class MAIN_MENU
{
    static LEADERBOARD_DATA_LIST league => leaderboards.my_leaderboard_data_list;

    [Cheat]
    public void fake_overtake_from_second() => fake_overtake(2);

    [Cheat]
    public void fake_overtake_from_middle() => fake_overtake((league.get_num_entries() + 1) / 2);

    [Cheat]
    public void fake_overtake_from_second_last() => fake_overtake(league.get_num_entries() - 1);

    [Cheat]
    public void fake_overtake_from_last() => fake_overtake(league.get_num_entries());

    static void fake_overtake(int old_rank) => RESULTS_MENU.show_leaderboard_popup.raise?.Invoke(
        new() { rank = old_rank, tier = F2P_SAVE_MANAGER.get().user_data.tier }, () => { });
}
