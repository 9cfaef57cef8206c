namespace Kelvo.Game;

/// <summary>Home, map, shop, collection: everything between the rounds.</summary>
public partial class MENUS_SCENE : MENUS_SCENE_DATA_DRIVEN
{
    public SCENE_OBJECT<MENU_BG> menu_bg = new(starts_hidden: false);
    public SCENE_OBJECT<TOP_BAR> top_bar = new(starts_hidden: false);
    public SCENE_OBJECT<KELVO_BOTTOM_BAR> bottom_bar = new(starts_hidden: false);
    public SCENE_OBJECT<GENERIC_POPUP> generic_popup = new();
    public SCENE_OBJECT<MAIN_MENU> main_menu = new();
    public SCENE_OBJECT<SHOP_MENU> shop_menu = new();
    public SCENE_OBJECT<MAIL> mail = new();

    /// <summary>The menus have loaded, and nothing is going on in them that must not be cut short.</summary>
    public static bool can_restart => loading_finished && current_state != STATE.LOOTBOX_OPEN;

    protected override void setup_scenes_to_load()
    {
        base.setup_scenes_to_load();

        foreach (var slot in new I_SCENE_OBJECT[] { menu_bg, top_bar, bottom_bar, generic_popup, main_menu, shop_menu, mail })
            add_scene_object_to_load(slot);
    }

    protected override void loading_scene_finished()
    {
        base.loading_scene_finished();
        loading_finished = true;
        fade_to_black();
    }

    protected override void scene_data_driven_onenable()
    {
        base.scene_data_driven_onenable();
        current_state = STATE.INVALID;
        BOTTOM_BAR.bottom_bar_button_pressed_delegate += bottom_bar_button_pressed;
        TOP_BAR.top_bar_back_button_pressed_delegate += bottom_bar_button_pressed;
    }

    protected override void scene_data_driven_ondisable()
    {
        BOTTOM_BAR.bottom_bar_button_pressed_delegate -= bottom_bar_button_pressed;
        TOP_BAR.top_bar_back_button_pressed_delegate -= bottom_bar_button_pressed;
        base.scene_data_driven_ondisable();
    }
}
