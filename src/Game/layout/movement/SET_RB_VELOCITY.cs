/*
 * Hands the velocity over once per call to SetVelocity, so changing vector3 later does nothing
 * until the next call.
 */
using System.Numerics;

namespace Kelvo.Game;

/// <summary>Sets something going.</summary>
public class SET_RB_VELOCITY : Component
{
    public Body? rigidBody;

    /// <summary>In canvas units a second.</summary>
    public Vector2 vector3;
    public bool playAtStart;

    public void SetVelocity() => rigidBody?.Velocity = vector3;

    protected override void OnStarted()
    {
        if (playAtStart)
            SetVelocity();
    }
}
