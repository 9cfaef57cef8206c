/*
 * Starts a head-to-head round and swaps its prowlers while the cards are open. Start checks the
 * request, takes energy and cash, writes stage, multiplier and stake into the player's
 * HeadToHeadRound and deals the cards. Change charges an advert or gold and deals again from that
 * same record, so the stake is not paid twice. Both choose their pair by comparing it with the
 * prowlers that the record holds from the last deal.
 */
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Events;
using Kelvo.Service.Rules.Prowlers;
using static Kelvo.Model.Content.CHANGE_PROWLERS_ITEM;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Service.Rules.Rounds;

/// <summary>The player stakes cash and energy and is offered two prowlers, or others for gold.</summary>
sealed class HeadToHeadStart(
    GameContent content, Progress progress, Collection collection, Energy energy, HeadToHeadCards cards,
    RunningEvents events, Random random)
{
    const string EnergyListing = "listings.EnergyProwle";
    const string ChangeListing = "listings.change_prowlers";

    readonly RESULTS_CONTENT stakes = content.The<RESULTS_CONTENT>();

    public INDIVIDUAL_PROWLE_OFFERS_RESPONSE Start(Account player, ENERGY_INDIVIDUAL_PROWLE_OFFERS_PARAMETERS parameters)
    {
        var multiplier = parameters.cost_and_reward_multiplier;
        if (progress.StageSoldBy(parameters.stage_listing_ref.Id) is not { } stage)
            return Refuse(INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.STAGE_LISTING_NOT_FOUND);
        // The multiplier comes from the request and scales both the price and the cards, so one
        // that the content doesn't list is refused with the same code as a wrong listing.
        if (parameters.energy_listing_ref.Id != EnergyListing || !stakes.energy_multipliers.Contains(multiplier))
            return Refuse(INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.ENERGY_LISTING_NOT_FOUND);
        if (progress.LevelOf(player) < stage.unlock_level)
            return Refuse(INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.PLAYER_LEVEL_TOO_LOW);

        // Without a prowler nothing is taken: the game sees that there is none and lets the player choose a first one.
        var prowlers = collection.Of(player);
        if (prowlers.Count == 0)
            return new();

        // Multiplying before dividing keeps the loss from whole-number division small: a cost of
        // 5, times 3, divided by 2 gives 7, while dividing first would give 6.
        var price = stage.cost * multiplier / events.StagePriceDividerFor(player);
        if (!player.Wallet.Has(CURRENCIES.CASH_ID, price))
            return Refuse(INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.NOT_ENOUGH_CASH);
        // Taking energy is the last condition because it already changes the account. Cash was
        // only looked at until here, so a refusal for either leaves both untouched.
        if (!stakes.may_stake(multiplier, player.Wallet[CURRENCIES.ENERGY_ID]) || !energy.TryTake(player, multiplier * PriceOf(EnergyListing), GAME_MODE.THE_PROWLE))
            return Refuse(INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE.NOT_ENOUGH_ENERGY);

        player.Wallet.TryTake(CURRENCIES.CASH_ID, price);
        // PowerUps counts purchases here for its limits and prices, so each round has to begin at
        // zero.
        player.Records.Get<BoughtHelps>().CountByType.Clear();
        player.Records.Get<Deeds>().HeadToHeadsStarted++;
        AllowChanges(player);

        var round = player.Records.Get<HeadToHeadRound>();
        round.Stage = stage.Id;
        round.Multiplier = multiplier;
        round.Stake = price;
        // The stored reply belongs to the round before and must not answer for this one.
        round.Reply = null;
        // A pair scores 1 if both were on the last cards, and 2 more if different power is wanted
        // but equal. After A and B, the pair A and C scores 0 and beats A and B with 1.
        Deal(player, round, PickTwo(prowlers, pair =>
            (pair.All(prowler => round.Prowlers.Contains(prowler.Content)) ? 1 : 0)
            + (parameters.force_different_powered_offers && collection.PowerOf(pair[0]) == collection.PowerOf(pair[^1]) ? 2 : 0)));
        return new();

        static INDIVIDUAL_PROWLE_OFFERS_RESPONSE Refuse(INDIVIDUAL_PROWLE_OFFERS_RESPONSE_CODE code) => new() { code = code };
    }

    public INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE Change(
        Account player, CHANGE_PROWLERS_AND_PURCHASE_PARAMETERS parameters)
    {
        var prowlers = collection.Of(player);
        if (!HeadToHeadCards.AreOpen(player))
            return Refuse(INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE_CODE.STAGE_LISTING_NOT_FOUND);
        // Checked before paying, since a lone prowler has nobody to be changed for.
        if (prowlers.Count < 2)
            return Refuse(INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE_CODE.NOT_ENOUGH_PROWLERS);
        if (!TryPayForChange(player, parameters.change_prowler_params.rewarded_ad))
            return Refuse(INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE_CODE.NOT_ENOUGH_GOLD);

        var round = player.Records.Get<HeadToHeadRound>();
        // Here each prowler already on the cards counts. With A, B and C owned and A and B shown,
        // a pair with C scores 1 and A with B scores 2, so C is sure to come.
        Deal(player, round, PickTwo(prowlers, pair => pair.Count(prowler => round.Prowlers.Contains(prowler.Content))));
        return new();

        static INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE Refuse(INDIVIDUAL_PROWLE_CHANGE_PROWLERS_RESPONSE_CODE code) =>
            new() { code = code };
    }

    /// <summary>
    /// The round must have its stage, multiplier and stake by now, as the cards copy them. Its
    /// prowlers are replaced last, after the pair was picked against the old ones.
    /// </summary>
    void Deal(Account player, HeadToHeadRound round, List<Item> prowlers)
    {
        cards.Deal(player, prowlers, content.Find<STAGE_CONTENT>(round.Stage)!, round);
        round.Prowlers = [.. prowlers.Select(prowler => prowler.Content)];
    }

    /// <summary>Any two, or the only one. Those that the reluctance is greater for come only when there are no others.</summary>
    List<Item> PickTwo(List<Item> prowlers, Func<List<Item>, int> reluctance)
    {
        if (prowlers.Count < 2)
            return prowlers;

        // Both orders of a pair are listed, six for three prowlers, so chance also decides who
        // gets the first card.
        var pairs =
            from first in prowlers
            from second in prowlers
            where first != second
            select new List<Item> { first, second };
        return random.Pick(pairs.GroupBy(reluctance).MinBy(group => group.Key)!.ToList());
    }

    /// <summary>
    /// Copies the values of a new account over the player's item, so that gold price and adverts
    /// start afresh with each round.
    /// </summary>
    void AllowChanges(Account player)
    {
        var changes = player.Items.Find(ITEM_ID)!;
        foreach (var (name, value) in content.NewAccount.Items[ITEM_ID])
            changes.Set(name, value);
    }

    /// <summary>Each change costs more gold than the one before; an advert pays for one too, while there are any left.</summary>
    bool TryPayForChange(Account player, bool byAdvert)
    {
        var changes = player.Items.Find(ITEM_ID)!;
        if (byAdvert)
        {
            var adverts = changes.Number(NUM_REWARDED_ADS_LEFT_KEY);
            // The count from before decides: 1 left becomes 0 and pays, 0 stays 0 and doesn't. The
            // gold price is not raised.
            changes.Set(NUM_REWARDED_ADS_LEFT_KEY, Math.Max(0, adverts - 1));
            return adverts > 0;
        }

        var multiplier = changes.Number(COST_MULTIPLIER_KEY);
        if (!player.Wallet.TryTake(CURRENCIES.GOLD_ID, multiplier * PriceOf(ChangeListing)))
            return false;

        // Raised only once the gold is taken. From a multiplier of 1 and a price of 10, changes
        // cost 10, 20, then 30.
        changes.Set(COST_MULTIPLIER_KEY, multiplier + 1);
        changes.Set(NUM_TIMES_BOUGHT_KEY, changes.Number(NUM_TIMES_BOUGHT_KEY) + 1);
        return true;
    }

    int PriceOf(string listing) => content.Find<ListingContent>(listing)!.price.amount;
}
