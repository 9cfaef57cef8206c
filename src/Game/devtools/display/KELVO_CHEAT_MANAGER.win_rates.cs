/*
 * Adds a switch for win rates below the common cheat controls, and under it one line for each kind
 * of offer and one for the final round. The figures are read from the user data in each frame, so
 * they follow the results.
 */
namespace Kelvo.Game;

public partial class KELVO_CHEAT_MANAGER
{
    protected override void show_cheat_hud()
    {
        base.show_cheat_hud();
        show_toggle(ref show_win_rates, "Win Rates");

        // Without a save manager the switch stays but no figures are drawn.
        if (show_win_rates && F2P_SAVE_MANAGER.is_valid)
            display_win_rates(F2P_SAVE_MANAGER.get().user_data);
    }

    void display_win_rates(USER_DATA user_data)
    {
        INDIVIDUAL_PROWLE_OFFER_TYPE[] offers = [INDIVIDUAL_PROWLE_OFFER_TYPE.LOW, INDIVIDUAL_PROWLE_OFFER_TYPE.MEDIUM, INDIVIDUAL_PROWLE_OFFER_TYPE.HIGH];
        var lines = offers.Select(offer => describe($"{offer}", user_data.get_individual_prowle_game_results_data(offer)));
        // Joined into one text, so the column's gap comes only after the last line.
        show_lines(string.Join('\n', [.. lines, describe("Final", user_data.final_prowle_game_results_data)]));
    }

    static string describe(string rounds, GAME_RESULTS_DATA results) => string.Format(
        "{0}: All-time {1:P0} Recent {2:P0} Played {3}",
        rounds,
        results.get_all_time_average_win_rate_fraction(),
        results.get_recent_average_win_rate_fraction(),
        results.all_time_num_games_played);
}
