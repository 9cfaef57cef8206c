namespace Kelvo.Game;

/// <summary>The badge that tells how many messages are unread.</summary>
public class MAIL_BREADCRUMB : Component
{
    public INDICATOR indicator = null!;

    protected override void OnEnabled()
    {
        BACKEND_MANAGER.mail_updated_delegate.listen(this, update_indicator);
        BACKEND_MANAGER.announcement_updated_delegate.listen(this, _ => update_indicator());
    }

    void update_indicator()
    {
        var backend = BACKEND_MANAGER.get();
        indicator.setup(
            backend.mail_messages.Count(message => message.State == nameof(MailState.Unread))
            + (backend.announcement_query_response?.Announcements.Count(announcement => !announcement.IsRead) ?? 0));
    }
}
