/*
 * Keeps a running total over a ring buffer, so that adding a sample and reading the average cost
 * the same however many samples there are; vectors run one such buffer per axis.
 */
using System.Numerics;

namespace Kelvo.Game;

/// <summary>Averages of the last few samples.</summary>
public static class UtilsRollingAverage
{
    /// <param name="ignoreLast">So many of the newest samples don't count yet.</param>
    public sealed class RAFloat(int numSamples, int ignoreLast)
    {
        readonly float[] samples = new float[numSamples];
        float total;
        /// <summary>
        /// The slot written next, which holds the oldest sample.
        /// </summary>
        int index;

        /// <summary>
        /// The capacity, ignored samples included, however many were added.
        /// </summary>
        public int Count => samples.Length;

        public float Average => total / (samples.Length - ignoreLast);

        public void Start(float v)
        {
            Array.Fill(samples, v);
            total = samples.Length * v;
        }

        public void Add(float v)
        {
            // The oldest sample leaves the total before its slot is overwritten.
            total -= samples[index];
            samples[index] = v;
            // Counts the sample that has just become old enough: with 4 slots, ignoreLast 1 and
            // index 0, slot 3. With ignoreLast 0 it is v itself, so the write must come first.
            total += samples[(index - ignoreLast + samples.Length) % samples.Length];
            index = (index + 1) % samples.Length;
        }

        /// <summary>The average, and the samples from the newest to the oldest.</summary>
        public override string ToString() =>
            string.Join(", ", Enumerable.Range(1, samples.Length).Select(age => samples[(index - age + samples.Length) % samples.Length]).Prepend(Average));
    }

    public sealed class RAVector3(int numSamples, int ignoreLast)
    {
        readonly RAFloat x = new(numSamples, ignoreLast);
        readonly RAFloat y = new(numSamples, ignoreLast);
        readonly RAFloat z = new(numSamples, ignoreLast);

        public Vector3 Average => new(x.Average, y.Average, z.Average);

        public void Start(Vector3 v)
        {
            x.Start(v.X);
            y.Start(v.Y);
            z.Start(v.Z);
        }

        public void Add(Vector3 v)
        {
            x.Add(v.X);
            y.Add(v.Y);
            z.Add(v.Z);
        }
    }
}
