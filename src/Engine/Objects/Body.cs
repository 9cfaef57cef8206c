using System.Numerics;

namespace Kelvo.Engine;

/// <summary>Moves its node on and on.</summary>
public sealed class Body : Component
{
    /// <summary>In canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    protected internal override void OnStep() => Placement.AnchoredPosition += Velocity * World.Clock.FrameSeconds;
}
