/*
 * Plays named animations on a box and writes its label. The plain calls start an animation of the
 * main animator from its beginning, while the immediate ones go through play_at_end, which jumps
 * to the end and takes the background animator along. OnCreated finds whichever animators were not
 * set beforehand.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A box with a text that comes and goes by its animation.</summary>
public class ANIMATED_BOX : Component
{
    const string HIDDEN_ANIM = "Hidden";
    const string APPEAR_ANIM = "Appear";
    const string DISAPPEAR_ANIM = "Disappear";
    const string BG_STATES = "BG";

    public Label? box_label;
    public Animator? main_animator;

    /// <summary>Of a ground that moves by itself.</summary>
    public Animator? bg_animator;

    public void hidden() => play(main_animator, HIDDEN_ANIM);

    public void appear() => play(main_animator, APPEAR_ANIM);

    public void disappear() => play(main_animator, DISAPPEAR_ANIM);

    public void appear_immediately() => play_at_end(APPEAR_ANIM);

    public void disappear_immediately() => play_at_end(DISAPPEAR_ANIM);

    public void set_label(string text)
    {
        if (find_label() is { } label)
            label.Text = text;
    }

    public string get_label() => find_label()?.Text ?? "";

    public void set_animator_speed(int speed)
    {
        foreach (var animator in new[] { main_animator, bg_animator })
        {
            animator?.Speed = speed;
        }
    }

    protected override void OnCreated()
    {
        main_animator ??= Node.Get<Animator>();
        // Inactive nodes are searched too, and the first animator whose States is "BG" is taken.
        // None is a valid result, so only the main animator is asserted.
        bg_animator ??= Node.GetAllBelow<Animator>(alsoInactive: true).FirstOrDefault(animator => animator.States == BG_STATES);
        GLOBAL.ASSERT_PTR_IS_VALID(main_animator, "Invalid ptr?");
    }

    /// <summary>
    /// The label found first is kept in box_label. While there is none, each call searches again,
    /// set_label does nothing and get_label gives "".
    /// </summary>
    Label? find_label() => box_label ??= Node.GetBelow<Label>(alsoInactive: true);

    void play_at_end(string anim)
    {
        play(main_animator, anim, normalised_time: 1);

        // The background need not have a state for each animation; without one it goes on as it
        // is.
        if (bg_animator?.HasState(anim, GLOBAL.ANIMATION_DEFAULT_LAYER) == true)
            play(bg_animator, anim, normalised_time: 1);
    }

    static void play(Animator? animator, string anim, float normalised_time = 0)
    {
        if (animator != null)
            UTILITIES.play_anim(animator, anim, normalised_time, GLOBAL.ANIMATION_DEFAULT_LAYER);
    }
}
