namespace Kelvo.Engine.Sound;

/// <summary>All sounds of a world: finds clips and hands what is played to the mixer, if there is something to hear it with.</summary>
public sealed class Sounds
{
    /// <summary>
    /// Streamed sounds are heard so much later than the game counts them. Whatever the game starts when it sees that one has
    /// ended is ready in time to follow on the very next sample.
    /// </summary>
    const double Lead = .08;

    const string Folder = "Sounds/";

    readonly World world;
    readonly Dictionary<string, SoundClip?> clips = new(StringComparer.OrdinalIgnoreCase);
    readonly Lazy<Mixer?> mixer;
    SoundOutput? output;

    internal Sounds(World world)
    {
        this.world = world;
        mixer = new Lazy<Mixer?>(Open);
        world.Files.Assets.Add(Get);
        world.Files.Readers.Add(Folder, ".ogg", address => Find(address[Folder.Length..]));
    }

    /// <summary>How much louder all sounds together are than their own volumes make them; set before the first one.</summary>
    public float Gain { get; set; } = 1;

    /// <summary>Holds everything while the game stands still.</summary>
    internal void Pause(bool paused)
    {
        if (mixer is { IsValueCreated: true, Value: { } heard })
            heard.IsPaused = paused;
    }

    /// <summary>The world ends: nothing is heard any more.</summary>
    internal void Close() => output?.Dispose();

    /// <summary>The clip at an address below Assets/Sounds, in capitals or small letters; none if there is none.</summary>
    public SoundClip? Find(string address)
    {
        if (!clips.TryGetValue(address, out var clip))
            clips[address] = clip = Load(address);
        return clip;
    }

    /// <summary>The same for whoever counts on it: a missing clip gives one error line.</summary>
    SoundClip? Get(string address)
    {
        var clip = Find(address);
        if (clip == null)
            world.Files.Assets.Report<SoundClip>(address, $"there is no sound \"{address}\"", "it stays silent");
        return clip;
    }

    internal Playback Start(SoundClip clip, float pitch, bool loops, float volume, float delay = 0, float from = 0, Playback? before = null)
    {
        var startsAt = world.Clock.UnscaledSeconds + delay - from / pitch;
        return new Playback(world.Clock, clip, startsAt, pitch, loops, MakeVoice(clip, pitch, loops, delay, from, before)) { Volume = volume };
    }

    Voice? MakeVoice(SoundClip clip, float pitch, bool loops, float delay, float from, Playback? before)
    {
        if (mixer.Value is not { } heard)
            return null;

        var start = (long)(from * Mixer.Rate) % clip.Frames;
        var voice = new Voice(clip.IsStreamed ? new StreamedSamples(clip, start, loops) : new KeptSamples(clip, start, loops), pitch)
        {
            // A loop begins in the fading sound of its own end.
            FadesIn = loops || start > 0,
            After = delay == 0 && before is { IsPaused: false, SecondsSinceEnd: >= 0 and < Lead } ? before.Voice : null,
            Delay = (long)((delay + (clip.IsStreamed ? Lead : 0)) * Mixer.Rate),
        };
        heard.Play(voice);
        return voice;
    }

    // Opened with the first sound, since it takes a moment that the first picture should not wait for.
    Mixer? Open()
    {
        output = world.Host.OpenSound();
        if (output == null)
            return null;

        var opened = new Mixer(world.Log.Error) { Gain = Gain };
        foreach (var clip in clips.Values.OfType<SoundClip>())
            opened.Keep(clip);
        output.Start(opened);
        return opened;
    }

    SoundClip? Load(string address)
    {
        if (world.Assets.Find(Folder + address, ".ogg") is not { } file)
            return null;

        try
        {
            var clip = new SoundClip(address, file);
            if (mixer is { IsValueCreated: true, Value: { } heard })
                heard.Keep(clip);
            return clip;
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            world.Log.Error($"Assets/Sounds/{address}.ogg: {error.Message}; it stays silent");
            return null;
        }
    }
}
