namespace Kelvo.Model.Backend;

/// <summary>Messages to every player.</summary>
public interface IAnnouncements
{
    /// <summary>Calls the handler with all announcements on the next frame, then after each change.</summary>
    IDisposable Subscribe(Action<AnnouncementQueryResponse> changed);

    void Refresh();

    Task MarkRead(string id);

    Task Claim(string id);
}

public sealed record AnnouncementQueryResponse(IReadOnlyList<AnnouncementView> Announcements);

/// <param name="StartDate">A date as text, or empty.</param>
/// <param name="EndDate">A date as text, or empty.</param>
public sealed record AnnouncementView(
    string Id,
    string Channel,
    string Title,
    string Body,
    string StartDate,
    string EndDate,
    bool IsRead,
    bool IsClaimed,
    MailRewards? Gift);
