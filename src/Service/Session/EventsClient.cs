/*
 * Shows the rules' timed events to the game: a ViewFeed makes the views, serves new subscribers
 * and is asked by ShowChanges for later news.
 */
using Kelvo.Model.Backend;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Session;

sealed class EventsClient(ServiceClient client, IRules rules) : ITimedEvents
{
    readonly ViewFeed<IReadOnlyList<TimedEventView>> feed = new(client, "show events", rules.ShowEvents, rules.SummariseEvents);

    public IDisposable Subscribe(Action<IReadOnlyList<TimedEventView>> changed) => feed.Subscribe(changed);

    /// <summary>On the service's thread.</summary>
    public void ShowChanges(Account player) => feed.ShowChanges(player);
}
