using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>Shows one of several pictures on all that has the same material as an object: moving pictures, when an animation counts them.</summary>
public class SET_MATERIAL_TEXTURE : Component
{
    public Visual? mesh_renderer;
    public Picture[] textures = [];
    public int frame;

    int? old_frame;

    protected override void OnStep()
    {
        if (frame == old_frame || frame < 0 || frame >= textures.Length || mesh_renderer is not { IsAlive: true, Material: { } material })
            return;

        material.Picture = textures[frame];
        old_frame = frame;
    }
}
