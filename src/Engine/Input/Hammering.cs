namespace Kelvo.Engine.Input;

/// <summary>Who presses again at once means the same thing as before, whatever has come in its place.</summary>
sealed class Hammering(Clock clock)
{
    const double SecondsBetweenPresses = 0.6;

    double pressedAt = double.NegativeInfinity;

    /// <summary>What the player last pressed on purpose.</summary>
    public Node? Meant { get; set; }

    /// <summary>To be asked once for each press.</summary>
    public bool Misses(Node? target)
    {
        var isHammered = clock.UnscaledSeconds - pressedAt < SecondsBetweenPresses;
        pressedAt = clock.UnscaledSeconds;
        return isHammered && target != Meant;
    }
}
