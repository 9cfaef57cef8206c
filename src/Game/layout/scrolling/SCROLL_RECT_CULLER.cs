using System.Numerics;
using Kelvo.Engine.Controls;

namespace Kelvo.Game;

/// <summary>Switches off the rows of a long list that cannot be seen, so that they cost nothing.</summary>
public abstract class SCROLL_RECT_CULLER : Component
{
    public ScrollView? scroll_rect;

    /// <summary>The rows. When the content has another number of children, they are taken anew.</summary>
    public Placement[] disable_objects = [];

    bool disabled;

    /// <summary>How far the list is scrolled down.</summary>
    protected float content_y => scroll_rect!.Content.AnchoredPosition.Y;

    /// <summary>While it is disabled all rows are on, as whoever rearranges them needs.</summary>
    public void set_disabled(bool new_disabled)
    {
        disabled = new_disabled;

        if (disabled)
            enable_all();
    }

    public void enable_all()
    {
        if (scroll_rect != null)
            UTILITIES.show_child_objects(scroll_rect.Content.Node);
    }

    public void disable_subset(Vector2 scroll_position)
    {
        if (disabled || scroll_rect == null)
            return;

        if (disable_objects.Length != scroll_rect.Content.Node.Children.Count)
            populate_list();

        do_disabling();
    }

    public virtual void populate_list() =>
        disable_objects = [.. scroll_rect!.Content.Node.Children.Select(child => child.Placement)];

    protected abstract void do_disabling();

    protected override void OnStarted()
    {
        if (scroll_rect == null)
        {
            GLOBAL.DEBUG_ERROR("Missing Scroll Rect");
            return;
        }

        scroll_rect.ValueChanged.Add(disable_subset);
        UntilDestroyed(() => scroll_rect.ValueChanged.Remove(disable_subset));
    }
}
