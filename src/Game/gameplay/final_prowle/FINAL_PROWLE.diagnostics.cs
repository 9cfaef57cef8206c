/*
 * Writes difficulty and win statistics to a debug window if the cheat manager is active and has
 * one. Without it the null-conditional calls do nothing and don't even build their text.
 */
namespace Kelvo.Game;

/// <remarks>Developers can watch in a window how hard the round is made for whom.</remarks>
public partial class FINAL_PROWLE
{
    static DEBUG_WINDOW? diagnostics => KELVO_CHEAT_MANAGER.active?.final_prowle_diagnostics_window;

    static GAME_RESULTS_DATA results => user_data.get_final_prowle_game_results_data();

    static string win_rates =>
        $"Streak length {results.get_current_winning_or_losing_streak_length()}, Recent {results.get_recent_average_win_rate_fraction():P1}, All-time {results.get_all_time_average_win_rate_fraction():P1}";

    static void show_difficulty()
    {
        var previous_game = results.all_time_num_games_played == 0 ? "N/A" : results.player_won_last_game() ? "won" : "lost";
        diagnostics?.set_text($"Previous game: {previous_game}\n{win_rates}\nCurrent Difficulty {results.current_difficulty_level}/{GAMEPLAY_DATA.get().final_prowle_game_difficulty}");
    }

    /// <summary>
    /// active! holds because the text is built only when diagnostics isn't null, and that needs an
    /// active cheat manager.
    /// </summary>
    void show_prowlers_odds() =>
        diagnostics?.set_text($"{run.diagnostics}\n{KELVO_CHEAT_MANAGER.active!.prowler_probabilities}");

    static void show_win_rates() => diagnostics?.set_text(win_rates);
}
