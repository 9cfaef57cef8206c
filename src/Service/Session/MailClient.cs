/*
 * Gives the game its mailbox: it lists messages, updates them, grants their rewards and tells
 * listeners that something has changed. Listeners get no messages with that signal and call Search
 * for them.
 */
using Kelvo.Model.Backend;
using Kelvo.Service.Accounts;

namespace Kelvo.Service.Session;

sealed class MailClient : IMailbox
{
    readonly ServiceClient client;
    readonly IRules rules;
    /// <summary>
    /// The value carries nothing; it is only a signal.
    /// </summary>
    readonly Feed<bool> feed;
    object? shown;

    public MailClient(ServiceClient client, IRules rules)
    {
        this.client = client;
        this.rules = rules;
        feed = new Feed<bool>(listener => client.Ask("show mail", _ => client.Deliver(() => listener(true))));
    }

    public IDisposable Subscribe(Action changed) => feed.Subscribe(_ => changed());

    public void Refresh() => feed.Refresh();

    /// <summary>
    /// Copies the list, so that mail arriving later doesn't alter what the caller holds.
    /// </summary>
    public Task<IReadOnlyList<MailMessage>> Search() =>
        client.Ask("search mail", player => (IReadOnlyList<MailMessage>)[.. player.Mail.Messages]);

    public Task Update(long messageId, MailState state, bool acceptAttachments, string? expires) =>
        client.Ask("update mail", player =>
        {
            var message = player.Mail.Find(messageId)
                ?? throw new BackendException(404, BackendException.NotFound, $"there is no message {messageId}");

            // Rewards are granted only when TryClaim agrees. If it refuses, the call goes on as a
            // plain update without rewards.
            if (acceptAttachments && player.Mail.TryClaim(message))
                rules.Grant(player, message.Rewards);
            else
                player.Mail.Update(message, state, expires);
        });

    /// <summary>On the service's thread.</summary>
    public void ShowChanges(Account player)
    {
        // Compared by reference, so only another State object counts as a change.
        if (shown == player.Mail.State)
            return;

        shown = player.Mail.State;
        client.Deliver(() => feed.Hear(true));
    }
}
