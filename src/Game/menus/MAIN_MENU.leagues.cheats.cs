/*
 * Raises the leaderboard popup of the results menu with an invented old rank, so that the climb
 * can be watched at will. The tier is the player's real one, and the callback does nothing, since
 * no round is waiting to go on.
 */
using Kelvo.Engine.Hosts;

namespace Kelvo.Game;

/// <remarks>Developers can see the climb in the league from anywhere to the player's place, without a round.</remarks>
public partial class MAIN_MENU
{
    static LEADERBOARD_DATA_LIST league => leaderboards.my_leaderboard_data_list;

    [Cheat("Overtake from 2nd", cheat_key: Key.Digit4)]
    public void fake_overtake_from_second() => fake_overtake(2);

    /// <summary>
    /// Integer division rounds the middle: 5 entries give rank 3, and 30 give rank 15.
    /// </summary>
    [Cheat("Overtake from Middle", cheat_key: Key.Digit3)]
    public void fake_overtake_from_middle() => fake_overtake((league.get_num_entries() + 1) / 2);

    [Cheat("Overtake from 2nd last", cheat_key: Key.Digit2)]
    public void fake_overtake_from_second_last() => fake_overtake(league.get_num_entries() - 1);

    [Cheat("Overtake from last", cheat_key: Key.Digit1)]
    public void fake_overtake_from_last() => fake_overtake(league.get_num_entries());

    static void fake_overtake(int old_rank) => RESULTS_MENU.show_leaderboard_popup.raise?.Invoke(
        new() { rank = old_rank, tier = F2P_SAVE_MANAGER.get().user_data.tier }, () => { });
}
