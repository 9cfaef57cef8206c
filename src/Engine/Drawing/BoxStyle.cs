using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>The colours and measures of a <see cref="Box"/>, in canvas units. What is transparent is left out.</summary>
public sealed record BoxStyle
{
    /// <summary>From top to bottom.</summary>
    public SKColor[] Face { get; init; } = [SKColors.White];

    /// <summary>Where each colour of the face stands, from 0 to 1; evenly if there are none.</summary>
    public float[] Stops { get; init; } = [];

    /// <summary>The thick lower edge, and how much of it shows.</summary>
    public SKColor Base { get; init; }

    public float Depth { get; init; }

    public SKColor Ink { get; init; }

    /// <summary>Width of the ink round everything, half of it outside.</summary>
    public float Outline { get; init; }

    /// <summary>A line just inside the edge of the face.</summary>
    public SKColor Rim { get; init; }

    public float RimWidth { get; init; } = 5;

    /// <summary>How white the sheen on the upper part of the face is: 0 to 1.</summary>
    public float Gloss { get; init; }

    /// <summary>A light line along the top of the face.</summary>
    public SKColor Shine { get; init; }

    /// <summary>How thick that line is, as a share of the height; 0 for the thin one of a panel.</summary>
    public float ShineShare { get; init; }

    public SKColor Shadow { get; init; }

    /// <summary>The light round a box that is chosen, ready or winning.</summary>
    public SKColor Glow { get; init; } = SKColors.White.WithAlpha(190);

    /// <summary>Corner radius; if not set, it grows with the height.</summary>
    public float? Radius { get; init; }
}
