using Kelvo.Model.Backend;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;

namespace Kelvo.Service.Rules.Gifts;

/// <summary>What was reached and not claimed in time is not lost: it comes by mail.</summary>
static class ForgottenRewards
{
    const string MailCategory = "forgotten";

    /// <param name="letter">Where its words stand in <see cref="ContentTexts"/>.</param>
    public static void Send(Account player, string letter, IEnumerable<(string Currency, long Amount)> forgotten, long cashFactor)
    {
        var rewards = forgotten.GroupBy(each => each.Currency, each => CURRENCIES.get_reward_amount(each.Currency, each.Amount, cashFactor))
            .Select(each => new MailCurrency(each.Key, each.Sum())).ToList();
        if (rewards.Count > 0)
            player.Mail.Send(
                MailCategory, Mailbox.Text(letter + ContentTexts.SubjectEnding), Mailbox.Text(letter + ContentTexts.BodyEnding), new MailRewards(rewards, []));
    }
}
