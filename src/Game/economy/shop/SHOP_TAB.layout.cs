using System.Numerics;

namespace Kelvo.Game;

/// <remarks>
/// Tiles of one size flow into rows, which they fill together; a title is as wide as the page, so it has a row of its own. No tile
/// is left alone in the last row: the row above it gives one up.
/// </remarks>
public partial class SHOP_TAB
{
    static readonly Vector2 upper_left_corner = new(0, 1);

    public float gaps = 28;

    /// <summary>Below the last tile, which the chosen tab of the bottom bar would cover otherwise.</summary>
    public float space_at_end = 76;

    /// <summary>As their templates have them.</summary>
    Dictionary<Node, float> own_widths = [];

    void apply_layout()
    {
        var top = 0f;

        foreach (var row in get_rows())
        {
            var width = row.Length == 1 ? own_widths[row[0].Node] : (content.Placement.Width + gaps) / row.Length - gaps;
            var left = (content.Placement.Width + gaps - row.Length * (width + gaps)) / 2;

            foreach (var (column, place) in row.Index())
            {
                place.Pivot = place.AnchorMin = place.AnchorMax = upper_left_corner;
                place.AnchoredPosition = new(left + column * (width + gaps), -top);
                place.Width = width;
            }

            top += row.Max(place => place.Height) + gaps;
        }

        content.Placement.Height = Math.Max(0, top - gaps);
        scroll_rect.Content.Height = content.Placement.Height + space_at_end;
    }

    IEnumerable<Placement[]> get_rows()
    {
        own_widths = content.Children.ToDictionary(node => node, node => own_widths.GetValueOrDefault(node, node.Placement.Width));

        for (var first = 0; first < content.Children.Count;)
        {
            var width = own_widths[content.Children[first]];
            var num_equal = content.Children.Skip(first).TakeWhile(node => own_widths[node] == width).Count();
            var num_columns = Math.Max(1, (int)((content.Placement.Width + gaps) / (width + gaps)));
            var num_in_row = num_equal == num_columns + 1 && num_columns > 2 ? num_columns - 1 : Math.Min(num_columns, num_equal);
            yield return [.. content.Children.Skip(first).Take(num_in_row).Select(node => node.Placement)];
            first += num_in_row;
        }
    }
}
