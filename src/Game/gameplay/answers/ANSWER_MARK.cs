using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>A small portrait on an answer: who has taken it, and with what face.</summary>
public class ANSWER_MARK : Component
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
