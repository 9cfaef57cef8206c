using Kelvo.Engine.Sound;

namespace Kelvo.Benchmarks;

/// <summary>
/// How loud a recording is to people, by the method that broadcasters share (ITU-R BS.1770): what the ear hears better
/// counts for more, and pauses don't count.
/// </summary>
sealed class Loudness
{
    const int Step = Mixer.Rate / 10;
    const int StepsPerBlock = 4;
    const double Silence = -70;
    const double BelowAverage = 10;

    // The head raises what is high, and the ear hardly hears what is very low; for 48,000 samples a second.
    readonly Filter[] head = [MakeHead(), MakeHead()];
    readonly Filter[] ear = [MakeEar(), MakeEar()];
    readonly List<double> steps = [];
    double sum;
    int frames;

    /// <summary>The highest sample; 1 is as much as there can be.</summary>
    public float Peak { get; private set; }

    /// <summary>In LUFS.</summary>
    public double Integrated
    {
        get
        {
            var blocks = Enumerable.Range(0, Math.Max(0, steps.Count - StepsPerBlock + 1))
                .Select(first => steps.Skip(first).Take(StepsPerBlock).Average())
                .Where(power => LevelOf(power) > Silence)
                .ToArray();
            if (blocks.Length == 0)
                return double.NegativeInfinity;

            var least = LevelOf(blocks.Average()) - BelowAverage;
            return LevelOf(blocks.Where(power => LevelOf(power) > least).Average());
        }
    }

    /// <param name="samples">One for each of two speakers in turn.</param>
    public void Add(ReadOnlySpan<float> samples)
    {
        for (var i = 0; i < samples.Length; i++)
        {
            Peak = MathF.Max(Peak, MathF.Abs(samples[i]));
            var heard = ear[i % 2].Next(head[i % 2].Next(samples[i]));
            sum += heard * heard;
            if (i % 2 == 0 || ++frames < Step)
                continue;

            steps.Add(sum / Step);
            (sum, frames) = (0, 0);
        }
    }

    static double LevelOf(double power) => -.691 + 10 * Math.Log10(power);

    static Filter MakeHead() => new(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, .73248077421585);

    static Filter MakeEar() => new(1, -2, 1, -1.99004745483398, .99007225036621);

    sealed class Filter(double now, double before, double earlier, double outBefore, double outEarlier)
    {
        double first;
        double second;

        public double Next(double sample)
        {
            var result = now * sample + first;
            first = before * sample - outBefore * result + second;
            second = earlier * sample - outEarlier * result;
            return result;
        }
    }
}
