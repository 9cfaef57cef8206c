using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>A screen that is shown and hidden in turn with others.</summary>
public abstract class NON_PERSISTENT_SCREEN : BASE_SCREEN
{
    /// <summary>The old screen stays in view until this one has been built.</summary>
    public bool instant_transition;

    /// <summary>How many frames that takes.</summary>
    public int instant_transition_frames = 4;

    bool is_ready_to_hide;
    int instant_transition_init_frames;
    bool instant_transition_init_done;
    float plane_distance;

    Canvas? parent_canvas => Node.Parent?.GetAbove<Canvas>();

    public virtual SOUND_STYLE.MUSIC_ID get_music_theme() => SOUND_STYLE.MUSIC_ID.NONE;

    /// <summary>Puts the screen back to how it was made.</summary>
    public virtual void reset()
    {
    }

    /// <summary>Out of sight at once, switched off with the next frame.</summary>
    public virtual void set_ready_to_hide()
    {
        UTILITIES.disable_canvas(this);
        is_ready_to_hide = true;
    }

    public void init_instant_transition()
    {
        if (!GLOBAL.EXPRESSION_IS_VALID_ELSE_ASSERT(instant_transition, "Unexpected false expression?"))
            return;

        instant_transition_init_done = false;
        instant_transition_init_frames = instant_transition_frames;
    }

    public bool is_instant_transition_init_done() => instant_transition_init_done;

    /// <summary>Behind the camera the screen is laid out and runs, but is not seen.</summary>
    public void remove_before_instant_transition()
    {
        if (parent_canvas is not { } canvas)
            return;

        plane_distance = canvas.PlaneDistance;
        canvas.PlaneDistance = -1;
    }

    public void restore_after_instant_transition()
    {
        if (parent_canvas is { } canvas)
            canvas.PlaneDistance = plane_distance;

        plane_distance = 0;
    }

    protected override void OnCreated() => reset();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        instant_transition_init_done = false;
        instant_transition_init_frames = 0;
    }

    // Whoever has switched it off, it is to be seen the next time.
    protected override void OnDisabled()
    {
        if (is_ready_to_hide)
            UTILITIES.enable_canvas(this);

        is_ready_to_hide = false;
        base.OnDisabled();
    }

    protected override void OnStep()
    {
        if (is_ready_to_hide)
        {
            UTILITIES.hide_object(this);
        }
        else if (instant_transition_init_frames > 0)
        {
            instant_transition_init_frames--;
            instant_transition_init_done = instant_transition_init_frames == 0;
        }
    }
}
