using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Takes the colours out of the picture of a stage, as far as an animation says.</summary>
public class STAGE_GREYSCALE : Component
{
    public Image image = null!;

    /// <summary>From 0, in full colour, to 1.</summary>
    public float value;

    /// <summary>Follow the value in every frame.</summary>
    public bool forceUpdate;

    public void set_greyscale() => image.Grey = value;

    protected override void OnStep()
    {
        if (forceUpdate)
            set_greyscale();
    }
}
