using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Has the main camera draw a canvas.</summary>
public class SET_CANVAS_CAMERA : Component
{
    public Canvas canvas = null!;

    protected override void OnStarted() => canvas.Camera = UTILITIES.get_main_camera();
}

/// <summary>Has the camera draw a canvas that is the last one to draw when the object appears.</summary>
public class SET_CANVAS_CAMERA_CURRENT : Component
{
    public Canvas canvas = null!;

    protected override void OnEnabled() => canvas.Camera = UTILITIES.get_current_camera();
}
