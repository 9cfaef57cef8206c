/*
 * Counts the unread among the messages that the mailbox would list, and does so again when letters
 * or announcements are updated or a row finds its message expired.
 */
namespace Kelvo.Game;

/// <summary>The badge that tells how many messages are unread.</summary>
public class MAIL_BREADCRUMB : Component
{
    public INDICATOR indicator = null!;

    protected override void OnEnabled()
    {
        BACKEND_MANAGER.mail_updated_delegate.listen(this, update_indicator);
        BACKEND_MANAGER.announcement_updated_delegate.listen(this, _ => update_indicator());
        MAIL_ITEM.mail_item_expired.listen(this, update_indicator);
    }

    void update_indicator() => indicator.setup(MAIL.get_messages().Count(message => message.unread));
}
