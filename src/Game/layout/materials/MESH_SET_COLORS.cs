using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Game;

/// <summary>Gives all corners of the quad on the object one colour.</summary>
public class MESH_SET_COLORS : Component
{
    /// <summary>An animation changes the colour.</summary>
    public bool update;
    public SKColor colour = SKColors.White;

    public void set_colors()
    {
        if (Node.Get<Quad>() is { } mesh)
            mesh.Colours = [colour, colour, colour, colour];
    }

    protected override void OnStep()
    {
        if (update)
            set_colors();
    }
}
