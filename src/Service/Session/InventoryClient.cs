/*
 * Shows the player's inventory to the game, on request through the feed or when ShowChanges finds
 * a new state. Views are made before they are delivered, so listeners don't read the account
 * themselves.
 */
using Kelvo.Model.Backend;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Session;

sealed class InventoryClient : IInventory
{
    readonly ServiceClient client;
    readonly Feed<InventoryView> feed;
    /// <summary>
    /// The state last sent, compared by reference: a change is noticed only if InventoryState is
    /// then another object.
    /// </summary>
    object? shown;

    public InventoryClient(ServiceClient client)
    {
        this.client = client;
        feed = new Feed<InventoryView>(listener =>
            client.Ask("show inventory", player =>
            {
                var view = player.ShowInventory();
                client.Deliver(() => listener(view));
            }));
    }

    public IDisposable Subscribe(Action<InventoryView> changed) => feed.Subscribe(changed);

    public void Refresh() => feed.Refresh();

    /// <summary>
    /// News that arrives during a pause is dropped, not kept. Resume doesn't ask for it; Refresh
    /// does.
    /// </summary>
    public void Pause() => feed.Paused = true;

    public void Resume() => feed.Paused = false;

    /// <summary>On the service's thread: the next look for changes sends a view, whether or not anything has changed.</summary>
    public void ShowNextTime() => shown = null;

    /// <summary>On the service's thread.</summary>
    public void ShowChanges(Account player)
    {
        if (shown == player.InventoryState)
            return;

        shown = player.InventoryState;
        var view = player.ShowInventory();
        client.Deliver(() => feed.Hear(view));
    }
}
