/*
 * Opens the shop at a given section; during a case opening it closes that first and leaves SHOP as
 * the state to return to.
 */
namespace Kelvo.Game;

/// <remarks>The ways into the shop.</remarks>
public partial class MENUS_SCENE
{
    void show_shop(ContentRef<SHOP_SECTION_CONTENT> section)
    {
        if (!interaction_is_enabled())
            return;

        SHOP_MENU.set_start_section(section);
        F2P_POPUP.hide_all();

        if (current_state == STATE.LOOTBOX_OPEN)
        {
            return_to_state.value = STATE.SHOP;
            lootbox_open.obj.close();
            return;
        }

        bottom_bar_button_pressed(STATE.SHOP);
    }
}
