/*
 * Leads the player through the results as a chain of states, entered through set_results_state.
 * APPEAR and AWARDS_FINISHED wait for state_timer, which OnStep checks; the others move on when a
 * reward, a bar or a popup calls back. A press cuts the rewards short through skip_rewards, which
 * joins the ordinary path in start_xp_count. Both end in show_buttons, unless the level-up popup
 * takes over.
 */
using Kelvo.Engine.Input;

namespace Kelvo.Game;

/// <remarks>One thing after the other. Whoever presses anywhere meanwhile sees at once what it all leads to.</remarks>
public partial class CASH_BUILDER_RESULTS_MENU : IPointerClickHandler
{
    RESULTS_STATE results_state;
    float state_timer = GLOBAL.INVALID_FLOAT;
    bool xp_is_counted;

    /// <summary>
    /// The order counts: PointerClick takes every state before AWARDS_FINISHED for one whose
    /// rewards can be skipped.
    /// </summary>
    enum RESULTS_STATE
    {
        APPEAR,
        REWARD_CASH,
        REWARD_PLAYER_XP,
        AWARDS_FINISHED,
        SHOW_LEADERBOARD,
        SHOW_BUTTONS,
    }

    public void PointerClick(PointerEvent pointer)
    {
        // Only the wait is cut short here; moving on is left to OnStep. Presses in later states do
        // nothing.
        if (results_state == RESULTS_STATE.AWARDS_FINISHED)
            state_timer = Math.Min(state_timer, 0);
        else if (results_state < RESULTS_STATE.AWARDS_FINISHED && has_results)
            skip_rewards();
    }

    protected override void OnStep()
    {
        base.OnStep();

        if (!UTILITIES.can_be_instant_timer_done(ref state_timer))
            return;

        if (results_state == RESULTS_STATE.APPEAR)
            set_results_state(has_results ? RESULTS_STATE.REWARD_CASH : RESULTS_STATE.SHOW_BUTTONS);
        else if (results_state == RESULTS_STATE.AWARDS_FINISHED)
            explain_cash_or_show_leaderboard();
    }

    void set_results_state(RESULTS_STATE new_state)
    {
        // Stored before the work of the state begins, because that work may call this method
        // again. Without a league entry, SHOW_LEADERBOARD goes on to SHOW_BUTTONS within the same
        // call, and storing afterwards would put the old state back.
        results_state = new_state;

        switch (new_state)
        {
            case RESULTS_STATE.APPEAR:
                state_timer = data_so.seconds_before_appear_finished;
                break;
            case RESULTS_STATE.REWARD_CASH:
                cash_reward.add_reward(null, () => set_results_state(RESULTS_STATE.REWARD_PLAYER_XP));
                SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.REWARD_CASH);
                break;
            case RESULTS_STATE.REWARD_PLAYER_XP:
                start_reward_player_xp();
                break;
            case RESULTS_STATE.AWARDS_FINISHED:
                state_timer = data_so.seconds_before_reward_finished;
                break;
            case RESULTS_STATE.SHOW_LEADERBOARD:
                show_leaderboard();
                break;
            case RESULTS_STATE.SHOW_BUTTONS:
                show_buttons();
                break;
        }
    }

    // The cash leaves for the top bar while the experience comes.
    void start_reward_player_xp()
    {
        // Just one route leads on to start_xp_count: the flight of the experience if it is shown,
        // else the end of the cash after a win, else this method itself. A second one would fill
        // the bar twice.
        if (has_won())
            cash_reward_sequence.add_reward(start_cash_count, shows_player_xp ? null : start_xp_count);
        else if (!shows_player_xp)
            start_xp_count();

        if (!shows_player_xp)
            return;

        player_xp_reward.add_reward(null, () => xp_top_bar_award_position.add_reward(start_xp_count, null));
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.REWARD_PLAYER_XP);
    }

    void start_cash_count() => allow_cash_auto_update_delegate.raise?.Invoke();

    void start_xp_count()
    {
        // Tells skip_rewards that the count has begun, so that a press doesn't start it again.
        xp_is_counted = true;
        Action finished_callback = has_new_level ? show_level_up_popup : set_results_state_after_xp;

        // Without a listener nobody would call back and the sequence would stop here, so the
        // callback is run directly.
        if (fill_level_and_xp_delegate.is_heard)
            fill_level_and_xp_delegate.raise!(player_xp, level_before_results, finished_callback);
        else
            finished_callback();
    }

    void set_results_state_after_xp()
    {
        allow_level_and_xp_auto_update_delegate.raise?.Invoke();
        set_results_state(RESULTS_STATE.AWARDS_FINISHED);
    }

    // From there on the popup leads the player away.
    void show_level_up_popup()
    {
        allow_level_and_xp_auto_update_delegate.raise?.Invoke();

        if (show_player_level_up_popup.is_heard)
            show_player_level_up_popup.raise!(level_after_results);
        else
            set_results_state(RESULTS_STATE.AWARDS_FINISHED);
    }

    void skip_rewards()
    {
        // Has to come first: start_xp_count may reach AWARDS_FINISHED within this call and set the
        // timer anew, and stopping it later would lose that wait.
        UTILITIES.stop_can_be_instant_timer(out state_timer);
        cash_reward.skip_to_end();
        cash_reward_sequence.skip_to_end();
        player_xp_reward.skip_to_end();
        xp_top_bar_award_position.skip_to_end();
        start_cash_count();

        if (!xp_is_counted)
            start_xp_count();

        // A bar that is being filled is full now, and calls back.
        allow_level_and_xp_auto_update_delegate.raise?.Invoke();
    }

    void explain_cash_or_show_leaderboard()
    {
        if (!show_tutorial_popup_delegate.is_heard || !TUTORIAL_DATA.can_show_tutorial(tut2a_cash.tutorial_id))
        {
            set_results_state(RESULTS_STATE.SHOW_LEADERBOARD);
            return;
        }

        // Behind the dark of a lesson nobody sees them turn, yet each frame would draw the whole screen anew for them.
        rays_animator.Speed = GLOBAL.ANIMATOR_HOLD_FRAME_SPEED;
        tut2a_cash.add_extra_highlight_canvas(top_bar!.cash_tutorial_canvas.obj);
        // The lesson leads straight to the buttons, so the leaderboard popup is left out this
        // time.
        show_tutorial_popup_delegate.raise!(tut2a_cash, () => set_results_state(RESULTS_STATE.SHOW_BUTTONS), null, GLOBAL.INVALID_INT);
    }

    // Without a league there is nothing to say.
    void show_leaderboard()
    {
        if (show_leaderboard_popup.is_heard && previous_player_entry != null)
            show_leaderboard_popup.raise!(previous_player_entry, () => set_results_state(RESULTS_STATE.SHOW_BUTTONS));
        else
            set_results_state(RESULTS_STATE.SHOW_BUTTONS);
    }

    void show_buttons()
    {
        UTILITIES.play_anim(continue_button_animator, CONTINUE_BUTTON_APPEAR_ANIM);
        set_bars_interactive(true);

        // Nothing waits for this lesson, so it gets no callback, and without a listener it is
        // simply left out.
        if (TUTORIAL_DATA.can_show_tutorial(tut2b_continue.tutorial_id))
            show_tutorial_popup_delegate.raise?.Invoke(tut2b_continue, null, null, GLOBAL.INVALID_INT);
    }
}
