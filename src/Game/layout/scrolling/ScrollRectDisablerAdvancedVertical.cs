namespace Kelvo.Game;

/// <summary>Switches off the rows outside the view by their number, which takes rows of one height.</summary>
public class ScrollRectDisablerAdvancedVertical : SCROLL_RECT_CULLER
{
    /// <summary>How many rows stay on below those that are seen.</summary>
    public int threshold = 4;
    public int padding = 4;

    /// <summary>So many stay on at the end of the list.</summary>
    public int minimum_visible = 4;

    int entries_visible;
    int max_list_start;
    float max_content_y;

    public override void populate_list()
    {
        base.populate_list();
        measure();
    }

    protected override void OnEnabled()
    {
        if (scroll_rect != null)
            measure();
    }

    protected override void do_disabling()
    {
        if (entries_visible >= disable_objects.Length)
            return;

        var scrolled = max_content_y > 0 ? Math.Max(0, (int)(max_list_start * (content_y / max_content_y))) : 0;
        var start = Math.Min(scrolled, disable_objects.Length - minimum_visible);
        var finish = scrolled + entries_visible + threshold;

        for (var i = 0; i < disable_objects.Length; i++)
            disable_objects[i].Node.SetActive(i >= start && i <= finish);
    }

    void measure()
    {
        var (content, viewport) = (scroll_rect!.Content.Height, scroll_rect.Viewport.Height);
        max_content_y = content - viewport;
        entries_visible = content > 0 ? (int)(disable_objects.Length * (viewport + padding) / content) : 0;
        max_list_start = disable_objects.Length - entries_visible;
    }
}
