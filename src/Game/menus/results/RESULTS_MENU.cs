using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>
/// What a round has brought, one thing after the other. Each kind of round has its own screen on this base: it reads the
/// service's reply, names the rewards and adds its lessons.
/// </summary>
/// <remarks>
/// The wallet has everything already, so the counters are held back and let go when the player has seen what comes. Whatever
/// is still held when the screen closes is let go then.
/// </remarks>
public abstract partial class RESULTS_MENU : MENU_SCREEN_WITH_MENU_BARS
{
    const string CONTINUE_BUTTON_OFF_ANIM = "Off";
    const string CONTINUE_BUTTON_APPEAR_ANIM = "AppearUp";

    public RESULTS_MENU_SO data_so = null!;
    public RESULTS_REWARD cash_reward = null!;

    /// <summary>The cash on its way to its counter.</summary>
    public RESULTS_REWARD cash_reward_sequence = null!;
    public Node player_xp_reward_root = null!;
    public RESULTS_REWARD player_xp_reward = null!;

    /// <summary>Seen after a round that a prowler has won.</summary>
    public RESULTS_DEFEAT? defeat;

    /// <summary>The experience on its way to the top bar.</summary>
    public RESULTS_REWARD xp_top_bar_award_position = null!;

    public Animator continue_button_animator = null!;

    /// <summary>Seen only after a round that was won, or only after one that was not.</summary>
    public Node[] won_objects = [];
    public Node[] lost_objects = [];

    /// <summary>Turns the rays behind a winner.</summary>
    public Animator rays_animator = null!;

    protected TOP_BAR? top_bar;
    protected KELVO_BOTTOM_BAR? bottom_bar;
    protected long winnings;

    /// <summary>The cloud service has accepted the round. Otherwise there is nothing to show.</summary>
    protected bool has_results { get; private set; }

    long xp_won;
    bool is_xp_multiplied;
    long player_xp;
    long xp_before_results;
    int level_before_results;
    int level_after_results;
    LEADERBOARD_SERVER_ENTRY? previous_player_entry;
    List<XP_LEVELS_CONTENT.LEVEL_UP_REWARD> level_up_rewards = [];
    bool shows_player_xp;

    bool has_new_level => level_before_results < level_after_results
        || (KELVO_CHEAT_MANAGER.active is { always_show_level_up_popup: true } && level_after_results < STAGE_DATA.get_max_user_level_allowed());

    public virtual bool has_won() => winnings > 0;

    /// <summary>Called before the screen is shown: its music depends on the result.</summary>
    public void get_results()
    {
        var reply = read_reply();
        has_results = reply.is_success;

        if (!has_results)
        {
            GLOBAL.DEBUG_ERROR($"ERROR applying results in microservice:{reply.code}");
            return;
        }

        var player = KELVO_SAVE_MANAGER.get();
        winnings = reply.winnings;
        xp_won = reply.expected_won_xp;
        is_xp_multiplied = reply.player_xp_multiplier > 1;
        player_xp = player.player_xp;
        xp_before_results = player_xp - reply.player_xp;
        level_before_results = STAGE_DATA.get_player_level_from_player_xp(xp_before_results);
        level_after_results = Math.Min(player.player_level, STAGE_DATA.get_max_user_level_allowed());
        level_up_rewards = PLAYER_LEVEL_UP_POPUP.get_rewards(level_before_results, level_after_results);

        if (reply.leaderboard_response is not { } leaderboards)
            return;

        // Who stays where they are gets no rows, and the board that is known from before would tell of a climb that was none.
        previous_player_entry = leaderboards.current_entries.Count > 0 ? leaderboards.previous_player_entry : null;
        LEADERBOARDS_MANAGER.get().process_leaderboard_response(leaderboards);
    }

    public virtual void init(TOP_BAR new_top_bar, KELVO_BOTTOM_BAR new_bottom_bar)
    {
        (top_bar, bottom_bar) = (new_top_bar, new_bottom_bar);
        F2P_SAVE_MANAGER.remove_recovery_gameplay_data();

        foreach (var obj in won_objects)
            obj.SetActive(has_won());
        foreach (var obj in lost_objects)
            obj.SetActive(!has_won());

        if (has_results)
            hold_rewards_back();

        // Saved at once: who closes the game while it celebrates has won all the same.
        if (has_won())
        {
            init_winnings(F2P_SAVE_MANAGER.get().user_data);
            F2P_SAVE_MANAGER.get().save();
        }

        if (defeat != null && !has_won())
            init_defeat(defeat);

        shows_player_xp = has_results && should_show_player_xp();
        player_xp_reward_root.SetActive(shows_player_xp);

        if (is_xp_multiplied)
            player_xp_reward.show_as_multiplied();

        player_xp_reward.init(xp_won);

        UTILITIES.play_anim(continue_button_animator, CONTINUE_BUTTON_OFF_ANIM);
        set_bars_interactive(false);
        set_results_state(RESULTS_STATE.APPEAR);
    }

    public override SOUND_STYLE.MUSIC_ID get_music_theme() => has_won() ? data_so.win_music_track : base.get_music_theme();

    public void continue_button_pressed()
    {
        if (lesson != null)
            dismiss_tutorial_popup_delegate.raise?.Invoke(lesson.tutorial_id, immediate: true);

        MAIN_MENU.should_delay_final_prowle_pressable.value = true;
        MAIN_MENU.point_out(MAIN_MENU.HIGHLIGHT_GAME_MODE.NONE);
        bottom_bar!.bottom_bar_button_pressed(MENUS_SCENE.STATE.MAIN_MENU);
    }

    /// <summary>What the service has said to the end of the round.</summary>
    protected abstract REPLY read_reply();

    /// <summary>Called after a round that was won, when the old amounts are to be held back.</summary>
    protected virtual void init_winnings(USER_DATA user_data)
    {
        cash_reward.init(winnings);
        hold_winnings_back();

        if (winnings > 0)
            ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH6_WIN_TOTAL_CASH).add_progress(winnings);
    }

    /// <summary>What the prowler keeps when it has caught the player.</summary>
    protected virtual long get_lost_cash() => 0;

    /// <summary>Their counter shows what was there before, until <see cref="start_cash_count"/>.</summary>
    protected virtual void hold_winnings_back() =>
        override_cash_auto_update_delegate(get_amount_before_level_up(CURRENCIES.CASH_ID) - winnings);

    protected virtual bool should_show_player_xp() => true;

    /// <summary>Whether the buttons of the top bar can be pressed.</summary>
    /// <param name="rewards_are_shown">There is nothing to wait for any more.</param>
    protected virtual bool is_top_bar_interactive(bool rewards_are_shown) => rewards_are_shown;

    protected override void OnDisabled()
    {
        base.OnDisabled();

        // It was only put into its place.
        if (top_bar == null)
            return;

        WALLET.let_go_of_all();

        // Where the next round has been started from here, the bars have left with the menus.
        if (GLOBAL.PTR_IS_VALID(top_bar))
        {
            set_bars_interactive(true);
            top_bar.set_top_buttons_interactable(true);
        }

        // Each round has its own.
        Node.Destroy();
    }

    /// <summary>What the player has after the round. The rewards of a new level come with its celebration.</summary>
    protected long get_amount_before_level_up(string currency_id) =>
        BACKEND_MANAGER.get().get_currency_amount(currency_id)
        - level_up_rewards.Where(reward => reward.currency_reward.Id == currency_id).Sum(reward => reward.currency_amount);

    void init_defeat(RESULTS_DEFEAT lines)
    {
        lines.init(get_lost_cash(), GAMEPLAY_DATA.get().num_correct_answers);
        player_xp_reward = lines.player_xp;
    }

    void hold_rewards_back()
    {
        override_level_and_xp_auto_update_delegate(xp_before_results);

        foreach (var reward in level_up_rewards)
            WALLET.hold_back(reward.currency_reward.Id, get_amount_before_level_up(reward.currency_reward.Id));
    }

    protected void set_bars_interactive(bool new_state)
    {
        bottom_bar!.prevent_button_presses = !new_state;

        foreach (var tab in bottom_bar.Node.GetAllBelow<KELVO_BOTTOM_BAR_BUTTON>())
            tab.Interactable = new_state;

        top_bar!.set_top_buttons_interactable(is_top_bar_interactive(new_state));
    }

    protected sealed record REPLY(
        bool is_success, Enum code, long winnings, long player_xp, long expected_won_xp, LEADERBOARD_RESPONSE? leaderboard_response)
    {
        /// <summary>A live event can bring more experience.</summary>
        public int player_xp_multiplier { get; init; } = 1;
    }
}
