using Kelvo.Engine.Input;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>How a round has moved the player up in the league. A press anywhere goes on.</summary>
public class LEADERBOARD_RESULTS_POPUP : F2P_POPUP, IPointerClickHandler
{
    public RESULTS_LEADERBOARD results_leaderboard = null!;
    public LEAGUE_EMBLEM league_emblem = null!;
    public Label league_label = null!;

    public delegate void SHOW_DELEGATE(LEADERBOARD_SERVER_ENTRY previous_player_entry, Action on_finished_callback);

    /// <param name="previous_player_entry">The player's row before the round.</param>
    /// <param name="on_finished_callback">Called at once when there is no climb to show.</param>
    public void show_popup(LEADERBOARD_SERVER_ENTRY previous_player_entry, Action on_finished_callback)
    {
        var has_no_league = previous_player_entry.tier == USER_DATA.NEVER_PLAYED_TIER;
        var board = LEADERBOARDS_MANAGER.get().my_leaderboard_data_list;
        var old_index = Math.Min(previous_player_entry.rank, board.get_num_entries()) - 1;
        var new_index = board.get_player_index();

        if (has_no_league || is_popup_active || new_index < 0 || new_index >= old_index)
        {
            on_finished_callback();
            return;
        }

        finished_callback = on_finished_callback;
        league_emblem.show_league(previous_player_entry.tier);
        league_label.Text = LEADERBOARD_STYLE.get_league_string(previous_player_entry.tier);
        results_leaderboard.init(board, old_index, new_index);
        show();
        results_leaderboard.start_climb(hide);
    }

    public void PointerClick(PointerEvent pointer) => hide();
}
