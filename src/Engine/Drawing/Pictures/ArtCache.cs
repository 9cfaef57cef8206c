using System.Security.Cryptography;
using System.Text;
using Kelvo.Engine.Files;
using SkiaSharp;

namespace Kelvo.Engine.Drawing.Pictures;

/// <summary>
/// Drawings as the drawing library itself stores them. Understanding an SVG file takes a start of the program most of
/// its time; from the second start on that is saved.
/// </summary>
/// <param name="folder">None: nothing is stored.</param>
sealed class ArtCache(string? folder)
{
    static readonly string version = typeof(SKPicture).Assembly.GetName().Version + " 3";

    readonly Dictionary<string, byte[]> contents = [];

    /// <param name="read">Understands the file itself, when that is needed.</param>
    public Art? Read(string path, string id, Func<string, string, Art?> read)
    {
        if (folder == null)
            return read(path, id);

        var place = Path.Combine(folder, NameOf(path, id));
        if (Load(place) is { } known)
            return known;

        var art = read(path, id);
        if (art != null)
            Store(place, art);
        return art;
    }

    /// <summary>Changed art has another name, so nothing outdated can be found.</summary>
    string NameOf(string path, string id)
    {
        if (!contents.TryGetValue(path, out var content))
            contents[path] = content = SHA256.HashData(File.ReadAllBytes(path));
        return Convert.ToHexString(SHA256.HashData([.. content, .. Encoding.UTF8.GetBytes(id + "\n" + version)]))[..32];
    }

    static Art? Load(string place)
    {
        try
        {
            if (!File.Exists(place))
                return null;

            using var reader = new BinaryReader(File.OpenRead(place));
            var frame = ReadRect(reader);
            var page = ReadRect(reader);
            using var data = SKData.CreateCopy(reader.ReadBytes((int)(reader.BaseStream.Length - reader.BaseStream.Position)));
            return SKPicture.Deserialize(data) is { } orders ? new Art(orders, frame, page) : null;
        }
        catch (IOException)
        {
            return null;
        }
    }

    static void Store(string place, Art art)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        Write(writer, art.Frame);
        Write(writer, art.Page);
        using var data = art.Orders.Serialize();
        writer.Write(data.AsSpan());
        try
        {
            SafeFile.Write(place, bytes.ToArray(), durable: false);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The next start is as slow as this one; nothing else is lost.
        }
    }

    static SKRect ReadRect(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    static void Write(BinaryWriter writer, SKRect rect)
    {
        writer.Write(rect.Left);
        writer.Write(rect.Top);
        writer.Write(rect.Right);
        writer.Write(rect.Bottom);
    }
}
