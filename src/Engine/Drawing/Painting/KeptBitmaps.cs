using System.Numerics;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// All that has been painted, within a limit of memory: what was not needed for longest goes first. What the current
/// picture needs always stays.
/// </summary>
sealed class KeptBitmaps(Log log) : IDisposable
{
    readonly Dictionary<Key, KeptBitmap> kept = [];
    long picture;
    long bytes;

    /// <summary>In bytes.</summary>
    public long Limit { get; set; } = 128L << 20;

    public int Count => kept.Count;

    public void BeginPicture() => picture++;

    public KeptBitmap? Find(in DrawItem item, Vector2 scale)
    {
        if (kept.GetValueOrDefault(KeyOf(item, scale)) is not { } found)
            return null;

        found.LastUse = picture;
        return found;
    }

    public void Touch(KeptBitmap bitmap) => bitmap.LastUse = picture;

    public KeptBitmap Paint(in DrawItem item, Vector2 scale)
    {
        KeptBitmap painted;
        try
        {
            painted = BitmapPainter.Paint(item.Visual, item.Size, scale);
        }
        catch (Exception error)
        {
            log.Error($"{item.Visual.Node.Path}: {item.Visual.GetType().Name} cannot be painted: {error}");
            painted = new KeptBitmap(null, default, scale);
        }

        painted.LastUse = picture;
        bytes += painted.Bytes;
        kept[KeyOf(item, scale)] = painted;
        return painted;
    }

    public void EndPicture()
    {
        if (bytes <= Limit)
            return;

        foreach (var (key, bitmap) in kept.Where(entry => entry.Value.LastUse < picture).OrderBy(entry => entry.Value.LastUse).ToArray())
        {
            kept.Remove(key);
            bytes -= bitmap.Bytes;
            bitmap.Dispose();
            if (bytes <= Limit)
                return;
        }
    }

    public void Dispose()
    {
        foreach (var bitmap in kept.Values)
            bitmap.Dispose();
        kept.Clear();
        bytes = 0;
    }

    static Key KeyOf(in DrawItem item, Vector2 scale) =>
        item.Visual.SharedLook is { } look ? new Key(look, 0, item.Size, scale) : new Key(item.Visual, item.Version, item.Size, scale);

    readonly record struct Key(object Look, int Version, SKSize Size, Vector2 Scale);
}
