using Kelvo.Engine.Animation;

namespace Kelvo.Game;

public partial class UTILITIES
{
    /// <param name="normalised_time">0 is the start of the animation, 1 its last frame.</param>
    public static void play_anim(
        Animator animator, string name, float normalised_time = 0, int layer = GLOBAL.ANIMATION_ANY_LAYER) =>
        animator.Play(name, layer, normalised_time);

    public static bool is_anim_playing(Animator animator, string name, int layer = GLOBAL.ANIMATION_DEFAULT_LAYER) =>
        animator.IsIn(name, layer);

    /// <summary>Whether that very animation was played last and has come to its end.</summary>
    public static bool is_anim_finished(Animator animator, string name, int layer = GLOBAL.ANIMATION_DEFAULT_LAYER) =>
        animator.Current(layer) is { HasEnded: true } state && state.Name == name;

    /// <summary>Whether nobody has to wait for the object's animation: it has ended, has none or is one without an end.</summary>
    public static bool is_anim_finished(Node obj, int layer = GLOBAL.ANIMATION_DEFAULT_LAYER) =>
        !is_anim_busy(obj.Get<Animator>(), layer);

    public static bool is_anim_busy(Animator? animator, int layer = GLOBAL.ANIMATION_DEFAULT_LAYER) =>
        animator?.Current(layer) is { Loops: false, Seconds: > 0, HasEnded: false };
}
