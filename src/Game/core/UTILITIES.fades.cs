using System.Collections;
using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Game;

/// <remarks>
/// Fades begin with a picture of their start, and their callback comes in the frame in which the target is written for good.
/// </remarks>
public partial class UTILITIES
{
    /// <summary>Fades in from nothing when the target is 1, and out from full for any other.</summary>
    public static IEnumerator alpha_fade(Visual image, float num_seconds, float target_alpha, Action? finished_callback = null) =>
        fade_alpha(alpha => image.Tint = with_alpha(image.Tint, alpha), num_seconds, target_alpha, finished_callback);

    /// <inheritdoc cref="alpha_fade"/>
    /// <remarks>Without a group there is nothing to see, but whoever waits for the end goes on all the same.</remarks>
    public static IEnumerator fade_canvas_group(CanvasGroup? canvas_group, float target_alpha, float num_seconds, Action? finished_callback = null)
    {
        GLOBAL.ASSERT_PTR_IS_VALID(canvas_group, "Unexpected false expression?");
        return fade_alpha(
            alpha =>
            {
                canvas_group?.Alpha = alpha;
            },
            num_seconds, target_alpha, finished_callback);
    }

    /// <param name="fading_alpha">Only the alpha changes on the way; otherwise only the colour does.</param>
    public static IEnumerator colour_fade(
        Visual image, SKColor start_colour, SKColor target_colour, float num_seconds, bool fading_alpha, Action? finished_callback = null)
    {
        var last_colour = fading_alpha ? start_colour.WithAlpha(target_colour.Alpha) : target_colour.WithAlpha(start_colour.Alpha);
        return fade(num_seconds, fraction => image.Tint = mix(start_colour, last_colour, fraction), () => image.Tint = target_colour, finished_callback);
    }

    static IEnumerator fade_alpha(Action<float> write, float num_seconds, float target_alpha, Action? finished_callback)
    {
        var start_alpha = effectively_equals(target_alpha, GLOBAL.FULL_ALPHA) ? GLOBAL.NO_ALPHA : GLOBAL.FULL_ALPHA;
        write(start_alpha);
        yield return fade(num_seconds, fraction => write(mix(start_alpha, target_alpha, fraction)), () => write(target_alpha), finished_callback);
    }

    static IEnumerator fade(float num_seconds, Action<float> show, Action finish, Action? finished_callback)
    {
        for (var elapsed = 0.0; elapsed < num_seconds;)
        {
            elapsed += frame_seconds;
            show((float)Math.Min(elapsed / num_seconds, 1));
            yield return null;
        }

        finish();
        finished_callback?.Invoke();
    }

    public static SKColor with_alpha(SKColor colour, float alpha) => colour.WithAlpha((byte)MathF.Round(alpha * byte.MaxValue));

    /// <param name="fraction">0 gives the first colour, 1 the second.</param>
    public static SKColor mix(SKColor a, SKColor b, float fraction)
    {
        byte mix_channel(byte from, byte to) => (byte)interpolate(from, to, fraction);
        return new SKColor(mix_channel(a.Red, b.Red), mix_channel(a.Green, b.Green), mix_channel(a.Blue, b.Blue), mix_channel(a.Alpha, b.Alpha));
    }
}
