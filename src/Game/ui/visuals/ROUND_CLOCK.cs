using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>The rim of a clock: its bulbs go out second by second, and near the end it becomes restless.</summary>
public class ROUND_CLOCK : Component
{
    /// <summary>In these everything becomes tighter.</summary>
    public const int NUM_LAST_SECONDS = 10;

    const int NUM_HURRIED_SECONDS = 5;
    const string CALM_ANIM = "Calm";
    const string RESTLESS_ANIM = "Restless";
    const string HURRIED_ANIM = "Hurried";

    public Bulbs bulbs = null!;

    public void show(float seconds_left, int num_seconds)
    {
        var seconds = Math.Max(0, MathF.Ceiling(seconds_left));
        bulbs.Lit = seconds / num_seconds;
        play(seconds switch
        {
            > NUM_LAST_SECONDS or 0 => CALM_ANIM,
            > NUM_HURRIED_SECONDS => RESTLESS_ANIM,
            _ => HURRIED_ANIM,
        });
    }

    void play(string anim)
    {
        if (Node.Get<Animator>() is { } animator && !UTILITIES.is_anim_playing(animator, anim))
            UTILITIES.play_anim(animator, anim);
    }
}
