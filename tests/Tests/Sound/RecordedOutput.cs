/*
 * Takes the place of a sound device: the engine passes its mixer to Start, and Listen pulls blocks
 * from it and keeps the left channel. An index in Left therefore counts samples listened to, not
 * game time. Decode supplies the samples of a file to compare them with.
 */
using Kelvo.Engine.Files;
using Kelvo.Engine.Sound;
using NVorbis;

namespace Kelvo.Tests.Sound;

/// <summary>Hears what the speakers would play, exactly as much as the test asks for.</summary>
sealed class RecordedOutput : SoundOutput
{
    const int Block = Mixer.Rate / 100;

    readonly List<float> left = [];
    Mixer? mixer;

    /// <summary>All that the left speaker has played.</summary>
    public IReadOnlyList<float> Left => left;

    public override void Start(Mixer from) => mixer = from;

    public void Listen(float seconds)
    {
        var block = new float[Block * 2];
        for (var blocks = MathF.Round(seconds * 100); blocks > 0; blocks--)
        {
            // Repeated until nothing is left to decode, so that Render does not run ahead of it.
            while (mixer!.Decode())
            {
            }

            mixer.Render(block);
            for (var i = 0; i < block.Length; i += 2)
                left.Add(block[i]);
        }
    }

    /// <summary>
    /// Gives -1 if all was silent.
    /// </summary>
    public int FirstHeard() => left.FindIndex(sample => sample != 0);

    public void AssertHeard(int from, int to, Func<int, float> expected)
    {
        for (var i = from; i < to; i++)
        {
            if (MathF.Abs(left[i] - expected(i)) > 1e-4f)
                Assert.Fail($"Sample {i} is {left[i]}, not {expected(i)}");
        }
    }

    /// <summary>What the left speaker should play of a file under Assets/Sounds.</summary>
    public static float[] Decode(string address)
    {
        using var reader = new VorbisReader(AssetFolder.OfProgram().Find("Sounds/" + address, ".ogg")!);
        // TotalSamples counts per channel, while the buffer holds all channels in turn.
        var samples = new float[reader.TotalSamples * reader.Channels];
        // Starting with read = 1 only lets the loop begin; a read of 0 ends it.
        for (int done = 0, read = 1; read > 0 && done < samples.Length; done += read)
            read = reader.ReadSamples(samples, done, samples.Length - done);
        return [.. samples.Where((_, i) => i % reader.Channels == 0)];
    }

    public override void Dispose()
    {
    }
}
