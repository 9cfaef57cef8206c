using System.Numerics;

namespace Kelvo.Game;

/// <summary>Gives a grid as many columns as suit the screen, and cells that fill its width.</summary>
public class GRID_LAYOUT_THRESHOLD_THREE : Component
{
    public Placement? referenceRect;

    /// <summary>From this width on, a screen that lies is a wide one.</summary>
    public float ipadThreshold = 2731;
    public float elementHeight;
    public int portraitColumns = 1;
    public int landscapeColumns = 3;
    public int ipadLandscapeColumns = 3;

    bool is_landscape_4_3;

    public bool is_in_landscape_4_3_mode() => is_landscape_4_3;

    protected override void OnStep()
    {
        if (referenceRect == null || Node.Get<GRID_LAYOUT_GROUP>() is not { } grid)
            return;

        var is_portrait = UTILITIES.is_in_portrait_mode();
        is_landscape_4_3 = !is_portrait && referenceRect.Width < ipadThreshold;
        var columns = Math.Max(1, is_portrait ? portraitColumns : is_landscape_4_3 ? ipadLandscapeColumns : landscapeColumns);
        grid.fit_cells(new Vector2((Placement.Width - grid.spacing.X * (columns - 1)) / columns, elementHeight), grid.spacing);
    }
}
