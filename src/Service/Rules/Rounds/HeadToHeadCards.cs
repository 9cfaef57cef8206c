using Kelvo.Model.Content;
using Kelvo.Model.Rules;
using Kelvo.Service.Accounts;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Events;
using Kelvo.Service.Rules.Prowlers;
using static Kelvo.Model.Content.RESULTS_CONTENT;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Service.Rules.Rounds;

/// <summary>Lays out the prowlers that want to play: one card each, with three offers and something besides.</summary>
sealed class HeadToHeadCards(
    GameContent content, ServiceClock clock, Progress progress, Collection collection, ProwlerGrowth growth, RunningEvents events, Random random)
{
    static readonly (string Case, double Weight)[] coinsOnCards =
        [(CURRENCIES.CASE_TYPE_BASIC, 50), (CURRENCIES.CASE_TYPE_COUNTRY, 30), (CURRENCIES.CASE_TYPE_PROWLER_XP, 20)];

    readonly string cardId = content.The<RESULTS_CONTENT>().Id;
    readonly PROWLER_OFFERS_CONTENT offers = content.The<PROWLER_OFFERS_CONTENT>();
    readonly int levelOfLevellingInRounds = content.The<CONFIG_CONTENT>().insitu_prowler_levelling_unlock_level;
    readonly OfferDraw draw = new(content, random);

    public static IEnumerable<Item> In(Account player, STATE_VALUE state) =>
        player.Items.Under(ID_PREFIX).Where(card => card.Text(STATE_KEY) == state.ToString());

    /// <summary>The player has cards and has not chosen yet.</summary>
    public static bool AreOpen(Account player)
    {
        var cards = player.Items.Under(ID_PREFIX).ToList();
        return cards.Count > 0 && cards.TrueForAll(card => card.Text(STATE_KEY) == nameof(STATE_VALUE.OFFERED));
    }

    /// <summary>Replaces all cards, those of a round that was left included.</summary>
    public void Deal(Account player, IReadOnlyList<Item> prowlers, STAGE_CONTENT stage, HeadToHeadRound round)
    {
        // Asking once a day is enough. Other prowlers that come instead of these are still of the same round.
        var levels = player.Records.Get<LevelsOnSale>();
        var mayOfferLevels = levels.LastDay != clock.Now.Date || AreOpen(player);

        foreach (var old in player.Items.Under(ID_PREFIX).ToList())
            player.Items.Remove(old);

        var xpMultiplier = events.MultiplierFor(player, CURRENCIES.PLAYER_XP_ID);
        var extraOffer = events.ExtraOfferFor(player);
        var withCoins = prowlers.Count > 1 ? random.Pick(prowlers) : null;
        foreach (var prowler in prowlers)
        {
            var stars = Collection.StarsOf(prowler);
            var luck = draw.Draw(stars);
            var gift = DrawGift(stage, coins: prowler == withCoins);
            var tokens = extraOffer == null ? 0 : DrawTokens(extraOffer, prowler);
            AddCard(OFFER_TYPE.NORMAL, Collection.LevelOf(prowler));

            // The same card as it would be after raising the prowler to the player's level, which the game then sells. Whoever
            // is far from that wants to play, and not to hear of it.
            var playerLevel = progress.LevelOf(player);
            if (mayOfferLevels && prowlers.Count > 1 && playerLevel >= levelOfLevellingInRounds && Collection.LevelOf(prowler) < playerLevel
                && growth.IsWithinReach(player, prowler, playerLevel))
            {
                AddCard(OFFER_TYPE.MAX_LEVEL, playerLevel);
                levels.LastDay = clock.Now.Date;
            }

            void AddCard(OFFER_TYPE type, int level)
            {
                var values = draw.Value(luck, level, stars, Collection.RedStarsOf(prowler), stage.base_offer);
                var card = player.Items.Add(cardId);
                card.Set(PROWLER_ID_KEY, prowler.Content);
                card.Set(STATE_KEY, nameof(STATE_VALUE.OFFERED));
                card.Set(OFFER_TYPE_KEY, type.ToString());
                card.Set(LOW_OFFER_KEY, values.Low);
                card.Set(STARTING_OFFER_KEY, values.Middle);
                card.Set(HIGH_OFFER_KEY, values.High);
                card.Set(HEADSTARTS_KEY, collection.ContentOf(prowler).headstarts);
                card.Set(PLAYER_XP_KEY, stage.xp_awarded);
                card.Set(PLAYER_XP_MULTIPLIER_KEY, xpMultiplier);
                card.Set(PROWLER_XP_KEY, gift.ProwlerXp);
                card.Set(CASE_COINS_KEY, gift.Coins);
                card.Set(CASE_COINS_TYPE_KEY, gift.CoinsOf);
                card.Set(EVENT_TOKENS_KEY, tokens);
                card.Set(EVENT_TOKENS_TYPE_KEY, tokens > 0 ? RunningEvents.CurrencyOf(extraOffer!) : "");
                card.Set(ENERGY_MULTIPLIER_KEY, round.Multiplier);
                card.Set(STAKE_KEY, round.Stake);
            }
        }
    }

    /// <summary>The rule has pairs of an amount and how often it comes.</summary>
    int DrawTokens(RULE_JSON extraOffer, Item prowler) =>
        events.Suits(extraOffer, GAME_MODE.THE_PROWLE, prowler) ? random.Pick(extraOffer.token_freq, pair => pair[1])[0] : 0;

    (long ProwlerXp, long Coins, string CoinsOf) DrawGift(STAGE_CONTENT stage, bool coins)
    {
        var entry = random.Pick(Enumerable.Range(0, offers.energy_reward_odds.Length).ToList(), each => offers.energy_reward_odds[each]);
        return coins
            ? (0, OnStage(offers.energy_case_coins_amount[entry]), random.Pick(coinsOnCards, each => each.Weight).Case)
            : (OnStage(offers.energy_prowler_xp_amount[entry]), 0, "");

        long OnStage(int amount) => OFFER_LOGIC.get_gift_value(amount, stage.reward_multiplier);
    }

    sealed class LevelsOnSale
    {
        /// <summary>On which the player was last asked before a round whether to raise a prowler.</summary>
        public DateTime LastDay { get; set; }
    }
}
