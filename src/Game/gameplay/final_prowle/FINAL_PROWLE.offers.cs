/*
 * Offers the player a headstart before the first question and a pushback after a missed rebound,
 * both through the one FINAL_PROWLE_OFFERS that init creates, so init has to run first. Each offer
 * parks the clockwork in a waiting state without an action and passes on two callbacks, which move
 * the round on.
 */
namespace Kelvo.Game;

/// <remarks>When the player is offered something, and what comes of it.</remarks>
public partial class FINAL_PROWLE
{
    public TUTORIAL_POPUP tut35a_gold = null!;
    public TUTORIAL_POPUP tut36_final_prowle_part_1 = null!;

    FINAL_PROWLE_OFFERS offers = null!;

    /// <summary>Also when it begins anew after it was cut short: the present has gone with it.</summary>
    bool is_first_round =>
        !TUTORIAL_DATA.have_seen_tutorial(tut36_final_prowle_part_1.tutorial_id)
        || (F2P_SAVE_MANAGER.get_app_data().individual_prowle_state == APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_FINAL_AGAIN
            && !KELVO_SAVE_MANAGER.get().has_played_minimum_final_prowles(1));

    public void init(BUY_POWERUP_POPUP buy_powerup_popup)
    {
        offers = new FINAL_PROWLE_OFFERS(buy_powerup_popup, final_prowle_so);
        tut35a_gold.add_extra_highlight_canvas(buy_powerup_popup.top_bar_gold_tutorial_canvas);
        tut35a_gold.add_extra_highlight_canvas(buy_powerup_popup.buy_button_tutorial_canvas);
    }

    void offer_headstart()
    {
        // Set before the offer is made, so that a callback which comes at once is not overwritten
        // by the waiting state.
        clockwork.set_state(STATE.WAITING_FOR_HEADSTART_RESPONSE);
        offers.offer_headstart(is_first_round, headstart_offer_taken, headstart_offer_finished);
        explain(tut35a_gold);
    }

    void headstart_offer_taken()
    {
        tut35a_gold.dismiss_popup();
        final_prowle_bar.add_blue_step(should_animate: true);
        // A headstart that is taken ends in the same method as one that is not, only later, so the
        // new step is seen first.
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
        // Tells the offer whether there is a red step to take away. With none, remove_red_step
        // gives the player a blue one instead.
        offers.offer_pushback(final_prowle_bar.get_num_red_steps() > 0, pushback_offer_taken, finish_pushback_offer);
    }

    void pushback_offer_taken()
    {
        push_prowler_back();
        finish_pushback_offer();
    }

    void finish_pushback_offer() => clockwork.make_a_pause(STATE.REBOUND_TO_PLAYERS_FINISHED, final_prowle_so.delay_for_incorrect_answer);
}
