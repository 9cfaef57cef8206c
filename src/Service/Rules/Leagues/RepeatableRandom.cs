namespace Kelvo.Service.Rules.Leagues;

/// <summary>Chance that can be looked up again: the same seeds always give the same draws, on every machine.</summary>
sealed class RepeatableRandom : Random
{
    ulong state;

    public RepeatableRandom(params ReadOnlySpan<long> seeds)
    {
        foreach (var seed in seeds)
            state = Mix(state + (ulong)seed);
    }

    /// <summary>A draw of the bell curve around 0, most of them between -1 and 1.</summary>
    public double NextNormal() => Math.Sqrt(-2 * Math.Log(1 - Sample())) * Math.Cos(2 * Math.PI * Sample());

    public override double NextDouble() => Sample();

    public override int Next(int maxValue) => (int)(Sample() * maxValue);

    public override int Next(int minValue, int maxValue) => minValue + Next(maxValue - minValue);

    protected override double Sample() => (Mix(state += 0x9E3779B97F4A7C15) >> 11) * (1.0 / (1UL << 53));

    // SplitMix64: every bit of the number decides about every bit of the result.
    static ulong Mix(ulong number)
    {
        number = (number ^ (number >> 30)) * 0xBF58476D1CE4E5B9;
        number = (number ^ (number >> 27)) * 0x94D049BB133111EB;
        return number ^ (number >> 31);
    }
}
