using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Kelvo.Game;

/// <remarks>
/// The black image over all screens: it fades the scene out and in, and while it catches the pointer, nothing below takes
/// input. In place of black it can show what was seen last before the scene.
/// </remarks>
public partial class PARENT_SCENE
{
    public const float CROSS_FADE_NUM_SECONDS = 0.5f;
    public const float FADE_TO_BLACK_NUM_SECONDS = 0.25f;
    public const float FADE_FROM_BLACK_NUM_SECONDS = 0.25f;

    public Image? fading_black_image;

    static readonly SHARED<bool> last_scene_stays_in_view = new();

    /// <summary>It ended in the dark, which needs no picture.</summary>
    static readonly SHARED<bool> last_scene_was_black = new();

    Picture? black;
    Picture? last_picture;
    Routine? running_fade;
    SKColor target_colour;

    bool is_going_dark => running_fade is { IsRunning: true } && target_colour.Alpha == byte.MaxValue;

    public virtual void disable_all_interaction() => set_interaction(false);

    /// <summary>Not while the scene goes dark: a screen that has only just appeared would be left for something that nobody sees.</summary>
    public virtual void enable_all_interaction()
    {
        if (!is_going_dark)
            set_interaction(true);
    }

    public bool interaction_is_enabled() => fading_black_image is not { IsHitTestable: true };

    /// <summary>When it is black, <see cref="black_fade_finished"/> is called; not if it is black already.</summary>
    public void fade_to_black()
    {
        if (is_going_dark)
            return;

        disable_all_interaction();
        fade(byte.MaxValue, FADE_TO_BLACK_NUM_SECONDS);
    }

    /// <summary>When nothing of it is left, <see cref="black_fade_finished"/> is called; not if there was nothing before.</summary>
    public virtual void fade_from_black()
    {
        // What is clear already must not take input away: nobody would give it back.
        if (fading_black_image is { Tint.Alpha: > 0 })
            disable_all_interaction();

        fade(byte.MinValue, FADE_FROM_BLACK_NUM_SECONDS);
    }

    public bool has_faded_to_black() => fading_black_image is { Tint.Alpha: byte.MaxValue };

    /// <summary>After a fade to black, input stays off until the scene moves on.</summary>
    protected virtual void black_fade_finished()
    {
        if (!has_faded_to_black())
            enable_all_interaction();
    }

    protected void show_fading_black_image(float alpha) =>
        fading_black_image?.Tint = fading_black_image.Tint.WithAlpha((byte)(alpha * byte.MaxValue));

    /// <returns>False where there is no last picture, or the last scene was to be left behind.</returns>
    protected bool cover_with_last_picture()
    {
        var stays_in_view = last_scene_stays_in_view.value;
        last_scene_stays_in_view.value = false;

        if (fading_black_image == null || !stays_in_view)
            return false;

        if (last_scene_was_black.value)
            return true;

        last_picture = World.TakePicture();

        if (last_picture == null)
            return false;

        (black, fading_black_image.Picture) = (fading_black_image.Picture, last_picture);
        return true;
    }

    void set_interaction(bool enabled) => fading_black_image?.IsHitTestable = !enabled;

    void fade(byte target_alpha, float num_seconds)
    {
        if (fading_black_image == null)
            return;

        GLOBAL.ASSERT_MESSAGE(fading_black_image.Enabled, "fading_black_image game object is not enabled when trying to fade.");
        target_colour = fading_black_image.Tint.WithAlpha(target_alpha);

        if (fading_black_image.Tint == target_colour)
            return;

        StopRoutine(running_fade);
        running_fade = StartRoutine(UTILITIES.colour_fade(
            fading_black_image, fading_black_image.Tint, target_colour, num_seconds, fading_alpha: true, () =>
            {
                running_fade = null;
                uncover();
                black_fade_finished();
            }));
    }

    void uncover()
    {
        if (last_picture == null)
            return;

        fading_black_image!.Picture = black;
        last_picture.Destroy();
        last_picture = null;
    }
}
