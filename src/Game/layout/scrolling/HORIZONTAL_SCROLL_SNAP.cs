using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <summary>
/// Turns the scroll view on its object into a pager of screens that are equally wide: whatever moves it, it comes to rest on
/// a whole screen. Positions are shares of the way from the first screen (0) to the last (1).
/// </summary>
public partial class HORIZONTAL_SCROLL_SNAP : Component
{
    const float TOLERANCE = 0.001f;

    /// <summary>The share of its way that a glide covers, in a second.</summary>
    public float throw_speed = 5;

    /// <summary>A glide aims so far past its screen, so that it doesn't get slower and slower before it arrives.</summary>
    public float overshoot_amount = 0.02f;
    public Node? arrow_left;
    public Node? arrow_right;

    /// <summary>One for each screen; that of the current one is shown.</summary>
    public Node[] page_dots = [];

    /// <summary>0: as many as the content has children.</summary>
    public int num_screens;
    public float start_pos;

    public int current_page { get; private set; }

    ScrollView scroll_rect = null!;
    float desired_screen_position;
    float screen_step = 1;
    bool can_animate;

    /// <summary>Where it was before it was moved.</summary>
    int last_page;

    GRID_LAYOUT_GROUP? grid => scroll_rect.Content.Node.Get<GRID_LAYOUT_GROUP>();

    float position
    {
        get => scroll_rect.NormalisedPosition.X;
        set
        {
            scroll_rect.Offset = scroll_rect.Offset with { X = value * scroll_rect.Range.X };
            scroll_rect.Stop();
        }
    }

    public void jump_left() => jump_body(move_by_screens(-1));

    public void jump_right() => jump_body(move_by_screens(1));

    public void jump_body(float desired_position)
    {
        last_page = current_page;
        scroll_request_flag = true;
        glide_to(desired_position);
    }

    /// <summary>Back to the first screen.</summary>
    public void reset() => glide_to(0);

    public bool has_finished_scrolling() =>
        !can_animate && BASE_UTILITIES.effectively_equals(position, desired_screen_position, TOLERANCE);

    /// <summary>How far it is from one screen to the next.</summary>
    public float get_default_screen_step() => num_screens > 1 ? 1f / (num_screens - 1) : 1;

    /// <summary>For whoever has changed the number of screens.</summary>
    public void set_screen_step() => screen_step = get_default_screen_step();

    /// <summary>Makes the content as wide as so many screens, and stays on the current one.</summary>
    public void change_page_limit(int max_pages)
    {
        resize_content(max_pages);

        // Cells that their grid doesn't hold stand as far apart as they are wide, though the view shows less of them.
        if (grid is { Enabled: false })
            scroll_rect.Content.Width += grid.cellSize.X - grid.cellSize.Y * World.Screen.Width / World.Screen.Height;

        glide_to(screen_step * Math.Min(current_page, num_screens - 1));
    }

    /// <summary>The same while the player moves it: only the number of screens and of the current one change.</summary>
    public void change_page_limit_on_the_fly(int max_pages)
    {
        resize_content(max_pages);
        current_page = get_page_at(position);
        update_current_page_dot();
    }

    protected override void OnCreated()
    {
        scroll_rect = Node.Get<ScrollView>()!;

        if (num_screens == 0)
            num_screens = scroll_rect.Content.Node.Children.Count;

        set_screen_step();
        desired_screen_position = start_pos;
        update_current_page();
        last_page = current_page;
    }

    protected override void OnStarted() => position = start_pos;

    protected override void OnLateStep()
    {
        if (can_animate)
            glide();
    }

    int get_page_at(float screen_position) =>
        Math.Clamp((int)MathF.Round(screen_position / screen_step), 0, Math.Max(0, num_screens - 1));

    float move_by_screens(int count) =>
        num_screens > 1 ? Math.Clamp(desired_screen_position + count * screen_step, 0, 1) : 0;

    void glide_to(float target)
    {
        desired_screen_position = target;
        can_animate = true;
        update_current_page();
    }

    void glide()
    {
        var is_rising = desired_screen_position > position;
        var aim = desired_screen_position + (is_rising ? overshoot_amount : -overshoot_amount);
        var next = float.Lerp(position, aim, Math.Clamp(World.Clock.FrameSeconds * throw_speed, 0, 1));

        if (is_rising ? next >= desired_screen_position : next <= desired_screen_position)
        {
            position = desired_screen_position;
            scroll_request_flag = can_animate = false;
        }
        else
        {
            position = next;
            reorder_children_if_needed(is_rising);
        }
    }

    void update_current_page()
    {
        current_page = get_page_at(desired_screen_position);
        update_current_page_dot();
    }

    void update_current_page_dot()
    {
        for (var i = 0; i < page_dots.Length; i++)
            page_dots[i].SetActive(i == current_page);

        arrow_left?.SetActive(current_page > 0);
        arrow_right?.SetActive(current_page < num_screens - 1);
    }

    void resize_content(int max_pages)
    {
        num_screens = Math.Max(1, max_pages);
        set_screen_step();

        if (grid != null)
            scroll_rect.Content.Width = grid.spacing.X * (num_screens - 1) + grid.cellSize.X * num_screens;
    }
}
