namespace Kelvo.Engine.Sound;

/// <summary>
/// Plays one clip, and any number of others once on top of it. All of it ends with the activity of its node.
/// </summary>
public sealed class SoundSource : Component
{
    readonly List<Playback> once = [];
    Playback? main;
    Playback? before;
    SoundClip? clip;
    float volume = 1;

    /// <summary>What <see cref="Play"/> plays. Another clip ends the one that plays.</summary>
    public SoundClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value)
                return;

            EndMain();
            clip = value;
        }
    }

    /// <summary>0 to 1, for everything that this source plays.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            main?.SetGain(volume);
            foreach (var playback in once)
                playback.SetGain(volume);
        }
    }

    /// <summary>2 is an octave higher and twice as fast. It holds for what is played from now on.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>Whether the clip starts again at its end, without a gap. It holds from the next <see cref="Play"/> on.</summary>
    public bool Loops { get; set; }

    /// <summary>True from the very call that plays something until all of it has ended; false while paused.</summary>
    public bool IsPlaying => main is { IsPlaying: true } || once.Exists(playback => playback.IsPlaying);

    /// <summary>Seconds from the clip's start.</summary>
    public float Position
    {
        get => main == null || clip == null ? 0 : (float)(Math.Max(main.Position, 0) % clip.Seconds);
        set
        {
            if (main is not { IsOver: false })
                return;

            var wasPaused = main.IsPaused;
            EndMain();
            main = Start(clip!, from: value);
            if (wasPaused)
                main.Pause();
        }
    }

    /// <summary>Plays the clip from its start, after some seconds if need be. It joins on the sample what has just ended here.</summary>
    public void Play(float delay = 0)
    {
        if (clip == null || !IsActiveAndEnabled)
            return;

        EndMain();
        main = Start(clip, delay, before);
    }

    /// <summary>Plays a clip once on top of everything else.</summary>
    public void PlayOnce(SoundClip sound, float volume = 1)
    {
        if (!IsActiveAndEnabled)
            return;

        once.RemoveAll(playback => playback.IsOver);
        var playback = World.Sounds.Start(sound, Pitch, loops: false, volume);
        playback.SetGain(this.volume);
        once.Add(playback);
    }

    /// <summary>Ends everything that this source plays.</summary>
    public void Stop()
    {
        EndMain();
        foreach (var playback in once)
            playback.Cut();
        once.Clear();
    }

    public void Pause()
    {
        main?.Pause();
        foreach (var playback in once)
            playback.Pause();
    }

    public void Resume()
    {
        main?.Resume();
        foreach (var playback in once)
            playback.Resume();
    }

    protected internal override void OnDisabled() => Stop();

    Playback Start(SoundClip sound, float delay = 0, Playback? before = null, float from = 0)
    {
        var playback = World.Sounds.Start(sound, Pitch, Loops, 1, delay, from, before);
        playback.SetGain(volume);
        return playback;
    }

    void EndMain()
    {
        main?.Cut();
        before = main ?? before;
        main = null;
    }
}
