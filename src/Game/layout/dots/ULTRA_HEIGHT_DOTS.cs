using System.Numerics;

namespace Kelvo.Game;

/// <summary>Makes a strip as wide as the screen, and as high as suits that width: always whole dots.</summary>
public class ULTRA_HEIGHT_DOTS : BASE_EDITOR_SCRIPT
{
    // The strip's ends lie just beyond those of the screen.
    const float OVERHANG = 2;

    /// <summary>The widths of screens, from the narrowest on, and a height for each.</summary>
    public List<float>? baseWidths;
    public List<float>? newValues;
    public int dotSize = 32;

    /// <summary>On very wide screens.</summary>
    public int wideDotSize = 36;

    public override void update_body()
    {
        var newDotSize = WHOLE_DOTS.is_wide(root_rect) ? wideDotSize : dotSize;

        if (newDotSize < 1 || BREAKPOINTS.get_value(baseWidths, newValues, root_rect.Width) is not { } height)
            return;

        var whole = newDotSize * ((int)height / newDotSize);
        var stretching = 1 + root_rect.Height % newDotSize / root_rect.Height;
        Placement.SizeDelta = new Vector2(root_rect.Width + OVERHANG, whole * stretching);
    }
}
