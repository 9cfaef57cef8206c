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
    // Bitmaps that are merely a little unsharp may wait: no more pixels than these are painted for them at a time, so that
    // a resized window or a list that comes to rest never stalls.
    const long PixelsToSharpen = 250_000;

    readonly Dictionary<Visual, int> places = [];
    readonly Damage damage = new();
    List<DrawItem> shown = [];
    List<DrawItem> next = [];
    SKImage? backdrop;
    long sharpened;
    bool isPatient;
    float pixelsPerUnit;
    bool isAllNew;

    public SKSurface? Surface { get; private set; }

    /// <summary>What the last <see cref="Draw"/> has changed.</summary>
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
        pixelsPerUnit = scale;
        isPatient = patient;
        sharpened = 0;
        IsSettled = true;
        damage.Clear();
        if (isAllNew)
            damage.Add(all);
        isAllNew = false;
        next.Clear();
        foreach (var group in groups)
        {
            foreach (ref var item in CollectionsMarshal.AsSpan(group.Items))
                Prepare(item, all);
        }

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
    void Prepare(DrawItem item, SKRectI all)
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
        item.IsMoving = last.Visual != null && last.ToWindow != item.ToWindow;
        IsSettled &= !item.IsMoving;
        if (!item.Visual.IsPaintedAnew && reach.Area() <= 4 * all.Area())
            FindBitmap(ref item, last, scale);
        next.Add(item);
    }

    void FindBitmap(ref DrawItem item, in DrawItem last, Vector2 scale)
    {
        if (last.Kept is { IsDropped: false } old)
        {
            var isSharp = old.Scale == scale;
            if (last.Version != item.Version || last.Size != item.Size)
            {
                bitmaps.Forget(last);
            }
            else if (isSharp || (IsNear(old.Scale, scale) && (item.IsMoving || !MaySharpen(item))))
            {
                IsSettled &= isSharp;
                bitmaps.Use(old);
                item.Kept = old;
                return;
            }
        }

        item.Kept = bitmaps.Find(item, scale);
        if (item.Kept != null)
            return;

        // What appears small is mostly about to grow to its full size; should it stay small, it is sharpened at rest.
        var full = new Vector2(pixelsPerUnit);
        if (last.Visual == null && !isPatient && scale != full && IsNear(full, scale) && scale.X < full.X)
        {
            IsSettled = false;
            scale = full;
            item.Kept = bitmaps.Find(item, scale);
        }

        if (item.Kept == null)
        {
            item.OrderedScale = scale;
            bitmaps.Order(item, scale);
        }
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
            if (item.Kept != null)
            {
                var bounds = item.Kept.Image == null ? SKRectI.Empty
                    : IsAligned(item) ? Aligned(item)
                    : SKRect.Inflate(item.Kept.Area.MappedBy(item.ToWindow), 1, 1).Outward();
                var clip = item.Clip == null ? all : SKRectI.Intersect(all, item.Clip.Bounds.Outward());
                item.Bounds = SKRectI.Intersect(bounds, clip);
            }

            if (!item.Bounds.IsEmpty)
                next[count++] = item;
        }

        next.RemoveRange(count, next.Count - count);
    }

    bool MaySharpen(in DrawItem item)
    {
        var may = isPatient || sharpened < PixelsToSharpen;
        sharpened += item.Bounds.Area();
        return may;
    }

    static bool IsNear(Vector2 kept, Vector2 wanted) =>
        wanted.X < kept.X * 1.3f && wanted.Y < kept.Y * 1.3f && wanted.X > kept.X * .4f && wanted.Y > kept.Y * .4f;

    /// <summary>Its bitmap can be copied pixel by pixel.</summary>
    static bool IsAligned(in DrawItem item) =>
        !item.IsMoving && item.ToWindow.IsUpright()
        && MathF.Abs(item.Kept!.Scale.X - item.ToWindow.M11) < 1e-3f && MathF.Abs(item.Kept.Scale.Y - item.ToWindow.M22) < 1e-3f;

    static SKRectI Aligned(in DrawItem item) => SKRectI.Create(
        (int)MathF.Round(item.ToWindow.M31) + item.Kept!.Corner.X, (int)MathF.Round(item.ToWindow.M32) + item.Kept.Corner.Y,
        item.Kept.Image!.Width, item.Kept.Image.Height);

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
        canvas.Save();
        canvas.ClipRect(part);
        var first = FindCover(part);
        if (first == 0)
        {
            canvas.Clear(SKColors.Black);
            if (backdrop != null)
                canvas.DrawImage(backdrop, canvas.DeviceClipBounds, Samplings.Smooth);
        }

        var clips = new ClipStack(canvas);
        for (var i = first; i < shown.Count; i++)
        {
            var item = shown[i];
            if (!item.Bounds.IntersectsWith(part))
                continue;

            clips.Enter(item.Clip);
            Draw(canvas, item);
        }

        clips.Enter(null);
        canvas.Restore();
    }

    /// <summary>The frontmost visual that hides all behind it.</summary>
    int FindCover(SKRectI part)
    {
        for (var i = shown.Count - 1; i > 0; i--)
        {
            var item = shown[i];
            if (item.Kept is { IsOpaque: true } && item.Colour.Alpha == 255 && item.Fill.IsWhole && item.Bounds.Contains(part)
                && (item.Clip?.HasHardEdgesOnly ?? true) && IsAligned(item))
            {
                return i;
            }
        }

        return 0;
    }

    static void Draw(SKCanvas canvas, in DrawItem item)
    {
        var isTinted = item.Colour.WithAlpha(255) != SKColors.White;
        using var tint = isTinted ? SKColorFilter.CreateBlendMode(item.Colour.WithAlpha(255), SKBlendMode.Modulate) : null;
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(item.Colour.Alpha), ColorFilter = tint };
        if (item.Kept != null && item.Fill.IsWhole && IsAligned(item))
        {
            var place = Aligned(item);
            canvas.DrawImage(item.Kept.Image, place.Left, place.Top, SKSamplingOptions.Default, paint);
            return;
        }

        // Between pixels, or turned, the edges of the bitmap are seen.
        paint.IsAntialias = true;
        canvas.Save();
        canvas.Concat(item.ToWindow.ToSkia());
        if (!item.Fill.IsWhole)
            item.Fill.Clip(canvas, item.Size, item.Visual.Overhang);
        if (item.Kept != null)
            canvas.DrawImage(item.Kept.Image, item.Kept.Area, Samplings.Smooth, paint);
        else
            PaintAnew(canvas, item, isTinted ? paint : null);
        canvas.Restore();
    }

    static void PaintAnew(SKCanvas canvas, in DrawItem item, SKPaint? paint)
    {
        var needsLayer = paint != null || item.Colour.Alpha < 255;
        if (needsLayer)
            canvas.SaveLayer(paint ?? new SKPaint { Color = SKColors.White.WithAlpha(item.Colour.Alpha) });
        item.Visual.Paint(canvas, item.Size);
        if (needsLayer)
            canvas.Restore();
    }
}
