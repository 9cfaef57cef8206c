namespace Kelvo.Game;

/// <summary>A source of chance that a class can be given.</summary>
public class RANDOM
{
    const int STEPS = 1 << 24;

    public virtual T get_random_item<T>(IReadOnlyList<T> items) => ARRAY.get_random_item(items);

    /// <summary>From 0 to 1, both included.</summary>
    public virtual float get_random_fraction() => ENGINE.world.Random.Next(STEPS + 1) / (float)STEPS;
}
