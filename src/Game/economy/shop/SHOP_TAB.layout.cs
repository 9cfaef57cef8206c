using System.Numerics;

namespace Kelvo.Game;

/// <remarks>Tiles of any size flow into rows; a title is as wide as the page, so it has a row of its own.</remarks>
public partial class SHOP_TAB
{
    static readonly Vector2 upper_left_corner = new(0, 1);

    public float gaps = 28;

    /// <summary>Below the last tile, which the chosen tab of the bottom bar would cover otherwise.</summary>
    public float space_at_end = 76;

    void apply_layout()
    {
        var (x, top, bottom) = (0f, 0f, 0f);

        foreach (var row in content.Children)
        {
            var place = row.Placement;

            if (x > 0 && x + place.Width > content.Placement.Width)
                (x, top) = (0, bottom + gaps);

            place.Pivot = place.AnchorMin = place.AnchorMax = upper_left_corner;
            place.AnchoredPosition = new(x, -top);
            x += place.Width + gaps;
            bottom = Math.Max(bottom, top + place.Height);
        }

        content.Placement.Height = bottom;
        scroll_rect.Content.Height = bottom + space_at_end;
    }
}
