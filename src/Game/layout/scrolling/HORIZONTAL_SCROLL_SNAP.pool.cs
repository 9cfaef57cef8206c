namespace Kelvo.Game;

// A few children can stand for many pages: what has left the view at one end comes back at the other one.
public partial class HORIZONTAL_SCROLL_SNAP
{
    const float REORDER_MARGIN = 0.1f;

    public bool reuse_children;

    /// <summary>How many pages the children stand for.</summary>
    public int total_pages = 10;

    /// <summary>Which of them is shown.</summary>
    public int actual_page { get; private set; }

    /// <summary>The page has been turned, and the children haven't followed yet.</summary>
    bool scroll_request_flag;

    public void update_actual_page(int step)
    {
        actual_page = Math.Clamp(actual_page + step, 0, total_pages - 1);
        scroll_request_flag = false;
    }

    void reorder_children_if_needed(bool is_rising)
    {
        if (!reuse_children || !scroll_request_flag || current_page == last_page)
            return;

        var is_past_limit = is_rising ? position >= screen_step - REORDER_MARGIN : position <= screen_step + REORDER_MARGIN;

        // From the first and the last page the next child is there already.
        if (actual_page == (is_rising ? 0 : total_pages - 1))
            update_actual_page(is_rising ? 1 : -1);
        else if (is_past_limit)
            reorder_pool(is_rising ? 1 : -1);
    }

    void reorder_pool(int step)
    {
        update_actual_page(step);

        if (step > 0 && last_page > 0 && actual_page < total_pages - 1)
            force_reorder(first_to_last: true);
        else if (step < 0 && last_page < num_screens - 1 && actual_page > 0)
            force_reorder(first_to_last: false);
    }

    // All moves by one screen with the children, so that nothing jumps.
    void force_reorder(bool first_to_last)
    {
        var content = scroll_rect.Content.Node;
        var last = content.Children.Count - 1;
        content.Children[first_to_last ? 0 : last].SiblingIndex = first_to_last ? last : 0;
        content.Get<BASE_EDITOR_SCRIPT>()?.force_update();

        var way = first_to_last ? -screen_step : screen_step;
        position += way;
        desired_screen_position += way;
        update_current_page();
    }
}
