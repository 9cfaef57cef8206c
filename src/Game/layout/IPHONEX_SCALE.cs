using System.Numerics;

namespace Kelvo.Game;

/// <summary>Makes an object smaller on screens that are narrower than 9:16.</summary>
public class IPHONEX_SCALE : BASE_EDITOR_SCRIPT
{
    public float originalScale = 1;

    /// <summary>How much of the shrinking is taken back: 0 nothing, 1 all of it.</summary>
    public float offset;

    public override void update_body()
    {
        var needed_width = root_rect.Height * SCREEN_ASPECT.PORTRAIT_9_16;
        var scale = originalScale * root_rect.Width / needed_width;
        Placement.Scale = new Vector2(root_rect.Width > needed_width ? originalScale : scale + (1 - scale) * offset);
    }
}
