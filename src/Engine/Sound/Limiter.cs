namespace Kelvo.Engine.Sound;

/// <summary>
/// Turns everything down for a moment where it would be louder than speakers can play. It looks ahead no further than the
/// samples it is given, so nothing is heard later for it.
/// </summary>
sealed class Limiter
{
    const float Highest = .95f;

    // Fast enough to come unheard before the peak, slow enough not to be heard as trembling afterwards.
    const float FallPerFrame = 1f / (Mixer.Rate / 500);
    const float RisePerFrame = 1f / (Mixer.Rate / 2);

    float[] levels = [];
    float level = 1;

    /// <param name="samples">One for each of two speakers in turn.</param>
    public void Apply(Span<float> samples)
    {
        var frames = samples.Length / 2;
        if (levels.Length < frames)
            levels = new float[frames];

        var needed = float.PositiveInfinity;
        for (var i = frames - 1; i >= 0; i--)
        {
            var peak = MathF.Max(MathF.Abs(samples[i * 2]), MathF.Abs(samples[i * 2 + 1]));
            levels[i] = needed = MathF.Min(needed + FallPerFrame, Highest / peak);
        }

        for (var i = 0; i < frames; i++)
        {
            level = MathF.Min(MathF.Min(level + RisePerFrame, 1), levels[i]);
            samples[i * 2] *= level;
            samples[i * 2 + 1] *= level;
        }
    }
}
