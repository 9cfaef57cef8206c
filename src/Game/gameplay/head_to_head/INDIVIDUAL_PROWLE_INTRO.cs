/*
 * Puts the player's name and the cash at stake into their boxes before the base class shows its
 * own, and silences the speech when the player skips.
 */
namespace Kelvo.Game;

/// <summary>Says who plays a head-to-head, and for what.</summary>
public class INDIVIDUAL_PROWLE_INTRO : INTRO_OUTRO_SCREEN
{
    const float DELAY_BEFORE_FINISHED = 3.5f;

    public ANIMATED_BOX cash_box = null!;

    public override void skip_button_pressed()
    {
        base.skip_button_pressed();
        SOUND_MANAGER.get().stop_speech();
    }

    protected override void show_animated_box()
    {
        var round = GAMEPLAY_DATA.get();
        // This box may be missing; cash_box must be there.
        animated_box?.set_label(round.current_player_name);
        cash_box.set_label(BASE_UTILITIES.get_string_with_thousand_separators_and_currency_symbol(round.active_cash));
        cash_box.appear();
        base.show_animated_box();
    }

    protected override float get_delay_before_finished() => DELAY_BEFORE_FINISHED;
}
