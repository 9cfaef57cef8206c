using Kelvo.Model.Backend;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Session;

sealed class EventsClient : ITimedEvents
{
    readonly ServiceClient client;
    readonly IRules rules;
    readonly Feed<IReadOnlyList<TimedEventView>> feed;
    string shown = "";

    public EventsClient(ServiceClient client, IRules rules)
    {
        this.client = client;
        this.rules = rules;
        feed = new Feed<IReadOnlyList<TimedEventView>>(listener =>
            client.Ask("show events", player =>
            {
                var view = rules.ShowEvents(player);
                client.Deliver(() => listener(view));
            }));
    }

    public IDisposable Subscribe(Action<IReadOnlyList<TimedEventView>> changed) => feed.Subscribe(changed);

    /// <summary>On the service's thread.</summary>
    public void ShowChanges(Account player)
    {
        var view = rules.ShowEvents(player);
        var summary = player.Id + string.Concat(view.Select(Summarise));
        if (summary == shown)
            return;

        shown = summary;
        client.Deliver(() => feed.Hear(view));
    }

    // Everything of an event that can change while it runs.
    static string Summarise(TimedEventView view) =>
        $"|{view.Id} {view.CurrentPhase?.Name} {view.Score} {view.ScoreRewards.Count(reward => reward.Claimed)}";
}
