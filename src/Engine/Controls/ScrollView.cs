using System.Numerics;
using Kelvo.Engine.Input;

namespace Kelvo.Engine.Controls;

/// <summary>
/// Shows a part of a content that is larger than its viewport, and moves it by drag and wheel with inertia and elastic
/// ends. The content is a child of the viewport.
/// </summary>
public class ScrollView : Component, IPotentialDragHandler, IDragHandler, IWheelHandler
{
    const float WheelStep = 220;
    const float WheelShareASecond = 14;
    const float SlowestVelocity = 4;

    Vector2 startOffset;
    Vector2 dragged;
    Vector2 lastOffset;
    Vector2 wheelLeft;
    bool isDragging;

    public Placement Content { get; set; } = null!;

    public Placement Viewport { get; set; } = null!;

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Seconds in which content that was pulled past an end comes back; 0 makes the ends hard.</summary>
    public float Elasticity { get; set; } = .1f;

    /// <summary>The share of its speed that thrown content keeps for a second.</summary>
    public float Deceleration { get; set; } = .135f;

    /// <summary>What will still follow below the content, in a list that makes its rows only when they are near.</summary>
    public float HeightToCome { get; set; }

    /// <summary>Raised whenever the content has moved, with the normalised position.</summary>
    public CallList<Vector2> ValueChanged { get; } = new();

    /// <summary>Units a second; positive y reads further down.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>How fast it really moves, whoever moves it: thrown, dragged or by the wheel.</summary>
    public Vector2 Speed { get; private set; }

    /// <summary>How far it is scrolled: x to the right, y down.</summary>
    public Vector2 Offset
    {
        get => new(
            Viewport.Min.X - (Content.LocalPosition.X + Content.Min.X * Content.Scale.X),
            Content.LocalPosition.Y + Content.Max.Y * Content.Scale.Y - Viewport.Max.Y);
        set
        {
            var way = value - Offset;
            if (way != Vector2.Zero)
                Content.AnchoredPosition += new Vector2(-way.X, way.Y);
        }
    }

    /// <summary>The largest offset: how much of the content does not fit.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, Content.Size * Content.Scale - Viewport.Size);

    /// <summary>0 left to 1 right, and 1 top to 0 bottom.</summary>
    public Vector2 NormalisedPosition
    {
        get => new(Share(Offset.X, Range.X), 1 - Share(Offset.Y, Range.Y));
        set
        {
            Offset = new Vector2(value.X, 1 - value.Y) * Range;
            Stop();
        }
    }

    public void Stop()
    {
        Velocity = wheelLeft = Vector2.Zero;
        lastOffset = Offset;
    }

    /// <summary>Brings a part of the content to the middle, so that there is always something to see on either side of it.</summary>
    public void ScrollTo(Placement part)
    {
        var way = Viewport.FromScene(part.SceneCentre) - (Viewport.Min + Viewport.Max) / 2;
        Velocity = Vector2.Zero;
        wheelLeft = Inside(Offset + OnOwnAxes(way with { Y = -way.Y })) - Offset;
    }

    public virtual void PotentialDrag(PointerEvent pointer) => Stop();

    public virtual void BeginDrag(PointerEvent pointer)
    {
        isDragging = true;
        startOffset = lastOffset = Offset;
        dragged = Vector2.Zero;
    }

    public virtual void Drag(PointerEvent pointer)
    {
        if (!isDragging)
            return;

        dragged += OnOwnAxes(new Vector2(-pointer.Delta.X, pointer.Delta.Y));
        Offset = PullPastEnds(startOffset + dragged);
    }

    public virtual void EndDrag(PointerEvent pointer) => isDragging = false;

    public virtual bool Wheel(Vector2 steps)
    {
        var way = OnOwnAxes(Vertical ? new Vector2(steps.X, -steps.Y) : new Vector2(steps.X - steps.Y, 0)) * WheelStep;
        var reached = Inside(Offset + wheelLeft + way);
        if (Vector2.Distance(reached, Offset + wheelLeft) < 1)
            return wheelLeft != Vector2.Zero;

        wheelLeft = reached - Offset;
        Velocity = Vector2.Zero;
        return true;
    }

    protected internal override void OnDisabled()
    {
        isDragging = false;
        Velocity = wheelLeft = Vector2.Zero;
    }

    protected internal override void OnLateStep()
    {
        var seconds = World.Clock.UnscaledFrameSeconds;
        if (isDragging)
            Velocity = Vector2.Lerp(Velocity, (Offset - lastOffset) / seconds, .4f);
        else if (wheelLeft != Vector2.Zero)
            TurnOn(seconds);
        else
            Glide(seconds);

        Speed = (Offset - lastOffset) / seconds;
        if (Offset == lastOffset)
            return;

        lastOffset = Offset;
        ValueChanged.Raise(NormalisedPosition);
    }

    static float Share(float offset, float range) => range <= 0 ? 0 : Math.Clamp(offset / range, 0, 1);

    Vector2 OnOwnAxes(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    // Where nothing scrolls the content lies as it was placed, which may be in the middle.
    Vector2 Inside(Vector2 offset) => offset + OnOwnAxes(Vector2.Clamp(offset, Vector2.Zero, Range) - offset);

    void TurnOn(float seconds)
    {
        var now = wheelLeft.Length() < 1 ? wheelLeft : wheelLeft * MathF.Min(1, WheelShareASecond * seconds);
        Offset += now;
        wheelLeft -= now;
    }

    void Glide(float seconds)
    {
        var offset = Offset;
        var past = offset - Inside(offset);
        if (past == Vector2.Zero && Velocity == Vector2.Zero)
            return;

        var velocity = Velocity * MathF.Pow(Deceleration, seconds);
        (offset.X, velocity.X) = GlideOnAxis(offset.X, velocity.X, past.X, seconds);
        (offset.Y, velocity.Y) = GlideOnAxis(offset.Y, velocity.Y, past.Y, seconds);
        Velocity = velocity;
        Offset = Elasticity > 0 ? offset : Inside(offset);
    }

    // Past an end a spring brings the content back; half a unit from it the content stands on the end exactly.
    (float Offset, float Velocity) GlideOnAxis(float offset, float velocity, float past, float seconds)
    {
        if (past == 0)
            return MathF.Abs(velocity) < SlowestVelocity ? (offset, 0) : (offset + velocity * seconds, velocity);
        if (Elasticity <= 0 || MathF.Abs(past) < .5f)
            return (offset - past, 0);

        var back = past * MathF.Min(1, seconds / Elasticity);
        return (offset - back, 0);
    }

    Vector2 PullPastEnds(Vector2 offset)
    {
        var inside = Inside(offset);
        return inside + new Vector2(Rubber(offset.X - inside.X, Viewport.Width), Rubber(offset.Y - inside.Y, Viewport.Height));
    }

    // The further it is pulled, the less it follows; it never leaves the viewport.
    float Rubber(float past, float viewSize) =>
        Elasticity <= 0 || viewSize <= 0 ? 0 : MathF.Sign(past) * (1 - 1 / (MathF.Abs(past) * .55f / viewSize + 1)) * viewSize;
}
