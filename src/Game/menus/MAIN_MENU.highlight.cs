/*
 * Picks the kind of round that is due next and dresses the round buttons to match.
 * highlight_primary_game_mode stores the choice in highlighted_game_mode first, because show_mode
 * then compares the mode of each button with it. This runs again on every countdown update and
 * whenever a payment begins or ends, so looks and animations are started only where they are not
 * already in place.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <remarks>
/// The goals of the day lead from one kind of round to the next: the one that is due is golden, unless the player can't pay for
/// it now. Enter starts it.
/// </remarks>
public partial class MAIN_MENU
{
    const int ROUNDS_BEFORE_FINAL_PROWLE = 3;
    const int ALL_HEADSTARTS = 3;

    public Animator cash_builder_button_animator = null!;
    public Animator first_prowler_button_animator = null!;
    public Animator prowle_button_animator = null!;
    public Animator final_prowle_button_animator = null!;
    public string game_mode_unhighlighted_trigger = "Locked";
    public string game_mode_highlighted_trigger = "Ready";
    public string game_mode_unaffordable_trigger = "Unaffordable";

    public Animator all_headstarts_animator = null!;
    public string default_headstarts_anim_name = "Default";
    public string final_prowle_ready_headstarts_anim_name = "FinalProwleReady";

    HIGHLIGHT_GAME_MODE highlighted_game_mode;

    void highlight_primary_game_mode()
    {
        // While a payment is under way the buttons keep the look they had. hold_picture clears
        // held_picture before it calls this again, and that call brings them up to date.
        if (held_picture != null)
            return;

        highlighted_game_mode = get_primary_game_mode();
        show_mode(cash_builder_button, cash_builder_button_animator, HIGHLIGHT_GAME_MODE.CASH_BUILDER);
        // Shares its mode with the button on the next line, as show_way_to_first_prowler makes at
        // most one of the two visible. There is no price to check, hence the fixed true.
        show_mode(hidden_first_prowler_selection_button, is_affordable: true, first_prowler_button_animator, HIGHLIGHT_GAME_MODE.PROWLE);
        show_mode(individual_prowle_button, prowle_button_animator, HIGHLIGHT_GAME_MODE.PROWLE);
        show_mode(final_prowle_button, final_prowle_button_animator, HIGHLIGHT_GAME_MODE.FINAL_PROWLE);

        show_headstarts();
    }

    // Once on each visit: whatever changes meanwhile does not begin it again.
    void show_headstarts()
    {
        var anim = KELVO_SAVE_MANAGER.get().player_headstarts == ALL_HEADSTARTS ? final_prowle_ready_headstarts_anim_name : default_headstarts_anim_name;

        if (!UTILITIES.is_anim_playing(all_headstarts_animator, anim))
            UTILITIES.play_anim(all_headstarts_animator, anim);
    }

    HIGHLIGHT_GAME_MODE get_primary_game_mode()
    {
        // Guards the progress lookups below, which need the achievements; until then nothing is
        // golden.
        if (!ACHIEVEMENT_MANAGER.is_inited)
            return HIGHLIGHT_GAME_MODE.NONE;

        // Has to come before the next check, which sends everybody without a prowler to the cash
        // builder.
        if (can_get_first_prowler)
            return HIGHLIGHT_GAME_MODE.PROWLE;

        if (!has_prowler || (cash_builder_button.is_ready && get_progress(ACHIEVEMENT_ID.DAILY1_IN_THE_MONEY) == 0))
            return HIGHLIGHT_GAME_MODE.CASH_BUILDER;

        // With a DAILY2 progress of 2 this gives PROWLE. At 3, with the final button ready, the
        // last line gives FINAL_PROWLE while DAILY3 stands at 0, and NONE after that.
        if (get_progress(ACHIEVEMENT_ID.DAILY2_THE_PROWLE_IS_ON) < ROUNDS_BEFORE_FINAL_PROWLE || !final_prowle_button.is_ready)
            return HIGHLIGHT_GAME_MODE.PROWLE;

        return get_progress(ACHIEVEMENT_ID.DAILY3_FINAL_SHOWDOWN) == 0 ? HIGHLIGHT_GAME_MODE.FINAL_PROWLE : HIGHLIGHT_GAME_MODE.NONE;
    }

    static long get_progress(ACHIEVEMENT_ID id) => ACHIEVEMENT_MANAGER.get().get_achievement(id).get_progress();

    // What can't be played yet looks like what can't be paid.
    void show_mode(PURCHASE_LISTING_BUTTON? starter, Animator? animator, HIGHLIGHT_GAME_MODE mode)
    {
        // The pattern rules out just an energy button that is not ready; for other kinds of
        // starter only is_affordable counts.
        if (starter != null)
            show_mode(starter.button, starter.is_affordable && starter is not ENERGY_COST_BUTTON { is_ready: false }, animator, mode);
    }

    void show_mode(BASE_BUTTON? button, bool is_affordable, Animator? animator, HIGHLIGHT_GAME_MODE mode)
    {
        var is_next = is_affordable && mode == highlighted_game_mode;
        button?.IsMain = is_next;

        if (animator == null)
            return;

        // Clears all three, so that a trigger left from an earlier call can't compete with the one
        // chosen below.
        foreach (var trigger in new[] { game_mode_highlighted_trigger, game_mode_unhighlighted_trigger, game_mode_unaffordable_trigger })
            animator.ResetTrigger(trigger);

        var look = !is_affordable
            ? game_mode_unaffordable_trigger
            : is_next ? game_mode_highlighted_trigger : game_mode_unhighlighted_trigger;

        // The trigger names serve as state names too, which is how a button that already has the
        // right look is left alone.
        if (!animator.IsIn(look))
            animator.SetTrigger(look);
    }
}
