using SkiaSharp;

namespace Kelvo.Engine.Drawing;

/// <summary>Fades and lights everything on its node and below it together, and lets the pointer through if it shall.</summary>
public sealed class CanvasGroup : DrawingScope
{
    float alpha = 1;
    SKColor light = SKColors.White;
    bool catchesPointer = true;

    public float Alpha { get => alpha; set => Change(ref alpha, value); }

    /// <summary>Multiplies all colours: white leaves them as they are.</summary>
    public SKColor Light { get => light; set => Change(ref light, value); }

    /// <summary>Off: the pointer reaches what lies behind.</summary>
    public bool CatchesPointer { get => catchesPointer; set => Change(ref catchesPointer, value); }

    internal override void Apply(ref Surroundings around)
    {
        if (!Enabled)
            return;

        around.Opacity *= Math.Clamp(alpha, 0, 1);
        around.Light = around.Light.Times(light);
        around.CatchesPointer &= CatchesPointer;
    }
}
