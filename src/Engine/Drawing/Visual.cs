using System.Numerics;
using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>
/// A component that is seen. It is painted once, at the window's scale, into a bitmap that is kept until
/// <see cref="Repaint"/> is called; moving, fading and tinting it costs no painting.
/// </summary>
public abstract class Visual : Component
{
    SKColor tint = SKColors.White;
    int failedVersion = -1;
    float fillAmount = 1;
    FillFrom fillFrom = FillFrom.Left;
    bool fillEndsRound;
    bool fillsWindow;
    Material? material;

    /// <summary>Multiplies what was painted; its alpha fades it.</summary>
    public SKColor Tint { get => tint; set => Change(ref tint, value); }

    /// <summary>What it has in common with all others that have the same one.</summary>
    public Material? Material
    {
        get => material;
        set
        {
            if (material == value)
                return;

            material?.Changed -= MaterialChanged;
            material = value;
            material?.Changed += MaterialChanged;
            MaterialChanged();
        }
    }

    /// <summary>Whether it catches the pointer, seen or not.</summary>
    public bool IsHitTestable { get; set; }

    /// <summary>It covers the whole window, however small its node is, and also what is seen beside the game.</summary>
    public bool FillsWindow { get => fillsWindow; set => Change(ref fillsWindow, value); }

    /// <summary>How much of it is shown: 0 to 1.</summary>
    public float FillAmount { get => fillAmount; set => Change(ref fillAmount, value); }

    /// <summary>Where the part that is shown begins.</summary>
    public FillFrom FillFrom { get => fillFrom; set => Change(ref fillFrom, value); }

    /// <summary>For bars: the part that is shown ends in half a circle instead of a straight cut.</summary>
    public bool FillEndsRound { get => fillEndsRound; set => Change(ref fillEndsRound, value); }

    /// <summary>How far it paints beyond its rectangle on each side: outlines, shadows, glow.</summary>
    protected internal virtual float Overhang => 0;

    /// <summary>The part on which it paints, measured as in <see cref="Paint"/>.</summary>
    protected internal virtual SKRect PaintedArea(SKSize size) => SKRect.Inflate(SKRect.Create(size), Overhang, Overhang);

    /// <summary>A part that nothing behind it shines through, measured as in <see cref="Paint"/>.</summary>
    protected internal virtual SKRect OpaqueArea(SKSize size) => SKRect.Empty;

    /// <summary>
    /// All that its look depends on besides its size, as a value: visuals with equal looks share one bitmap, so that
    /// rows that are made anew cost no painting. None: the look is this visual's own.
    /// </summary>
    protected internal virtual object? SharedLook => null;

    /// <summary>Lower left and upper right corner of where it lies, in its node's own space.</summary>
    internal virtual (Vector2 Min, Vector2 Max) Extent => (Placement.Min, Placement.Max);

    /// <summary>The tint, and that of all that share its material.</summary>
    internal SKColor ShownTint => material?.Get<SKColor>(Material.Colour) is { } shared ? tint.Times(shared) : tint;

    /// <summary>Painted straight into each picture instead of being kept, for what changes nearly every frame.</summary>
    protected internal virtual bool IsPaintedAnew => false;

    /// <summary>If there is one, this is shown over everything, for as long as nothing else lies over that node there.</summary>
    internal virtual Node? InFrontWith => null;

    /// <summary>What it looked like in the last picture that showed it.</summary>
    internal KeptBitmap? LastShown { get; set; }

    /// <summary>Grows with each <see cref="Repaint"/>.</summary>
    internal int PaintVersion { get; private set; }

    /// <summary>Paints in canvas units, from the upper left corner of the node's rectangle, y downwards.</summary>
    protected internal abstract void Paint(SKCanvas canvas, SKSize size);

    /// <summary>What it shows has changed: the kept bitmap is painted anew before the next picture.</summary>
    protected void Repaint()
    {
        PaintVersion++;
        LastShown?.IsOutdated = true;
        Node?.World.MarkChanged();
    }

    /// <summary>One error line for each look that cannot be drawn, however many pictures it is missing from.</summary>
    internal void ReportFailure(Exception error)
    {
        if (failedVersion == PaintVersion)
            return;

        failedVersion = PaintVersion;
        World.Log.Error($"{Node.Path}: {GetType().Name} cannot be painted: {error}");
    }

    /// <summary>Writes a field that the look depends on.</summary>
    protected void RepaintIfNew<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        Repaint();
    }

    protected virtual void MaterialChanged() => Repaint();

    protected internal override void OnResized() => Repaint();

    protected internal override void OnDestroyed() => Material = null;

    /// <summary>Writes a field that pictures depend on, but not what is painted.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        Node?.World.MarkChanged();
    }
}
