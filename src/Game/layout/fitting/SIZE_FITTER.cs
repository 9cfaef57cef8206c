using System.Numerics;

namespace Kelvo.Game;

/// <summary>Makes its rectangle as large as its content, on the axes that are switched on.</summary>
public abstract class SIZE_FITTER<ITEM> : EVERY_FRAME_EDITOR_SCRIPT
{
    public ITEM[]? content;
    public bool width;
    public bool height;

    public override void update_body()
    {
        if (content == null)
            return;

        var size = Vector2.Max(Vector2.Zero, measure(content));
        var newWidth = width ? size.X : Placement.SizeDelta.X;
        var newHeight = height ? size.Y : Placement.SizeDelta.Y;
        Placement.SizeDelta = new Vector2(newWidth, newHeight);
    }

    protected abstract Vector2 measure(ITEM[] items);

    protected abstract Vector2 get_item_size(ITEM item);
}

/// <summary>Has room for its items side by side, or one below the other.</summary>
public abstract class SUM_SIZE_FITTER<ITEM> : SIZE_FITTER<ITEM>
{
    public float spacing;
    public float padding;

    protected override Vector2 measure(ITEM[] items)
    {
        var axes = new Vector2(width ? 1 : 0, height ? 1 : 0);
        var sum = new Vector2(-spacing);

        foreach (var item in items)
            sum += get_share(item) * axes;

        return get_extent(sum);
    }

    /// <summary>What an item adds, with the space after it.</summary>
    protected virtual Vector2 get_share(ITEM item) => get_item_size(item) + new Vector2(spacing);

    /// <summary>The size for a sum of items and the spaces between them.</summary>
    protected virtual Vector2 get_extent(Vector2 sum) => sum + new Vector2(padding);
}

/// <summary>Never grows beyond a limit, and keeps a little room for items that aren't shown.</summary>
public abstract class CAPPED_SIZE_FITTER<ITEM> : SUM_SIZE_FITTER<ITEM>
{
    /// <summary>The room for each item that isn't shown.</summary>
    public float fallback;
    public float max;

    protected override Vector2 get_share(ITEM item) => is_shown(item) ? base.get_share(item) : new Vector2(fallback);

    protected override Vector2 get_extent(Vector2 sum) => Vector2.Min(base.get_extent(sum), new Vector2(max));

    protected abstract bool is_shown(ITEM item);
}

/// <summary>Has room for any one of its items, as they lie one over the other.</summary>
public abstract class LARGEST_SIZE_FITTER<ITEM> : SIZE_FITTER<ITEM>
{
    protected override Vector2 measure(ITEM[] items) =>
        items.Aggregate(Vector2.Zero, (largest, item) => Vector2.Max(largest, get_item_size(item)));
}
