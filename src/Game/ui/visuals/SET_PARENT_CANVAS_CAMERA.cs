using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Brings its sheet in front of everything that a camera draws, where no blur reaches it.</summary>
public class SET_PARENT_CANVAS_CAMERA : Component
{
    public void update_canvas()
    {
        if (Node.Parent?.GetAbove<Canvas>() is { } canvas)
            canvas.Camera = null;
    }

    protected override void OnEnabled() => update_canvas();
}
