/*
 * Decides from the sizes of the view and of the first entry whether the list scrolls, and places
 * it at a chosen entry. OnStep waits until the view has a size and there are entries, then
 * init_scrolling decides once and sets scroll_list_inited. From then on watch_size compares the
 * view's size and clears the flag when it changes, so that the next step decides again. reset,
 * enable_all_interaction and OnResized clear it too. Subclasses supply the entries through
 * get_list_entries, and scroll_type selects the axis for all measuring.
 */
using System.Numerics;
using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <summary>
/// A screen with a list that scrolls only when its entries don't fit, and that can open at one of them. All entries count
/// as large as the first.
/// </summary>
public abstract class SCREEN_WITH_LIST : MENU_SCREEN_WITH_OUR_BUTTONS
{
    /// <summary>Off: it is shown as a part of another screen.</summary>
    public bool is_also_menu_screen = true;

    public ScrollView scroll_list = null!;

    /// <summary>The entry at which the list opens. Used once.</summary>
    protected int initial_scroll_to_entry;

    SCROLL_TYPE scroll_type;
    bool scroll_list_inited;
    /// <summary>
    /// Read from the list in reset and put back by watch_size, after get_offset_of_entry has set
    /// the list's own value to 0.
    /// </summary>
    float initial_elasticity;
    float previous_scroll_list_dimension_value;

    public enum SCROLL_TYPE
    {
        VERTICAL,
        HORIZONTAL,
    }

    protected bool is_vertical => scroll_type == SCROLL_TYPE.VERTICAL;

    public void set_vertical_scroll_type() => scroll_type = SCROLL_TYPE.VERTICAL;

    public void set_horizontal_scroll_type() => scroll_type = SCROLL_TYPE.HORIZONTAL;

    public void enable_scrolling() => set_scrolling(true);

    public void disable_scrolling() => set_scrolling(false);

    public int get_num_list_entries() => get_list_entries().Length;

    public void remove_existing_children()
    {
        foreach (var entry in get_list_entries())
            entry.Node.Destroy();
    }

    public override void reset()
    {
        base.reset();
        initial_scroll_to_entry = GLOBAL.FIRST_INDEX;
        scroll_list_inited = false;
        initial_elasticity = scroll_list.Elasticity;
        // A horizontal list has to call set_horizontal_scroll_type again after each reset.
        set_vertical_scroll_type();
    }

    /// <summary>
    /// Runs when the screen turns idle after appearing. Scrolling stays off until init_scrolling
    /// has decided afresh.
    /// </summary>
    public override void enable_all_interaction()
    {
        scroll_list_inited = false;
        disable_scrolling();
        scroll_list.Stop();
    }

    protected virtual Component[] get_list_entries() => [];

    protected virtual float get_scroll_list_dimension_value() => get_dimension(scroll_list.Placement.Size);

    /// <summary>
    /// Five entries of 100 need 500 and scroll in a view of 400; four need exactly 400 and don't.
    /// Gaps between entries aren't counted, and an empty list doesn't scroll.
    /// </summary>
    protected virtual bool should_enable_scrolling(float scroll_list_dimension_value) =>
        get_list_entries() is [var first, ..] entries && scroll_list_dimension_value < get_dimension(first.Placement.Size) * entries.Length;

    protected virtual void set_initial_scroll_position()
    {
        // The invalid index means that the chosen entry has been used, so later calls leave the
        // list where the player has scrolled it. The first index isn't used up: with it, each call
        // goes back to offset 0.
        if (initial_scroll_to_entry == GLOBAL.INVALID_INDEX)
            return;

        var offset = 0f;

        if (initial_scroll_to_entry != GLOBAL.FIRST_INDEX)
        {
            offset = get_offset_of_entry(initial_scroll_to_entry);
            initial_scroll_to_entry = GLOBAL.INVALID_INDEX;
        }

        scroll_list.Offset = is_vertical ? new Vector2(scroll_list.Offset.X, offset) : new Vector2(offset, scroll_list.Offset.Y);
    }

    protected override void OnCreated()
    {
        // As a part of another screen it needs no animator or appear animations, so the menu setup
        // and its checks are skipped and only reset runs.
        if (is_also_menu_screen)
            base.OnCreated();
        else
            reset();
    }

    protected override void OnEnabled()
    {
        if (is_also_menu_screen)
            base.OnEnabled();

        // The offset of any other entry depends on sizes, so that one waits for OnResized or
        // init_scrolling.
        if (initial_scroll_to_entry == GLOBAL.FIRST_INDEX)
            set_initial_scroll_position();
    }

    protected override void OnStep()
    {
        if (is_also_menu_screen)
            base.OnStep();

        var size = get_scroll_list_dimension_value();

        if (scroll_list_inited)
            watch_size(size);
        else if (size > 0 && get_num_list_entries() > 0)
            init_scrolling(size);
    }

    protected override void OnResized()
    {
        set_initial_scroll_position();
        scroll_list_inited = false;
    }

    protected override void OnDisabled()
    {
        if (is_also_menu_screen)
            base.OnDisabled();

        if (initial_scroll_to_entry == GLOBAL.FIRST_INDEX)
            disable_scrolling();
    }

    void init_scrolling(float size)
    {
        scroll_list_inited = true;
        // Switched off first, so that a list that fits by now doesn't keep scrolling from an
        // earlier decision.
        disable_scrolling();

        if (!should_enable_scrolling(size))
            return;

        set_initial_scroll_position();
        enable_scrolling();
    }

    void watch_size(float size)
    {
        scroll_list.Elasticity = initial_elasticity;

        // The remembered size starts at 0, so the first watched step always differs: at a size of
        // 400 it stores 400 and has init_scrolling run once more, after which the list is left
        // alone until the size changes.
        if (size == previous_scroll_list_dimension_value)
            return;

        previous_scroll_list_dimension_value = size;
        scroll_list_inited = false;
    }

    // In the middle of the view, unless it is seen without scrolling.
    float get_offset_of_entry(int index)
    {
        var view_size = get_scroll_list_dimension_value();
        var entry_size = get_list_entries() is [var first, ..] ? get_dimension(first.Placement.Size) : 0;

        // Without sizes the division below would have no usable result, so the list starts at its
        // beginning.
        if (view_size <= 0 || entry_size <= 0)
            return 0;

        var num_visible = (int)(view_size / entry_size);

        if (index < num_visible)
            return 0;

        // The list would swing to its place otherwise.
        scroll_list.Elasticity = 0;
        // With a view of 400 and entries of 100, 4 are visible: entry 3 has already returned 0
        // above, while entry 6 gives 100 * (6 - 2) = 400 and so begins 200 into the view. Both
        // divisions round down to whole entries.
        return entry_size * (index - num_visible / 2);
    }

    float get_dimension(Vector2 size) => is_vertical ? size.Y : size.X;

    /// <summary>
    /// Touches only the current axis; the other one keeps its setting, so scroll_type should be
    /// chosen before scrolling is switched.
    /// </summary>
    void set_scrolling(bool enabled)
    {
        if (is_vertical)
            scroll_list.Vertical = enabled;
        else
            scroll_list.Horizontal = enabled;
    }
}
