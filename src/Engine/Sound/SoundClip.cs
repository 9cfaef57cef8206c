using NVorbis;

namespace Kelvo.Engine.Sound;

/// <summary>
/// A sound under Assets/Sounds, or one that was made while the game runs. Its length is known at once; effects are kept
/// decoded, music is streamed.
/// </summary>
public sealed class SoundClip
{
    /// <summary>The longest effects take this much; a piece of music takes many times more.</summary>
    const int MostBytesKept = 512 * 1024;

    readonly string file = "";
    volatile short[]? kept;

    internal SoundClip(string address, string file)
    {
        this.file = file;
        Address = address;
        var ogg = OggFile.Read(file);
        if (ogg is not { Rate: Mixer.Rate, Channels: 1 or 2 })
            throw new InvalidDataException($"it has {ogg.Channels} channels at {ogg.Rate} Hz, not one or two at {Mixer.Rate}");

        Channels = ogg.Channels;
        Frames = ogg.Frames;
    }

    /// <summary>A sound in one channel that lies in no file. It is brought to the rate at which everything is played.</summary>
    internal SoundClip(string name, ReadOnlySpan<short> samples, int rate)
    {
        Address = name;
        Channels = 1;
        Frames = Math.Max(1, (long)samples.Length * Mixer.Rate / rate);
        kept = new short[Frames];
        for (var i = 0; i < kept.Length && samples.Length > 0; i++)
        {
            var position = (double)i * rate / Mixer.Rate;
            var first = (int)position;
            var second = Math.Min(first + 1, samples.Length - 1);
            kept[i] = (short)(samples[first] + (samples[second] - samples[first]) * (position - first));
        }
    }

    public string Address { get; }

    public float Seconds => (float)Frames / Mixer.Rate;

    internal int Channels { get; }

    /// <summary>Samples of each channel.</summary>
    internal long Frames { get; }

    /// <summary>Music is in stereo. However short a piece is, it must join others on the sample, which streamed ones do.</summary>
    internal bool IsStreamed => file != "" && (Channels > 1 || Frames * sizeof(short) > MostBytesKept);

    /// <summary>The decoded samples, channel beside channel; none before <see cref="Decode()"/> is done.</summary>
    internal short[]? Kept => kept;

    internal void Decode()
    {
        if (kept != null)
            return;

        var samples = new short[Frames * Channels];
        try
        {
            using var reader = Open();
            Decode(reader, samples);
        }
        finally
        {
            // Of a damaged file, what could be read is heard.
            kept = samples;
        }
    }

    static void Decode(VorbisReader reader, short[] samples)
    {
        var part = new float[4096];
        for (var done = 0; done < samples.Length;)
        {
            var read = reader.ReadSamples(part, 0, Math.Min(part.Length, samples.Length - done));
            if (read == 0)
                return;

            for (var i = 0; i < read; i++)
                samples[done++] = (short)MathF.Round(Math.Clamp(part[i], -1, 1) * short.MaxValue);
        }
    }

    internal VorbisReader Open() => new(file);

    public override string ToString() => Address;
}
