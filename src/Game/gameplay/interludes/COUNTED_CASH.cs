using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>The cash of a round at its end: it counts up to what was won, or runs down to nothing when the player was caught.</summary>
public class COUNTED_CASH : Component
{
    const string CAUGHT_ANIM_NAME = "Caught";
    const string CAUGHT_BOX_APPEAR_ANIM_NAME = "CaughtAppear";
    const float MIN_CASH_COUNTDOWN_SECONDS = 0.5f;
    const float MAX_CASH_COUNTDOWN_SECONDS = 1;
    const float DELAY_BEFORE_STARTING_COUNTDOWN = 1;

    public COUNTING_NUMBER cash_counting_number = null!;
    public ANIMATED_BOX cash_box = null!;
    public Animator caught_bg_animator = null!;
    public Animator caught_box_animator = null!;

    bool was_caught;
    bool is_counting;

    public void show(long cash, bool prowler_won)
    {
        (was_caught, is_counting) = (prowler_won, false);
        cash_counting_number.set_update_label_function(show_value);
        cash_counting_number.init_with(was_caught ? cash : 0);
        cash_box.appear();

        if (was_caught)
            UTILITIES.play_anim(caught_bg_animator, CAUGHT_ANIM_NAME);

        CallLater(() => count_to(was_caught ? 0 : cash), DELAY_BEFORE_STARTING_COUNTDOWN);
    }

    // Nothing won is nothing to hear.
    void count_to(long cash)
    {
        is_counting = true;
        cash_counting_number.start_counting_to(cash, UTILITIES.get_random_in_range(MIN_CASH_COUNTDOWN_SECONDS, MAX_CASH_COUNTDOWN_SECONDS));

        if (was_caught || cash != 0)
            SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.CB_CASH_POT);

        // Where nothing was at stake it has no way to go.
        if (!cash_counting_number.is_counting())
            show_value(cash, finished: true);
    }

    void show_value(long value, bool finished)
    {
        cash_box.set_label(BASE_UTILITIES.get_string_with_thousand_separators_and_currency_symbol(value));

        if (finished && was_caught && is_counting)
            UTILITIES.play_anim(caught_box_animator, CAUGHT_BOX_APPEAR_ANIM_NAME);
    }
}
