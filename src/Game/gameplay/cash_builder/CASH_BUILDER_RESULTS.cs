namespace Kelvo.Game;

/// <summary>Says what the player has won in the cash builder.</summary>
public class CASH_BUILDER_RESULTS : INTRO_OUTRO_SCREEN
{
    public ANIMATED_BOX cash_box = null!;

    protected override void show_animated_box()
    {
        animated_box?.set_label(GAMEPLAY_DATA.get().current_player_name);
        cash_box.set_label(BASE_UTILITIES.get_string_with_thousand_separators(GAMEPLAY_DATA.get().active_cash));
        cash_box.appear();
        base.show_animated_box();
    }
}
