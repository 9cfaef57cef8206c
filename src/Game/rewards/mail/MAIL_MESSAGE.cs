/*
 * Wraps one mail record from the backend for display and sends back what the player does with it.
 * Texts, dates and rewards are worked out once, on construction, while category and the read,
 * claimed and deleted states are looked up in the record each time. Reading and plain claims go
 * through update_mail; a message with battle pass tokens is claimed by a microservice call
 * instead.
 */
using System.Globalization;
using static Kelvo.Model.Cloud.MESSAGE_CLAIM_RESPONSE;

namespace Kelvo.Game;

/// <summary>A letter to the player alone.</summary>
public sealed class MAIL_MESSAGE(MailMessage message) : IMAIL_MESSAGE
{
    public string id { get; } = message.Id.ToString(CultureInfo.InvariantCulture);

    public string category => message.Category;

    public string subject { get; } = F2P_UTILITIES.get_possibly_encoded_localized_string(message.Subject);

    public string body { get; } = F2P_UTILITIES.get_possibly_encoded_localized_string(message.Body);

    public bool unread => message.State == nameof(MailState.Unread);

    // What was claimed is set to read afterwards, so the state doesn't tell.
    public bool claimed => message.ClaimedTimeMs > 0;

    public DateTime? sent { get; } = get_local_date_time(message.Sent);

    public DateTime? expires { get; } = read_expiry(message.Expires);

    public IMAIL_MESSAGE.REWARDS rewards { get; } = IMAIL_MESSAGE.REWARDS.of(message.Rewards);

    public bool should_be_displayed() => message.State != nameof(MailState.Deleted) && !MAIL_ITEM.has_expired(this);

    /// <summary>
    /// Only a message still in the Unread state causes a call; for others the task is already
    /// complete.
    /// </summary>
    public Task mark_as_read() => unread ? update_mail(MailState.Read, accept_attachments: false) : Task.CompletedTask;

    public async Task claim_rewards()
    {
        // The method is a default member of the interface, so it can be reached only through the
        // cast.
        if (!((IMAIL_MESSAGE)this).has_battle_pass_tokens_reward())
        {
            await update_mail(MailState.Claimed, accept_attachments: true);
            return;
        }

        // Tokens belong to a season, so this waits for one that is being fetched and holds off the
        // next until the reply is in.
        var reply = await BATTLE_PASS_MANAGER.keep_pass_during(() => RETRY_ENDPOINT.call(new KelvoMicroserviceClient().claim_mail_rewards, message.Id));

        // Whoever has claimed it before has the rewards.
        if (reply.result is RESPONSE_CODE.MESSAGE_NOT_FOUND or RESPONSE_CODE.MESSAGE_DELETED)
            throw new InvalidOperationException($"message {id} can't be claimed: {reply.result}");
    }

    Task update_mail(MailState state, bool accept_attachments) => BACKEND.api.Mail.Update(message.Id, state, accept_attachments);

    static DateTime get_local_date_time(long epoch_milliseconds) =>
        BASE_UTILITIES.get_local_date_time(BASE_UTILITIES.get_base_date_time().AddMilliseconds(epoch_milliseconds));

    /// <summary>
    /// An empty field means no expiry. Text that isn't a whole number trips the assertion, and
    /// gives null if execution goes on.
    /// </summary>
    static DateTime? read_expiry(string expires)
    {
        if (expires == "")
            return null;

        var is_timestamp = long.TryParse(expires, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var epoch_milliseconds);
        GLOBAL.ASSERT_MESSAGE(is_timestamp, $"Error parsing expires field '{expires}', expecting timestamp");
        return is_timestamp ? get_local_date_time(epoch_milliseconds) : null;
    }
}
