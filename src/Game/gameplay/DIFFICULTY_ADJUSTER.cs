namespace Kelvo.Game;

/// <summary>
/// Moves the difficulty level of one mode towards the share of games that the player shall win. It is asked once for each
/// game, when that starts. The level stays in the player's document.
/// </summary>
public static class DIFFICULTY_ADJUSTER
{
    const float MIN_LEVEL = 1;
    const float MAX_LEVEL = 3;

    /// <summary>Set by the menus. For an offer without one the usual values hold.</summary>
    public static readonly SHARED<IReadOnlyDictionary<INDIVIDUAL_PROWLE_OFFER_TYPE, DIFFICULTY_ADJUSTMENT_CONTENT>> individual_prowle_content =
        new(() => new Dictionary<INDIVIDUAL_PROWLE_OFFER_TYPE, DIFFICULTY_ADJUSTMENT_CONTENT>());

    /// <summary>Set by the menus.</summary>
    public static readonly SHARED<DIFFICULTY_ADJUSTMENT_CONTENT> final_prowle_content = new(() => new());

    public static void adjust_individual_prowle(INDIVIDUAL_PROWLE_OFFER_TYPE offer_type) => adjust(
        F2P_SAVE_MANAGER.get().user_data.get_individual_prowle_game_results_data(offer_type),
        individual_prowle_content.value.GetValueOrDefault(offer_type) ?? new DIFFICULTY_ADJUSTMENT_CONTENT());

    public static void adjust_final_prowle() =>
        adjust(F2P_SAVE_MANAGER.get().user_data.get_final_prowle_game_results_data(), final_prowle_content.value);

    public static void adjust(GAME_RESULTS_DATA game_results_data, DIFFICULTY_ADJUSTMENT_CONTENT content)
    {
        game_results_data.set_num_samples_in_recent_history(content.num_games_in_recent_history);

        if (game_results_data.all_time_num_games_played == 0)
            game_results_data.current_difficulty_level = content.default_difficulty;

        if (game_results_data.all_time_num_games_played >= content.num_games_before_first_adjustment
            && game_results_data.num_games_played_since_last_adjustment >= content.num_games_between_difficulty_adjustment)
        {
            game_results_data.current_difficulty_level += get_change(game_results_data.get_recent_average_win_rate_fraction(), content);
            game_results_data.num_games_played_since_last_adjustment = 0;
        }

        game_results_data.current_difficulty_level = Math.Clamp(game_results_data.current_difficulty_level, MIN_LEVEL, MAX_LEVEL);
    }

    static float get_change(float win_rate, DIFFICULTY_ADJUSTMENT_CONTENT content) =>
        win_rate < content.target_win_rate_fraction - content.target_win_rate_tolerance ? -content.difficulty_change_per_adjustment
        : win_rate > content.target_win_rate_fraction + content.target_win_rate_tolerance ? content.difficulty_change_per_adjustment
        : 0;
}
