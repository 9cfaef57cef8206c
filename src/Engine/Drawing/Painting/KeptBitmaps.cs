using System.Numerics;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// All that has been painted, within a limit of memory: what was not needed for longest goes first. What the current
/// picture needs always stays.
/// </summary>
sealed class KeptBitmaps : IDisposable
{
    const int PicturesBetweenClearings = 120;

    readonly Dictionary<Key, KeptBitmap> kept = [];
    readonly Dictionary<Key, BitmapPainter> ordered = [];
    long picture;
    long bytes;

    /// <summary>In bytes.</summary>
    public long Limit { get; set; } = 64L << 20;

    public void BeginPicture() => picture++;

    public KeptBitmap? Find(in DrawItem item, Vector2 scale)
    {
        if (kept.GetValueOrDefault(KeyOf(item, scale)) is not { } found)
            return null;

        Use(found);
        return found;
    }

    public void Use(KeptBitmap bitmap)
    {
        bitmap.LastUse = picture;
        bitmap.IsOutdated = false;
    }

    /// <summary>Has the item painted by the next <see cref="PaintOrdered"/>.</summary>
    public void Order(in DrawItem item, Vector2 scale)
    {
        var key = KeyOf(item, scale);
        if (ordered.ContainsKey(key))
            return;

        try
        {
            ordered[key] = new BitmapPainter(item.Visual, item.Size, scale);
        }
        catch (Exception error)
        {
            item.Visual.ReportFailure(error);
            Keep(key, KeptBitmap.Empty(scale));
        }
    }

    /// <summary>Paints all orders at once, on all processors: a new screen is made of many.</summary>
    public void PaintOrdered()
    {
        if (ordered.Count == 0)
            return;

        // The largest first, so that none is left alone at the end.
        BitmapPainter[] painters = [.. ordered.Values];
        Array.Sort(painters, static (a, b) => b.Area.CompareTo(a.Area));
        var taken = -1;
        if (painters.Length == 1)
            PaintUntilAllAreTaken();
        else
            Parallel.Invoke([.. Enumerable.Repeat(PaintUntilAllAreTaken, Environment.ProcessorCount)]);

        foreach (var (key, painter) in ordered)
        {
            Keep(key, painter.Painted!);
            painter.Dispose();
        }

        ordered.Clear();

        void PaintUntilAllAreTaken()
        {
            for (int at; (at = Interlocked.Increment(ref taken)) < painters.Length;)
                painters[at].Paint();
        }
    }

    /// <summary>The bitmap of a visual that looks different now. One that others share stays.</summary>
    public void Forget(in DrawItem outdated)
    {
        if (outdated.Visual.SharedLook == null && kept.Remove(KeyOf(outdated, outdated.Kept!.Scale), out var bitmap))
            Drop(bitmap);
    }

    public void EndPicture()
    {
        // Texts that count or scroll by would otherwise fill the memory up to its limit.
        if (picture % PicturesBetweenClearings == 0)
            DropOutdated();
        if (bytes <= Limit)
            return;

        foreach (var (key, bitmap) in kept.Where(entry => entry.Value.LastUse < picture).OrderBy(entry => entry.Value.LastUse).ToArray())
        {
            kept.Remove(key);
            Drop(bitmap);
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

    void DropOutdated()
    {
        foreach (var (key, bitmap) in kept)
        {
            if (!bitmap.IsOutdated || bitmap.LastUse > picture - PicturesBetweenClearings)
                continue;

            kept.Remove(key);
            Drop(bitmap);
        }
    }

    static Key KeyOf(in DrawItem item, Vector2 scale) =>
        item.Visual.SharedLook is { } look ? new Key(look, 0, item.Size, scale) : new Key(item.Visual, item.Version, item.Size, scale);

    void Keep(Key key, KeptBitmap bitmap)
    {
        Use(bitmap);
        bytes += bitmap.Bytes;
        kept[key] = bitmap;
    }

    void Drop(KeptBitmap bitmap)
    {
        bytes -= bitmap.Bytes;
        bitmap.Dispose();
    }

    sealed record Key(object Look, int Version, SKSize Size, Vector2 Scale);
}
