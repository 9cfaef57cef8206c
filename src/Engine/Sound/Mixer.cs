using System.Collections.Concurrent;

namespace Kelvo.Engine.Sound;

/// <summary>
/// Adds up all voices. Three threads meet here without waiting for each other: the game's adds voices, the device's calls
/// <see cref="Render"/>, and a third calls <see cref="Decode"/> so that there is always something to play.
/// </summary>
public sealed class Mixer
{
    public const int Rate = 48_000;

    readonly ConcurrentQueue<Voice> added = new();
    readonly List<Voice> playing = [];
    readonly ConcurrentQueue<SoundClip> toKeep = new();
    readonly ConcurrentQueue<SoundClip> toKeepFirst = new();
    readonly ConcurrentQueue<StreamedSamples> toStream = new();
    readonly List<StreamedSamples> streams = [];
    readonly Limiter limiter = new();
    readonly Action<string> report;
    long blocks;
    float shownLevel = 1;

    internal Mixer(Action<string> report) => this.report = report;

    /// <summary>There is something new to decode.</summary>
    public AutoResetEvent HasWork { get; } = new(false);

    /// <summary>Everything waits where it is.</summary>
    public volatile bool IsPaused;

    /// <summary>How much louder all of it together is played.</summary>
    public float Gain { get; init; } = 1;

    /// <summary>Fills the output with the next frames, one value for each of two speakers.</summary>
    public void Render(Span<float> output)
    {
        output.Clear();
        var level = IsPaused ? 0f : 1;
        if (level == 0 && shownLevel == 0)
            return;

        while (added.TryDequeue(out var voice))
            playing.Add(voice);

        for (var i = 0; i < playing.Count; i++)
        {
            if (playing[i].Mix(output, blocks))
                continue;

            (playing[i].Samples as StreamedSamples)?.Finish();
            playing.RemoveAt(i--);
        }

        blocks++;
        foreach (ref var sample in output)
            sample *= Gain;
        limiter.Apply(output);
        for (var i = 0; i < output.Length; i++)
            output[i] *= shownLevel + (level - shownLevel) * i / output.Length;
        shownLevel = level;
    }

    /// <summary>Decodes ahead for whatever is streamed, then one of the short sounds that are kept.</summary>
    /// <returns>Whether there is more to decode at once.</returns>
    public bool Decode()
    {
        while (toStream.TryDequeue(out var stream))
            streams.Add(stream);

        for (var i = streams.Count - 1; i >= 0; i--)
        {
            if (!streams[i].IsOver && Try(streams[i].Clip, streams[i].Fill))
                continue;

            streams[i].Close();
            streams.RemoveAt(i);
        }

        if (toKeepFirst.TryDequeue(out var clip) || toKeep.TryDequeue(out clip))
            Try(clip, clip.Decode);
        return !toKeepFirst.IsEmpty || !toKeep.IsEmpty;
    }

    internal void Play(Voice voice)
    {
        if (voice.Samples is StreamedSamples stream)
            toStream.Enqueue(stream);
        else if (voice.Samples is KeptSamples { Ready: 0, Clip: var clip })
            toKeepFirst.Enqueue(clip);
        HasWork.Set();

        added.Enqueue(voice);
    }

    /// <summary>Has a clip decoded before it is needed, if it is short enough to be kept.</summary>
    internal void Keep(SoundClip clip)
    {
        if (clip.IsStreamed)
            return;

        toKeep.Enqueue(clip);
        HasWork.Set();
    }

    bool Try(SoundClip clip, Action decode)
    {
        try
        {
            decode();
            return true;
        }
        catch (Exception error)
        {
            report($"Sounds/{clip.Address}: {error.Message}; it stays silent");
            return false;
        }
    }
}
