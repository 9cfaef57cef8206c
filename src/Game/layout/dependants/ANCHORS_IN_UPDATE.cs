using System.Numerics;

namespace Kelvo.Game;

/// <summary>Lets an animation move the anchors of a rectangle.</summary>
public class ANCHORS_IN_UPDATE : Component
{
    public Placement? target;
    public Vector2 minAnchors;
    public Vector2 maxAnchors;

    /// <summary>Take the anchors over from the target instead.</summary>
    public bool recieve;

    protected override void OnStep()
    {
        if (target == null)
            return;

        if (recieve)
            (minAnchors, maxAnchors) = (target.AnchorMin, target.AnchorMax);
        else
            (target.AnchorMin, target.AnchorMax) = (minAnchors, maxAnchors);
    }
}
