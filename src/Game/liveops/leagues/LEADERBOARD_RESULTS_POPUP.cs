using Kelvo.Engine.Input;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>How a round has moved the player up in the league. A press anywhere goes on.</summary>
public class LEADERBOARD_RESULTS_POPUP : F2P_POPUP, IPointerClickHandler
{
    public RESULTS_LEADERBOARD results_leaderboard = null!;
    public LEAGUE_EMBLEM league_emblem = null!;
    public Label league_label = null!;

    static LEADERBOARD_DATA_LIST board => LEADERBOARDS_MANAGER.get().my_leaderboard_data_list;

    public delegate void SHOW_DELEGATE(LEADERBOARD_SERVER_ENTRY previous_player_entry, Action on_finished_callback);

    /// <returns>False for who has no league, or has stayed where they were.</returns>
    public static bool has_climbed(LEADERBOARD_SERVER_ENTRY previous_player_entry) =>
        previous_player_entry.tier != USER_DATA.NEVER_PLAYED_TIER && board.get_player_index() is >= 0 and var index && index < get_index(previous_player_entry);

    /// <param name="previous_player_entry">The player's row before the round.</param>
    /// <param name="on_finished_callback">Called at once when there is no climb to show.</param>
    public void show_popup(LEADERBOARD_SERVER_ENTRY previous_player_entry, Action on_finished_callback)
    {
        if (is_popup_active || !has_climbed(previous_player_entry))
        {
            on_finished_callback();
            return;
        }

        finished_callback = on_finished_callback;
        league_emblem.show_league(previous_player_entry.tier);
        league_label.Text = LEADERBOARD_STYLE.get_league_string(previous_player_entry.tier);
        results_leaderboard.init(board, get_index(previous_player_entry), board.get_player_index());
        show();
        results_leaderboard.start_climb(hide);
    }

    public void PointerClick(PointerEvent pointer) => hide();

    static int get_index(LEADERBOARD_SERVER_ENTRY previous_player_entry) => Math.Min(previous_player_entry.rank, board.get_num_entries()) - 1;
}
