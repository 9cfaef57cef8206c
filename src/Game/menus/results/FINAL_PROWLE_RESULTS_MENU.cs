/*
 * Fits a final round into the sequence of the base class, which takes the winnings from read_reply
 * and later calls the other overrides during init and when the buttons appear.
 */
namespace Kelvo.Game;

/// <summary>What a final round has brought: the jackpot, or nothing.</summary>
public class FINAL_PROWLE_RESULTS_MENU : RESULTS_MENU
{
    public delegate void FINAL_RESULTS_MENU_SHOW_RATE_ME_POPUP();

    /// <summary>Somebody who has just won the jackpot may like the game.</summary>
    public static readonly SIGNAL<FINAL_RESULTS_MENU_SHOW_RATE_ME_POPUP> show_rate_me_popup_delegate = new();

    protected override REPLY read_reply()
    {
        var response = GAMEPLAY_DATA.get().final_prowle_apply_results_response;
        return new(
            response.code == FINAL_PROWLE_APPLY_RESULTS_RESPONSE_CODE.SUCCESS,
            response.code,
            response.winnings,
            response.player_xp,
            response.expected_won_xp,
            response.leaderboard_response)
        {
            player_xp_multiplier = response.player_xp_multiplier,
        };
    }

    protected override void init_winnings(USER_DATA user_data)
    {
        base.init_winnings(user_data);
        // A smaller win leaves the record alone: with 5000 stored, 3000 changes nothing. The base
        // saves the user data right after this.
        user_data.final_prowle_max_win = Math.Max(user_data.final_prowle_max_win, winnings);
    }

    protected override long get_lost_cash() => GAMEPLAY_DATA.get().total_cash;

    protected override void show_buttons()
    {
        base.show_buttons();

        // A round that was not accepted leaves winnings at 0, so has_won rules it out too.
        if (has_won() && F2P_SAVE_MANAGER.get_app_data().should_ask_to_review_application())
            show_rate_me_popup_delegate.raise?.Invoke();
    }
}
