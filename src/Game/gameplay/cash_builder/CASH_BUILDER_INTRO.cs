namespace Kelvo.Game;

/// <summary>Says who plays the cash builder.</summary>
public class CASH_BUILDER_INTRO : INTRO_OUTRO_SCREEN
{
    protected override void show_animated_box()
    {
        animated_box?.set_label(GAMEPLAY_DATA.get().current_player_name);
        base.show_animated_box();
    }
}
