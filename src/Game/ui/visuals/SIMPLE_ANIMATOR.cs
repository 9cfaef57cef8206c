/*
 * Plays animations whose names are set per object, all on the default layer and through play_anim.
 * OnCreated fetches the animator, which must happen before anything is played; each enabling then
 * starts the initial animation again, whatever was playing before.
 */
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Lets each object have its own names for coming, staying and going.</summary>
public class SIMPLE_ANIMATOR : Component
{
    public string appear_anim_name = "Appear";
    public string disappear_anim_name = "Disappear";
    public string hidden_anim_name = "Off";

    /// <summary>How it stands whenever it is switched on.</summary>
    public string initial_anim_name = "Off";
    public string on_anim_name = "On";

    SAFE_REFERENCE<Animator> animator;

    public void play_anim(string name, float normalised_time = 0)
    {
        // An empty name means that the object has no such animation, so the call leaves the
        // current one running.
        if (name != "")
            UTILITIES.play_anim(animator.obj, name, normalised_time, GLOBAL.ANIMATION_DEFAULT_LAYER);
    }

    public void play_initial_anim() => play_anim(initial_anim_name);

    public void play_appear_anim(float normalised_time = 0) => play_anim(appear_anim_name, normalised_time);

    public void play_disappear_anim() => play_anim(disappear_anim_name);

    public void play_hidden_anim() => play_anim(hidden_anim_name);

    public void play_on_anim() => play_anim(on_anim_name);

    public void play_custom_anim(string name) => play_anim(name);

    public AnimatorState get_current_anim_state_info(int layer = GLOBAL.ANIMATION_DEFAULT_LAYER) => animator.obj.Current(layer);

    /// <summary>
    /// The name is checked first because an empty one stands for no animation and can't be playing.
    /// </summary>
    public bool is_playing_appear_anim() => appear_anim_name != "" && UTILITIES.is_anim_playing(animator.obj, appear_anim_name);

    protected override void OnCreated() => animator = Node.Get<Animator>();

    protected override void OnEnabled() => play_initial_anim();
}
