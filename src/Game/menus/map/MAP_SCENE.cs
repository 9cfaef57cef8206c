using static Kelvo.Game.MENUS_SCENE;

namespace Kelvo.Game;

/// <summary>The world tour: the map and the pages of its stages. It takes the place of the menus and leads back to them.</summary>
public class MAP_SCENE : MENUS_SCENE_DATA_DRIVEN
{
    public SCENE_OBJECT<MAP> map = new();
    public SCENE_OBJECT<STAGE_SELECTION> stage_selection = new();
    public SCENE_OBJECT<GENERIC_POPUP> generic_popup = new();
    public SCENE_OBJECT<DESCRIBABLE_INFO_POPUP> describable_info_popup = new();

    protected override void setup_scenes_to_load()
    {
        base.setup_scenes_to_load();
        add_scene_object_to_load(map);
        add_scene_object_to_load(stage_selection);
        add_scene_object_to_load(generic_popup);
        add_scene_object_to_load(describable_info_popup);
    }

    protected override void scene_data_driven_onenable()
    {
        base.scene_data_driven_onenable();
        MAP.show_or_hide_generic_popup.listen(this, (options, ok_callback, cancel_callback, check) =>
            generic_popup.obj.show_or_hide(options, ok_callback, cancel_callback, check));
        DESCRIBABLE_INFO_BUTTON.show_or_hide_popup.listen(this, (options, ok_callback, cancel_callback, check) =>
            describable_info_popup.obj.show_or_hide(options, ok_callback, cancel_callback, check));
    }

    protected override void loading_scene_finished()
    {
        SANITY_CHECK.enable();

        // There is nothing yet that could be seen to fade.
        show_fading_black_image(GLOBAL.FULL_ALPHA);
        show(map.obj);
        fade_from_black();
    }

    protected override void move_to_next_state(STATE new_state)
    {
        // Both screens hear the back key while one follows the other.
        if (!finished_loading() || !interaction_is_enabled())
            return;

        F2P_ANALYTICS_MANAGER.current_screen.value = $"{new_state}";

        switch (new_state)
        {
            case STATE.STAGE_SELECT:
                map.obj.disappear();
                map.obj.earth.zoom_in();
                stage_selection.obj.set_initial_stage(map.obj.chosen_stage);
                show(stage_selection.obj);
                stage_selection.obj.init_stages();
                break;
            case STATE.MAP:
                stage_selection.obj.disappear();
                map.obj.earth.zoom_out();
                show(map.obj);
                break;
            case STATE.FINISHED:
                fade_to_black();
                break;
        }
    }

    // From black, the screen gives input back as soon as it is idle.
    protected override void black_fade_finished()
    {
        if (has_faded_to_black())
            World.MainThread.Forget(load_scene(SCENE_STYLE.MENUS_SCENE));
    }

    void show(MENU_SCREEN_WITH_OUR_BUTTONS screen)
    {
        disable_all_interaction();
        UTILITIES.show_object(screen);
        screen.play_music_theme();
    }
}
