using Kelvo.Model.Backend;

namespace Kelvo.Service.Session;

/// <summary>Nobody announces anything to a machine of its own, so the list is there and empty.</summary>
sealed class AnnouncementsClient : IAnnouncements
{
    readonly Feed<AnnouncementQueryResponse> feed;

    public AnnouncementsClient(ServiceClient client) =>
        feed = new Feed<AnnouncementQueryResponse>(listener =>
            client.Ask("show announcements", _ => client.Deliver(() => listener(new AnnouncementQueryResponse([])))));

    public IDisposable Subscribe(Action<AnnouncementQueryResponse> changed) => feed.Subscribe(changed);

    public void Refresh() => feed.Refresh();

    public Task MarkRead(string id) => Refuse(id);

    public Task Claim(string id) => Refuse(id);

    static Task Refuse(string id) => Task.FromException(
        new BackendException(404, BackendException.NotFound, $"there is no announcement \"{id}\""));
}
