namespace Kelvo.Game;

/// <remarks>Not every screen has been made yet. What leads to a missing one is left out.</remarks>
public partial class MENUS_SCENE
{
    void leave_out_ways_to_missing_screens()
    {
        foreach (var tab in bottom_bar.obj.Node.GetAllBelow<KELVO_BOTTOM_BAR_BUTTON>(alsoInactive: true))
            UTILITIES.set_object_visible(tab, get_menu_screen_for_state(tab.state) != null);

        foreach (var button in new[] { top_bar.obj.cash_plus_button, top_bar.obj.gold_plus_button, top_bar.obj.energy_plus_button })
            UTILITIES.set_object_visible(button.obj, get_menu_screen_for_state(STATE.SHOP) != null);
    }
}
