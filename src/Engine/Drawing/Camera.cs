using System.Numerics;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// Draws the canvases that name it. Switched off, it hides them all at once while they go on running; blurred, it leaves
/// only the canvases without a camera sharp, which lie in front. It looks at the place of its own node.
/// </summary>
public sealed class Camera : Component
{
    const float NormalFieldOfView = 60;

    float blur;
    float fieldOfView = NormalFieldOfView;

    /// <summary>Meant to be on beside the main camera of its scene.</summary>
    public bool IsExtra { get; set; }

    /// <summary>How strongly its canvases are blurred, in canvas units; 0 for not at all.</summary>
    public float Blur
    {
        get => blur;
        set
        {
            blur = value;
            Node?.World.MarkChanged();
        }
    }

    /// <summary>The angle that it sees, in degrees: at 60 all is as large as it was laid out, at more it is smaller.</summary>
    public float FieldOfView
    {
        get => fieldOfView;
        set
        {
            fieldOfView = Math.Clamp(value, 1, 179);
            Node?.World.MarkChanged();
        }
    }

    /// <summary>From where its canvases would lie in the window to where they are seen.</summary>
    internal Matrix3x2 View => fieldOfView == NormalFieldOfView && Placement.ScenePosition == Vector2.Zero
        ? Matrix3x2.Identity
        : Matrix3x2.CreateTranslation(-World.Screen.ToWindow(Placement.ScenePosition))
            * Matrix3x2.CreateScale(HalfWidth(NormalFieldOfView) / HalfWidth(fieldOfView))
            * Matrix3x2.CreateTranslation(World.Screen.ToWindow(Vector2.Zero));

    static float HalfWidth(float angle) => MathF.Tan(angle * MathF.PI / 360);
}
