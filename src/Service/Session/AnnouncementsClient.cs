/*
 * Brings the rules' announcements to the game and takes back what the player reads or claims.
 * Subscribe, Refresh and ShowChanges all go through one ViewFeed, while MarkRead and Claim ask the
 * rules directly.
 */
using Kelvo.Model.Backend;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Session;

sealed class AnnouncementsClient(ServiceClient client, IRules rules) : IAnnouncements
{
    /// <summary>
    /// The rules' result is wrapped here, as listeners expect a response object.
    /// </summary>
    readonly ViewFeed<AnnouncementQueryResponse> feed = new(
        client, "show announcements", player => new(rules.ShowAnnouncements(player)), rules.SummariseAnnouncements);

    public IDisposable Subscribe(Action<AnnouncementQueryResponse> changed) => feed.Subscribe(changed);

    public void Refresh() => feed.Refresh();

    public Task MarkRead(string id) => client.Ask("read announcement", player => rules.ReadAnnouncement(player, id));

    public Task Claim(string id) => client.Ask("claim announcement", player => rules.ClaimAnnouncement(player, id));

    /// <summary>On the service's thread.</summary>
    public void ShowChanges(Account player) => feed.ShowChanges(player);
}
