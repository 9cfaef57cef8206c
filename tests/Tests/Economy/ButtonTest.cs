/*
 * Sets up a signed-in player and purchase buttons on bare nodes for the tests that derive from it.
 * They call SignInWithInventory first, then Show, and read from Outcomes which of the button's
 * three callbacks have run. Pretend changes only the game's own view of the inventory, so that
 * game and service can disagree.
 */
using Kelvo.Engine;
using Kelvo.Engine.Text;
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Economy;

/// <summary>For tests of buttons that buy something: each press goes to the real service.</summary>
public abstract class ButtonTest : SessionTest
{
    protected List<string> Outcomes { get; } = [];

    protected static long Energy => BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.ENERGY_ID);

    /// <summary>The button as a scene would have it.</summary>
    protected T Show<T>(string store, string listing, Action<T>? set = null) where T : PURCHASE_LISTING_BUTTON, new()
    {
        var node = new Node(World, listing);
        var button = node.Add<T>();
        button.button = node.Add<BASE_BUTTON>();
        button.cost_label = node.Add<Label>();
        button.price_prefix = "";
        button.store_ref = new("stores." + store);
        button.listing_ref = new("listings." + listing);
        button.init_callbacks(() => Outcomes.Add("succeeded"), () => Outcomes.Add("unaffordable"), () => Outcomes.Add("failed"));
        // What a test sets is in place before the node enters the active scene.
        set?.Invoke(button);
        node.MoveTo(World.Scenes.Active);
        return button;
    }

    protected void SignInWithInventory()
    {
        SignIn();
        Finish(BACKEND_MANAGER.get().ensure_inventory_has_downloaded_from_server_async());
        Step(10);
        // Requests made while signing in are dropped, so a test finds only those that its own
        // actions cause.
        Backend.Requests.Clear();
    }

    /// <summary>The game believes that the player has this; the service knows better.</summary>
    protected void Pretend(string currency, long amount)
    {
        var view = BACKEND_MANAGER.get().inventory_view!;
        // The handler takes a whole view, so the other currencies and the items are carried over.
        // Two calls in a row therefore add up: the second starts from the view that the first has
        // left.
        BACKEND_MANAGER.get().inventory_view_subscription_handler(new InventoryView
        {
            Currencies = new Dictionary<string, long>(view.Currencies) { [currency] = amount },
            CurrencyProperties = new Dictionary<string, IReadOnlyList<CurrencyProperty>> { [CURRENCIES.ENERGY_ID] = [new("last_updated_epoch", $"{Host.Now.ToUnixTimeSeconds()}")] },
            Items = view.Items,
        });
    }
}
