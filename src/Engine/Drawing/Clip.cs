using System.Numerics;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Through what a visual is seen: a mask or a fading group, within those above it. Equal clips compare as equal.</summary>
abstract record Clip
{
    public abstract Clip? Outer { get; init; }

    /// <summary>In window pixels: whatever is drawn there is seen in full.</summary>
    public abstract SKRectI FullySeen { get; }

    /// <summary>Its edges follow whole pixels, so drawing through it costs nothing.</summary>
    public abstract bool IsRectangle { get; }

    /// <summary>In window pixels.</summary>
    public abstract SKRect Bounds { get; }

    public abstract bool Contains(Vector2 windowPoint);

    public abstract void Leave(SKCanvas canvas);

    /// <summary>The same without any other kind.</summary>
    public Clip? Only<TKind>()
        where TKind : Clip
    {
        var outer = Outer?.Only<TKind>();
        return this is not TKind ? outer : ReferenceEquals(outer, Outer) ? this : this with { Outer = outer };
    }
}
