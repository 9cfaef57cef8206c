namespace Kelvo.Game;

/// <remarks>The ways into the shop.</remarks>
public partial class MENUS_SCENE
{
    void show_shop(ContentRef<SHOP_SECTION_CONTENT> section)
    {
        if (!interaction_is_enabled())
            return;

        SHOP_MENU.set_start_section(section);
        bottom_bar_button_pressed(STATE.SHOP);
    }
}
