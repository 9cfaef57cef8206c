using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>The portrait of somebody who plays: a face that takes part, before a ground that can move.</summary>
public abstract class PLAYER : Component
{
    const string OVERLAY_TRANSITION_ANIM = "Overlay_Transition";
    const int OVERLAY_LAYER = 1;

    public EXPRESSION_FADER? expression_fader;
    public Animator? bg_animator;

    public void set_answer_action() => set_expression(EXPRESSION_FADER.EXPRESSION_TYPE.ANSWER);

    /// <summary>An answer is locked, and nobody else knows it yet.</summary>
    public void set_answer_closed_action() => set_expression(EXPRESSION_FADER.EXPRESSION_TYPE.ANSWER_CLOSED);

    /// <param name="should_disable_auto_idle">It stays until something else happens.</param>
    public void set_happy_action(bool should_disable_auto_idle) =>
        set_expression(EXPRESSION_FADER.EXPRESSION_TYPE.HAPPY, should_disable_auto_idle);

    public void set_sad_action(bool should_disable_auto_idle = false) =>
        set_expression(EXPRESSION_FADER.EXPRESSION_TYPE.SAD, should_disable_auto_idle);

    public void set_idle_action(bool instantly) => set_expression(EXPRESSION_FADER.EXPRESSION_TYPE.IDLE, instantly: instantly);

    public void set_extra_idle_action() => set_expression(EXPRESSION_FADER.EXPRESSION_TYPE.IDLE2);

    public void set_win_action() => set_expression(EXPRESSION_FADER.EXPRESSION_TYPE.WIN, should_disable_auto_idle: true);

    public void set_lose_action() => set_expression(EXPRESSION_FADER.EXPRESSION_TYPE.LOSE, should_disable_auto_idle: true);

    public virtual void set_unsure() => set_expression(EXPRESSION_FADER.EXPRESSION_TYPE.UNSURE);

    /// <summary>Things are getting tight, or are not any more.</summary>
    public void set_worried(bool worried) => expression_fader?.set_resting_expression(
        worried ? EXPRESSION_FADER.EXPRESSION_TYPE.UNSURE : EXPRESSION_FADER.EXPRESSION_TYPE.IDLE);

    /// <summary>The face that it began with, at once.</summary>
    public void set_default_texture() => expression_fader?.set_default_expression();

    /// <summary>Takes the place of somebody who looks the same, until something else happens.</summary>
    public void look_like(PLAYER other)
    {
        if (other.expression_fader != null)
            set_expression(other.expression_fader.expression, should_disable_auto_idle: true, instantly: true);
    }

    /// <summary>None for an expression that somebody doesn't have.</summary>
    public Picture? get_face(EXPRESSION_FADER.EXPRESSION_TYPE expression) => expression_fader?.get_fader_image(expression);

    public void play_bg_animation(string animation)
    {
        if (bg_animator != null)
            UTILITIES.play_anim(bg_animator, animation);
    }

    public void play_bg_overlay_animation()
    {
        if (bg_animator != null)
            UTILITIES.play_anim(bg_animator, OVERLAY_TRANSITION_ANIM, layer: OVERLAY_LAYER);
    }

    void set_expression(EXPRESSION_FADER.EXPRESSION_TYPE expression, bool should_disable_auto_idle = false, bool instantly = false) =>
        expression_fader?.set_expression(expression, should_disable_auto_idle, instantly);
}
