/*
 * Loads the cash builder as a subscene, shows it and leaves for the menus afterwards.
 * setup_scenes_to_load queues it, setup_subscenes makes it the current screen, and
 * loading_scene_finished shows it and records that play has begun. The screen property decides
 * what get_current_screen returns, which is null while it is INVALID.
 */
namespace Kelvo.Game;

/// <summary>The scene of the cash builder, from its loading to the way back into the menus.</summary>
public class CASH_BUILDER_SCENE : GAMEPLAY_SCENE
{
    public SCENE_OBJECT<CASH_BUILDER> cash_builder = new();

    public enum SCREEN
    {
        CASH_BUILDER,
        INVALID,
    }

    public SCREEN screen
    {
        get;
        // Stores the value first, so report_screen gets the new screen; each assignment reports,
        // even one that changes nothing.
        private set => report_screen(field = value);
    }

    public override void move_to_next_screen()
    {
        if (!GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(screen == SCREEN.CASH_BUILDER, "Invalid screen to move next in CASH_BUILDER_SCENE"))
            return;

        // Cleared before leaving, so a second call fails the check above and doesn't finish the
        // gameplay twice.
        screen = SCREEN.INVALID;
        set_gameplay_finished(SCENE_STYLE.MENUS_SCENE);
    }

    public override BASE_SCREEN? get_current_screen() => screen == SCREEN.CASH_BUILDER ? cash_builder.scene_object.referenced_object : null;

    public override BASE_SCREEN? get_next_screen() => null;

    protected override void setup_scenes_to_load()
    {
        base.setup_scenes_to_load();
        add_scene_object_to_load(cash_builder);
    }

    protected override void setup_subscenes()
    {
        base.setup_subscenes();
        set_questions_screen(cash_builder.obj);
        screen = SCREEN.CASH_BUILDER;
    }

    protected override void loading_scene_finished()
    {
        base.loading_scene_finished();
        background.obj.play_anim(BG.ANIMATION.CASH_BUILDER);
        show_current_screen();
        fade_from_black();

        // From here on there is no way back into it.
        remember_state(APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_CASH_BUILDER);
    }

    protected override void scene_data_driven_awake()
    {
        base.scene_data_driven_awake();
        screen = SCREEN.INVALID;
        set_current_gameplay_state(GAMEPLAY_STATE.CASH_BUILDER);
    }
}
