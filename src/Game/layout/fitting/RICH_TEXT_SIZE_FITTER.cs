using System.Numerics;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Fits itself to what its texts ask for.</summary>
public class RICH_TEXT_SIZE_FITTER : SUM_SIZE_FITTER<Label>
{
    protected override Vector2 get_item_size(Label item) => item.get_preferred_size();
}

/// <summary>Fits itself to texts that come and go.</summary>
public class RICH_TEXT_SIZE_FITTER_FALLBACK : CAPPED_SIZE_FITTER<Label>
{
    protected override Vector2 get_item_size(Label item) => item.get_preferred_size();

    protected override bool is_shown(Label item) => item.IsActiveAndEnabled;
}

public class RICH_TEXT_SIZE_FITTER_LARGEST : LARGEST_SIZE_FITTER<Label>
{
    protected override Vector2 get_item_size(Label item) => item.get_preferred_size();
}

/// <summary>Fits itself to its texts as their own rectangles break them into lines.</summary>
public class RICH_TEXT_SIZE_FITTER_WITH_WRAP : SUM_SIZE_FITTER<Label>
{
    protected override Vector2 get_item_size(Label item) => new(item.RenderedWidth, item.RenderedHeight);
}

/// <summary>The same, with no more room for the texts than another rectangle has. Without any text it keeps its size.</summary>
public class RICH_TEXT_SIZE_FITTER_WITH_WRAP_MAX : RICH_TEXT_SIZE_FITTER_WITH_WRAP
{
    public Placement? maxRect;

    protected override Vector2 get_extent(Vector2 sum)
    {
        var size = base.get_extent(maxRect == null ? sum : Vector2.Min(sum, maxRect.Size));
        var current = Placement.SizeDelta;
        return new Vector2(size.X > 0 ? size.X : current.X, size.Y > 0 ? size.Y : current.Y);
    }
}

static class LABEL_SIZE
{
    public static Vector2 get_preferred_size(this Label label) => new(label.PreferredWidth, label.PreferredHeight);
}
