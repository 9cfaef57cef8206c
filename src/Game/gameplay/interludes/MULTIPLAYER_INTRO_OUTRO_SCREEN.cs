/*
 * Fills the name boxes with the round's player names when it is enabled, and shows them just
 * before the box and sound of the base interlude.
 */
namespace Kelvo.Game;

/// <summary>An interlude that also says who plays.</summary>
public class MULTIPLAYER_INTRO_OUTRO_SCREEN : INTRO_OUTRO_SCREEN
{
    public MULTIPLAYER_NAME_BOXES multiplayer_name_boxes = null!;

    protected override void show_animated_box()
    {
        multiplayer_name_boxes.show_animated_boxes();
        base.show_animated_box();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        multiplayer_name_boxes.init_name_boxes(GAMEPLAY_DATA.get().get_player_names());
    }
}
