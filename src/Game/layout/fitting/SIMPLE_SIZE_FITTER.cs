using System.Numerics;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// Fits itself to the objects that are switched on, whether they are texts or not. What doesn't fit into
/// <see cref="maxRect"/> can be scrolled.
/// </summary>
public class SIMPLE_SIZE_FITTER : SUM_SIZE_FITTER<Node>
{
    /// <summary>Fit the texts themselves as well.</summary>
    public bool resizeTexts;
    public Placement? maxRect;
    public ScrollView? scrollRect;

    /// <summary>What cuts a column off that is too high.</summary>
    public Mask? softnessMask2D;
    public Mask? viewportMask;
    public Image? viewportMaskImage;

    public void SetMasks(bool are_on)
    {
        if (softnessMask2D != null)
            softnessMask2D.Enabled = are_on;

        if (viewportMask != null && viewportMaskImage != null)
            viewportMask.Enabled = viewportMaskImage.Enabled = are_on;
    }

    protected override Vector2 get_share(Node item) => item.ActiveSelf ? base.get_share(item) : Vector2.Zero;

    protected override Vector2 get_item_size(Node item)
    {
        if (item.Get<Label>() is not { } label)
            return item.Placement.Size;

        if (resizeTexts)
            resize(label);

        return label.get_preferred_size();
    }

    protected override Vector2 get_extent(Vector2 sum)
    {
        var size = base.get_extent(sum);

        if (maxRect == null)
            return size;

        var (is_too_wide, is_too_high) = (size.X > maxRect.Width, size.Y > maxRect.Height);
        SetMasks(is_too_high);

        if (scrollRect != null)
            allow_scrolling(scrollRect, is_too_wide, is_too_high);

        return Vector2.Min(size, maxRect.Size);
    }

    // The width first: the height of a text depends on it.
    void resize(Label label)
    {
        if (width)
            label.Placement.size_x = label.PreferredWidth;

        if (height)
            label.Placement.size_y = label.PreferredHeight;
    }

    static void allow_scrolling(ScrollView view, bool horizontal, bool vertical)
    {
        (view.Horizontal, view.Vertical) = (horizontal, vertical);
        var place = view.Content.AnchoredPosition;
        view.Content.AnchoredPosition = new Vector2(horizontal ? place.X : 0, vertical ? place.Y : 0);
    }
}
