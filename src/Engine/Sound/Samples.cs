namespace Kelvo.Engine.Sound;

/// <summary>The frames of one sound that is being played: one value for each speaker.</summary>
abstract class Samples
{
    /// <summary>How many frames can be read by now; it only grows.</summary>
    public abstract long Ready { get; }

    /// <summary>How many frames there are in all, repetitions included.</summary>
    public abstract long Count { get; }

    public abstract (float Left, float Right) this[long frame] { get; }

    /// <summary>Frames before this one will not be read again.</summary>
    public virtual void Release(long frame)
    {
    }
}

/// <summary>A clip that is kept decoded.</summary>
sealed class KeptSamples(SoundClip clip, long start, bool loops) : Samples
{
    const float Scale = 1f / short.MaxValue;

    public SoundClip Clip => clip;

    public override long Count => loops ? long.MaxValue : clip.Frames - start;

    public override long Ready => clip.Kept == null ? 0 : Count;

    public override (float Left, float Right) this[long frame]
    {
        get
        {
            var samples = clip.Kept!;
            var at = (start + frame) % clip.Frames * clip.Channels;
            return (samples[at] * Scale, samples[at + clip.Channels - 1] * Scale);
        }
    }
}
