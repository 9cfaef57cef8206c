/*
 * Sets the jackpot as the label of the animated box before the base class shows it, starts the
 * round's theme once the screen can be used, and cuts off speech when the player skips.
 */
namespace Kelvo.Game;

/// <summary>Says what the final round is about: the jackpot.</summary>
public class FINAL_PROWLE_INTRO : MULTIPLAYER_INTRO_OUTRO_SCREEN
{
    public override void enable_all_interaction()
    {
        base.enable_all_interaction();
        SOUND_MANAGER.get().play_music(SOUND_STYLE.MUSIC_ID.PROWLE_IS_ON_THEME);
    }

    public override void skip_button_pressed()
    {
        base.skip_button_pressed();
        SOUND_MANAGER.get().stop_speech();
    }

    protected override void show_animated_box()
    {
        animated_box?.set_label(BASE_UTILITIES.get_string_with_thousand_separators_and_currency_symbol(GAMEPLAY_DATA.get().total_cash));
        base.show_animated_box();
    }
}
