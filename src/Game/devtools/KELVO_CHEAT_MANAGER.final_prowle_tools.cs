/*
 * Switches the trial of a final round on and off, and opens or closes a window with the player's
 * results in final rounds. The window field doubles as the state of that second switch: null means
 * closed, and the label reads it too.
 */
using static Kelvo.Model.Content.PROWLER_QUESTION_ODDS_CONTENT;

namespace Kelvo.Game;

/// <remarks>A final round can be tried out without a jackpot, and watched in a window.</remarks>
public partial class KELVO_CHEAT_MANAGER
{
    /// <summary>Somebody has to run after the player, so one prowler at least is needed.</summary>
    [Cheat(label_method_name: nameof(cheat_test_final_prowle_label))]
    public void toggle_test_final_prowle()
    {
        // Without a collected prowler the press does nothing, and the label keeps its state.
        if (!PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Any())
            return;

        toggle(ref test_final_prowle);
        // Read anew at each press, also when switching off, so a difficulty set by hand lasts only
        // until the next toggle.
        test_final_prowle_difficulty = (DIFF_INDEX)GAMEPLAY_DATA.get().final_prowle_game_difficulty;
    }

    public string cheat_test_final_prowle_label() => $"Test Final Prowle {(test_final_prowle ? "ON" : "OFF")}";

    [Cheat(label_method_name: nameof(final_prowle_diagnostics_label))]
    public void toggle_final_prowle_diagnostics()
    {
        if (final_prowle_diagnostics_window != null)
        {
            final_prowle_diagnostics_window.Node.Destroy();
            // Cleared along with the node, since the next press and the label decide by this
            // field.
            final_prowle_diagnostics_window = null;
            return;
        }

        var results = F2P_SAVE_MANAGER.get().user_data.get_final_prowle_game_results_data();
        var node = new Node(World, "Final Prowle Diagnostics");
        UTILITIES.set_dont_destroy_on_load(node);
        final_prowle_diagnostics_window = node.Add<DEBUG_WINDOW>();
        final_prowle_diagnostics_window.set_size(1_200, 200);
        // Written once, when the window opens: later rounds don't change it until it is closed and
        // opened again. The fractions are shown as percentages, 0.25 as 25.
        final_prowle_diagnostics_window.set_text(
            $"All-time {results.get_all_time_average_win_rate_fraction():P0} Recent {results.get_recent_average_win_rate_fraction():P0}\n"
            + $"Streak length {results.get_current_winning_or_losing_streak_length()}, Played {results.all_time_num_games_played}");
    }

    public string final_prowle_diagnostics_label() => cheat_label_bool(final_prowle_diagnostics_window != null, "Final Prowle Diagnostics");
}
