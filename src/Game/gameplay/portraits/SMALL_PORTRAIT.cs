using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>Says on an answer or over a step whose it is, and with what face.</summary>
public class SMALL_PORTRAIT : Component
{
    public Image face = null!;
    public Image light = null!;

    /// <param name="new_light">None: the light stays as it is.</param>
    public void show(Picture? new_face, Picture? new_light = null)
    {
        face.Picture = new_face;
        light.Picture = new_light ?? light.Picture;
    }
}
