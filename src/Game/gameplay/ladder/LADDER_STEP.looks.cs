using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <remarks>What it looks like, and what its amount does meanwhile.</remarks>
public partial class LADDER_STEP
{
    const string OFFER_APPEAR_ANIM_NAME = "OfferAppear";
    const string OFFER_DISAPPEAR_ANIM_NAME = "OfferDisappear";
    const string AMOUNT_APPEAR_ANIM_NAME = "AmountAppear";
    const string START_ANIM_NAME = "StartIdle";
    const string END_OF_START_ANIM_NAME = "StartIdleLast";
    const string NO_TEXT_ANIM_NAME = "Off";

    const int TREMBLING_LAYER = 1;

    /// <summary>The prowler's long way down in a shootout has ended here.</summary>
    public bool prowler_full_ladder_anim_finished { get; private set; }

    public void show_offer(long value) => show_offer(value, fraction: 0);

    public void show_offer_immediate(long value) => show_offer(value, fraction: 1);

    /// <summary>Where the player starts unless another offer is taken. For a while, that is said in turn with the amount.</summary>
    public void show_start(long value)
    {
        set_cash_value(value);
        UTILITIES.play_anim(animator, "Current");
        UTILITIES.play_anim(label_animator, START_ANIM_NAME);
    }

    public void skip_initial_step() => UTILITIES.play_anim(label_animator, END_OF_START_ANIM_NAME);

    /// <summary>The player comes here, with what is played for.</summary>
    public void show_current() => show_current(fraction: 0);

    public void show_current_immediate() => show_current(fraction: 1);

    /// <summary>Between the prowler and the player.</summary>
    public void show_light() => show_without_text("Light");

    /// <summary>The player's way home.</summary>
    public void show_dark() => show_without_text("Dark");

    public void show_hidden() => show_without_text("Hidden");

    public void show_red() => show_without_text("Red");

    /// <summary>The prowler has been here.</summary>
    public void show_dark_red() => show_without_text("DarkRed");

    /// <summary>The prowler's red pours over it.</summary>
    /// <param name="prowler_is_going_to_win">It pours over the player as well.</param>
    public void show_prowler_arrow(bool prowler_is_going_to_win) =>
        show_without_text(prowler_is_going_to_win ? "ProwlerWinArrowAppear" : "ArrowAppear");

    /// <summary>The red runs back.</summary>
    public void play_pushback() => UTILITIES.play_anim(animator, "Pushback");

    public void play_oqs_prowler_full_arrow()
    {
        prowler_full_ladder_anim_finished = false;
        UTILITIES.play_anim(animator, "ArrowAppearAllSteps");
    }

    [CalledByAnimation]
    public void set_prowler_full_ladder_finished() => prowler_full_ladder_anim_finished = true;

    /// <summary>The prowler is right behind whoever stands here.</summary>
    public void tremble() => UTILITIES.play_anim(animator, "Tremble", layer: TREMBLING_LAYER);

    void show_offer(long value, float fraction)
    {
        set_cash_value(value);
        UTILITIES.play_anim(animator, value > 0 ? "Offer" : "NegativeOffer", fraction);
        UTILITIES.play_anim(label_animator, OFFER_APPEAR_ANIM_NAME, fraction);
    }

    void show_current(float fraction)
    {
        set_cash_value(GAMEPLAY_DATA.get().active_cash);
        UTILITIES.play_anim(animator, "Current", fraction);
        UTILITIES.play_anim(label_animator, AMOUNT_APPEAR_ANIM_NAME, fraction);
    }

    void show_without_text(string anim)
    {
        UTILITIES.play_anim(animator, anim);

        if (!label_animator.IsIn(NO_TEXT_ANIM_NAME) && !label_animator.IsIn(OFFER_DISAPPEAR_ANIM_NAME))
            UTILITIES.play_anim(label_animator, OFFER_DISAPPEAR_ANIM_NAME);
    }
}
