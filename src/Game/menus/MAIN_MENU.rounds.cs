namespace Kelvo.Game;

/// <remarks>How a round is started: its button pays for it, and then the screen leaves for it.</remarks>
public partial class MAIN_MENU
{
    // The screen presses these itself, so that it leaves as by any other button.
    public OUR_BUTTON hidden_cash_builder_button = null!;
    public OUR_BUTTON hidden_individual_prowle_button = null!;
    public OUR_BUTTON hidden_final_prowle_button = null!;

    /// <summary>Hidden only for players who have a prowler.</summary>
    public OUR_BUTTON hidden_first_prowler_selection_button = null!;

    public JACKPOT_AND_HEADSTARTS jackpot_and_headstarts = null!;

    /// <summary>From the payment for a round until the menus make room for it.</summary>
    HELD_REWARDS? held_picture;

    /// <summary>The round that the menus make room for.</summary>
    public string first_gameplay_scene { get; set; } = SCENE_STYLE.CASH_BUILDER_PARENT_SCENE;

    public override void our_button_pressed(OUR_BUTTON our_button)
    {
        // The bars have to know where it leads.
        if (our_button == hidden_first_prowler_selection_button)
            next_states[Array.IndexOf(our_buttons, our_button)] = get_way_to_first_prowler();

        base.our_button_pressed(our_button);

        if (our_button == hidden_cash_builder_button)
            prepare_round(SCENE_STYLE.CASH_BUILDER_PARENT_SCENE, "CashBuilder");
        else if (our_button == hidden_individual_prowle_button)
            prepare_round(SCENE_STYLE.INDIVIDUAL_PROWLE_PARENT_SCENE, "IndividualProwle");
        else if (our_button == hidden_oqs_button)
            prepare_round(SCENE_STYLE.INDIVIDUAL_PROWLE_PARENT_SCENE, "OneQuestionShootout");
        else if (our_button == hidden_final_prowle_button)
            prepare_round(SCENE_STYLE.FINAL_PROWLE_PARENT_SCENE, "FinalProwle");

        invoke_button_pressed_delegate(of_pressed_button(next_states));
    }

    void prepare_round(string scene_name, string button_name)
    {
        first_gameplay_scene = scene_name;
        F2P_ANALYTICS_MANAGER.log_button_event(button_name);
    }

    void init_round_buttons()
    {
        hold_picture(false);
        start_by(cash_builder_button, cash_builder_start_game_succeeded);

        foreach (var button in new[] { individual_prowle_button, individual_prowle_button.optional_child_cost_button })
            start_by(button, individual_prowle_start_game_succeeded);

        // A lesson may have been left that had locked it.
        individual_prowle_button.set_button_enabled(true);
        final_prowle_button.set_button_enabled(!should_delay_final_prowle_pressable.value);

        if (should_delay_final_prowle_pressable.value)
            CallLater(release_final_prowle_button, main_menu_so.delay_final_prowle_pressable_seconds);
        else
            init_final_prowle_button();

        should_delay_final_prowle_pressable.value = false;
    }

    void release_final_prowle_button()
    {
        init_final_prowle_button();

        // What showed that it was disabled has painted over its colour.
        UTILITIES.play_anim(final_prowle_button_animator, final_prowle_button_animator.Current().Name);
    }

    void init_final_prowle_button()
    {
        final_prowle_button.set_button_enabled(true);
        start_by(final_prowle_button, final_prowle_start_game_succeeded);
    }

    void start_by(PURCHASE_LISTING_MICROSERVICE_BUTTON? button, Action succeeded) => button?.init_callbacks(
        succeeded,
        unaffordable: () =>
        {
            hold_picture(false);
            SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.UNAFFORDABLE);
        },
        failed: () => hold_picture(false),
        purchase_started: () => hold_picture(true));

    /// <summary>
    /// What a round takes is gone before the screen is. The player sees the round coming, not the jackpot running out and
    /// another button lighting up.
    /// </summary>
    void hold_picture(bool is_held)
    {
        held_picture?.Dispose();
        held_picture = is_held ? WALLET.hold_back(this, [CURRENCIES.JACKPOT_ID, CURRENCIES.HEADSTARTS_ID]) : null;
        highlight_primary_game_mode();
    }

    public void cash_builder_start_game_succeeded()
    {
        our_button_pressed(hidden_cash_builder_button);
        SOUND_MANAGER.get().play_sting(SOUND_STYLE.MUSIC_ID.CASH_BUILDER_STING, SOUND_STYLE.MUSIC_ID.CASH_BUILDER_BED);
    }

    /// <summary>The stake of a head-to-head is paid, here or wherever else it can be started.</summary>
    public void individual_prowle_start_game_succeeded()
    {
        // Without a prowler there is nobody to play against, and nothing has been paid.
        if (PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Count == 0)
        {
            our_button_pressed(hidden_first_prowler_selection_button);
            return;
        }

        // Whoever plays need not be asked to.
        TUTORIAL_DATA.set_tutorial_been_shown(tut8_the_prowle.tutorial_id);
        F2P_SAVE_MANAGER.get_app_data().individual_prowle_state = APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_LOADED;
        F2P_SAVE_MANAGER.get().save();
        our_button_pressed(hidden_individual_prowle_button);
        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH7_SPEND_CASH).add_progress(GAMEPLAY_DATA.get().game_cost);
    }

    /// <summary>It was paid for when it was started.</summary>
    public void resume_individual_prowle() => our_button_pressed(hidden_individual_prowle_button);

    public void final_prowle_start_game_succeeded()
    {
        our_button_pressed(hidden_final_prowle_button);
        SOUND_MANAGER.get().play_sting(SOUND_STYLE.MUSIC_ID.FINAL_PROWLE_STING, SOUND_STYLE.MUSIC_ID.DECISION_BED);
    }
}
