using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>What the player can buy: one step more before the first question, and a push-back after a missed one.</remarks>
public partial class FINAL_PROWLE
{
    const int HEADSTARTS_IN_OFFER = 1;

    public TUTORIAL_POPUP tut35a_gold = null!;
    public TUTORIAL_POPUP tut36_final_prowle_part_1 = null!;

    BUY_POWERUP_POPUP buy_powerup_popup = null!;
    int num_pushbacks_bought;

    /// <summary>Also when it begins anew after it was cut short: the present has gone with it.</summary>
    bool is_first_round =>
        !TUTORIAL_DATA.have_seen_tutorial(tut36_final_prowle_part_1.tutorial_id)
        || (F2P_SAVE_MANAGER.get_app_data().individual_prowle_state == APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_FINAL_AGAIN
            && !KELVO_SAVE_MANAGER.get().has_played_minimum_final_prowles(1));

    bool can_offer_pushback => num_pushbacks_bought < GAMEPLAY_DATA.get().final_prowle_max_pushbacks;

    public void init(BUY_POWERUP_POPUP new_buy_powerup_popup)
    {
        buy_powerup_popup = new_buy_powerup_popup;
        tut35a_gold.add_extra_highlight_canvas(buy_powerup_popup.top_bar_gold_tutorial_canvas);
    }

    void offer_headstart()
    {
        clockwork.set_state(STATE.WAITING_FOR_HEADSTART_RESPONSE);
        var round = GAMEPLAY_DATA.get();
        var is_first = is_first_round;
        buy_powerup_popup.set_first_final_prowle(is_first);
        show_offer(
            POWERUP_TYPE.FINAL_PROWLE_HEADSTART,
            is_first ? final_prowle_so.tutorial_free_headstart_offer_localised_string : final_prowle_so.prowler_final_1_headstart_offer_localised_string,
            headstart_offer_taken,
            headstart_offer_finished,
            round.initial_num_steps,
            HEADSTARTS_IN_OFFER);

        // They have left the wallet with the start of the round.
        buy_powerup_popup.jackpot_and_headstarts.override_headstarts_auto_update(round.initial_num_steps);
        buy_powerup_popup.jackpot_and_headstarts.override_jackpot_auto_update(round.total_cash);
        explain(tut35a_gold);
    }

    void headstart_offer_taken()
    {
        final_prowle_bar.add_blue_step(should_animate: true);
        clockwork.do_later(final_prowle_so.delay_before_adding_next_blue_steps_for_headstarts, headstart_offer_finished);
    }

    void headstart_offer_finished()
    {
        if (explain(tut36_final_prowle_part_1, start_players_turn))
            clockwork.set_state(STATE.SHOWING_TUT36_FINAL_PROWLE_PART1);
        else
            start_players_turn();
    }

    void offer_pushback()
    {
        clockwork.set_state(STATE.REBOUND_TO_PLAYERS_WAITING_FOR_BUY_PUSHBACK_RESPONSE);
        show_offer(
            POWERUP_TYPE.FINAL_PROWLE_PUSHBACK,
            final_prowle_so.prowler_final_1_pushback_offer_localised_string,
            pushback_offer_taken,
            finish_pushback_offer,
            num_pushbacks_bought,
            GLOBAL.INVALID_INT);
    }

    void pushback_offer_taken()
    {
        num_pushbacks_bought++;
        push_prowler_back();
        finish_pushback_offer();
    }

    void finish_pushback_offer() => clockwork.make_a_pause(STATE.REBOUND_TO_PLAYERS_FINISHED, final_prowle_so.delay_for_incorrect_answer);

    void show_offer(POWERUP_TYPE type, LocalisedText text, Action taken, Action refused, int parameter1, int parameter2) =>
        buy_powerup_popup.show_offer_popup(taken, refused, F2P_UTILITIES.get_random_localized_string(text), type, parameter1, parameter2);
}
