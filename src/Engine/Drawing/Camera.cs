namespace Kelvo.Engine.Drawing;

/// <summary>
/// Draws the canvases that name it. Switched off, it hides them all at once while they go on running; blurred, it leaves
/// only the canvases without a camera sharp, which lie in front.
/// </summary>
public sealed class Camera : Component
{
    float blur;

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
}
