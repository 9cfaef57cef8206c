using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>
/// All prowlers of the game as cards: the favourites first, then those with which something can be done. It follows the
/// inventory for as long as it is seen.
/// </summary>
public partial class PROWLER_COLLECTION : MENU_SCREEN_WITH_MENU_BARS
{
    /// <summary>Below the last row, so that the chosen tab does not cover it.</summary>
    const float MARGIN_BELOW = 98;

    public PROWLER_ENTRY prowler_entry_prefab = null!;
    public PROWLER_CONTENT_SO prowler_content_so = null!;
    public DYNAMIC_LAYOUT_GRID dynamic_layout_grid = null!;
    public ScrollView scroll_view = null!;

    /// <summary>How many the player owns, of how many there are.</summary>
    public Label num_found_label = null!;
    public Label total_power_label = null!;

    List<PROWLER_ITEM> prowler_collection_list = [];

    IReadOnlyList<PROWLER_ENTRY> entries => [.. dynamic_layout_grid.Node.Children.Select(child => child.Get<PROWLER_ENTRY>()!)];

    /// <summary>Each time that the menus lead here.</summary>
    public void init(EXCESS_PIECE_CONVERSION_POPUP popup)
    {
        excess_piece_conversion_popup = popup;
        display_list();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        KELVO_SAVE_MANAGER.subscribed_values_updated.listen(this, display_list);
        PROWLER_COLLECTION_MANAGER.collection_updated.listen(this, display_list);
    }

    void display_list()
    {
        // A scene that is looked at by itself knows no prowlers.
        if (!PROWLER_CONTENT_MANAGER.is_valid)
            return;

        prowler_collection_list =
        [
            .. PROWLER_COLLECTION_MANAGER.get().get_all_prowler_content()
                .Select(content => PROWLER_ITEM.of(content, prowler_content_so))
                .OrderByDescending(item => item.original_favorite_flag)
                .ThenByDescending(item => item.can_promote)
                .ThenByDescending(item => item.can_unlock)
                .ThenByDescending(item => item.prowler_power)
                .ThenByDescending(item => item.bar_min)
                .ThenBy(item => item.id, StringComparer.Ordinal),
        ];

        show_cards();
        num_found_label.Text = $"{prowler_collection_list.Count(item => item.prowler_found)}/{prowler_collection_list.Count}";
        total_power_label.Text = UTILITIES.get_string_with_thousand_separators(prowler_collection_list.Sum(item => (long)item.prowler_power));
    }

    // The cards stay and show something else: a change of the inventory neither moves the list nor breaks off a press.
    void show_cards()
    {
        var grid = dynamic_layout_grid.Node;

        while (grid.Children.Count < prowler_collection_list.Count)
            UTILITIES.create_instance(prowler_entry_prefab, grid);

        foreach (var surplus in grid.Children.Skip(prowler_collection_list.Count).ToArray())
            surplus.Destroy();

        foreach (var (entry, item) in entries.Zip(prowler_collection_list))
            entry.init(item);

        dynamic_layout_grid.apply_layout();
        scroll_view.Content.SizeDelta = scroll_view.Content.SizeDelta with { Y = dynamic_layout_grid.Placement.Height + MARGIN_BELOW };
    }
}
