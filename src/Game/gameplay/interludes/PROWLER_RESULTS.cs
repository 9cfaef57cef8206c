/*
 * Shows the result of a round from the prowler's side, on top of the timing of INTRO_OUTRO_SCREEN.
 * init stores who won and fills in titles and cash; enable_all_interaction then changes the music
 * and starts the base clockwork, which calls show_animated_box after its pause. Both go by the
 * stored prowler_won, so init has to come first.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>How a round has ended, as the prowler sees it: what it has saved, or what the player has taken from it.</summary>
public class PROWLER_RESULTS : INTRO_OUTRO_SCREEN
{
    const string CAUGHT_ANIM_NAME = "Caught";
    const string YOU_SAVED_TEXT = "YOU SAVED";
    const string YOU_LOST_TEXT = "YOU LOST";
    const string PLAYER_TOOK_TEXT = "PLAYER TOOK";

    public Node caught_title = null!;
    public Node escaped_title = null!;
    public Animator caught_bg_animator = null!;
    public Label cash_title = null!;
    public Label cash_value = null!;

    bool prowler_won;
    BG? background;

    /// <summary>To be called before it begins.</summary>
    public void init(bool new_prowler_won, BG? new_background, bool in_final_prowle)
    {
        (prowler_won, background) = (new_prowler_won, new_background);
        caught_title.SetActive(prowler_won);
        escaped_title.SetActive(!prowler_won);
        // in_final_prowle matters only when the prowler has lost; the amount below is active_cash
        // in each case.
        cash_title.Text = prowler_won ? YOU_SAVED_TEXT : in_final_prowle ? YOU_LOST_TEXT : PLAYER_TOOK_TEXT;
        cash_value.Text = BASE_UTILITIES.get_string_with_thousand_separators_and_currency_symbol(GAMEPLAY_DATA.get().active_cash);

        if (!prowler_won)
            UTILITIES.play_anim(caught_bg_animator, CAUGHT_ANIM_NAME);
    }

    public override void enable_all_interaction()
    {
        base.enable_all_interaction();

        // The theme starts from the callback of the fade-out, so the two don't overlap. When the
        // player has won, the music is left as it is.
        if (prowler_won)
            SOUND_MANAGER.get().fade_out_music(
                this, () => SOUND_MANAGER.get().play_music(SOUND_STYLE.MUSIC_ID.PLAYER_CAUGHT_THEME), SOUND_MANAGER.MUSIC_FADE_OUT_NUM_SECONDS);
    }

    protected override void show_animated_box()
    {
        base.show_animated_box();
        // Without a background only this overlay is left out; box and sound still come.
        background?.play_anim(prowler_won ? BG.ANIMATION.OVERLAY_INDIVIDUAL_PROWLE_WON : BG.ANIMATION.OVERLAY_INDIVIDUAL_PROWLE_CAUGHT);
    }
}
