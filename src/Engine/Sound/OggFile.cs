using System.Buffers.Binary;

namespace Kelvo.Engine.Sound;

/// <summary>What an Ogg file says about itself, found without decoding any of it.</summary>
readonly record struct OggFile(int Channels, int Rate, long Frames)
{
    const int LongestPage = 65_307;

    static ReadOnlySpan<byte> PageStart => "OggS"u8;

    /// <exception cref="InvalidDataException">It is no Ogg file with Vorbis sound.</exception>
    public static OggFile Read(string path)
    {
        using var file = File.OpenRead(path);
        Span<byte> start = stackalloc byte[64];
        file.ReadAtLeast(start, start.Length, throwOnEndOfStream: false);
        var format = start.IndexOf("\x01vorbis"u8);
        if (!start.StartsWith(PageStart) || format < 0 || format > 40)
            throw new InvalidDataException("it is no Ogg Vorbis file");

        return new OggFile(start[format + 11], BinaryPrimitives.ReadInt32LittleEndian(start[(format + 12)..]), FramesOf(file));
    }

    // Each page says how many frames the sound has up to its end.
    static long FramesOf(FileStream file)
    {
        var end = new byte[Math.Min(file.Length, LongestPage)];
        file.Seek(-end.Length, SeekOrigin.End);
        file.ReadExactly(end);
        var page = end.AsSpan().LastIndexOf(PageStart);
        return page < 0 ? throw new InvalidDataException("it has no end") : BinaryPrimitives.ReadInt64LittleEndian(end.AsSpan(page + 6));
    }
}
