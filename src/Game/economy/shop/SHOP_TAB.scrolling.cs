using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <remarks>Where the page stands when the player comes to it. From then on only the player moves it.</remarks>
public partial class SHOP_TAB
{
    const string MEANT_ANIM = "Meant";

    public ScrollRectEx scroll_rect = null!;

    bool scroll_to_first_breadcrumb_when_shown;

    public void set_scroll_to_first_breadcrumb_when_shown_state(bool state) => scroll_to_first_breadcrumb_when_shown = state;

    public void on_active_tab_button_pressed() => scroll_to_first_item_with_breadcrumb();

    public void on_inactive_tab_button_pressed() => set_scroll_to_first_breadcrumb_when_shown_state(true);

    /// <returns>Whether there is something of that section on this page.</returns>
    public bool scroll_to_section(ContentRef<SHOP_SECTION_CONTENT> section)
    {
        if (section.IsEmpty || !scroll_to_first(row => row.tile.get_listing()?.section?.Id == section.Id))
            return false;

        // Where all fits on the page nothing moves, and still it has to be seen what is meant.
        rows.GetValueOrDefault(section.Id)?.Get<Animator>()?.Play(MEANT_ANIM);
        return true;
    }

    /// <summary>Points at the first case of that kind for which there are enough coins.</summary>
    /// <param name="text">Stands in the id of its listing.</param>
    /// <returns>Whether there is one.</returns>
    public bool add_tutorial_for_listing(string text, TUTORIAL_POPUP tutorial_popup)
    {
        var button = tiles
            .Select(row => row.node.GetBelow<LOOTBOX_BUY_BUTTON>())
            .FirstOrDefault(button => button != null && button.get_breadcrumb_count() > 0 && button.get_parent_listing_id().Contains(text, StringComparison.Ordinal));

        if (button == null)
            return false;

        scroll_to_first(row => button.Node.IsAtOrBelow(row.node));
        tutorial_popup.point_at(button.Node.Get<Canvas>()!);
        button.buy_button!.Click.Listen(tutorial_popup, tutorial_popup.hide_popup_immediately);
        return true;
    }

    protected override void OnEnabled()
    {
        if (scroll_to_first_breadcrumb_when_shown)
            scroll_to_first_item_with_breadcrumb();

        scroll_to_first_breadcrumb_when_shown = false;
    }

    void scroll_to_first_item_with_breadcrumb() => scroll_to_first(row => row.tile.get_breadcrumb_count() > 0);

    bool scroll_to_first(Func<(Node node, ISHOP_TILE tile), bool> is_wanted)
    {
        var (node, _) = tiles.FirstOrDefault(is_wanted);

        if (node == null)
            return false;

        // The title above the first row of a section comes along; other rows get room for their badges.
        var top = node.Placement.AnchoredPosition.Y;
        var above = content.Children.TakeWhile(row => row.Placement.AnchoredPosition.Y > top).LastOrDefault();
        var first_seen = above?.Get<SHOP_SECTION_TITLE>() != null ? above.Placement.AnchoredPosition.Y : top + gaps;
        scroll_rect.Offset = scroll_rect.Offset with { Y = Math.Clamp(-first_seen, 0, scroll_rect.Range.Y) };
        scroll_rect.Stop();
        return true;
    }
}
