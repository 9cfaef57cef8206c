/*
 * Runs a ladder visit as a state machine: set_up_clockwork ties states to the methods that carry
 * them out, and methods such as move_prowler schedule what follows after a pause. Both moves lead
 * to make_a_pause_before_finishing, unless a pushback is offered first, and it either ends the
 * round or goes on through FINISHED to finish. A skip looks at the state still to come and does
 * its work at once.
 */
namespace Kelvo.Game;

/// <remarks>The course of each visit.</remarks>
public partial class LADDER
{
    const float DELAY_BEFORE_UPDATING_LADDER_POSITIONS = 0.5f;
    const float DELAY_BEFORE_FINISHING = 0.75f;
    const float DELAY_BEFORE_FINISHING_PROWLER_ARROW_NO_SPEECH = 1.25f;
    const float DELAY_BEFORE_FINISHING_SKIPPING = 0.2f;
    const float PROWLER_ARROW_SECONDS = 0.9f;

    CLOCKWORK<STATE> clockwork = null!;

    public enum STATE
    {
        APPEARING,

        // Only where the middle offer is picked.
        INITIAL_CASCADE_FINISHED,
        SHOWING_MIDDLE_OFFERS,
        SHOWING_SELECTED_MIDDLE_OFFER,
        REVEALING_OTHER_MIDDLE_OFFERS,
        DELAY_BEFORE_MIDDLE_OFFERS_TRANSITION,
        TRANSITIONING_FROM_MIDDLE_OFFERS,

        SHOWING_LOW_OFFER,
        SHOWING_HIGH_OFFER,
        ENABLE_OFFER_BUTTONS,
        WAITING_FOR_OFFER_SELECTED,
        MOVING_CONTESTANT,
        MOVING_PROWLER,
        OFFERING_PUSHBACK,
        WAITING_FOR_PUSHBACK_OFFER_RESPONSE,
        WAIT_OQS_ARROW,
        FINISHED,
        MAKING_A_PAUSE,

        /// <summary>Somebody reads what the offers mean.</summary>
        WAITING_FOR_TUTORIAL,

        /// <summary>It goes on when the service knows what has happened.</summary>
        WAITING_FOR_SERVICE,
    }

    public void skip_button_pressed()
    {
        show_skip_button(false);

        // While new_ladder holds, a press returns before is_skipping is set, so it does not
        // shorten the closing pause. Otherwise the flag is set even if the next state is none of
        // the three tested below, and get_delay_before_finishing reads it later.
        if (new_ladder)
        {
            show_all_offers();
            return;
        }

        is_skipping = true;

        if (clockwork.next_state is STATE.MOVING_CONTESTANT)
            move_contestant();
        else if (clockwork.next_state is STATE.MOVING_PROWLER)
            move_prowler();
        else if (clockwork.next_state is STATE.FINISHED)
            make_a_pause_before_finishing();
    }

    /// <summary>
    /// States without an entry, such as WAITING_FOR_OFFER_SELECTED, have no action here and last
    /// until other code sets the next one.
    /// </summary>
    void set_up_clockwork() => clockwork = new CLOCKWORK<STATE>(STATE.APPEARING, STATE.MAKING_A_PAUSE)
        .on(STATE.INITIAL_CASCADE_FINISHED, show_middle_offers, then: STATE.SHOWING_MIDDLE_OFFERS)
        .on(STATE.SHOWING_SELECTED_MIDDLE_OFFER, reveal_other_middle_offers)
        .on(STATE.REVEALING_OTHER_MIDDLE_OFFERS, reveal_next_other_middle_offer)
        .on(STATE.DELAY_BEFORE_MIDDLE_OFFERS_TRANSITION, leave_middle_offers, then: STATE.TRANSITIONING_FROM_MIDDLE_OFFERS)
        .on(STATE.SHOWING_LOW_OFFER, show_low_offer)
        .on(STATE.SHOWING_HIGH_OFFER, show_high_offer)
        .on(STATE.ENABLE_OFFER_BUTTONS, open_offers, then: STATE.WAITING_FOR_OFFER_SELECTED)
        .on(STATE.MOVING_CONTESTANT, move_contestant)
        .on(STATE.MOVING_PROWLER, move_prowler)
        .on(STATE.OFFERING_PUSHBACK, show_pushback_popup)
        .on(STATE.WAIT_OQS_ARROW, wait_for_full_arrow)
        .on(STATE.FINISHED, finish);

    void move_contestant()
    {
        board.move_contestant(goes_home: cheat_force_contestant_won.value);
        make_a_pause_before_finishing();
    }

    void move_prowler()
    {
        board.move_prowler();

        if (prowler_is_about_to_win())
            clockwork.do_later(PROWLER_ARROW_SECONDS, threaten_player);

        if (can_push_back)
            clockwork.make_a_pause(STATE.OFFERING_PUSHBACK, PROWLER_ARROW_SECONDS);
        else
            make_a_pause_before_finishing();
    }

    void threaten_player()
    {
        board.contestant_step.tremble();
        player.set_worried(true);
    }

    /// <summary>Ends the visit, and the round when one of the two has got where it wants to be.</summary>
    void make_a_pause_before_finishing()
    {
        if (contestant_has_won() || prowler_has_won())
            end_round();
        else
            clockwork.make_a_pause(STATE.FINISHED, get_delay_before_finishing());
    }

    /// <summary>
    /// Skipping outranks the rest. After a prowler's move on a ladder that is not new the pause is
    /// 1.25 seconds, so a threat that starts at 0.9 is seen for 0.35 before the visit finishes.
    /// </summary>
    float get_delay_before_finishing() => is_skipping ? DELAY_BEFORE_FINISHING_SKIPPING
        : new_ladder || is_moving_contestant ? DELAY_BEFORE_FINISHING
        : DELAY_BEFORE_FINISHING_PROWLER_ARROW_NO_SPEECH;

    void finish()
    {
        // A threat may still be waiting: after a skip the pause is 0.2 seconds, while
        // threaten_player is due only at 0.9. Forgetting it here keeps it from running once the
        // visit is over.
        clockwork.forget_tasks();
        post_finished_event();
    }
}
