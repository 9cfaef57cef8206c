using System.Numerics;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>One visual of a picture, as it is to be drawn. Comparing it with the last picture's tells whether it changed.</summary>
struct DrawItem
{
    /// <summary>In window pixels.</summary>
    const float LeastWay = 1 / 8f;

    public required Visual Visual;
    public required int Version;
    public required SKSize Size;

    /// <summary>From the upper left corner of the visual's rectangle, y downwards, to window pixels.</summary>
    public required Matrix3x2 ToWindow;

    /// <summary>Multiplies its colours.</summary>
    public required SKColor Colour;

    public required Fill Fill;
    public required Clip? Clip;
    public required bool CatchesPointer;

    /// <summary>It moved since the last picture, so it may lie between pixels; at rest it lies on whole ones and is sharp.</summary>
    public bool IsMoving;

    /// <summary>Where it really is, while it moves too slowly for every step to be drawn.</summary>
    public Matrix3x2 Goal;

    /// <summary>None for what is painted anew each time.</summary>
    public KeptBitmap? Kept;

    /// <summary>Pixels for each canvas unit at which it is being painted for this picture; 0 if it need not be.</summary>
    public Vector2 OrderedScale;

    /// <summary>The window pixels that it can touch.</summary>
    public SKRectI Bounds;

    /// <summary>The window pixels that it hides from all behind it.</summary>
    public SKRectI Cover;

    /// <summary>Those of its own that need not be drawn, because something in front hides them.</summary>
    public SKRectI Hidden;

    public readonly bool IsSeen => Colour.Alpha > 0 && !Fill.IsNothing && Size.Width > 0 && Size.Height > 0;

    /// <summary>Its bitmap can be copied to the window pixel by pixel.</summary>
    public readonly bool IsAligned =>
        Kept != null && !IsMoving && ToWindow.IsUpright()
        && MathF.Abs(Kept.Scale.X - ToWindow.M11) < 1e-3f && MathF.Abs(Kept.Scale.Y - ToWindow.M22) < 1e-3f;

    /// <summary>Where the copied bitmap lies.</summary>
    public readonly SKRectI AlignedBounds => SKRectI.Create(
        (int)MathF.Round(ToWindow.M31) + Kept!.Corner.X, (int)MathF.Round(ToWindow.M32) + Kept.Corner.Y, Kept.Image!.Width, Kept.Image.Height);

    public readonly SKRectI FindCover()
    {
        if (Kept?.Image == null || Colour.Alpha < 255 || !Fill.IsWhole || !ToWindow.IsUpright())
            return SKRectI.Empty;

        var cover = Kept.IsOpaque && IsAligned ? AlignedBounds
            : (Kept.IsOpaque ? Kept.Area : Visual.OpaqueArea(Size)).MappedBy(ToWindow).Inward();
        return Clip == null ? cover : SKRectI.Intersect(cover, Clip.FullySeen);
    }

    /// <summary>Compares it with the last picture's, and leaves it there as long as nobody could see the way between.</summary>
    public void Follow(in DrawItem last)
    {
        Goal = ToWindow;
        IsMoving = last.Visual != null && last.Goal != Goal;
        if (IsMoving && last.IsMoving && last.Size == Size && FurthestWay(last.ToWindow, Goal) < LeastWay)
            ToWindow = last.ToWindow;
    }

    public readonly bool LooksLike(in DrawItem other) =>
        Version == other.Version && Size == other.Size && ToWindow == other.ToWindow && Colour == other.Colour && Fill == other.Fill
        && IsMoving == other.IsMoving && ReferenceEquals(Kept, other.Kept) && Equals(Clip, other.Clip);

    /// <summary>At most so far any point of it moves from one place to the other.</summary>
    readonly float FurthestWay(Matrix3x2 from, Matrix3x2 to)
    {
        var way = to - from;
        return MathF.Max(
            MathF.Abs(way.M11) * Size.Width + MathF.Abs(way.M21) * Size.Height + MathF.Abs(way.M31),
            MathF.Abs(way.M12) * Size.Width + MathF.Abs(way.M22) * Size.Height + MathF.Abs(way.M32));
    }
}
