using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Shows and hides the list of all that the player owns.</summary>
public class INVENTORY : Component
{
    public INVENTORY_OVERLAY overlay = null!;

    public void show_overlay() => UTILITIES.show_object(overlay);

    public void hide_overlay() => UTILITIES.hide_object(overlay);
}

/// <summary>Lists the player's things, anew after each change.</summary>
public class INVENTORY_OVERLAY : Component
{
    // A case that has both is being opened in a slot of its own.
    const string UNLOCK_TIME = "UNLOCK_TS";
    const string UNLOCK_SLOT = "UNLOCK_SLOT_INDEX";

    public INVENTORY_ITEM inventory_item_prefab = null!;
    public Node inventory_item_container = null!;

    protected override void OnEnabled()
    {
        inventory_item_container.destroy_children();
        BACKEND_MANAGER.inventory_view_updated_delegate.listen(this, show_items);
    }

    void show_items(InventoryView view)
    {
        inventory_item_container.destroy_children();

        foreach (var (content_id, items) in view.Items)
        {
            if (items.Count(is_counted) is > 0 and var count)
                UTILITIES.create_instance(inventory_item_prefab, inventory_item_container).init(content_id, count);
        }
    }

    static bool is_counted(InventoryItem item) => !(item.Properties.ContainsKey(UNLOCK_TIME) && item.Properties.ContainsKey(UNLOCK_SLOT));
}

public class INVENTORY_ITEM : Component
{
    const string ITEMS = "items.";

    public Label item_label = null!;
    public Label item_count_label = null!;

    public void init(string item_id, int item_count)
    {
        item_label.Text = item_id.Replace(ITEMS, "");
        UTILITIES.set_write_only_text(item_count_label, item_count);
    }
}
