/*
 * Opens every loot box many times and compares the average gain with the one its reward entries
 * promise. AmountsOf measures the wallet before and after, MeansOf computes the expectation, and
 * KindOf gives both the same keys. Rewards that are no currency are counted from the replies under
 * Stars.
 */
using Kelvo.Model.Content;
using Kelvo.Service;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules;
using Kelvo.Service.Rules.Pass;
using Kelvo.Service.Rules.Prowlers;
using Kelvo.Service.Rules.Trade;

namespace Kelvo.Tests.Service;

public class RulesCaseTests
{
    const int Openings = 100_000;
    /// <summary>
    /// Kinds that promise no more than this per opening are skipped, as their average strays too
    /// far.
    /// </summary>
    const double SoRareThatChanceDecides = 0.2;
    const string Stars = "red stars";

    static readonly GameContent content = new();

    [Fact]
    public void In_the_long_run_each_case_gives_what_its_entries_promise() =>
        Parallel.ForEach(content.Every<LOOTBOX_CONTENT>(), box =>
        {
            // The boxes run in parallel and share only the content; player, books and random
            // numbers belong to one box.
            using var player = new RulesPlayer();
            var account = player.Account;
            var progress = new Progress(content);
            var pass = new PassBook(content, new ServiceClock(TimeProvider.System), new Seasons(content), progress);
            var opening = new CaseOpening(
                content, new Kelvo.Service.Rules.Rewards(progress, pass),
                new RedStars(content, new Kelvo.Service.Rules.Prowlers.Collection(content)), new Random(7));

            var before = AmountsOf(account);
            var redStars = 0L;
            for (var i = 0; i < Openings; i++)
            {
                var reply = opening.Open(account, new(box.Id, account.Items.Add(box.Id).Id));
                redStars += reply.rewards[0].is_reward_currency ? 0 : reply.rewards[0].amount;
            }
            var after = AmountsOf(account);
            after[Stars] = redStars;

            // The average gain per opening may differ from the expected one by 2 percent. Stars
            // are missing in before and count as 0 there.
            foreach (var (kind, mean) in MeansOf(box).Where(each => each.Value > SoRareThatChanceDecides))
                Assert.InRange((double)(after[kind] - before.GetValueOrDefault(kind)) / Openings / mean, 0.98, 1.02);
        });

    static Dictionary<string, long> AmountsOf(Account account) =>
        account.Wallet.Currencies.GroupBy(KindOf).ToDictionary(kind => kind.Key, kind => kind.Sum(id => account.Wallet[id]));

    /// <summary>
    /// An entry adds its amount times its share of the group's frequency: 10 pieces with frequency
    /// 1 of 4 add 2.5. Groups and entries of one kind are summed.
    /// </summary>
    static Dictionary<string, double> MeansOf(LOOTBOX_CONTENT box) =>
        box.rewards.Select(content.Get)
            .SelectMany(group => group.rewards, (group, reward) => (
                Kind: reward.is_reward_currency ? KindOf(reward.currency_reward.Id) : Stars,
                Mean: (double)reward.amount * reward.frequency / group.total_frequency))
            .GroupBy(each => each.Kind).ToDictionary(kind => kind.Key, kind => kind.Sum(each => each.Mean));

    // One by one they are rare.
    static string KindOf(string currency) => currency.Contains("prowler_pieces") ? "pieces" : currency;
}
