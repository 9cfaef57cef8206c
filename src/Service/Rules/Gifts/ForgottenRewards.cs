using Kelvo.Model.Backend;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Events;

namespace Kelvo.Service.Rules.Gifts;

/// <summary>What was reached and not claimed in time is not lost: it comes by mail.</summary>
static class ForgottenRewards
{
    const string MailCategory = "forgotten";

    public static void Send(Account player, IEnumerable<EventStep> steps, long cashFactor)
    {
        var rewards = steps.GroupBy(step => step.Currency, step => CURRENCIES.get_reward_amount(step.Currency, step.Amount, cashFactor))
            .Select(each => new MailCurrency(each.Key, each.Sum())).ToList();
        if (rewards.Count > 0)
            player.Mail.Send(
                MailCategory, Mailbox.Text(ContentTexts.ForgottenSubject), Mailbox.Text(ContentTexts.ForgottenBody), new MailRewards(rewards, []));
    }
}
