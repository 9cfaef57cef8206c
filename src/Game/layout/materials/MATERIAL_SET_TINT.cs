/*
 * Writes the colour to the material in each step, so changing the field is enough to change the
 * tint.
 */
using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Game;

/// <summary>Tints all that has the material.</summary>
public class MATERIAL_SET_TINT : Component
{
    public Material? material;
    public SKColor colour = SKColors.White;

    public void set_colour() => material?.Set(Material.Colour, colour);

    protected override void OnStep() => set_colour();
}
