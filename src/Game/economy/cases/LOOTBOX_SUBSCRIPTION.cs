namespace Kelvo.Game;

/// <summary>
/// Hands the cases that the player has to the case screen, wherever they come from. The menus switch it on only while nothing
/// else is going on there. So cases wait for their turn, also while the game is closed: the inventory keeps them.
/// </summary>
public sealed class LOOTBOX_SUBSCRIPTION
{
    static readonly SHARED<LOOTBOX_SUBSCRIPTION> instance = new(() => new());

    bool is_subscribed;

    LOOTBOX_SUBSCRIPTION()
    {
    }

    public static LOOTBOX_SUBSCRIPTION get() => instance.value;

    /// <param name="preferred">The kind that comes before all others.</param>
    public static CASE_TO_OPEN? get_case_id_to_open(string preferred = "")
    {
        var cases = (WALLET.owned ?? new()).Items
            .Where(items => items.Key.StartsWith(LOOTBOX_CONTENT.ID_PREFIX, StringComparison.Ordinal) && items.Value.Count > 0)
            .OrderBy(items => items.Key != preferred);

        return cases.Select(items => new CASE_TO_OPEN(items.Key, items.Value[0].Id)).FirstOrDefault();
    }

    public void enable_open_lootbox_when_in_inventory()
    {
        if (is_subscribed)
            return;

        is_subscribed = true;
        BACKEND_MANAGER.subscribe_to_inventory_change(on_backend_inventory_change);
    }

    public void disable_open_lootbox_when_in_inventory()
    {
        is_subscribed = false;
        BACKEND_MANAGER.unsubscribe_to_inventory_change(on_backend_inventory_change);
    }

    static void on_backend_inventory_change(InventoryView inventory)
    {
        // Until the service has taken it, the case that is being opened is still there.
        var is_still_there = LOOTBOX_OPEN.currently_opening_item() is { } opened
            && inventory.Items.Values.Any(items => items.Any(item => item.Id == opened.item_id));

        // What is sold there is opened as soon as it has come, whatever else waits.
        if (!is_still_there && get_case_id_to_open(LOOTBOX_OPEN.shown_kind) is { } owned_case)
            LOOTBOX_OPEN.open_owned_box(owned_case);
    }
}
