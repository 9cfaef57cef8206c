using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// A component that is seen. It is painted once, at the window's scale, into a bitmap that is kept until
/// <see cref="Repaint"/> is called; moving, fading and tinting it costs no painting.
/// </summary>
public abstract class Visual : Component
{
    SKColor tint = SKColors.White;

    /// <summary>Multiplies what was painted; its alpha fades it.</summary>
    public SKColor Tint
    {
        get => tint;
        set
        {
            if (tint == value)
                return;

            tint = value;
            World.MarkChanged();
        }
    }

    /// <summary>Whether it catches the pointer, seen or not.</summary>
    public bool IsHitTestable { get; set; }

    /// <summary>How far it paints beyond its rectangle on each side: outlines, shadows, glow.</summary>
    protected internal virtual float Overhang => 0;

    /// <summary>Grows with each <see cref="Repaint"/>.</summary>
    internal int PaintVersion { get; private set; }

    /// <summary>Paints in canvas units, from the upper left corner of the node's rectangle, y downwards.</summary>
    protected internal abstract void Paint(SKCanvas canvas, SKSize size);

    /// <summary>What it shows has changed: the kept bitmap is painted anew before the next picture.</summary>
    protected void Repaint()
    {
        PaintVersion++;
        Node?.World.MarkChanged();
    }

    protected internal override void OnResized() => Repaint();
}
