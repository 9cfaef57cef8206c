namespace Kelvo.Engine.Animation;

/// <summary>Where a layer of an animator stands.</summary>
/// <param name="Name">The current state.</param>
/// <param name="NormalisedTime">1 is its end. It keeps growing after that, whether the state loops or not.</param>
/// <param name="Seconds">How long one run of the state takes.</param>
public readonly record struct AnimatorState(string Name, float NormalisedTime, float Seconds, bool Loops)
{
    public bool HasEnded => NormalisedTime >= 1;
}
