/*
 * Presents a lost final round: init hands over the background, which may be missing, and showing
 * the box starts the caught overlay and gives the cash display the jackpot before the base class
 * goes on.
 */
namespace Kelvo.Game;

/// <summary>The player has been caught, and the jackpot runs down to nothing.</summary>
public class FINAL_PROWLE_RESULTS : MULTIPLAYER_INTRO_OUTRO_SCREEN
{
    public COUNTED_CASH cash = null!;

    BG? background;

    public void init(BG new_background) => background = new_background;

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();
        SOUND_MANAGER.get().play_music(SOUND_STYLE.MUSIC_ID.PLAYER_CAUGHT_THEME);
    }

    protected override void show_animated_box()
    {
        background?.play_anim(BG.ANIMATION.OVERLAY_INDIVIDUAL_PROWLE_CAUGHT);
        cash.show(GAMEPLAY_DATA.get().total_cash, prowler_won: true);
        base.show_animated_box();
    }
}
