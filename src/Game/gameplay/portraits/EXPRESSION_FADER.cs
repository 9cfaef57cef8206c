using SkiaSharp;

namespace Kelvo.Game;

/// <summary>
/// A face that shows what somebody feels, and calms down by itself. One expression blends into the next; what is asked for
/// meanwhile is shown right after that.
/// </summary>
public partial class EXPRESSION_FADER : SHADER_FADER<EXPRESSION_FADER.EXPRESSION_TYPE>
{
    const float DELAY_BEFORE_RETURNING_TO_IDLE = 0.75f;
    const float DELAY_BEFORE_RETURNING_TO_IDLE_FROM_SAD = 1.5f;

    /// <summary>Of whoever has not been seen yet.</summary>
    public static readonly SKColor INK = new(0x17, 0x0A, 0x45);

    /// <summary>The face that is shown first.</summary>
    public EXPRESSION_TYPE default_expression_type;

    /// <summary>0: unsure until something happens.</summary>
    public float delay_before_returning_to_idle_from_unsure;

    /// <summary>What it calms down to.</summary>
    EXPRESSION_TYPE resting_expression = EXPRESSION_TYPE.IDLE;
    bool auto_idle_disabled;
    float auto_idle_timer_seconds;
    (EXPRESSION_TYPE expression, bool should_disable_auto_idle)? expression_after_crossfading;

    /// <summary>The names are those in the pictures' file names.</summary>
    public enum EXPRESSION_TYPE
    {
        IDLE,
        IDLE2,
        HAPPY,
        ANSWER,
        ANSWER_CLOSED,
        LOSE,
        SAD,
        UNSURE,
        WIN,
    }

    public EXPRESSION_TYPE expression => current_texture_key;

    /// <summary>The first face, at once.</summary>
    public void set_default_expression() => set_expression(default_expression_type, instantly: true);

    /// <summary>From now on it comes back to this one, and at once if it is at rest.</summary>
    public void set_resting_expression(EXPRESSION_TYPE expression)
    {
        var is_at_rest = current_texture_key == resting_expression && expression_after_crossfading == null;
        resting_expression = expression;

        if (is_at_rest)
            set_expression(expression);
    }

    /// <summary>An expression without a picture changes nothing.</summary>
    /// <param name="should_disable_auto_idle">It stays until something else is asked for.</param>
    public void set_expression(EXPRESSION_TYPE expression, bool should_disable_auto_idle = false, bool instantly = false)
    {
        if (!has_fader_image(expression))
            return;

        if (is_crossfading && !instantly)
        {
            expression_after_crossfading = (expression, should_disable_auto_idle);
            return;
        }

        expression_after_crossfading = null;
        auto_idle_timer_seconds = 0;
        auto_idle_disabled = should_disable_auto_idle;

        // Nobody sees a face that is switched off, and it has no steps in which it could change.
        if (instantly || !IsActiveAndEnabled)
            finish_crossfade(expression);
        else
            start_crossfade(expression);
    }

    /// <summary>Shows only the outline of a face, filled with ink.</summary>
    public void set_black(bool is_black) => fader_image.Silhouette = is_black ? INK : SKColor.Empty;

    protected override void crossfading_finished()
    {
        if (expression_after_crossfading is { } next)
            set_expression(next.expression, next.should_disable_auto_idle);
        else if (!auto_idle_disabled)
            auto_idle_timer_seconds = get_auto_return_to_idle_num_seconds();
    }

    protected override void OnStep()
    {
        load_next_texture();

        if (is_idle && UTILITIES.timer_done(ref auto_idle_timer_seconds))
            set_expression(resting_expression);

        base.OnStep();
    }

    float get_auto_return_to_idle_num_seconds() => current_texture_key switch
    {
        _ when current_texture_key == resting_expression => 0,
        EXPRESSION_TYPE.HAPPY or EXPRESSION_TYPE.ANSWER or EXPRESSION_TYPE.ANSWER_CLOSED => DELAY_BEFORE_RETURNING_TO_IDLE,
        EXPRESSION_TYPE.SAD => DELAY_BEFORE_RETURNING_TO_IDLE_FROM_SAD,
        EXPRESSION_TYPE.UNSURE => delay_before_returning_to_idle_from_unsure,
        _ => 0,
    };
}
