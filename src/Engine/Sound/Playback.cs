namespace Kelvo.Engine.Sound;

/// <summary>
/// One run of a clip. How far it is and whether it is over is told by the game's clock alone, so that it is the same
/// without a sound device and in a game that runs faster than real time; the voice is what can be heard of it.
/// </summary>
sealed class Playback(Clock clock, SoundClip clip, double startsAt, float pitch, bool loops, Voice? voice)
{
    double? pausedAt;
    double startsAt = startsAt;

    public SoundClip Clip => clip;

    public Voice? Voice => voice;

    /// <summary>How loud it is beside its source's volume.</summary>
    public float Volume { get; init; } = 1;

    /// <summary>Seconds of the clip, of all repetitions together; below 0 before a delayed start.</summary>
    public double Position => ((pausedAt ?? clock.UnscaledSeconds) - startsAt) * pitch;

    public bool IsPaused => pausedAt != null;

    public bool IsOver => SecondsSinceEnd >= 0;

    public double SecondsSinceEnd => loops ? double.NegativeInfinity : Position - clip.Seconds;

    public bool IsPlaying => !IsPaused && !IsOver;

    public void SetGain(float sourceVolume)
    {
        if (voice != null)
            voice.Gain = sourceVolume * Volume;
    }

    public void Pause()
    {
        if (IsPaused || IsOver)
            return;

        pausedAt = clock.UnscaledSeconds;
        if (voice != null)
            voice.IsPaused = true;
    }

    public void Resume()
    {
        if (pausedAt is not { } since)
            return;

        startsAt += clock.UnscaledSeconds - since;
        pausedAt = null;
        if (voice != null)
            voice.IsPaused = false;
    }

    public void Cut()
    {
        if (voice != null && !IsOver)
            voice.IsCut = true;
    }
}
