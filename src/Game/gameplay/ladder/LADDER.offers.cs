/*
 * Takes a new ladder from its start to the open choice. A shootout goes its own way; otherwise
 * show_initial_offer works out the amounts, and the clockwork states lead on through the low and
 * the high offer to the enabled buttons. show_all_offers is a shortcut that puts the offers on
 * their rungs together and joins the same path at ENABLE_OFFER_BUTTONS. show_initial_offer has to
 * run first, as the later steps and get_offer_type only read the amounts it stores.
 */
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <remarks>
/// The first visit shows where the player can start: in the middle, nearer to home for less, or nearer to the prowler for more.
/// </remarks>
public partial class LADDER
{
    const float DELAY_BEFORE_SHOWING_OFFER = 2;
    const float NO_DELAY_BEFORE_ENABLING_OFFER_BUTTONS = 0.1f;

    /// <summary>Asks the player to choose.</summary>
    public ANIMATED_BOX choose_box = null!;

    /// <summary>The offer that is selected first where there is no pointer.</summary>
    public SET_FIRST_SELECTED first_offer = null!;

    long low_offer;
    long high_offer;

    /// <summary>
    /// Called by enable_all_interaction while a new ladder is still appearing. The middle offer
    /// alone decides whether there is a round; the low and high ones are not looked at here.
    /// </summary>
    void start()
    {
        if (oqs_game)
            start_oqs();
        else if (INDIVIDUAL_PROWLE_SCENE.middle_offer.value > 0)
            middle_offers_transition_anim_finished();
        else
            leave_without_offers();
    }

    // There would be nothing to play for.
    static void leave_without_offers()
    {
        GLOBAL.ERROR_PRINT("Error: No valid middle_offer set in INDIVIDUAL_PROWLE_SCENE");
        show_message("ROUND_NOT_COUNTED", leave_round);
    }

    void show_initial_offer()
    {
        long multiplier = INDIVIDUAL_PROWLE_SCENE.energy_reward_multiplier.value;
        low_offer = INDIVIDUAL_PROWLE_SCENE.low_offer.value * multiplier;
        high_offer = INDIVIDUAL_PROWLE_SCENE.high_offer.value * multiplier;
        // A middle offer of 500 with a multiplier of 3 becomes 1500. It is kept in active_cash
        // because get_offer_type compares the chosen rung's amount with it to recognise MEDIUM, so
        // it must stay unchanged until start_on overwrites it.
        var middle_offer = GAMEPLAY_DATA.get().active_cash = INDIVIDUAL_PROWLE_SCENE.middle_offer.value * multiplier;
        // The check in start sees the middle offer before it is multiplied; this one sees the
        // product, so it also covers a multiplier of 0.
        GLOBAL.ASSERT_MESSAGE(middle_offer > 0, "Error: no medium offer set");

        SOUND_MANAGER.get().play_sfx(SFX_ID.SHOW_QUESTION);
        SOUND_MANAGER.get().play_music(MUSIC_ID.DECISION_BED);
        board.show_start(INITIAL_OFFER_LADDER_STEP_INDEX, middle_offer);

        // Somebody who is told what it all means is not to skip it.
        show_skip_button(!TUTORIAL_DATA.can_show_tutorial(tut9_middle_offer.tutorial_id));
        go_on_after(tut9_middle_offer, STATE.SHOWING_LOW_OFFER, DELAY_BEFORE_SHOWING_OFFER);
    }

    void show_low_offer()
    {
        ladder_steps[LOW_OFFER_LADDER_STEP_INDEX].show_offer(low_offer);
        SOUND_MANAGER.get().play_sfx(SFX_ID.LADDER_SHOW_LOW_OFFER);
        prowler.set_extra_idle_action();
        go_on_after(tut10_low_offer, STATE.SHOWING_HIGH_OFFER, DELAY_BEFORE_SHOWING_OFFER);
    }

    void show_high_offer()
    {
        show_skip_button(false);
        ladder_steps[HIGH_OFFER_LADDER_STEP_INDEX].show_offer(high_offer);
        SOUND_MANAGER.get().play_sfx(SFX_ID.LADDER_SHOW_HIGH_OFFER);
        prowler.set_happy_action(should_disable_auto_idle: true);
        go_on_after(tut11_high_offer, STATE.ENABLE_OFFER_BUTTONS, NO_DELAY_BEFORE_ENABLING_OFFER_BUTTONS);
    }

    void show_all_offers()
    {
        // Speech that is still running would otherwise go on over the finished offers.
        SOUND_MANAGER.get().stop_speech();
        ladder_steps[INITIAL_OFFER_LADDER_STEP_INDEX].skip_initial_step();
        ladder_steps[LOW_OFFER_LADDER_STEP_INDEX].show_offer_immediate(low_offer);
        ladder_steps[HIGH_OFFER_LADDER_STEP_INDEX].show_offer_immediate(high_offer);
        clockwork.make_a_pause(STATE.ENABLE_OFFER_BUTTONS, NO_DELAY_BEFORE_ENABLING_OFFER_BUTTONS);
    }

    void open_offers()
    {
        choose_box.appear();
        enable_offer_buttons(true);
        explain(tut12_decision_time);
    }

    void enable_offer_buttons(bool enabled)
    {
        // The "or" belongs to the pattern, so "enabled" governs all three rungs: false switches
        // every rung off, true leaves just 1, 2 and 3 on.
        for (var i = 0; i < ladder_steps.Length; i++)
            ladder_steps[i].interactable = enabled && i is HIGH_OFFER_LADDER_STEP_INDEX or INITIAL_OFFER_LADDER_STEP_INDEX or LOW_OFFER_LADDER_STEP_INDEX;

        if (UTILITIES.is_tv_version() && enabled)
            first_offer.activate();
        else
            first_offer.deactivate();
    }
}
