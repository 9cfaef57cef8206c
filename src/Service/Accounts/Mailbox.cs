using System.Globalization;
using Kelvo.Model;
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;

namespace Kelvo.Service.Accounts;

/// <summary>The messages to one player.</summary>
public sealed class Mailbox
{
    static readonly TimeSpan timeAfterReading = TimeSpan.FromDays(7);

    readonly Records records;
    readonly ServiceClock clock;

    internal Mailbox(Records records, ServiceClock clock)
    {
        this.records = records;
        this.clock = clock;
    }

    /// <summary>The newest first.</summary>
    public IReadOnlyList<MailMessage> Messages => records.See<MailboxRecord>().Messages;

    /// <summary>Another object for each state of the mail, so that clients can be told what is new.</summary>
    internal object State { get; private set; } = new();

    MailboxRecord Box => records.Get<MailboxRecord>();

    /// <param name="subject">The text itself, or a <see cref="Text"/> that everybody reads in their own language.</param>
    /// <param name="expires">Nothing when the message stays for ever.</param>
    public void Send(string category, string subject, string body, MailRewards rewards, DateTime? expires = null)
    {
        var until = expires is { } end ? Write(end) : "";
        var message = new MailMessage(
            ++Box.LastId, clock.EpochMilliseconds, 0, nameof(MailState.Unread), category, subject, body, until, rewards);
        Box.Messages.Insert(0, message);
        State = new object();
    }

    public static string Text(params string[] idAndArguments) =>
        GLOBAL.TEXT_ID_AND_ARGUMENTS_PREFIX + WireJson.Write(idAndArguments);

    public MailMessage? Find(long id) => Box.Messages.Find(message => message.Id == id);

    /// <param name="expires">Nothing when that stays as it is.</param>
    public void Update(MailMessage message, MailState state, string? expires = null) =>
        Replace(message, message with { State = state.ToString(), Expires = expires ?? message.Expires });

    /// <summary>Marks the rewards as taken. False when they were before, or the message was deleted.</summary>
    public bool TryClaim(MailMessage message)
    {
        if (message.ClaimedTimeMs > 0 || message.State == nameof(MailState.Deleted))
            return false;

        // A clock that has forgotten the year may say that it was before 1970, and 0 means that it never was.
        Replace(message, message with { ClaimedTimeMs = Math.Max(1, clock.EpochMilliseconds), State = nameof(MailState.Claimed) });
        return true;
    }

    /// <summary>Something in it is to be deleted by now.</summary>
    public bool HasExpired => Messages.Any(IsOver);

    /// <summary>Deletes what is over. What was read and gives nothing more will be over in a week.</summary>
    public void TidyUp()
    {
        if (HasExpired)
        {
            Box.Messages.RemoveAll(IsOver);
            State = new object();
        }

        foreach (var message in Messages.Where(message => message.Expires == "" && IsDone(message)).ToArray())
            Replace(message, message with { Expires = Write(clock.Now + timeAfterReading) });
    }

    static bool IsDone(MailMessage message) =>
        message.State != nameof(MailState.Unread)
        && (message.ClaimedTimeMs > 0 || message.Rewards is { Currencies.Count: 0, Items.Count: 0 });

    static string Write(DateTime moment) => (ServiceClock.EpochOf(moment) * 1000).ToString(CultureInfo.InvariantCulture);

    bool IsOver(MailMessage message) => long.TryParse(message.Expires, CultureInfo.InvariantCulture, out var end) && end <= clock.EpochMilliseconds;

    void Replace(MailMessage old, MailMessage changed)
    {
        Box.Messages[Box.Messages.IndexOf(old)] = changed;
        State = new object();
    }

    sealed class MailboxRecord
    {
        public long LastId { get; set; }
        public List<MailMessage> Messages { get; set; } = [];
    }
}
