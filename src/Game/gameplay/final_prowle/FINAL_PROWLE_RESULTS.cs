using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>The player has been caught, and the jackpot runs down to nothing.</summary>
public class FINAL_PROWLE_RESULTS : MULTIPLAYER_INTRO_OUTRO_SCREEN
{
    const string CAUGHT_ANIM_NAME = "Caught";
    const string CAUGHT_BOX_APPEAR_ANIM_NAME = "CaughtAppear";
    const float MIN_CASH_COUNTDOWN_SECONDS = 0.5f;
    const float MAX_CASH_COUNTDOWN_SECONDS = 1;
    const float DELAY_BEFORE_STARTING_COUNTDOWN = 1;

    public Animator caught_bg_animator = null!;
    public Animator caught_box_animator = null!;
    public COUNTING_NUMBER cash_lost_counting_number = null!;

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
        UTILITIES.play_anim(caught_bg_animator, CAUGHT_ANIM_NAME);
        cash_lost_counting_number.set_update_label_function(show_cash);
        cash_lost_counting_number.init_with(GAMEPLAY_DATA.get().total_cash);
        CallLater(start_countdown, DELAY_BEFORE_STARTING_COUNTDOWN);
        base.show_animated_box();
    }

    void start_countdown()
    {
        cash_lost_counting_number.start_counting_to(0, UTILITIES.get_random_in_range(MIN_CASH_COUNTDOWN_SECONDS, MAX_CASH_COUNTDOWN_SECONDS));
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.CB_CASH_POT);
    }

    void show_cash(long value, bool finished)
    {
        animated_box?.set_label(BASE_UTILITIES.get_string_with_thousand_separators_and_currency_symbol(value));

        if (finished && value == 0)
            UTILITIES.play_anim(caught_box_animator, CAUGHT_BOX_APPEAR_ANIM_NAME);
    }
}
