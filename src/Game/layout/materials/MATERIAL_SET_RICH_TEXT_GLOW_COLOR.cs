using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Game;

/// <summary>Gives the texts of a material their glow.</summary>
public class MATERIAL_SET_RICH_TEXT_GLOW_COLOR : Component
{
    public Material? material;
    public SKColor colour = SKColors.White;

    /// <summary>An animation changes the colour.</summary>
    public bool update;

    public void set_colour() => material?.Set(Material.Glow, colour);

    protected override void OnEnabled() => set_colour();

    protected override void OnStep()
    {
        if (update)
            set_colour();
    }
}
