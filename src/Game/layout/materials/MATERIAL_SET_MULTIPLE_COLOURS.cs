/*
 * Writes both colours again in each step, so a changed field takes effect without a call to
 * set_colour.
 */
using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Game;

/// <summary>Sets two colours of a material by their names.</summary>
public class MATERIAL_SET_MULTIPLE_COLOURS : Component
{
    public Material? material;
    public string property1 = Material.Face;
    public SKColor colour1 = SKColors.White;
    public string property2 = Material.Outline;
    public SKColor colour2 = SKColors.Black;

    public void set_colour()
    {
        material?.Set(property1, colour1);
        // Written last, so colour2 wins if both names are the same.
        material?.Set(property2, colour2);
    }

    protected override void OnStep() => set_colour();
}
