using Kelvo.Engine.Input;

namespace Kelvo.Game;

/// <remarks>One thing after the other. Whoever presses anywhere meanwhile sees at once what it all leads to.</remarks>
public partial class RESULTS_MENU : IPointerClickHandler
{
    readonly Queue<REWARD> rewards_to_show = [];
    RESULTS_STATE results_state;
    float state_timer = GLOBAL.INVALID_FLOAT;
    bool xp_is_counted;

    /// <summary>What a new player is being told, or was told last.</summary>
    TUTORIAL_POPUP? lesson;

    protected enum RESULTS_STATE
    {
        APPEAR,

        /// <summary>The cash, and whatever else a round brings besides experience.</summary>
        REWARD_CASH,
        REWARD_PLAYER_XP,
        AWARDS_FINISHED,
        SHOW_LEADERBOARD,
        SHOW_BUTTONS,
    }

    public void PointerClick(PointerEvent pointer) => hurry();

    /// <summary>First to the end of what is shown, then home.</summary>
    public void back_key_pressed()
    {
        if (results_state == RESULTS_STATE.SHOW_BUTTONS)
            continue_button_pressed();
        else
            hurry();
    }

    void hurry()
    {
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
            go_on_from_awards();
    }

    protected void set_results_state(RESULTS_STATE new_state)
    {
        results_state = new_state;

        switch (new_state)
        {
            case RESULTS_STATE.APPEAR:
                state_timer = data_so.seconds_before_appear_finished;
                break;
            case RESULTS_STATE.REWARD_CASH:
                get_rewards().ToList().ForEach(rewards_to_show.Enqueue);
                show_next_reward();
                break;
            case RESULTS_STATE.REWARD_PLAYER_XP:
                start_reward_player_xp();
                break;
            case RESULTS_STATE.AWARDS_FINISHED:
                state_timer = data_so.seconds_before_reward_finished + (is_going_to_be_covered ? data_so.seconds_before_covered : 0);
                break;
            case RESULTS_STATE.SHOW_LEADERBOARD:
                show_leaderboard();
                break;
            case RESULTS_STATE.SHOW_BUTTONS:
                show_buttons();
                break;
        }
    }

    /// <summary>What pops up before the experience, in this order.</summary>
    IEnumerable<REWARD> get_rewards() => defeat == null || has_won()
        ? get_winnings()
        : GAMEPLAY_DATA.get().num_correct_answers > 0 ? [new(defeat.right_answers, SOUND_STYLE.SFX_ID.REWARD_CASE_COIN)] : [];

    protected virtual IEnumerable<REWARD> get_winnings() => [new(cash_reward, SOUND_STYLE.SFX_ID.REWARD_CASH)];

    /// <summary>The winnings have reached their counter.</summary>
    protected virtual void start_cash_count()
    {
        if (has_new_level)
            override_cash_auto_update_delegate(get_amount_before_level_up(CURRENCIES.CASH_ID));
        else
            allow_cash_auto_update_delegate();
    }

    /// <summary>By a new level or by the league. Lessons leave it in sight.</summary>
    bool is_going_to_be_covered => has_new_level
        || (show_leaderboard_popup.is_heard && previous_player_entry != null && LEADERBOARD_RESULTS_POPUP.has_climbed(previous_player_entry));

    /// <summary>The player has seen all that there is. Lessons come here.</summary>
    protected virtual void awards_finished() => set_results_state(RESULTS_STATE.SHOW_LEADERBOARD);

    protected virtual void show_buttons()
    {
        UTILITIES.play_anim(continue_button_animator, CONTINUE_BUTTON_APPEAR_ANIM);
        set_bars_interactive(true);
    }

    /// <summary>Tells a new player something before it goes on.</summary>
    /// <returns>False when there is nothing to tell.</returns>
    protected bool show_lesson(TUTORIAL_POPUP new_lesson, Action? finished_callback)
    {
        if (!show_tutorial_popup_delegate.is_heard || !TUTORIAL_DATA.can_show_tutorial(new_lesson.tutorial_id))
            return false;

        // Behind the dark of a lesson nobody sees them turn, yet each frame would draw the whole screen anew for them.
        rays_animator.Speed = GLOBAL.ANIMATOR_HOLD_FRAME_SPEED;
        lesson = new_lesson;
        show_tutorial_popup_delegate.raise!(lesson, finish_lesson, null, GLOBAL.INVALID_INT);
        return true;

        void finish_lesson()
        {
            rays_animator.Speed = 1;
            finished_callback?.Invoke();
        }
    }

    void show_next_reward()
    {
        if (!rewards_to_show.TryDequeue(out var reward))
        {
            set_results_state(RESULTS_STATE.REWARD_PLAYER_XP);
            return;
        }

        reward.tile.add_reward(reward.start_count, reward.finished + show_next_reward);
        SOUND_MANAGER.get().play_sfx(reward.sfx);
    }

    // The cash leaves for its counter while the experience comes.
    void start_reward_player_xp()
    {
        if (has_won())
            cash_reward_sequence.add_reward(start_cash_count, shows_player_xp ? null : start_xp_count);
        else if (!shows_player_xp)
            start_xp_count();

        if (!shows_player_xp)
            return;

        player_xp_reward.add_reward(null, start_xp_flight);
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.REWARD_PLAYER_XP);
    }

    // How many tiles there are says where this one lies.
    void start_xp_flight()
    {
        xp_top_bar_award_position.Node.Get<TOP_BAR_AWARD_POSITION>()?.set_start_and_end_positions(player_xp_reward.Node.Placement);
        xp_top_bar_award_position.add_reward(start_xp_count, null);
    }

    void start_xp_count()
    {
        xp_is_counted = true;

        if (fill_level_and_xp_delegate.is_heard)
            fill_level_and_xp_delegate.raise!(player_xp, level_before_results, finish_xp_count);
        else
            finish_xp_count();
    }

    void finish_xp_count()
    {
        allow_level_and_xp_auto_update_delegate();
        set_results_state(RESULTS_STATE.AWARDS_FINISHED);
    }

    // A new level leads the player away from here, but not before the winnings have been looked at.
    void go_on_from_awards()
    {
        if (has_new_level && show_player_level_up_popup.is_heard)
            show_player_level_up_popup.raise!(level_after_results, level_before_results, has_won());
        else
            awards_finished();
    }

    void skip_rewards()
    {
        UTILITIES.stop_can_be_instant_timer(out state_timer);
        rewards_to_show.Clear();

        foreach (var reward in get_rewards())
            reward.tile.skip_to_end();

        cash_reward_sequence.skip_to_end();
        player_xp_reward.skip_to_end();
        xp_top_bar_award_position.skip_to_end();
        start_cash_count();

        if (!xp_is_counted)
            start_xp_count();

        // A bar that is being filled is full now, and calls back.
        allow_level_and_xp_auto_update_delegate();
    }

    // Without a league there is nothing to say.
    void show_leaderboard()
    {
        if (show_leaderboard_popup.is_heard && previous_player_entry != null)
            show_leaderboard_popup.raise!(previous_player_entry, () => set_results_state(RESULTS_STATE.SHOW_BUTTONS));
        else
            set_results_state(RESULTS_STATE.SHOW_BUTTONS);
    }

    protected sealed record REWARD(RESULTS_REWARD tile, SOUND_STYLE.SFX_ID sfx)
    {
        /// <summary>Its number starts to count.</summary>
        public Action? start_count;

        /// <summary>It has been seen.</summary>
        public Action? finished;
    }
}
