using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Animators play the same animation one after the other, round and round.</summary>
public class PLAY_ANIM_GROUP_SEQUENCE : Component
{
    public Animator[] animators = [];
    public string anim_name = "";
    public bool random_order;

    /// <summary>Each one plays at a speed between these.</summary>
    public float speed_min = 1;
    public float speed_max = 1;

    int current_animator = GLOBAL.INVALID_INDEX;

    public void play_next_anim()
    {
        if (animators.Length == 0 || anim_name == "")
            return;

        current_animator = get_next_animator();
        var animator = animators[current_animator];
        animator.Speed = speed_min + (speed_max - speed_min) * World.Random.NextSingle();
        UTILITIES.play_anim(animator, anim_name, layer: GLOBAL.ANIMATION_DEFAULT_LAYER);
    }

    protected override void OnEnabled()
    {
        current_animator = GLOBAL.INVALID_INDEX;
        play_next_anim();
    }

    protected override void OnStep()
    {
        if (current_animator != GLOBAL.INVALID_INDEX && animators[current_animator].Current().HasEnded)
            play_next_anim();
    }

    // Nobody plays twice in a row, unless there is nobody else.
    int get_next_animator()
    {
        if (current_animator == GLOBAL.INVALID_INDEX)
            return random_order ? BASE_UTILITIES.get_random_index(animators.Length) : 0;

        var step = random_order && animators.Length > 1 ? 1 + BASE_UTILITIES.get_random_index(animators.Length - 1) : 1;
        return (current_animator + step) % animators.Length;
    }
}
