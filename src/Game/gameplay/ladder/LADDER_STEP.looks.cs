namespace Kelvo.Game;

/// <remarks>What it looks like, and what its amount does meanwhile.</remarks>
public partial class LADDER_STEP
{
    const string OFFER_ANIM_NAME = "Offer";
    const string NEGATIVE_OFFER_ANIM_NAME = "NegativeOffer";
    const string CURRENT_ANIM_NAME = "Current";
    const string LIGHT_ANIM_NAME = "Light";
    const string DARK_ANIM_NAME = "Dark";
    const string HIDDEN_ANIM_NAME = "Hidden";
    const string RED_ANIM_NAME = "Red";
    const string DARK_RED_ANIM_NAME = "DarkRed";
    const string PROWLER_ARROW_APPEAR_ANIM_NAME = "ArrowAppear";
    const string PROWLER_WIN_ARROW_APPEAR_ANIM_NAME = "ProwlerWinArrowAppear";
    const string PUSHBACK_PROWLER_ANIM_NAME = "Pushback";
    const string OQS_PROWLER_FULL_ARROW = "ArrowAppearAllSteps";

    const string TREMBLING_ANIM_NAME = "Tremble";
    const int TREMBLING_LAYER = 1;

    // Of the text.
    const string OFFER_APPEAR_ANIM_NAME = "OfferAppear";
    const string OFFER_DISAPPEAR_ANIM_NAME = "OfferDisappear";
    const string AMOUNT_APPEAR_ANIM_NAME = "AmountAppear";
    const string START_ANIM_NAME = "StartIdle";
    const string END_OF_START_ANIM_NAME = "StartIdleLast";
    const string NO_TEXT_ANIM_NAME = "Off";

    /// <summary>The prowler's long way down in a shootout has ended here.</summary>
    public bool prowler_full_ladder_anim_finished { get; private set; }

    public void show_offer(long value) => show_offer(value, fraction: 0);

    public void show_offer_immediate(long value) => show_offer(value, fraction: 1);

    /// <summary>Where the player starts unless another offer is taken. For a while, that is said in turn with the amount.</summary>
    public void show_start(long value)
    {
        set_cash_value(value);
        UTILITIES.play_anim(animator, CURRENT_ANIM_NAME);
        UTILITIES.play_anim(label_animator, START_ANIM_NAME);
    }

    public void skip_initial_step() => UTILITIES.play_anim(label_animator, END_OF_START_ANIM_NAME);

    /// <summary>The player comes here, with what is played for.</summary>
    public void show_current() => show_current(fraction: 0);

    public void show_current_immediate() => show_current(fraction: 1);

    /// <summary>Between the prowler and the player.</summary>
    public void show_light() => show_without_text(LIGHT_ANIM_NAME);

    /// <summary>The player's way home.</summary>
    public void show_dark() => show_without_text(DARK_ANIM_NAME);

    public void show_hidden() => show_without_text(HIDDEN_ANIM_NAME);

    public void show_red() => show_without_text(RED_ANIM_NAME);

    /// <summary>The prowler has been here.</summary>
    public void show_dark_red() => show_without_text(DARK_RED_ANIM_NAME);

    /// <summary>The prowler's red pours over it.</summary>
    /// <param name="prowler_is_going_to_win">It pours over the player as well.</param>
    public void show_prowler_arrow(bool prowler_is_going_to_win) =>
        show_without_text(prowler_is_going_to_win ? PROWLER_WIN_ARROW_APPEAR_ANIM_NAME : PROWLER_ARROW_APPEAR_ANIM_NAME);

    /// <summary>The red runs back.</summary>
    public void play_pushback() => UTILITIES.play_anim(animator, PUSHBACK_PROWLER_ANIM_NAME);

    public void play_oqs_prowler_full_arrow()
    {
        prowler_full_ladder_anim_finished = false;
        UTILITIES.play_anim(animator, OQS_PROWLER_FULL_ARROW);
    }

    /// <summary>Called by the state that shows it; only a ladder's rungs have that.</summary>
    public void set_prowler_full_ladder_finished() => prowler_full_ladder_anim_finished = true;

    // An offer that lies face down: it can beckon, be picked, or show what it would have been.

    public void show_pre_reveal_middle_offer() => animator.SetTrigger(ladder_so.pre_reveal_middle_offer_trigger);

    public void reveal_middle_offer() => animator.SetTrigger(ladder_so.reveal_middle_offer_trigger);

    public void show_other_middle_offer() => animator.SetTrigger(ladder_so.other_middle_offers_trigger);

    // For animations of a rung that are to be heard.

    public void play_offer_accepted_sfx() => SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.LADDER_LOW_OFFER_SELECTED);

    public void play_prowler_move_sfx() => SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.LADDER_PROWLER_MOVES);

    /// <summary>The prowler is right behind whoever stands here.</summary>
    public void tremble() => UTILITIES.play_anim(animator, TREMBLING_ANIM_NAME, layer: TREMBLING_LAYER);

    void show_offer(long value, float fraction)
    {
        set_cash_value(value);
        UTILITIES.play_anim(animator, value > 0 ? OFFER_ANIM_NAME : NEGATIVE_OFFER_ANIM_NAME, fraction);
        UTILITIES.play_anim(label_animator, OFFER_APPEAR_ANIM_NAME, fraction);
    }

    void show_current(float fraction)
    {
        set_cash_value(GAMEPLAY_DATA.get().active_cash);
        UTILITIES.play_anim(animator, CURRENT_ANIM_NAME, fraction);
        UTILITIES.play_anim(label_animator, AMOUNT_APPEAR_ANIM_NAME, fraction);
    }

    void show_without_text(string anim)
    {
        UTILITIES.play_anim(animator, anim);

        if (!label_animator.IsIn(NO_TEXT_ANIM_NAME) && !label_animator.IsIn(OFFER_DISAPPEAR_ANIM_NAME))
            UTILITIES.play_anim(label_animator, OFFER_DISAPPEAR_ANIM_NAME);
    }
}
