namespace Kelvo.Game;

/// <summary>A recycling list whose content has the height of all items from the start, so that one can jump to any of them.</summary>
public abstract class SCROLLABLE_POOLED_LIST<T> : POOLED_LIST<T> where T : class, ICloneable
{
    float view_height => list_viewport.Height;

    /// <summary>Brings the item to the middle of the view, as far as the list goes. It may lie between two items.</summary>
    public void set_initial_scroll_index(float index)
    {
        scroll_to(entry_distance * index - view_height / 2);
        update_visible_items();
    }

    /// <param name="position">1 is the top, 0 the bottom.</param>
    public void scroll_to_normalized_value(float position)
    {
        scroll_to((1 - Math.Clamp(position, 0, 1)) * scroll_rect.Range.Y);
        update_visible_items();
    }

    protected override void calculate_initial_list_height() =>
        base.grow_content((max_entries - 1 - bottom_data_index) * entry_distance);

    protected override void grow_content(float height) { }

    protected override void update_optional_scrollbar() { }

    protected override void update_visible_items()
    {
        if (max_entries <= num_pool_entries)
            return;

        var middle = (int)((scroll_rect.Offset.Y + view_height / 2) / entry_distance);
        var wanted = Math.Clamp(middle - num_pool_entries / 2, 0, max_entries - num_pool_entries);

        if (Math.Abs(wanted - top_data_index) > num_pool_entries)
            skip_items(wanted - top_data_index - Math.Sign(wanted - top_data_index) * num_pool_entries);

        while (top_data_index < wanted)
            move_first_entry_to_bottom();

        while (top_data_index > wanted)
            move_last_entry_to_top();
    }
}
