using System.Numerics;

namespace Kelvo.Game;

/// <summary>Fits itself to rectangles, with padding on both sides.</summary>
public class CONTENT_SIZE_FITTER : SUM_SIZE_FITTER<Placement>
{
    public bool useMax;
    public float maxValue;

    protected override Vector2 get_item_size(Placement item) => item.Size;

    protected override Vector2 get_extent(Vector2 sum)
    {
        var size = sum + new Vector2(2 * padding);
        return useMax ? Vector2.Min(size, new Vector2(maxValue)) : size;
    }
}

/// <summary>Counts its items as large as their own scales make them.</summary>
public class CONTENT_SIZE_FITTER_WITH_SCALE : SUM_SIZE_FITTER<Placement>
{
    protected override Vector2 get_item_size(Placement item) => item.Size * item.Scale;

    protected override Vector2 get_extent(Vector2 sum) => sum + new Vector2(2 * padding);
}

public class CONTENT_SIZE_FITTER_LARGEST : LARGEST_SIZE_FITTER<Placement>
{
    protected override Vector2 get_item_size(Placement item) => item.Node.ActiveSelf ? item.SizeDelta : Vector2.Zero;
}

/// <summary>Fits itself to rectangles that come and go.</summary>
public class DYNAMIC_LAYOUT_FITTER : CAPPED_SIZE_FITTER<Placement>
{
    protected override Vector2 get_item_size(Placement item) => item.Size;

    protected override bool is_shown(Placement item) => item.Node.ActiveSelf;
}
