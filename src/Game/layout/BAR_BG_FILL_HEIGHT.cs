namespace Kelvo.Game;

/// <summary>Stretches the ground of a bar to the edge of the screen, past the safe area in which the bar lies.</summary>
public abstract class BAR_BG_FILL_HEIGHT : BASE_EDITOR_SCRIPT
{
    public Placement? rootCanvas;

    /// <summary>What <see cref="SAFE_AREA"/> has fitted.</summary>
    public Placement? safeAreaRect;
    public Placement[] targetRects = [];

    public override void update_body()
    {
        if (rootCanvas == null || safeAreaRect == null)
            return;

        foreach (var target in targetRects)
            fill(target, safeAreaRect, rootCanvas.Height);
    }

    protected abstract void fill(Placement target, Placement safe_area, float screen_height);
}

public class TOP_BAR_BG_FILL_HEIGHT : BAR_BG_FILL_HEIGHT
{
    protected override void fill(Placement target, Placement safe_area, float screen_height) =>
        target.OffsetMax = target.OffsetMax with { Y = (1 - safe_area.AnchorMax.Y) * screen_height - safe_area.OffsetMax.Y };
}

public class BOTTOM_BAR_BG_FILL_HEIGHT : BAR_BG_FILL_HEIGHT
{
    /// <summary>The icons of the tabs, to which rewards fly.</summary>
    public Placement[] targetIcons = [];

    protected override void fill(Placement target, Placement safe_area, float screen_height) =>
        target.OffsetMin = target.OffsetMin with { Y = -screen_height * safe_area.AnchorMin.Y - safe_area.OffsetMin.Y };
}
