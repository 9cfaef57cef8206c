using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// A surface that always shows the last list of visuals. A new list is compared with it, and only the regions that
/// differ are drawn.
/// </summary>
sealed class Layer(KeptBitmaps bitmaps) : IDisposable
{
    // In pixels. Smaller parts are drawn sooner than left out.
    const long LeastCover = 16_000;

    readonly Dictionary<Visual, int> places = [];
    readonly List<SKRectI> covers = [];
    readonly Damage damage = new();
    List<DrawItem> shown = [];
    List<DrawItem> next = [];
    SKImage? backdrop;
    bool isAllNew;
    bool isMoving;

    public SKSurface? Surface { get; private set; }

    /// <summary>What the last drawing has changed.</summary>
    public Damage Damage => damage;

    /// <summary>Nothing would change if the same list were drawn again.</summary>
    public bool IsSettled { get; private set; }

    /// <summary>Lies behind all visuals and fills the surface.</summary>
    public void SetBackdrop(SKImage? image)
    {
        if (ReferenceEquals(image, backdrop))
            return;

        backdrop = image;
        DrawAllAnew();
    }

    public void Resize(SKSizeI size, Func<SKImageInfo, SKSurface> make)
    {
        if (Surface is { } old && old.Canvas.DeviceClipBounds.Size == size)
            return;

        Surface?.Dispose();
        Surface = make(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        DrawAllAnew();
    }

    /// <param name="patient">Everything is sharp at once, however long it takes.</param>
    public void Draw(ReadOnlySpan<DrawGroup> groups, float scale, bool patient)
    {
        var canvas = Surface!.Canvas;
        var all = canvas.DeviceClipBounds;
        var choice = new BitmapChoice(bitmaps, scale, patient);
        isMoving = false;
        damage.Clear();
        if (isAllNew)
            damage.Add(all);
        isAllNew = false;
        next.Clear();
        foreach (var group in groups)
        {
            foreach (ref var item in CollectionsMarshal.AsSpan(group.Items))
            {
                try
                {
                    Prepare(item, all, choice);
                }
                catch (Exception error)
                {
                    item.Visual.ReportFailure(error);
                }
            }
        }

        IsSettled = !isMoving && choice.IsSharp;
        bitmaps.PaintOrdered();
        Place(all);
        FindDamage();
        (shown, next) = (next, shown);
        Remember();
        foreach (var part in damage.Parts)
            Draw(canvas, part);
    }

    public void Dispose() => Surface?.Dispose();

    /// <summary>The next list counts as new everywhere.</summary>
    public void DrawAllAnew() => isAllNew = true;

    /// <summary>Takes what can be seen into the next list, and orders the bitmaps that are missing for it.</summary>
    void Prepare(DrawItem item, SKRectI all, BitmapChoice choice)
    {
        if (!item.IsSeen)
            return;

        // What is turned has scales that differ by a rounding from one place to the next.
        var scale = item.ToWindow.Scale();
        scale = new Vector2(MathF.Round(scale.X * 4096) / 4096, MathF.Round(scale.Y * 4096) / 4096);
        if (scale.X <= 0 || scale.Y <= 0)
            return;

        var reach = item.Visual.PaintedArea(item.Size).MappedBy(item.ToWindow).Outward();
        item.Bounds = SKRectI.Intersect(reach, item.Clip == null ? all : SKRectI.Intersect(all, item.Clip.Bounds.Outward()));
        if (item.Bounds.IsEmpty)
            return;

        var last = places.TryGetValue(item.Visual, out var place) ? shown[place] : default;
        item.Follow(last);
        isMoving |= item.IsMoving;
        if (!item.Visual.IsPaintedAnew && reach.Area() <= 4 * all.Area())
            choice.Make(ref item, last, scale);
        next.Add(item);
    }

    /// <summary>Now that all bitmaps are there, each visual's own pixels are known.</summary>
    void Place(SKRectI all)
    {
        var count = 0;
        foreach (var each in CollectionsMarshal.AsSpan(next))
        {
            var item = each;
            if (item.OrderedScale != default)
                item.Kept = bitmaps.Find(item, item.OrderedScale);
            item.OrderedScale = default;
            item.Visual.LastShown = item.Kept;
            if (item.Kept != null)
            {
                var bounds = item.Kept.Image == null ? SKRectI.Empty
                    : item.IsAligned ? item.AlignedBounds
                    : SKRect.Inflate(item.Kept.Area.MappedBy(item.ToWindow), 1, 1).Outward();
                var clip = item.Clip == null ? all : SKRectI.Intersect(all, item.Clip.Bounds.Outward());
                item.Bounds = SKRectI.Intersect(bounds, clip);
                item.Cover = item.FindCover();
            }

            if (!item.Bounds.IsEmpty)
                next[count++] = item;
        }

        next.RemoveRange(count, next.Count - count);
    }

    void FindDamage()
    {
        var reached = -1;
        foreach (ref var item in CollectionsMarshal.AsSpan(next))
        {
            if (!places.Remove(item.Visual, out var place))
            {
                damage.Add(item.Bounds);
                continue;
            }

            // Of two visuals that changed places, at least one comes here before what was in front of it.
            var last = shown[place];
            if (place < reached || !item.LooksLike(last))
            {
                damage.Add(last.Bounds);
                damage.Add(item.Bounds);
            }

            reached = Math.Max(reached, place);
        }

        foreach (var place in places.Values)
            damage.Add(shown[place].Bounds);
    }

    void Remember()
    {
        places.Clear();
        for (var i = 0; i < shown.Count; i++)
            places[shown[i].Visual] = i;
    }

    void Draw(SKCanvas canvas, SKRectI part)
    {
        var all = canvas.DeviceClipBounds;
        canvas.Save();
        canvas.ClipRect(part);
        var first = FindFirst(part);
        if (first < 0)
        {
            canvas.Clear(SKColors.Black);
            if (backdrop != null)
                canvas.DrawImage(backdrop, all, Samplings.Smooth);
        }

        var clips = new ClipStack(canvas, shown, part);
        for (var i = Math.Max(0, first); i < shown.Count; i++)
        {
            var item = shown[i];
            var seen = SKRectI.Intersect(item.Bounds, part);
            if (seen.IsEmpty || item.Hidden.Contains(seen))
                continue;

            clips.Enter(i);
            item.Colour = item.Colour.Faded(clips.Opacity);

            // A graphics card draws everything sooner than it leaves a part out, and so does whoever draws through round corners.
            var leavesOut = !item.Hidden.IsEmpty && Surface!.Context == null && (item.Clip?.IsRectangle ?? true);
            if (leavesOut)
            {
                canvas.Save();
                canvas.ClipRect(item.Hidden, SKClipOperation.Difference);
            }

            ItemPainter.Draw(canvas, item);
            if (leavesOut)
                canvas.Restore();
        }

        clips.LeaveAll();
        canvas.Restore();
    }

    /// <summary>Finds the frontmost visual that hides all behind it, or -1, and what of those in front of it is hidden.</summary>
    int FindFirst(SKRectI part)
    {
        covers.Clear();
        for (var i = shown.Count - 1; i >= 0; i--)
        {
            ref var item = ref CollectionsMarshal.AsSpan(shown)[i];
            item.Hidden = FindHidden(SKRectI.Intersect(item.Bounds, part));
            var cover = SKRectI.Intersect(item.Cover, part);
            if (cover == part)
                return i;
            if (cover.Area() >= LeastCover)
                covers.Add(cover);
        }

        return -1;
    }

    /// <summary>The largest piece that lies behind a single cover.</summary>
    SKRectI FindHidden(SKRectI seen)
    {
        var largest = SKRectI.Empty;
        foreach (var cover in covers)
        {
            var hidden = SKRectI.Intersect(cover, seen);
            if (hidden.Area() >= Math.Max(LeastCover, largest.Area() + 1))
                largest = hidden;
        }

        return largest;
    }
}
