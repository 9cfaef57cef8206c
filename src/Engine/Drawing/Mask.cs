using System.Numerics;
using Kelvo.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Shows of its node and everything below only what lies within the node's rectangle, or within a picture's shape.</summary>
public sealed class Mask : DrawingScope
{
    Vector2 softness;
    Vector2 radius;
    Picture? shape;
    float fromTop;
    float fromBottom;

    /// <summary>How far the left and right, and the upper and lower edges fade, in canvas units.</summary>
    public Vector2 Softness { get => softness; set => Change(ref softness, value); }

    /// <summary>How round the upper and the lower corners are. That costs far less than a shape.</summary>
    public Vector2 Radius { get => radius; set => Change(ref radius, value); }

    /// <summary>Only where this picture is opaque something is seen; without one the whole rectangle shows.</summary>
    public Picture? Shape { get => shape; set => Change(ref shape, value); }

    /// <summary>How much it hides at the upper edge of the rectangle.</summary>
    public float FromTop { get => fromTop; set => Change(ref fromTop, value); }

    /// <inheritdoc cref="FromTop"/>
    public float FromBottom { get => fromBottom; set => Change(ref fromBottom, value); }

    internal override void Apply(ref Surroundings around)
    {
        if (Enabled)
            around.Clip = new MaskClip(around.Clip, around.ToWindow, Placement.Min + new Vector2(0, fromBottom),
                new SKSize(Placement.Width, Placement.Height - fromTop - fromBottom), softness, radius, shape);
    }
}
