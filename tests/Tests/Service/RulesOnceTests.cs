/*
 * Sends each endpoint the same wish under different transactions and compares what the player owns
 * before and after. The table gives each endpoint its argument and, where needed, the steps that
 * make the wish possible. The test first expects a refusal to change nothing, then a fulfilled
 * wish to change something, then neither a repeat after a restart nor a new transaction to change
 * anything more. Possessions turns the inventory into sorted text so that two moments can be
 * compared.
 */
using System.Text.Json;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using static Kelvo.Model.Content.CURRENCIES;

namespace Kelvo.Tests.Service;

/// <summary>Each wish is paid once and fulfilled once, however often it is pressed and whenever the game is closed.</summary>
public class RulesOnceTests
{
    const string Drusk = "items.prowlers.Drusk";
    const string PiecesOfDrusk = PREFIX + "prowler_pieces.Drusk";
    const string StarterCase = "items.describable_items.lootboxes.starter_case_uk";

    /// <param name="MakePossible">Before that it is refused. Nothing when it can be had at once.</param>
    sealed record Wish(Func<RulesPlayer, (string, object)> Argument, Action<RulesPlayer>? MakePossible = null);

    /// <summary>
    /// Argument is a function of the player because open_lootbox needs the id of a case that exists
    /// only after MakePossible. Until then it sends id 0.
    /// </summary>
    static readonly Dictionary<string, Wish> wishes = new()
    {
        ["add_first_prowler_case"] = new(_ => ("lootbox_id", StarterCase)),
        ["open_lootbox"] = new(
            player => ("open_case", new CASE_TO_OPEN(StarterCase, player.Items(StarterCase).FirstOrDefault()?.Id ?? 0)),
            player => player.ChooseFirstCase("uk")),
        ["prowler_unlock_1_0_2"] = new(_ => ("prowler_id", Drusk), player => player.Give(PiecesOfDrusk, 25)),
        ["prowler_rankup_1_0_2"] = new(
            _ => ("parameters", new PROWLER_RANKUP_PARAMETERS(Drusk, 1)),
            player =>
            {
                // The prowler has to be owned first, since unlocking uses the same kind of pieces
                // that are given next.
                OwnDrusk(player);
                player.Give(PiecesOfDrusk, 200);
                player.Give(CASH_ID, 100_000);
            }),
        ["prowler_levelup_1_0_2"] = new(
            _ => ("parameters", new PROWLER_LEVEL_UP_PARAMETERS(Drusk, 2)),
            player =>
            {
                OwnDrusk(player);
                player.Give(PLAYER_XP_ID, 1_000);
                player.Give(PROWLER_XP_ID, 1_000);
            }),
        ["prowler_red_star_promote_1_4_0"] = new(
            _ => ("parameters", new PROWLER_RED_STAR_PROMOTE_PARAMETERS(Drusk)),
            player => OwnDrusk(player).Set(PROWLER_CONTENT.EMPTY_RED_STARS_KEY, 1)),
        ["convert_excess_pieces"] = new(
            _ => ("not_used", new VOID_PARAMETER()),
            player =>
            {
                // With its stars at the maximum, the prowler has no use for the 5 pieces that
                // follow, so they count as excess. The star is set on the account directly and is
                // kept by the call inside Give.
                OwnDrusk(player).Set(PROWLER_CONTENT.STARS_KEY, PROWLER_CONTENT.PROWLER_MAX_STARS);
                player.Give(PiecesOfDrusk, 5);
            }),
        ["energy_claim_reward"] = new(
            _ => ("parameters", new ENERGY_CLAIM_REWARD_ENDPOINT_PARAMETERS(
                "ACH1_COMPLETE_CASH_BUILDERS", "achievement_rewards.ACH1_COMPLETE_CASH_BUILDERS_1", 0)),
            player =>
            {
                // The goal counts completed cash builders, so the round has to be started and
                // settled before the reward can be claimed.
                player.StartCashBuilder();
                player.SettleCashBuilder(right: 5);
            }),
        ["claim_daily_rewards"] = new(_ => ("local_time_offset_minutes", 60)),
    };

    public static TheoryData<string> Endpoints => [.. wishes.Keys];

    [Theory]
    [MemberData(nameof(Endpoints))]
    public void A_wish_is_paid_once_and_fulfilled_once(string endpoint)
    {
        using var player = new RulesPlayer();
        var wish = wishes[endpoint];
        var argument = wish.Argument(player);
        var before = Possessions(player);
        if (wish.MakePossible != null)
        {
            // The refused attempt has a transaction of its own, so that the later wish is a new
            // one and not a repeat of the refusal.
            Ask("too early");
            Assert.Equal(before, Possessions(player));

            wish.MakePossible(player);
            // Ask captures this variable, so the calls below send the new argument.
            argument = wish.Argument(player);
            before = Possessions(player);
        }

        var reply = Ask("wish");
        var after = Possessions(player);
        Assert.NotEqual(before, after);

        player.Restart();
        // The same transaction after a restart must bring the same reply, so the service has to
        // find it in what was saved and not just in memory.
        Assert.Equal(reply, Ask("wish"));
        Assert.Equal(after, Possessions(player));

        // A new transaction is a new wish. Its reply may be a refusal and is not compared; what
        // counts is that nothing more is paid or given.
        Ask("pressed again");
        Assert.Equal(after, Possessions(player));

        string Ask(string transaction) => player.Call<JsonElement>(transaction, endpoint, argument).ToString();
    }

    /// <summary>
    /// Gives 10 pieces, enough to unlock, and returns the account's own item so that a caller can
    /// set its properties. The change is kept with the next call.
    /// </summary>
    static Item OwnDrusk(RulesPlayer player)
    {
        player.Give(PiecesOfDrusk, 10);
        player.Unlock("Drusk");
        return player.Account.Items.Find(Drusk)!;
    }

    /// <summary>All that the player owns, with the presents that were claimed.</summary>
    static List<string> Possessions(RulesPlayer player)
    {
        // A claimed calendar day is paid only by this call. Without it, claim_daily_rewards would
        // seem to change nothing.
        player.Call<GENERIC_RESPONSE>("award_daily_rewards", ("not_used", new VOID_PARAMETER()));
        var view = player.Client.Inventory();
        // Currencies at zero and item ids are left out, and all lines are sorted, so the order in
        // the inventory has no influence on the comparison.
        return
        [
            .. view.Currencies.Where(each => each.Value > 0).Select(each => $"{each.Value} {each.Key}").Order(),
            .. view.Items.SelectMany(each => each.Value, (each, item) =>
                $"{each.Key} {string.Join(" ", item.Properties.Select(property => $"{property.Key}={property.Value}").Order())}").Order(),
        ];
    }
}
