using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Kelvo.Engine.Sound;

/// <summary>Sound as other programs write it: plain samples of 16 bits behind a header.</summary>
static class WaveFile
{
    const int StartOfChunks = 12;
    const int ChunkHeader = 8;

    /// <exception cref="InvalidDataException">It is something else.</exception>
    public static SoundClip Read(ReadOnlySpan<byte> file)
    {
        var rate = 0;
        for (var at = StartOfChunks; file.StartsWith("RIFF"u8) && at + ChunkHeader <= file.Length;)
        {
            var rest = file[(at + ChunkHeader)..];

            // Who writes while still speaking can't know the length, and puts any number there.
            var length = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 4)..]), (uint)rest.Length);
            if (file[at..].StartsWith("fmt "u8) && length >= 16)
                rate = ReadRate(rest);
            else if (file[at..].StartsWith("data"u8) && rate > 0)
                return new SoundClip("speech", MemoryMarshal.Cast<byte, short>(rest[..length]), rate);

            // Chunks begin at even places.
            at += ChunkHeader + length + length % 2;
        }

        throw new InvalidDataException("what a voice has said is no sound that can be played");
    }

    static int ReadRate(ReadOnlySpan<byte> format)
    {
        var (channels, bits) = (BinaryPrimitives.ReadUInt16LittleEndian(format[2..]), BinaryPrimitives.ReadUInt16LittleEndian(format[14..]));
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        return channels == 1 && bits == 16 && rate is >= 8_000 and <= Mixer.Rate ? rate : 0;
    }
}
