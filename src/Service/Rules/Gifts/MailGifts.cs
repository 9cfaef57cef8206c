/*
 * Pays the currencies and items attached to mail into the player's account. Claim checks the
 * message and marks it as claimed before it hands the rewards to Give. Give itself keeps no record
 * of what was paid, so whoever calls it directly, as Announcements does, must book the payment
 * first.
 */
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules.Gifts;

/// <summary>What comes with messages.</summary>
sealed class MailGifts(GameContent content, ServiceClock clock, Rewards rewards)
{
    public MailRewards Welcome { get; } =
        new([.. content.WelcomeGift.Select(each => new MailCurrency(Ids.Currency(each.Key), each.Value))], []);

    public MESSAGE_CLAIM_RESPONSE Claim(Account player, long id)
    {
        if (player.Mail.Find(id) is not { } message)
            return new() { result = MESSAGE_CLAIM_RESPONSE.RESPONSE_CODE.MESSAGE_NOT_FOUND };
        if (message.State == nameof(MailState.Deleted))
            return new() { result = MESSAGE_CLAIM_RESPONSE.RESPONSE_CODE.MESSAGE_DELETED };
        // Claiming comes before giving, so that a repeated request is refused here and not paid
        // twice.
        if (!player.Mail.TryClaim(message))
            return new() { result = MESSAGE_CLAIM_RESPONSE.RESPONSE_CODE.ALREADY_CLAIMED };

        Give(player, message.Rewards);
        return new();
    }

    /// <summary>For developers, who want to see a message arrive.</summary>
    public void SendTest(Account player, bool withRewards) =>
        player.Mail.Send("test", "Test mail", "Somebody is trying out the mailbox.", withRewards ? Welcome : MailRewards.None, clock.Now.AddDays(1));

    /// <summary>Mail says what it gives, whatever the player's stage.</summary>
    public void Give(Account player, MailRewards gifts)
    {
        // ForgottenRewards has already worked the cash factor into its amounts; another factor
        // here would multiply them again.
        foreach (var currency in gifts.Currencies)
            rewards.Give(player, currency.Symbol, currency.Amount, cashFactor: 1);
        foreach (var item in gifts.Items)
            player.Items.Add(item.ContentId);
    }
}
