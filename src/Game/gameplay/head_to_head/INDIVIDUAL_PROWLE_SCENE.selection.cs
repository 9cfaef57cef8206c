namespace Kelvo.Game;

/// <remarks>Before the ladder, the player chooses an opponent. Who has woken up only one meets that one.</remarks>
public partial class INDIVIDUAL_PROWLE_SCENE
{
    public SCENE_OBJECT<PROWLER_SELECTION> prowler_selection = new();

    // The ladder takes the place of the selection in the dark.
    protected override void black_fade_finished()
    {
        base.black_fade_finished();

        if (screen != SCREEN.PROWLER_SELECT || !has_faded_to_black())
            return;

        hide_current_screen();
        screen = SCREEN.LADDER;
        show_current_screen();
        fade_from_black();
    }

    /// <returns>INVALID if nobody wants to play.</returns>
    static SCREEN get_first_screen()
    {
        switch (get_offers())
        {
            case []:
                return SCREEN.INVALID;
            case [var only]:
                take_offers(only);
                return SCREEN.LADDER;
            default:
                return SCREEN.PROWLER_SELECT;
        }
    }
}
