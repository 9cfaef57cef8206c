/*
 * Holds the home screen's texts for abandoned rounds and leaves check and popup to ABANDONED_GAME,
 * which reads them back from the menu.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public partial class MAIN_MENU
{
    public ABANDONED_GAME abandoned_game = null!;

    public LocalisedText game_abandoned_title = null!;

    /// <summary>Says what is lost with a head-to-head. {0}: its stake.</summary>
    public LocalisedText game_abandoned_body = null!;
    public LocalisedText game_abandoned_button_yes = null!;
    public LocalisedText game_abandoned_button_cancel = null!;

    static bool was_game_abandoned(APP_DATA app_data) => ABANDONED_GAME.is_there(app_data);

    /// <summary>
    /// Call only if was_game_abandoned is true: with nothing open, show_popup would fall through to
    /// offering a head-to-head.
    /// </summary>
    void show_game_abandonded_popup(APP_DATA app_data) => abandoned_game.show_popup(this, app_data);
}
