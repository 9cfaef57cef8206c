namespace Kelvo.Game;

/// <summary>The scene of the cash builder, from its loading to the way back into the menus.</summary>
public class CASH_BUILDER_SCENE : GAMEPLAY_SCENE
{
    public SCENE_OBJECT<CASH_BUILDER> cash_builder = new();
    public SCENE_OBJECT<BG> background = new();

    public enum SCREEN
    {
        CASH_BUILDER,
        INVALID,
    }

    public SCREEN screen
    {
        get;
        private set
        {
            field = value;
            F2P_ANALYTICS_MANAGER.current_screen.value = $"{nameof(CASH_BUILDER_SCENE)}:{value}";
        }
    }

    public override void move_to_next_screen()
    {
        GLOBAL.ASSERT_MESSAGE(screen == SCREEN.CASH_BUILDER, "Invalid screen to move next in CASH_BUILDER_SCENE");

        if (screen != SCREEN.CASH_BUILDER)
            return;

        set_current_screen(SCREEN.INVALID);
        set_gameplay_finished(SCENE_STYLE.MENUS_SCENE);
    }

    public override BASE_SCREEN? get_current_screen() => screen == SCREEN.CASH_BUILDER ? cash_builder.scene_object.referenced_object : null;

    public override BASE_SCREEN? get_next_screen() => null;

    public override void show_current_screen()
    {
        base.show_current_screen();

        if (get_current_screen() == null)
            return;

        background.obj.play_anim(BG.ANIMATION.CASH_BUILDER);
        cash_builder.obj.set_background(background.obj);
    }

    protected override void setup_scenes_to_load()
    {
        base.setup_scenes_to_load();

        foreach (var slot in new I_SCENE_OBJECT[] { cash_builder, background, generic_slide_info_popup })
            add_scene_object_to_load(slot);
    }

    protected override void setup_subscenes()
    {
        base.setup_subscenes();
        set_current_screen(SCREEN.CASH_BUILDER);
    }

    protected override void loading_scene_finished()
    {
        show_fading_black_image(GLOBAL.FULL_ALPHA);
        base.loading_scene_finished();
        UTILITIES.show_object(background.obj);
        show_current_screen();
        fade_from_black();
        gamplay_questions_scene = cash_builder.scene_object.referenced_object;

        // From here on there is no way back into it.
        remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_CASH_BUILDER);
    }

    protected override void log_end_of_round(bool has_quit)
    {
        base.log_end_of_round(has_quit);
        remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_STARTED);
    }

    protected override void scene_data_driven_awake()
    {
        base.scene_data_driven_awake();
        set_current_screen(SCREEN.INVALID);
        set_current_gameplay_state(GAMEPLAY_STATE.CASH_BUILDER);
    }

    void set_current_screen(SCREEN new_screen)
    {
        screen = new_screen;
        hide_skip_button();
    }
}
