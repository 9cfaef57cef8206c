namespace Kelvo.Model.Backend;

/// <summary>Messages to the signed-in player alone.</summary>
public interface IMailbox
{
    /// <summary>Calls the handler once on the next frame and whenever the mail has changed.</summary>
    IDisposable Subscribe(Action changed);

    void Refresh();

    /// <summary>All messages, the newest first, deleted ones included.</summary>
    Task<IReadOnlyList<MailMessage>> Search();

    /// <summary>Sets the state of a message and, when asked, grants what is attached to it.</summary>
    /// <param name="expires">When it expires from now on, as <see cref="MailMessage.Expires"/>; nothing when that stays as it is.</param>
    Task Update(long messageId, MailState state, bool acceptAttachments, string? expires = null);
}

public enum MailState
{
    Read,
    Unread,
    Claimed,
    Deleted,
}

/// <param name="Sent">Milliseconds since 1970, UTC.</param>
/// <param name="ClaimedTimeMs">Milliseconds since 1970, UTC; 0 while the rewards wait.</param>
/// <param name="State">A member name of <see cref="MailState"/>.</param>
/// <param name="Expires">Milliseconds since 1970, UTC, in decimal; empty when the message never expires.</param>
public sealed record MailMessage(
    long Id,
    long Sent,
    long ClaimedTimeMs,
    string State,
    string Category,
    string Subject,
    string Body,
    string Expires,
    MailRewards Rewards);

public sealed record MailRewards(IReadOnlyList<MailCurrency> Currencies, IReadOnlyList<MailItem> Items)
{
    public static readonly MailRewards None = new([], []);
}

public sealed record MailCurrency(string Symbol, long Amount);

public sealed record MailItem(string ContentId);
