namespace Kelvo.Game;

/// <summary>What a cash builder has brought.</summary>
public class CASH_BUILDER_RESULTS_MENU : RESULTS_MENU
{
    public TUTORIAL_POPUP tut2a_cash = null!;
    public TUTORIAL_POPUP tut2b_continue = null!;

    public override void continue_button_pressed()
    {
        dismiss_tutorial_popup_delegate.raise?.Invoke(tut2b_continue.tutorial_id, immediate: true);
        base.continue_button_pressed();
    }

    protected override REPLY read_reply()
    {
        var response = GAMEPLAY_DATA.get().cash_builder_apply_results_response;
        return new(
            response.code == CASH_BUILDER_APPLY_RESULTS_RESPONSE_CODE.SUCCESS,
            response.code,
            response.winnings,
            response.player_xp,
            response.expected_won_xp,
            response.leaderboard_response);
    }

    protected override void init_winnings(USER_DATA user_data)
    {
        base.init_winnings(user_data);
        override_cash_auto_update_delegate(get_amount_before_level_up(CURRENCIES.CASH_ID) - winnings);
        user_data.cash_builder_max_win = Math.Max(user_data.cash_builder_max_win, winnings);
    }

    // The first time, cash is enough to take in.
    protected override bool should_show_player_xp() =>
        TUTORIAL_DATA.have_seen_tutorial(tut2a_cash.tutorial_id) || KELVO_SAVE_MANAGER.get().has_played_minimum_individual_prowles(1);

    protected override bool is_top_bar_interactive(bool rewards_are_shown) => !TUTORIAL_DATA.can_show_tutorial(tut2b_continue.tutorial_id);

    protected override void awards_finished()
    {
        if (!show_tutorial_popup_delegate.is_heard || !TUTORIAL_DATA.can_show_tutorial(tut2a_cash.tutorial_id))
        {
            base.awards_finished();
            return;
        }

        // Behind the dark of a lesson nobody sees them turn, yet each frame would draw the whole screen anew for them.
        rays_animator.Speed = GLOBAL.ANIMATOR_HOLD_FRAME_SPEED;
        tut2a_cash.add_extra_highlight_canvas(top_bar!.cash_tutorial_canvas.obj);
        show_tutorial_popup_delegate.raise!(tut2a_cash, () => set_results_state(RESULTS_STATE.SHOW_BUTTONS), null, GLOBAL.INVALID_INT);
    }

    protected override void show_buttons()
    {
        base.show_buttons();

        if (TUTORIAL_DATA.can_show_tutorial(tut2b_continue.tutorial_id))
            show_tutorial_popup_delegate.raise?.Invoke(tut2b_continue, null, null, GLOBAL.INVALID_INT);
    }
}
