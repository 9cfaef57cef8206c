using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>Shows one of several pictures, each known by a key, and blends one into the next. It holds still while a round is paused.</summary>
public abstract class SHADER_FADER<T> : Component where T : struct, Enum
{
    // In a second; 1 is the whole way from one picture to the other.
    const float CROSSFADING_SPEED = 1 / 0.12f;

    public CrossFade fader_image = null!;

    bool can_update = true;

    /// <summary>Of what is seen, or will be when the blending is over.</summary>
    protected T current_texture_key { get; private set; }

    protected bool is_crossfading => fader_image.IsBlending;

    protected bool is_idle => can_update && !is_crossfading;

    public bool has_fader_image(T texture_key) => get_fader_image(texture_key) != null;

    /// <summary>None for a key without a picture.</summary>
    public abstract Picture? get_fader_image(T texture_key);

    public void pause_game() => can_update = false;

    public void resume_game() => can_update = true;

    protected void start_crossfade(T texture_key)
    {
        current_texture_key = texture_key;
        fader_image.From = fader_image.Picture;
        fader_image.To = get_fader_image(texture_key);
        fader_image.Fade = 0;
        fader_image.IsBlending = true;
    }

    /// <summary>Shows the picture at once, whatever was on its way.</summary>
    protected void finish_crossfade(T texture_key)
    {
        current_texture_key = texture_key;
        fader_image.Picture = get_fader_image(texture_key);
        fader_image.IsBlending = false;
        crossfading_finished();
    }

    protected abstract void crossfading_finished();

    protected override void OnEnabled()
    {
        // It may have been switched off while the game was paused, and have missed the end of that.
        resume_game();
        GAMEPLAY_SCREEN.gameplay_screen_paused_delegate.listen(this, pause_game);
        PAUSE_MENU.pause_menu_dismissed_delegate.listen(this, resume_game);
    }

    protected override void OnStep()
    {
        if (!can_update || !is_crossfading)
            return;

        fader_image.Fade += World.Clock.FrameSeconds * CROSSFADING_SPEED;

        if (fader_image.Fade >= 1)
            finish_crossfade(current_texture_key);
    }
}
