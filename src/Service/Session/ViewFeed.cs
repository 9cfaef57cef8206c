using Kelvo.Service.Accounts;

namespace Kelvo.Service.Session;

/// <summary>The listeners of something that the rules make anew for each look. They hear of it only when it has changed.</summary>
/// <param name="summarise">Everything of it that can change while it is shown. After each call this is all that is asked for, mostly.</param>
sealed class ViewFeed<T>(ServiceClient client, string reason, Func<Account, T> show, Func<Account, string> summarise)
{
    readonly Feed<T> feed = new(listener =>
        client.Ask(reason, player =>
        {
            var view = show(player);
            client.Deliver(() => listener(view));
        }));

    string shown = "";

    public IDisposable Subscribe(Action<T> changed) => feed.Subscribe(changed);

    public void Refresh() => feed.Refresh();

    /// <summary>On the service's thread.</summary>
    public void ShowChanges(Account player)
    {
        var summary = player.Id + summarise(player);
        if (summary == shown)
            return;

        shown = summary;
        var view = show(player);
        client.Deliver(() => feed.Hear(view));
    }
}
