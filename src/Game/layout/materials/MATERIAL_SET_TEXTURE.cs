using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>Gives a material a picture under a name.</summary>
public class MATERIAL_SET_TEXTURE : Component
{
    /// <summary>An animation changes the picture.</summary>
    public bool update;
    public Material? material;
    public Picture? texture;

    /// <summary>The name.</summary>
    public string value = Material.MainPicture;

    public void set_texture()
    {
        if (texture != null)
            material?.Set(value, texture);
    }

    protected override void OnStep()
    {
        if (update)
            set_texture();
    }
}
