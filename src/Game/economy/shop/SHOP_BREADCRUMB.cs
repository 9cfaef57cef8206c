/*
 * Adds up how many times the player's coins cover the price of each listing in one store, and of
 * the children chained to it, for the indicator to show. News of the store or the inventory makes
 * it count again; missing listings count as zero.
 */
namespace Kelvo.Game;

/// <summary>The badge that tells how many cases can be had for their own coins.</summary>
public class SHOP_BREADCRUMB : Component
{
    public INDICATOR indicator = null!;
    public ContentRef<StoreContent> store;

    protected override void OnEnabled()
    {
        if (!BACKEND_MANAGER.is_valid)
            return;

        STORE_MANAGER.listen(this, store.Id, recount);
        BACKEND_MANAGER.inventory_view_updated_delegate.listen(this, on_inventory_changed);
    }

    void on_inventory_changed(InventoryView view) => recount();

    void recount() => indicator.setup((STORE_MANAGER.get_listings(store.Id) ?? []).Sum(get_num_cases), INDICATOR.DEFAULT_CATEGORY);

    static int get_num_cases(SHOP_LISTING listing)
    {
        var num_cases = 0;

        for (var each = listing; each != null; each = each.child)
        {
            // Only whole cases count: 7 coins at 3 each give 2. A price of zero must be kept out
            // of the division.
            if (each.listing!.price is { amount: > 0 } price && price.symbol.StartsWith(CURRENCIES.CASE_PREFIX, StringComparison.Ordinal))
                num_cases += (int)(BACKEND_MANAGER.get().get_currency_amount(price.symbol) / price.amount);
        }

        return num_cases;
    }
}
