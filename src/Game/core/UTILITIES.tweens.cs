using System.Collections;
using System.Numerics;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <remarks>
/// Changes that take some seconds, as routines: nothing happens until a component starts one. The first picture shows one
/// frame's progress already, and the callback comes one frame after the target was reached.
/// </remarks>
public partial class UTILITIES
{
    const float EASE_POSITION_ANIM_ALMOST_REACHED = 0.01f;

    public static IEnumerator ease_x_position(Placement rect_transform, float target, float num_seconds, Action? finished_callback = null) =>
        ease(() => rect_transform.AnchoredPosition.X, x => rect_transform.anchored_x = x, target, num_seconds, finished_callback);

    public static IEnumerator ease_y_position(Placement rect_transform, float target, float num_seconds, Action? finished_callback = null) =>
        ease(() => rect_transform.AnchoredPosition.Y, y => rect_transform.anchored_y = y, target, num_seconds, finished_callback);

    public static IEnumerator ease_offset_max_x(Placement rect_transform, float target_x, float num_seconds, Action? finished_callback = null) =>
        ease(() => rect_transform.OffsetMax.X, x => rect_transform.OffsetMax = rect_transform.OffsetMax with { X = x },
            target_x, num_seconds, finished_callback);

    public static IEnumerator ease_anchor_max_x(Placement rect_transform, float target_x, float num_seconds, Action? finished_callback = null) =>
        ease(() => rect_transform.AnchorMax.X, x => rect_transform.AnchorMax = rect_transform.AnchorMax with { X = x },
            target_x, num_seconds, finished_callback);

    public static IEnumerator ease_anchor_min_x(Placement rect_transform, float target_x, float num_seconds, Action? finished_callback = null) =>
        ease(() => rect_transform.AnchorMin.X, x => rect_transform.AnchorMin = rect_transform.AnchorMin with { X = x },
            target_x, num_seconds, finished_callback);

    public static IEnumerator ease_image_fill(Visual image, float target_fill, float num_seconds, Action? finished_callback = null) =>
        ease(() => image.FillAmount, fill => image.FillAmount = fill, target_fill, num_seconds, finished_callback);

    /// <summary>For fills that an animation draws: its start is the empty one, its end the full one.</summary>
    public static IEnumerator ease_animator_fill(
        Animator animator, float target_fill, float num_seconds, string progress_anim, Action? finished_callback = null) =>
        ease(() => animator.IsIn(progress_anim) ? animator.Current().NormalisedTime : 0,
            fill => play_anim(animator, progress_anim, fill, GLOBAL.ANIMATION_DEFAULT_LAYER), target_fill, num_seconds, finished_callback);

    /// <summary>Passes whole numbers on, each from the moment on which it is reached.</summary>
    public static IEnumerator ease_integer(
        int current_value, int target_value, float num_seconds, Action? finished_callback, Action<int> update_callback) =>
        take_steps(num_seconds, step => update_callback((int)(current_value + ((double)target_value - current_value) * step)), finished_callback);

    public static IEnumerator lerp_float(
        float current_value, float target_value, float num_seconds, Action? finished_callback, Action<float> update_callback) =>
        take_steps(num_seconds, step => update_callback(mix(current_value, target_value, step)), finished_callback);

    /// <summary>Begins and ends slowly.</summary>
    public static IEnumerator ease_float_smoother_step(
        float current_value, float target_value, float num_seconds, Action? finished_callback, Action<float> update_callback) =>
        take_steps(num_seconds, step => update_callback(mix(current_value, target_value, smooth_step(step))), finished_callback);

    /// <summary>Begins and ends slowly. Angles beyond a full turn make the object turn more than once.</summary>
    public static IEnumerator ease_z_rotation(
        Placement transform, float current_angle, float target_angle, float num_seconds, Action? finished_callback = null) =>
        ease_float_smoother_step(current_angle, target_angle, num_seconds, finished_callback,
            angle => transform.Rotation = angle % GLOBAL.FULL_ROTATION_DEGREES);

    /// <summary>Begins and ends slowly.</summary>
    public static IEnumerator ease_world_position(
        Placement rect_transform, Vector2 target_position, float num_seconds, Action? finished_callback = null)
    {
        var start = rect_transform.ScenePosition;
        if (Vector2.Distance(start, target_position) < EASE_POSITION_ANIM_ALMOST_REACHED)
            start = target_position;

        yield return ease_float_smoother_step(0, 1, num_seconds, finished_callback,
            step => rect_transform.ScenePosition = Vector2.Lerp(start, target_position, step));
    }

    /// <summary>The quintic curve that starts and ends without speed or acceleration.</summary>
    public static float smooth_step(float step) => step * step * step * (10 + step * (6 * step - 15));

    /// <summary>The nearest whole number; of two equally near ones the even one.</summary>
    public static long interpolate(long a, long b, float fraction) =>
        (long)Math.Round(a + ((decimal)b - a) * (decimal)Math.Clamp(fraction, 0, 1));

    // The end is the very target: adding up to it could miss it by a rounding.
    static float mix(float a, float b, float fraction) => fraction < 1 ? a + (b - a) * fraction : b;

    static IEnumerator ease(Func<float> read, Action<float> write, float target, float num_seconds, Action? finished_callback)
    {
        var start = read();
        if (Math.Abs(target - start) < EASE_POSITION_ANIM_ALMOST_REACHED)
            start = target;

        yield return lerp_float(start, target, num_seconds, finished_callback, write);
    }

    static IEnumerator take_steps(float num_seconds, Action<float> show, Action? finished_callback)
    {
        // Added up in double precision, a second has sixty frames; in single precision it would sometimes have 61.
        for (var step = 0.0; step < 1;)
        {
            step = num_seconds > 0 ? Math.Min(step + (double)frame_seconds / num_seconds, 1) : 1;
            show((float)step);
            yield return null;
        }

        finished_callback?.Invoke();
    }
}
