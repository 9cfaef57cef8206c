/*
 * Loads one room for each of three states and moves between them by state alone.
 * setup_scenes_to_load fills the dictionary, and loading_scene_finished hands over the shared back
 * button before it enters the hall. From then on the menu delegate calls enter with the state to
 * show.
 */
namespace Kelvo.Game;

/// <summary>Screens that know each other only by their states, with one way back for all. The scene's records say which file belongs to which state.</summary>
public class ROOMS_GALLERY : BASE_SCENE_DATA_DRIVEN
{
    const MENUS_SCENE.STATE HALL = MENUS_SCENE.STATE.MAIN_MENU;

    public BACK_BUTTON back_button = null!;

    readonly Dictionary<MENUS_SCENE.STATE, SCENE_OBJECT<ROOM_SCREEN>> rooms = [];

    protected override void setup_scenes_to_load()
    {
        base.setup_scenes_to_load();

        foreach (var state in new[] { HALL, MENUS_SCENE.STATE.SHOP, MENUS_SCENE.STATE.MAIL })
        {
            // Found by the name of the state, such as MAIN_MENU, so the scene needs a record of
            // that name for each.
            var record = get_scene_data_for_member<ROOM_SCREEN>($"{state}")!;
            rooms[state] = new() { scene_asset_reference = new(record.scene_name), auto_hide = record.auto_hide };
            add_scene_object_to_load(rooms[state]);
        }
    }

    protected override void loading_scene_finished()
    {
        base.loading_scene_finished();
        MENU_SCREEN_WITH_OUR_BUTTONS.set_external_back_button(back_button);
        MENU_SCREEN.menu_screen_button_pressed_delegate.listen(this, enter);
        enter(HALL);
    }

    /// <summary>
    /// Takes only states that were loaded above; the lookup throws for another.
    /// </summary>
    void enter(MENUS_SCENE.STATE state)
    {
        MENUS_SCENE.update_current_state(state);
        var room = rooms[state].obj;

        if (back_button.is_active_on(state))
            room.add_external_back_button(state);

        UTILITIES.show_object(room);
    }
}
