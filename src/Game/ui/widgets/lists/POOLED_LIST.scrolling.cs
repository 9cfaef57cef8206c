using System.Numerics;

namespace Kelvo.Game;

public abstract partial class POOLED_LIST<T>
{
    float last_offset;

    /// <summary>Scrolls so that the item is near the top.</summary>
    public void set_initial_scroll_index(int index)
    {
        var num_items_above = (num_rows_from_top_in_view() + 1) / 2;

        if (index < num_items_above || data_array == null)
            return;

        for (var i = num_items_above; i < index && bottom_data_index < max_entries - 1; i++)
            move_first_entry_to_bottom();

        scroll_to(entry_distance * (index - num_items_above));
    }

    // After the scroll view has moved the content, so that no picture shows a gap.
    protected override void OnLateStep()
    {
        if (scroll_rect.Offset.Y == last_offset || data_array == null || entries.Count == 0)
            return;

        last_offset = scroll_rect.Offset.Y;
        update_visible_items();
    }

    /// <summary>Keeps as many rows above the view as below it, while there are items for them.</summary>
    protected virtual void update_visible_items()
    {
        while (bottom_data_index < max_entries - 1 && count_invisible(from_top: true) > count_invisible(from_top: false) + 1)
            move_first_entry_to_bottom();

        while (top_data_index > 0 && count_invisible(from_top: false) > count_invisible(from_top: true) + 1)
            move_last_entry_to_top();
    }

    protected void move_first_entry_to_bottom()
    {
        var entry = entries[0];
        entry.Placement.AnchoredPosition = entry.Placement.AnchoredPosition with { Y = entries[^1].Placement.AnchoredPosition.Y - entry_distance };
        entry.Node.SiblingIndex = list_root.Node.Children.Count - 1;
        entries.RemoveAt(0);
        entries.Add(entry);

        grow_content(entry_distance);
        init_entry(entry, bottom_data_index + 1, added_at_bottom: true);
        top_data_index++;
        update_bottom_data_index(bottom_data_index + 1);
        update_optional_scrollbar();
    }

    protected void move_last_entry_to_top()
    {
        var entry = entries[^1];
        entry.Placement.AnchoredPosition = entry.Placement.AnchoredPosition with { Y = entries[0].Placement.AnchoredPosition.Y + entry_distance };
        entry.Node.SiblingIndex = 0;
        entries.RemoveAt(entries.Count - 1);
        entries.Insert(0, entry);

        grow_content(-entry_distance);
        init_entry(entry, top_data_index - 1, added_at_bottom: false);
        top_data_index--;
        update_bottom_data_index(bottom_data_index - 1);
        update_optional_scrollbar();
    }

    /// <summary>Leaves out items on the way to others: no row is filled with them.</summary>
    protected void skip_items(int num_items)
    {
        foreach (var entry in entries)
            entry.Placement.AnchoredPosition -= new Vector2(0, num_items * entry_distance);

        top_data_index += num_items;
        update_bottom_data_index(bottom_data_index + num_items);
    }

    protected void scroll_to(float distance_from_top)
    {
        scroll_rect.Offset = scroll_rect.Offset with { Y = Math.Clamp(distance_from_top, 0, scroll_rect.Range.Y) };
        last_offset = scroll_rect.Offset.Y;
    }

    /// <summary>The upper end stays where it is, so that nothing that is seen moves.</summary>
    protected virtual void grow_content(float height) => list_root.OffsetMin -= new Vector2(0, height);

    int num_rows_from_top_in_view() => entries.Take(entries.Count / 2).Count(entry => UTILITIES.rectOverlaps(entry.Placement, list_viewport));

    // Never more than half the rows: when none can be seen, neither end has more than the other.
    int count_invisible(bool from_top)
    {
        var num_invisible = 0;

        while (num_invisible < entries.Count / 2
            && !UTILITIES.rectOverlaps(entries[from_top ? num_invisible : entries.Count - 1 - num_invisible].Placement, list_viewport))
        {
            num_invisible++;
        }

        return num_invisible;
    }
}
