namespace Kelvo.Engine.Sound;

/// <summary>
/// One sound in the mixer. The game's thread sets its switches, the device's thread plays it; neither ever waits for the
/// other.
/// </summary>
sealed class Voice(Samples samples, float pitch)
{
    const float FadePerFrame = 1f / (Mixer.Rate / 100);

    double position;
    float fade = 1;
    float shownGain = -1;
    long endedIn = -1;
    int endedAt;

    public volatile float Gain = 1;
    public volatile bool IsPaused;
    public volatile bool IsCut;

    public Samples Samples => samples;

    /// <summary>Starts on the very sample after the end of this one.</summary>
    public Voice? After { get; set; }

    /// <summary>Frames to wait before it starts.</summary>
    public long Delay { get; set; }

    /// <summary>It does not start with the sound's own start, so it fades in over 10 ms.</summary>
    public bool FadesIn { init => fade = value ? 0 : 1; }

    /// <summary>Adds its next frames to the output.</summary>
    /// <param name="block">Number of this output.</param>
    /// <returns>Whether there is more to come.</returns>
    public bool Mix(Span<float> output, long block)
    {
        var frames = output.Length / 2;
        var from = StartIn(frames, block);
        if (from == frames)
            return !IsCut;

        var gain = Gain;
        var gainStep = shownGain < 0 ? 0 : (gain - shownGain) / frames;
        var shown = shownGain < 0 ? gain : shownGain;
        shownGain = gain;
        var ready = samples.Ready;
        for (var i = from; i < frames; i++)
        {
            // Cuts and pauses fade out over 10 ms, so that they don't click.
            fade = Math.Clamp(fade + (IsCut || IsPaused ? -FadePerFrame : FadePerFrame), 0, 1);
            if (fade == 0 && (IsCut || IsPaused))
                return !IsCut;

            var frame = (long)position;
            if (frame >= samples.Count)
            {
                (endedIn, endedAt) = (block, i);
                return false;
            }

            // Not decoded yet: it goes on as soon as it is.
            if (frame >= ready)
                break;

            shown += gainStep;
            var (left, right) = Between(frame, ready);
            output[i * 2] += left * shown * fade;
            output[i * 2 + 1] += right * shown * fade;
            position += pitch;
        }

        samples.Release((long)position);
        return true;
    }

    int StartIn(int frames, long block)
    {
        if (After != null)
        {
            if (After.endedIn < 0 && !After.IsCut)
                return frames;

            Delay = After.endedIn == block ? After.endedAt : 0;
            After = null;
        }

        var from = (int)Math.Min(Delay, frames);
        Delay -= from;
        return from;
    }

    (float Left, float Right) Between(long frame, long ready)
    {
        var part = (float)(position - frame);
        var first = samples[frame];
        if (part == 0 || frame + 1 >= ready)
            return first;

        var second = samples[frame + 1];
        return (first.Left + (second.Left - first.Left) * part, first.Right + (second.Right - first.Right) * part);
    }
}
