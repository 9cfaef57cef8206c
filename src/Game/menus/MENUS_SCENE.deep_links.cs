namespace Kelvo.Game;

/// <remarks>An address that was opened leads on from the home screen.</remarks>
public partial class MENUS_SCENE
{
    /// <returns>Whether there was one.</returns>
    bool follow_deep_link()
    {
        if (FIRST_START.take_deep_link(FIRST_START.DEEP_LINK_EVENT))
            main_menu.obj.events_button_pressed();
        else if (FIRST_START.take_deep_link(FIRST_START.DEEP_LINK_TRAVEL_PASS))
            main_menu.obj.button_pressed(STATE.DAILY_GOALS);
        else
            return false;

        return true;
    }
}
