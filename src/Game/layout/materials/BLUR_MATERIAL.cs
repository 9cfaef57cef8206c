using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>Blurs all images of a material, as strongly as an animation says.</summary>
public class BLUR_MATERIAL : Component
{
    public Material? mat;
    public float value;

    protected override void OnStep() => mat?.Set(Material.Blur, value);
}
