namespace Kelvo.Engine.Input;

/// <summary>Who presses again at once means the same thing as before, whatever has come in its place.</summary>
sealed class Hammering(Clock clock)
{
    const double SecondsBetweenPresses = 0.6;

    // Where one thing goes slowly and another comes, people press again before they see it.
    const double SecondsOfImpatience = 1.5;

    double pressedAt = double.NegativeInfinity;

    /// <summary>What the player last pressed on purpose.</summary>
    public Node? Meant { get; set; }

    /// <summary>To be asked once for each press.</summary>
    /// <param name="there">When the target came, if that matters.</param>
    public bool Misses(Node? target, double there = double.NegativeInfinity)
    {
        var isHammered = clock.UnscaledSeconds - pressedAt < (there > pressedAt ? SecondsOfImpatience : SecondsBetweenPresses);
        pressedAt = clock.UnscaledSeconds;
        return isHammered && target != Meant;
    }
}
