using System.Collections;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Kelvo.Game;

/// <summary>
/// Shows one of several pictures, each with a key, and blends from one into the next: a face that changes its expression.
/// A picture that is wider than its frame is cut by the frame's mask.
/// </summary>
public abstract class SHADER_FADER<T> : Component where T : struct, Enum
{
    public const float CROSSFADING_SPEED = 2;

    /// <summary>For the next blend alone: it is over within a frame.</summary>
    public const float CROSSFADING_SPEED_INSTANTLY = 200;

    public CrossFade? fader_image;

    protected readonly Dictionary<T, Picture> fader_image_textures = [];
    float crossfading_alpha;

    public enum CROSSFADE_STATE
    {
        START,
        FADING,
        IDLE,
    }

    /// <summary>False while the game is paused.</summary>
    protected bool can_update { get; private set; } = true;

    protected T current_texture_key { get; set; }

    protected CROSSFADE_STATE current_state { get; private set; } = CROSSFADE_STATE.IDLE;

    /// <summary>Blends in a second.</summary>
    protected float crossfading_speed { get; set; } = CROSSFADING_SPEED;

    /// <param name="over_frames">Not in this frame, which has enough to do.</param>
    /// <param name="finished_callback">Called also when there is no such picture.</param>
    public void load_image(string image_path, bool start_black, bool over_frames, T texture_key, Action? finished_callback = null)
    {
        if (over_frames)
            StartRoutine(load_in_next_frame());
        else
            load();

        IEnumerator load_in_next_frame()
        {
            yield return null;
            load();
        }

        void load()
        {
            if (World.Pictures.Find(image_path) is { } texture)
                set_fader_image(texture_key, texture, start_black);

            finished_callback?.Invoke();
        }
    }

    /// <summary>The default picture is shown at once.</summary>
    public void set_fader_image(T texture_key, Picture texture, bool start_black = false)
    {
        fader_image_textures[texture_key] = texture;
        if (is_default(texture_key))
            set_default_sprite(start_black);
    }

    public bool has_fader_image(T texture_key) => fader_image_textures.ContainsKey(texture_key);

    /// <summary>None for one that has not been loaded.</summary>
    public Picture? get_fader_image(T texture_key) => fader_image_textures.GetValueOrDefault(texture_key);

    /// <summary>Shows the default picture at once.</summary>
    /// <param name="start_black">Blends begin with a silhouette.</param>
    public void set_default_sprite(bool start_black)
    {
        current_texture_key = get_default_texture_key();
        current_state = CROSSFADE_STATE.IDLE;
        if (get_fader_image(current_texture_key) is not { } texture)
            return;

        update_sprite(texture);
        update_material(texture, start_black ? SKColors.Black : SKColors.White);
        remove_fader_material();
    }

    /// <summary>Blends into the picture of the current key.</summary>
    public void start_crossfade() => current_state = CROSSFADE_STATE.START;

    /// <summary>Shows the current picture without any blending.</summary>
    public virtual void set_material_texture_on_sprite()
    {
        remove_fader_material();
        if (get_fader_image(current_texture_key) is { } texture)
            update_sprite(texture);
    }

    public void remove_fader_material() => fader_image?.IsBlending = false;

    public void restore_fader_material() => fader_image?.IsBlending = true;

    /// <summary>Counts while it blends.</summary>
    public void update_material_colour(SKColor colour) => fader_image?.BlendTint = colour;

    public void force_black_sprite() => fader_image?.Tint = SKColors.Black;

    public void force_white_sprite() => fader_image?.Tint = SKColors.White;

    /// <summary>From a silhouette to the default picture.</summary>
    public void fade_up()
    {
        current_texture_key = get_default_texture_key();
        if (get_fader_image(current_texture_key) is { } texture)
            update_material(texture, SKColors.Black);
        StartRoutine(UTILITIES.lerp_float(0, 1, 1 / crossfading_speed, fade_up_finished, set_brightness));
    }

    /// <summary>To a silhouette.</summary>
    public void fade_down() => StartRoutine(UTILITIES.lerp_float(1, 0, 1 / CROSSFADING_SPEED, null, set_brightness));

    public void pause_game() => can_update = false;

    public void resume_game() => can_update = true;

    protected abstract T get_default_texture_key();

    protected virtual void crossfading_finished()
    {
    }

    protected virtual void fade_up_finished()
    {
    }

    // It may have been switched off while the game was paused, and have missed the end of that.
    protected override void OnEnabled() => can_update = true;

    protected override void OnStep()
    {
        if (!can_update || fader_image == null)
            return;

        if (current_state == CROSSFADE_STATE.START)
            begin_crossfade(fader_image);
        else if (current_state == CROSSFADE_STATE.FADING)
            update_crossfade(fader_image);
    }

    void begin_crossfade(CrossFade image)
    {
        image.IsBlending = true;
        image.Fade = 0;
        image.To = get_fader_image(current_texture_key);
        crossfading_alpha = 0;
        current_state = CROSSFADE_STATE.FADING;
    }

    void update_crossfade(CrossFade image)
    {
        crossfading_alpha += World.Clock.FrameSeconds * crossfading_speed;
        image.Fade = crossfading_alpha;
        if (crossfading_alpha < 1)
            return;

        image.From = image.To;
        crossfading_speed = CROSSFADING_SPEED;
        current_state = CROSSFADE_STATE.IDLE;
        crossfading_finished();
    }

    void update_material(Picture texture, SKColor colour)
    {
        fader_image?.From = texture;
        fader_image?.To = texture;
        update_material_colour(colour);
    }

    void update_sprite(Picture texture) => fader_image?.Picture = texture;

    void set_brightness(float fraction)
    {
        var channel = (byte)(fraction * byte.MaxValue);
        update_material_colour(new SKColor(channel, channel, channel));
    }

    bool is_default(T texture_key) => EqualityComparer<T>.Default.Equals(texture_key, get_default_texture_key());
}
