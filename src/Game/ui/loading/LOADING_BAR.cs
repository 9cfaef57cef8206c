using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

public delegate void LOADING_BAR_READY_DELEGATE();

/// <summary>
/// Shows how far the game has been loaded. The bar follows what the scenes tell it, the faster the further it is behind.
/// One is kept for all scenes; it begins anew whenever it is switched on.
/// </summary>
public partial class LOADING_BAR : Component
{
    const string APPEAR_ANIM_NAME = "AppearLoading";
    const string DISAPPEAR_ANIM_NAME = "Disappear";
    const string EMPTY_ANIM = "Empty";
    const string PROGRESS_ANIM = "Progress";

    const float NEARLY_COMPLETED_FRACTION = 0.9999f;

    // From this far behind the bar begins to hurry; it is at its fastest from the second distance on.
    const float MIN_NORMALISED_TIME = 0.05f;
    const float MAX_NORMALISED_TIME = 0.3f;
    const float NORMALISED_TIME_RANGE = MAX_NORMALISED_TIME - MIN_NORMALISED_TIME;

    // Shares of the whole bar in one frame.
    const float MIN_FILL_RATE = 0.005f;
    const float MAX_FILL_RATE = 0.1f;

    public Label? progress_indicator;

    /// <summary>The fill is an animation; otherwise an image of which a part is shown.</summary>
    public bool use_fill_bar_animator;
    public Animator? fill_bar_animator;
    public Visual? fill_bar_image;

    public BASE_BUTTON? help_button;

    static readonly SHARED<LOADING_BAR?> shared_instance = new();

    float target_normalised_fraction;
    bool finished;
    int num_times_enabled;

    /// <summary>The bar is there, so loading may begin.</summary>
    public static readonly SIGNAL<LOADING_BAR_READY_DELEGATE> loading_bar_ready_delegate = new();

    public static LOADING_BAR? get_shared() => shared_instance.value;

    /// <summary>Keeps this bar for all scenes to come.</summary>
    public void make_shared()
    {
        if (!GLOBAL.PTR_IS_NOT_VALID_ELSE_ASSERT(shared_instance.value, "Unexpected invalid pointer?"))
            return;

        shared_instance.value = this;
        UTILITIES.set_dont_destroy_on_load(Node);
    }

    /// <summary>A complete bar stays complete until it is shown anew.</summary>
    public void set_bar_fraction(float fraction)
    {
        if (target_normalised_fraction < 1)
            target_normalised_fraction = fraction >= NEARLY_COMPLETED_FRACTION ? 1 : fraction;
    }

    public float get_bar_fraction() => target_normalised_fraction;

    public bool is_finished() => finished;

    public void set_finished() => finished = true;

    [CalledByAnimation(APPEAR_ANIM_NAME)]
    public void appear_anim_finished() => loading_bar_ready_delegate.raise?.Invoke();

    /// <summary>The curtain opens on what lies behind.</summary>
    public void disappear() => UTILITIES.play_anim(Node.Get<Animator>()!, DISAPPEAR_ANIM_NAME, layer: GLOBAL.ANIMATION_DEFAULT_LAYER);

    [CalledByAnimation]
    public void disappear_anim_finished() => UTILITIES.hide_object(this);

    public void help_button_pressed() => HELPSHIFT_MANAGER.get().show_faq();

    protected override void OnEnabled()
    {
        loading_tips_ls.Changed += on_loading_tips_string_changed;
        UntilDisabled(() => loading_tips_ls.Changed -= on_loading_tips_string_changed);
        num_times_enabled++;

        // The first time it is only being loaded.
        if (num_times_enabled == 1)
            return;

        UTILITIES.play_anim(Node.Get<Animator>()!, APPEAR_ANIM_NAME, layer: GLOBAL.ANIMATION_DEFAULT_LAYER);
        reset_bar();
    }

    protected override void OnDisabled()
    {
        hide_tips_this_time = false;
        loading_tips_enabled = false;
    }

    protected override void OnDestroyed()
    {
        if (shared_instance.value == this)
            shared_instance.value = null;
    }

    protected override void OnStep()
    {
        if (HELPSHIFT_MANAGER.is_valid && help_button is { Node.ActiveSelf: false })
            UTILITIES.show_object(help_button);

        if (finished)
            return;

        var fill = get_fill();

        if (fill < target_normalised_fraction)
            show_fill(Math.Clamp(fill + get_step(target_normalised_fraction - fill), 0, 1));

        update_tips();
    }

    void reset_bar()
    {
        target_normalised_fraction = 0;
        finished = false;

        if (use_fill_bar_animator)
            UTILITIES.play_anim(fill_bar_animator!, EMPTY_ANIM);
        else
            fill_bar_image!.FillAmount = 0;

        show_percentage(0);
        reset_tips();
    }

    static float get_step(float gap)
    {
        var hurry = Math.Clamp((gap - MIN_NORMALISED_TIME) / NORMALISED_TIME_RANGE, 0, 1);
        return MIN_FILL_RATE + hurry * (MAX_FILL_RATE - MIN_FILL_RATE);
    }

    float get_fill()
    {
        if (!use_fill_bar_animator)
            return fill_bar_image!.FillAmount;

        return UTILITIES.is_anim_playing(fill_bar_animator!, PROGRESS_ANIM) ? fill_bar_animator!.Current().NormalisedTime : 0;
    }

    void show_fill(float fill)
    {
        if (use_fill_bar_animator)
        {
            fill_bar_animator!.Speed = GLOBAL.ANIMATOR_HOLD_FRAME_SPEED;
            UTILITIES.play_anim(fill_bar_animator, PROGRESS_ANIM, fill, GLOBAL.ANIMATION_DEFAULT_LAYER);
        }
        else
        {
            fill_bar_image!.FillAmount = fill;
        }

        finished = fill >= 1;
        show_percentage(fill);
    }

    void show_percentage(float fill) => progress_indicator?.Text = (int)(fill * GLOBAL.FULL_PERCENT) + GLOBAL.PERCENTAGE_STRING;
}
