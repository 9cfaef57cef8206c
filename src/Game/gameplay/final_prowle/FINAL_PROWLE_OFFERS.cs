using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>What the player can buy in the final round: one step more before the first question, and push-backs after missed ones.</summary>
public sealed class FINAL_PROWLE_OFFERS(BUY_POWERUP_POPUP buy_powerup_popup, FINAL_PROWLE_SO final_prowle_so)
{
    const int HEADSTARTS_IN_OFFER = 1;

    int num_pushbacks_bought = GAMEPLAY_DATA.get().num_pushbacks_bought;

    public bool has_pushbacks_left => num_pushbacks_bought < GAMEPLAY_DATA.get().final_prowle_max_pushbacks;

    /// <param name="is_present">In the player's first final round.</param>
    public void offer_headstart(bool is_present, Action taken, Action refused)
    {
        var round = GAMEPLAY_DATA.get();
        buy_powerup_popup.set_first_final_prowle(is_present);
        show(
            POWERUP_TYPE.FINAL_PROWLE_HEADSTART,
            is_present ? final_prowle_so.tutorial_free_headstart_offer_localised_string : final_prowle_so.prowler_final_1_headstart_offer_localised_string,
            taken,
            refused,
            round.initial_num_steps,
            HEADSTARTS_IN_OFFER);

        // They have left the wallet with the start of the round.
        buy_powerup_popup.jackpot_and_headstarts.override_headstarts_auto_update(round.initial_num_steps);
        buy_powerup_popup.jackpot_and_headstarts.override_jackpot_auto_update(round.total_cash);
    }

    /// <param name="can_lose_step">Otherwise the player makes one more.</param>
    public void offer_pushback(bool can_lose_step, Action taken, Action refused) => show(
        POWERUP_TYPE.FINAL_PROWLE_PUSHBACK,
        can_lose_step ? final_prowle_so.prowler_final_1_pushback_offer_localised_string : final_prowle_so.step_ahead_offer_localised_string,
        () =>
        {
            num_pushbacks_bought++;
            taken();
        },
        refused,
        num_pushbacks_bought,
        GLOBAL.INVALID_INT,
        is_step_ahead: !can_lose_step);

    void show(POWERUP_TYPE type, LocalisedText text, Action taken, Action refused, int parameter1, int parameter2, bool is_step_ahead = false) =>
        buy_powerup_popup.show_offer_popup(taken, refused, F2P_UTILITIES.get_random_localized_string(text), type, parameter1, parameter2, is_step_ahead);
}
