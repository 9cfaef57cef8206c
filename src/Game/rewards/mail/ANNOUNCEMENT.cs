/*
 * Lets the mailbox treat a backend announcement like a letter. Subject, body, dates and gift are
 * worked out once at construction; id, category, read and claimed are asked of the wrapped view
 * each time. Marking and claiming go to the backend and set nothing in this object.
 */
using System.Globalization;

namespace Kelvo.Game;

/// <summary>A message to every player. The backend remembers who has read it, and who has taken its gift.</summary>
public sealed class ANNOUNCEMENT(AnnouncementView announcement) : IMAIL_MESSAGE
{
    public string id => announcement.Id;

    public string category => announcement.Channel;

    public string subject { get; } = F2P_UTILITIES.get_possibly_encoded_localized_string(announcement.Title);

    public string body { get; } = F2P_UTILITIES.get_possibly_encoded_localized_string(announcement.Body);

    public bool unread => !announcement.IsRead;

    public bool claimed => announcement.IsClaimed;

    public DateTime? sent { get; } = read_date(announcement.StartDate);

    public DateTime? expires { get; } = read_date(announcement.EndDate);

    public IMAIL_MESSAGE.REWARDS rewards { get; } = IMAIL_MESSAGE.REWARDS.of(announcement.Gift);

    public bool should_be_displayed() => !MAIL_ITEM.has_expired(this);

    public Task mark_as_read() => BACKEND.api.Announcements.MarkRead(id);

    public async Task claim_rewards()
    {
        await BACKEND.api.Announcements.Claim(id);

        // Tokens need a second call that applies them, made only once the claim has succeeded. The
        // cast is needed because the check is a default member of the interface.
        if (((IMAIL_MESSAGE)this).has_battle_pass_tokens_reward())
            await BATTLE_PASS_MANAGER.keep_pass_during(() => RETRY_ENDPOINT.call(new KelvoMicroserviceClient().apply_battle_pass_tokens, new VOID_PARAMETER()));
    }

    /// <summary>Without a zone it is meant as local time.</summary>
    static DateTime? read_date(string text)
    {
        // Text with an offset becomes UTC: 12:00+02:00 is read as 10:00 UTC, then made local
        // below. Unreadable text gives null, which for the end means that the message stays.
        if (!DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var date))
            return null;

        return date.Kind == DateTimeKind.Utc ? BASE_UTILITIES.get_local_date_time(date) : date;
    }
}
