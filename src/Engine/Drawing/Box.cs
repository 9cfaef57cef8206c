using Kelvo.Engine.Files;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// A shape like a sticker: bright face on a thick base, outlined in ink. Buttons, panels, wells, pills and tiles of any
/// size are made of it; its colours come from the named styles in Assets/Data/BoxStyles.xml.
/// </summary>
public sealed class Box : Visual
{
    string style = "";
    float? radius;
    float? depth;
    float sink;
    float lighter;
    float glow;

    [NameOf(typeof(BoxStyle))]
    public string Style { get => style; set => RepaintIfNew(ref style, value); }

    /// <summary>Corner radius, if not that of the style.</summary>
    public float? Radius { get => radius; set => RepaintIfNew(ref radius, value); }

    /// <summary>How much of the base shows, if not as much as the style says.</summary>
    public float? Depth { get => depth; set => RepaintIfNew(ref depth, value); }

    /// <summary>How far the face is pressed down into the base.</summary>
    public float Sink { get => sink; set => RepaintIfNew(ref sink, value); }

    /// <summary>How much white is mixed into the face: 0 to 1.</summary>
    public float Lighter { get => lighter; set => RepaintIfNew(ref lighter, value); }

    /// <summary>How strongly it glows: 0 to 1.</summary>
    public float Glow { get => glow; set => RepaintIfNew(ref glow, value); }

    /// <summary>The radius that its corners really have.</summary>
    internal float ShownRadius => BoxPainter.RadiusOf(Measured, new SKSize(Placement.Width, Placement.Height), Placement.Height);

    protected internal override float Overhang => BoxPainter.Reach(Shown, glow);

    protected internal override SKRect OpaqueArea(SKSize size) => BoxPainter.OpaqueArea(Measured, size, sink);

    protected internal override object SharedLook => (Shown, radius, depth, sink, lighter, glow);

    BoxStyle Shown => World.BoxStyles.Find(style);

    BoxStyle Measured => depth == null && radius == null ? Shown : Shown with { Depth = depth ?? Shown.Depth, Radius = radius ?? Shown.Radius };

    protected internal override void Paint(SKCanvas canvas, SKSize size) => new BoxPainter(canvas, Measured, size, sink).Paint(lighter, glow);
}
