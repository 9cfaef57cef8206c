using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>
/// What a cash builder has brought. The wallet has all of it already, so the counters of the top bar are held back and let
/// go when the player has seen what comes.
/// </summary>
public partial class CASH_BUILDER_RESULTS_MENU : MENU_SCREEN_WITH_MENU_BARS
{
    const string CONTINUE_BUTTON_OFF_ANIM = "Off";
    const string CONTINUE_BUTTON_APPEAR_ANIM = "AppearUp";

    public RESULTS_MENU_SO data_so = null!;
    public RESULTS_REWARD cash_reward = null!;

    /// <summary>The cash on its way to the top bar.</summary>
    public RESULTS_REWARD cash_reward_sequence = null!;
    public Node player_xp_reward_root = null!;
    public RESULTS_REWARD player_xp_reward = null!;

    /// <summary>The experience on its way to the top bar.</summary>
    public RESULTS_REWARD xp_top_bar_award_position = null!;

    public Animator continue_button_animator = null!;

    /// <summary>Seen only after a round that has brought cash, or only after one that has not.</summary>
    public Node[] won_objects = [];
    public Node[] lost_objects = [];

    /// <summary>Turns the rays behind a winner.</summary>
    public Animator rays_animator = null!;

    public TUTORIAL_POPUP tut2a_cash = null!;
    public TUTORIAL_POPUP tut2b_continue = null!;

    TOP_BAR? top_bar;
    KELVO_BOTTOM_BAR? bottom_bar;

    /// <summary>The cloud service has accepted the round. Otherwise there is nothing to show.</summary>
    bool has_results;
    long winnings;
    long cash_before_results;
    long xp_won;
    long player_xp;
    long xp_before_results;
    int level_before_results;
    int level_after_results;
    LEADERBOARD_SERVER_ENTRY? previous_player_entry;
    List<XP_LEVELS_CONTENT.LEVEL_UP_REWARD> level_up_rewards = [];
    bool shows_player_xp;

    bool has_new_level => level_before_results < level_after_results;

    public bool has_won() => winnings > 0;

    /// <summary>Called before the screen is shown: its music depends on the result.</summary>
    public void get_results()
    {
        var response = GAMEPLAY_DATA.get().cash_builder_apply_results_response;
        has_results = response.code == CASH_BUILDER_APPLY_RESULTS_RESPONSE_CODE.SUCCESS;

        if (!has_results)
        {
            GLOBAL.DEBUG_ERROR($"ERROR applying results in microservice:{response.code}");
            return;
        }

        var player = KELVO_SAVE_MANAGER.get();
        winnings = response.winnings;
        xp_won = response.expected_won_xp;
        player_xp = player.player_xp;
        xp_before_results = player_xp - response.player_xp;
        level_before_results = STAGE_DATA.get_player_level_from_player_xp(xp_before_results);
        level_after_results = Math.Min(player.player_level, STAGE_DATA.get_max_user_level_allowed());

        if (has_new_level)
            level_up_rewards = PLAYER_LEVEL_UP_POPUP.get_rewards(level_after_results);

        var level_up_cash = level_up_rewards.Where(reward => reward.currency_reward.Id == CURRENCIES.CASH_ID).Sum(reward => reward.currency_amount);
        cash_before_results = player.player_cash - winnings - level_up_cash;
        previous_player_entry = response.leaderboard_response?.previous_player_entry;
    }

    public void init(TOP_BAR new_top_bar, KELVO_BOTTOM_BAR new_bottom_bar)
    {
        (top_bar, bottom_bar) = (new_top_bar, new_bottom_bar);
        F2P_SAVE_MANAGER.remove_recovery_gameplay_data();

        foreach (var obj in won_objects)
            obj.SetActive(has_won());
        foreach (var obj in lost_objects)
            obj.SetActive(!has_won());

        hold_back_level_up_rewards(true);

        if (has_won())
            init_winnings();
        if (has_results)
            override_level_and_xp_auto_update_delegate.raise?.Invoke(xp_before_results);

        // The first time, cash is enough to take in.
        shows_player_xp = has_results && (TUTORIAL_DATA.have_seen_tutorial(tut2a_cash.tutorial_id) || KELVO_SAVE_MANAGER.get().has_played_minimum_individual_prowles(1));
        player_xp_reward_root.SetActive(shows_player_xp);
        player_xp_reward.init(xp_won);

        UTILITIES.play_anim(continue_button_animator, CONTINUE_BUTTON_OFF_ANIM);
        set_bars_interactive(false);
        set_results_state(RESULTS_STATE.APPEAR);
    }

    public override SOUND_STYLE.MUSIC_ID get_music_theme() => has_won() ? data_so.win_music_track : base.get_music_theme();

    public void continue_button_pressed()
    {
        MAIN_MENU.should_delay_final_prowle_pressable.value = true;
        dismiss_tutorial_popup_delegate.raise?.Invoke(tut2b_continue.tutorial_id, immediate: true);
        bottom_bar!.bottom_bar_button_pressed(MENUS_SCENE.STATE.MAIN_MENU);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();

        // It was only put into its place.
        if (top_bar == null)
            return;

        hold_back_level_up_rewards(false);
        set_bars_interactive(true);
        top_bar.set_top_buttons_interactable(true);

        // Each round has its own.
        Node.Destroy();
    }

    void init_winnings()
    {
        override_cash_auto_update_delegate.raise?.Invoke(cash_before_results);
        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH6_WIN_TOTAL_CASH).add_progress(winnings);

        var user_data = F2P_SAVE_MANAGER.get().user_data;
        user_data.cash_builder_max_win = Math.Max(user_data.cash_builder_max_win, winnings);
        cash_reward.init(winnings);
    }

    void hold_back_level_up_rewards(bool hold_back)
    {
        foreach (var reward in level_up_rewards)
            hold_back_delegate.raise?.Invoke(reward.currency_reward.Id, hold_back ? reward.currency_amount : 0);
    }

    void set_bars_interactive(bool new_state)
    {
        bottom_bar!.prevent_button_presses = !new_state;

        foreach (var tab in bottom_bar.Node.GetAllBelow<KELVO_BOTTOM_BAR_BUTTON>())
            tab.Interactable = new_state;

        top_bar!.set_top_buttons_interactable(!TUTORIAL_DATA.can_show_tutorial(tut2b_continue.tutorial_id));
    }
}
