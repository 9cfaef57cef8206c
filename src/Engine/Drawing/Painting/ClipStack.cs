using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>The masks that a canvas is drawing through; neighbours that share masks enter them once.</summary>
sealed class ClipStack(SKCanvas canvas)
{
    readonly Stack<Clip> entered = new();

    public void Enter(Clip? clip)
    {
        if (Equals(clip, entered.TryPeek(out var current) ? current : null))
            return;

        while (entered.TryPeek(out var top) && !IsWithin(clip, top))
            entered.Pop().Leave(canvas);
        EnterFrom(clip);
    }

    void EnterFrom(Clip? clip)
    {
        if (clip == null || Equals(clip, entered.TryPeek(out var top) ? top : null))
            return;

        EnterFrom(clip.Outer);
        clip.Enter(canvas);
        entered.Push(clip);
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
