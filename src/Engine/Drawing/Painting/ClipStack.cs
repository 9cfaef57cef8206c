using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// The masks and fading groups that a canvas is drawing through; neighbours that share them enter them once. A group whose
/// pictures overlap is drawn as one, or those behind would shine through those in front.
/// </summary>
/// <param name="items">All that may be drawn, from back to front.</param>
/// <param name="part">Nothing is drawn outside of it.</param>
sealed class ClipStack(SKCanvas canvas, List<DrawItem> items, SKRectI part)
{
    readonly Stack<(Clip Clip, float Opacity)> entered = new();

    /// <summary>What is drawn now has to fade by itself, because its groups are not drawn as one.</summary>
    public float Opacity => entered.TryPeek(out var current) ? current.Opacity : 1;

    /// <summary>Makes the canvas ready for one of the items.</summary>
    public void Enter(int item)
    {
        var clip = items[item].Clip;
        if (Equals(clip, Current))
            return;

        LeaveUntilWithin(clip);
        EnterFrom(clip, item);
    }

    public void LeaveAll() => LeaveUntilWithin(null);

    Clip? Current => entered.TryPeek(out var current) ? current.Clip : null;

    void LeaveUntilWithin(Clip? clip)
    {
        while (Current is { } current && !IsWithin(clip, current))
            entered.Pop().Clip.Leave(canvas);
    }

    void EnterFrom(Clip? clip, int item)
    {
        if (clip == null || Equals(clip, Current))
            return;

        EnterFrom(clip.Outer, item);
        var opacity = Opacity;
        if (clip is FadeClip fade)
            opacity = EnterFade(fade, item, opacity * fade.Opacity);
        else
            ((MaskClip)clip).Enter(canvas);
        entered.Push((clip, opacity));
    }

    /// <returns>How much is left to do for each picture of the group.</returns>
    float EnterFade(FadeClip fade, int first, float opacity)
    {
        var area = SKRectI.Empty;
        var overlaps = false;
        for (var i = first; i < items.Count && IsWithin(items[i].Clip, fade); i++)
        {
            var seen = SKRectI.Intersect(items[i].Bounds, part);
            if (seen.IsEmpty)
                continue;

            overlaps |= area.IntersectsWith(seen);
            area = area.IsEmpty ? seen : SKRectI.Union(area, seen);
        }

        if (overlaps)
        {
            FadeClip.EnterLayer(canvas, area, opacity);
            return 1;
        }

        canvas.Save();
        return opacity;
    }

    static bool IsWithin(Clip? clip, Clip outer)
    {
        for (var at = clip; at != null; at = at.Outer)
        {
            if (at.Equals(outer))
                return true;
        }

        return false;
    }
}
