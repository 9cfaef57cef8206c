using System.Numerics;

namespace Kelvo.Game;

/// <summary>Stacks its targets in one column, or on a wide screen in one row.</summary>
public abstract class STACKING_LAYOUT_GROUP : EVERY_FRAME_EDITOR_SCRIPT
{
    /// <summary>The targets are all active children.</summary>
    public bool fillWithChildren;
    public List<Placement> targets = [];

    /// <summary>The widest screen on which the group is a column.</summary>
    public float threshold = 1536;

    /// <summary>The other way round: a row on narrow screens.</summary>
    public bool inverted;

    /// <summary>No space before the first and after the last target.</summary>
    public bool middleSpacingOnly;

    /// <summary>Fit the group to its targets, not the targets to the group.</summary>
    public bool resize;

    /// <summary>A column only grows.</summary>
    public bool onlyResizeIfBigger;
    public float padding;
    public float gaps;

    protected bool is_column { get; private set; }

    float main_size => is_column ? Placement.Height : Placement.Width;

    /// <param name="screen_width">Not in pixels: a list would lie down on a screen that merely has more of them.</param>
    public static bool is_column_at(float screen_width, float threshold, bool inverted) =>
        screen_width <= (inverted ? threshold * (screen_width - threshold) : threshold);

    /// <summary>Lays out at once: when the call returns, every target has its place and the group its size.</summary>
    public virtual void apply_layout()
    {
        if (fillWithChildren)
            fill_with_children();

        is_column = is_column_at(root_rect.Width, threshold, inverted);

        if (targets.Count > 0)
            stack(targets.FindAll(is_counted));
    }

    public override void update_body() => apply_layout();

    public void fill_with_children() => CHILD_RECTS.fill(targets, Node);

    public void enable_force_update() => forceUpdate = true;

    public void disable_force_update() => forceUpdate = false;

    protected virtual bool is_counted(Placement target) => target.Node.ActiveSelf;

    protected abstract Vector2 get_pivot(Placement target);

    protected virtual float get_column_x(Placement target) => target.AnchoredPosition.X;

    protected void set_main_size_delta(float size) =>
        Placement.SizeDelta = is_column ? Placement.SizeDelta with { Y = size } : Placement.SizeDelta with { X = size };

    void stack(List<Placement> items)
    {
        var size_of_items = items.Sum(get_main_size);

        if (resize)
            fit(size_of_items + gaps * Math.Max(items.Count - 1, 0));

        var (gap, offset) = get_spacing(items.Count, main_size - size_of_items);

        foreach (var item in items)
        {
            var size = get_main_size(item);
            put(item, offset, size);
            offset += size + gap;
        }
    }

    void fit(float size_of_content)
    {
        var size = size_of_content + 2 * padding;

        if (!(is_column && onlyResizeIfBigger && Placement.SizeDelta.Y >= size))
            set_main_size_delta(size);
    }

    (float gap, float first_offset) get_spacing(int count, float remaining) => (middleSpacingOnly, resize) switch
    {
        (true, true) => (gaps, padding),
        (true, false) => (remaining / Math.Max(count - 1, 1), 0),
        (false, true) => (gaps, gaps + padding),
        (false, false) => (remaining / (count + 1), remaining / (count + 1)),
    };

    float get_main_size(Placement item) => is_column ? item.Height * item.Scale.Y : item.Width * item.Scale.X;

    void put(Placement item, float offset, float size)
    {
        item.Pivot = get_pivot(item);

        if (is_column)
        {
            item.anchor_y = 1;
            item.AnchoredPosition = new Vector2(get_column_x(item), -offset - size * (1 - item.Pivot.Y));
        }
        else
        {
            item.anchor_x = 0;
            item.anchored_x = offset;
        }
    }
}
