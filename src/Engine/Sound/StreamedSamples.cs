using NVorbis;

namespace Kelvo.Engine.Sound;

/// <summary>
/// A clip that is decoded while it plays, a little ahead. One thread fills it, another reads it; they share nothing but
/// two counters.
/// </summary>
sealed class StreamedSamples(SoundClip clip, long start, bool loops) : Samples
{
    const int Room = 65_536;

    readonly float[] ring = new float[Room * 2];
    readonly float[] part = new float[8192];
    long count = loops ? long.MaxValue : clip.Frames - start;
    VorbisReader? reader;
    long position = start;
    long ready;
    long released;
    bool isOver;

    public override long Count => Volatile.Read(ref count);

    public override long Ready => Volatile.Read(ref ready);

    public SoundClip Clip => clip;

    public bool IsOver => Volatile.Read(ref isOver);

    public override (float Left, float Right) this[long frame]
    {
        get
        {
            var at = (int)(frame % Room) * 2;
            return (ring[at], ring[at + 1]);
        }
    }

    public override void Release(long frame) => Volatile.Write(ref released, frame);

    /// <summary>Decodes as much as there is room for.</summary>
    public void Fill()
    {
        try
        {
            FillRoom();
        }
        catch
        {
            // Of a damaged file, what could be read is heard.
            Volatile.Write(ref count, ready);
            throw;
        }
    }

    /// <summary>It is played no longer.</summary>
    public void Finish() => Volatile.Write(ref isOver, true);

    public void Close() => reader?.Dispose();

    void FillRoom()
    {
        if (reader == null)
        {
            reader = clip.Open();
            if (position > 0)
                reader.SeekTo(position);
        }

        while (ready < count && ready - Volatile.Read(ref released) + part.Length / clip.Channels <= Room)
            Volatile.Write(ref ready, ready + Read());
    }

    // The last page of a file holds a few samples more than the sound has: a loop would stumble over them.
    int Read()
    {
        var left = clip.Frames - position;
        var frames = reader!.ReadSamples(part, 0, (int)Math.Min(part.Length, left * clip.Channels)) / clip.Channels;
        for (var i = 0; i < frames; i++)
        {
            var at = (int)((ready + i) % Room) * 2;
            ring[at] = part[i * clip.Channels];
            ring[at + 1] = part[i * clip.Channels + clip.Channels - 1];
        }

        if (frames == 0)
            throw new InvalidDataException("it ends too early");

        position += frames;
        if (position >= clip.Frames && loops)
        {
            reader.SeekTo(0);
            position = 0;
        }

        return frames;
    }
}
