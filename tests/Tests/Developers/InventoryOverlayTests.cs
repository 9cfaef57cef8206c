/*
 * Drives the developers' inventory list from outside: it signs in, opens the overlay, hands the
 * backend's inventory handler a ready-made view and compares the rows that result.
 */
using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Developers;

public sealed class InventoryOverlayTests() : SessionTest(withAssets: true)
{
    [Fact]
    public void It_lists_what_the_player_has_now_without_cases_that_are_being_opened()
    {
        SignIn();
        KELVO_CHEAT_MANAGER.init();
        Step(3);
        var tools = World.Scenes.Kept.Roots.Single(root => root.Get<ADMIN_CANVAS>() != null);
        tools.GetBelow<INVENTORY>(alsoInactive: true)!.show_overlay();
        Step(2);

        var piece = new InventoryItem(1, 0, new Dictionary<string, string>());
        var opening = new InventoryItem(2, 0, new Dictionary<string, string> { ["UNLOCK_TS"] = "1", ["UNLOCK_SLOT_INDEX"] = "0" });
        // The same item twice becomes one row with count 2, its key shown without the leading
        // "items."; the case carries both UNLOCK entries and gets no row.
        BACKEND_MANAGER.get().inventory_view_subscription_handler(new InventoryView { Items = new Dictionary<string, IReadOnlyList<InventoryItem>> { ["items.prowlers.Drusk"] = [piece, piece], ["items.case"] = [opening] } });

        var rows = tools.GetAllBelow<INVENTORY_ITEM>().Select(row => (row.item_label.Text, row.item_count_label.Text));
        Assert.Equal([("prowlers.Drusk", "2")], rows);
    }
}
