namespace Kelvo.Game;

/// <summary>A row with equal gaps.</summary>
public class PROPER_HORIZONTAL_LAYOUT_GROUP : BASE_EDITOR_SCRIPT
{
    public List<Placement> targets = [];

    public override void update_body() => EVEN_SPACING.make_row(Placement, targets);
}

/// <summary>A column with equal gaps, or a row on a screen that lies.</summary>
public class PROPER_DYNAMIC_LAYOUT_GROUP : BASE_EDITOR_SCRIPT
{
    public List<Placement> targets = [];

    public override void update_body()
    {
        if (targets.Count < 2)
            return;

        if (UTILITIES.is_in_portrait_mode())
            EVEN_SPACING.make_column(Placement, targets);
        else
            EVEN_SPACING.make_row(Placement, targets);
    }
}

/// <summary>A column with equal gaps, or a row on a wide screen. What is switched off takes no space.</summary>
public class ULTRA_LAYOUT_GROUP : BASE_EDITOR_SCRIPT
{
    public List<Placement> targets = [];

    /// <summary>The widest screen on which the group is a column.</summary>
    public float threshold = 1536;

    /// <summary>The other way round: a row on narrow screens.</summary>
    public bool inverted;

    /// <summary>Where the targets hang across the group: 0 left or below, 1 right or above.</summary>
    public float xPivot = 0.5f;
    public float yPivot = 0.5f;

    public override void update_body() => apply_layout();

    public void apply_layout()
    {
        if (targets.Count < 2)
            return;

        var shown = targets.FindAll(target => target.Node.ActiveSelf);

        if (STACKING_LAYOUT_GROUP.is_column_at(root_rect.Width, threshold, inverted))
            EVEN_SPACING.make_column(Placement, shown, xPivot);
        else
            EVEN_SPACING.make_row(Placement, shown, yPivot);
    }
}
