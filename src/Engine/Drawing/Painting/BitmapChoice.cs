using System.Numerics;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// Finds or orders the bitmap for each visual of one picture. What moves or grows is shown with the bitmap that is
/// there; at rest it becomes sharp.
/// </summary>
/// <param name="pixelsPerUnit">The scale of what is neither enlarged nor reduced.</param>
/// <param name="isPatient">Everything is sharp at once, however long it takes.</param>
sealed class BitmapChoice(KeptBitmaps bitmaps, float pixelsPerUnit, bool isPatient)
{
    // No more pixels than these are painted at a time for what is merely a little unsharp, so that a resized window or a
    // list that comes to rest never stalls.
    const long PixelsToSharpen = 250_000;

    readonly Vector2 full = new(pixelsPerUnit);
    long sharpened;

    /// <summary>No bitmap was chosen that could be sharper.</summary>
    public bool IsSharp { get; private set; } = true;

    /// <param name="last">The same visual in the previous picture.</param>
    public void Make(ref DrawItem item, in DrawItem last, Vector2 scale)
    {
        if (last.Kept is { IsDropped: false } old)
        {
            if (last.Version != item.Version || last.Size != item.Size)
                bitmaps.Forget(last);
            else if (old.Scale == scale || MayStay(old, item, scale))
                item.Kept = Use(old, scale);
        }

        item.Kept ??= bitmaps.Find(item, scale);
        if (item.Kept != null)
            return;

        // What appears small is mostly about to grow to its full size; should it stay small, it is sharpened at rest.
        if (last.Visual == null && !isPatient && scale.X < full.X && IsNear(full, scale))
        {
            IsSharp = false;
            scale = full;
            item.Kept = bitmaps.Find(item, scale);
        }

        if (item.Kept == null)
        {
            item.OrderedScale = scale;
            bitmaps.Order(item, scale);
        }
    }

    static bool IsNear(Vector2 kept, Vector2 wanted) =>
        wanted.X < kept.X * 1.3f && wanted.Y < kept.Y * 1.3f && wanted.X > kept.X * .4f && wanted.Y > kept.Y * .4f;

    KeptBitmap Use(KeptBitmap bitmap, Vector2 scale)
    {
        IsSharp &= bitmap.Scale == scale;
        bitmaps.Use(bitmap);
        return bitmap;
    }

    bool MayStay(KeptBitmap old, in DrawItem item, Vector2 scale)
    {
        if (!IsNear(old.Scale, scale))
            return false;
        if (item.IsMoving)
            return true;

        var isTooMuch = !isPatient && sharpened >= PixelsToSharpen;
        sharpened += item.Bounds.Area();
        return isTooMuch;
    }
}
