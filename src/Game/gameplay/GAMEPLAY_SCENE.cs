namespace Kelvo.Game;

/// <summary>
/// The controller of a round: its screens follow each other, the pause menu lies over them, and at the end the next scene
/// is loaded. What follows what, each kind of round decides itself.
/// </summary>
public abstract partial class GAMEPLAY_SCENE : BASE_SCENE_DATA_DRIVEN
{
    public Node? skip_button;
    public SCENE_OBJECT<PAUSE_MENU> pause_menu = new();

    /// <summary>Lies behind all screens.</summary>
    public SCENE_OBJECT<BG> background = new();

    /// <summary>Says what is lost with the round, where that is something else than in a head-to-head.</summary>
    public QUIT_POPUP_SO? quit_popup_so;
    public SCENE_OBJECT<GENERIC_POPUP_SLIDE> generic_slide_info_popup = new();

    /// <summary>Logs how the round went.</summary>
    protected GAMEPLAY_QUESTIONS_SCREEN? gamplay_questions_scene;

    bool has_logged_end;

    static readonly SHARED<GAMEPLAY_STATE> current_gameplay_state = new(() => GAMEPLAY_STATE.INVALID);

    /// <summary>For the next home screen, should the game be closed before the round has ended.</summary>
    public static void remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE state)
    {
        var app_data = F2P_SAVE_MANAGER.get_app_data();
        app_data.reset_game_states();
        app_data.individual_prowle_state = state;

        if (!app_data.has_started_round)
            OPEN_ROUNDS.end_all();

        F2P_SAVE_MANAGER.get().save();
    }

    /// <summary>The current screen has finished.</summary>
    public abstract void move_to_next_screen();

    public abstract BASE_SCREEN? get_current_screen();

    public abstract BASE_SCREEN? get_next_screen();

    public virtual void hide_current_screen() => UTILITIES.hide_object_if_not_null(get_current_screen());

    public virtual void show_current_screen() => UTILITIES.show_object_if_not_null(get_current_screen());

    /// <summary>The current screen begins as soon as it takes input.</summary>
    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        if (current_gameplay_state.value != GAMEPLAY_STATE.FINISHED && has_questions())
            get_current_screen()?.enable_all_interaction();
    }

    public override void disable_all_interaction()
    {
        base.disable_all_interaction();
        (get_current_screen() as MIRL_BASE_SCREEN)?.disable_all_interaction();
    }

    public void quit_from_pause_menu()
    {
        GAMEPLAY_DATA.get().game_quit = true;
        set_gameplay_finished(SCENE_STYLE.MENUS_SCENE);
    }

    /// <summary>Ends the round; a second end of the same round is ignored.</summary>
    public void set_gameplay_finished(string next_scene)
    {
        if (current_gameplay_state.value == GAMEPLAY_STATE.FINISHED)
            return;

        finish_gameplay();
        World.MainThread.Forget(load_scene(next_scene, stays_in_view: true));
    }

    public virtual void skip_button_pressed()
    {
    }

    protected void show_skip_button() => UTILITIES.show_object_if_not_null(skip_button);

    protected void hide_skip_button() => UTILITIES.hide_object_if_not_null(skip_button);

    protected static void set_current_gameplay_state(GAMEPLAY_STATE new_current_state) =>
        current_gameplay_state.value = KELVO_QUESTION_MANAGER.get().gameplay_state = new_current_state;

    void finish_gameplay()
    {
        log_end_of_round_once();
        remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_STARTED);
        set_current_gameplay_state(GAMEPLAY_STATE.FINISHED);
    }

    void log_end_of_round_once()
    {
        if (!has_logged_end)
            log_end_of_round(has_quit: GAMEPLAY_DATA.get().game_quit);

        has_logged_end = true;
    }

    protected override void setup_scenes_to_load()
    {
        base.setup_scenes_to_load();
        add_scene_objects_to_load(pause_menu, background, generic_slide_info_popup);
    }

    protected void add_scene_objects_to_load(params ReadOnlySpan<I_SCENE_OBJECT> slots)
    {
        foreach (var slot in slots)
            add_scene_object_to_load(slot);
    }

    protected override void setup_subscenes()
    {
        base.setup_subscenes();

        if (quit_popup_so != null)
            pause_menu.obj.quit_popup_so = quit_popup_so;
    }

    protected void set_questions_screen(GAMEPLAY_QUESTIONS_SCREEN screen)
    {
        gamplay_questions_scene = screen;
        screen.set_background(background.obj);
    }

    protected override void loading_scene_finished()
    {
        show_fading_black_image(GLOBAL.FULL_ALPHA);
        base.loading_scene_finished();
        UTILITIES.show_object(background.obj);
    }

    protected override void scene_data_driven_awake()
    {
        base.scene_data_driven_awake();
        set_current_gameplay_state(GAMEPLAY_STATE.INVALID);
    }

    protected override void scene_data_driven_onenable()
    {
        base.scene_data_driven_onenable();
        hide_skip_button();
        GAMEPLAY_SCREEN.gameplay_screen_time_expired_delegate.listen(this, time_expired);
        GAMEPLAY_SCREEN.gameplay_screen_result_known_delegate.listen(this, log_end_of_round_once);
        GAMEPLAY_SCREEN.gameplay_screen_finished_delegate.listen(this, move_to_next_screen);
        GAMEPLAY_SCREEN.gameplay_screen_paused_delegate.listen(this, show_pause_menu);
        PAUSE_MENU.pause_menu_quit_pressed_delegate.listen(this, quit_from_pause_menu);
        PAUSE_MENU.show_or_hide_popup.listen(this, show_or_hide_quit_game_info_popup);
        GAMEPLAY_SCREEN.gameplay_screen_message_delegate.listen(this, show_message);
        parent_scene_hardware_button_pressed_delegate.listen(this, back_key_pressed);
        World.Application.AskedToClose += ask_before_closing;
        UntilDisabled(() => World.Application.AskedToClose -= ask_before_closing);
    }

    /// <summary>In the reports of what the player does, so that it can be told where that was.</summary>
    protected void report_screen(Enum screen) => F2P_ANALYTICS_MANAGER.current_screen.value = $"{GetType().Name}:{screen}";

    protected virtual void log_end_of_round(bool has_quit)
    {
        if (has_quit)
            gamplay_questions_scene?.log_round_end_quit();
        else
            gamplay_questions_scene?.log_round_end();
    }
}
