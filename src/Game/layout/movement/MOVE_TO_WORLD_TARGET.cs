/*
 * Carries an object from where it stands to a target over move_duration seconds, after an optional
 * delay. start_move records the starting position and rotation, OnStep counts down the delay and
 * then follows the curves, and arrive ends the move and reports back. The target is read in each
 * moving step, so changing it on the way bends the path.
 */
using System.Numerics;
using Kelvo.Engine.Animation;

namespace Kelvo.Game;

/// <summary>Moves an object to a place on the screen, on a way that designers draw as curves.</summary>
public class MOVE_TO_WORLD_TARGET : Component
{
    /// <summary>In seconds.</summary>
    public float move_duration;
    public Vector2 move_target_world_pos;

    // How much of the way is done at each time, both from 0 to 1.
    public Curve xpos_curve = new((0, 0), (1, 1));
    public Curve ypos_curve = new((0, 0), (1, 1));

    /// <summary>In degrees, multiplied by the curve.</summary>
    public float rotation_factor;
    public Curve zrot_curve = new((0, 0));

    public bool disableAtEnd;
    public bool is_paused;
    public Animator? flashAnimator;
    public string flashAnimation = "";

    Vector2 start_pos;
    float start_rot;
    float start_delay;
    float move_time;
    Action? on_finished_callback;

    public bool is_moving { get; private set; }

    public void start_move(Action? new_on_finished_callback, float new_start_delay)
    {
        (on_finished_callback, start_delay) = (new_on_finished_callback, new_start_delay);

        if (move_duration <= 0)
            return;

        (start_pos, start_rot) = (Placement.ScenePosition, Placement.Rotation);
        move_time = 0;
        is_moving = true;
    }

    protected override void OnStep()
    {
        if (is_paused || !is_moving)
            return;

        // Even a delay of 0 uses up one step, as the move only begins once the value is below 0.
        if (start_delay >= 0)
        {
            start_delay -= World.Clock.FrameSeconds;
            return;
        }

        move_time += World.Clock.FrameSeconds;
        // The last step can overshoot 1, so arrive sets the exact target instead of using the
        // position curves.
        var part = move_time / move_duration;
        Placement.Rotation = start_rot + rotation_factor * zrot_curve.Evaluate(part);

        if (part < 1)
            Placement.ScenePosition = start_pos + (move_target_world_pos - start_pos) * new Vector2(xpos_curve.Evaluate(part), ypos_curve.Evaluate(part));
        else
            arrive();
    }

    void arrive()
    {
        Placement.ScenePosition = move_target_world_pos;
        is_moving = false;

        if (disableAtEnd)
            Node.SetActive(false);

        if (flashAnimator != null)
            UTILITIES.play_anim(flashAnimator, flashAnimation);

        var finished = on_finished_callback;
        // Cleared before the call, so that a callback which starts another move doesn't lose the
        // new callback it passes in.
        on_finished_callback = null;
        finished?.Invoke();
    }
}
