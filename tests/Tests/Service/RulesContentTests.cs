/*
 * Checks the game's content for consistency, without a player or a client. Most tests follow
 * references from one content entry to another and compare ids, prices or amounts. The balance
 * tests work with numbers instead: one calculates the mean yield of a case from its frequencies,
 * the other draws many offers and compares their averages with the model that the game shows. One
 * content instance serves all of them, so no test may change it.
 */
using Kelvo.Model.Content;
using Kelvo.Model.Rules;
using Kelvo.Service.Content;
using Kelvo.Service.Rules.Rounds;

namespace Kelvo.Tests.Service;

public class RulesContentTests
{
    static readonly GameContent content = new();
    /// <summary>
    /// Static fields are initialised in the order they are written, so this one has to stay below
    /// content.
    /// </summary>
    static readonly PROWLER_LEVELS_AND_STARS_CONTENT levelsAndStars = content.The<PROWLER_LEVELS_AND_STARS_CONTENT>();

    [Fact]
    public void Every_goal_exists() =>
        Assert.Equal(
            Enum.GetValues<ACHIEVEMENT_ID>().Except([ACHIEVEMENT_ID.INVALID]).Order(),
            content.Every<ACHIEVEMENT_CONTENT>().Select(goal => goal.achievement_id).Order());

    /// <summary>
    /// Both sides are compared as sequences, so a missing, additional, wrongly priced or
    /// differently ordered listing fails.
    /// </summary>
    [Fact]
    public void Each_open_stage_has_one_listing_at_its_own_price()
    {
        var sold = content.Find<StoreContent>("stores.stage_store")!.listings.Select(content.Get).ToList();
        var stages = content.Every<STAGE_CONTENT>().Where(stage => !stage.disabled).ToList();

        Assert.Equal(
            stages.Select(stage => (stage.stage_listing_ref.Id, stage.cost)),
            sold.Select(listing => (listing.Id, (long)listing.price.amount)));
    }

    [Theory]
    [InlineData("uk", "ACH2_WIN_PROWLES_UK_STARTER")]
    [InlineData("us", "ACH2_WIN_PROWLES_US_STARTER")]
    [InlineData("au", "ACH2_WIN_PROWLES_AUS_STARTER")]
    public void The_starter_case_and_the_first_goal_unlock_a_prowler_each(string region, string firstGoal)
    {
        var starter = content.Find<LOOTBOX_CONTENT>("items.describable_items.lootboxes.starter_case_" + region)!;
        // Single demands exactly one reward of pieces in the whole case; for other rewards the
        // lookup as a piece finds null.
        var piecesInCase = starter.rewards.Select(content.Get).SelectMany(group => group.rewards)
            .Single(reward => content.Find<PROWLER_PIECE_CONTENT>(reward.currency_reward.Id) != null);
        var reward = content.Find<ACHIEVEMENT_REWARD_CONTENT>($"achievement_rewards.{firstGoal}_1")!;
        var piecesOfGoal = reward.currencies.Single(each => content.Find<PROWLER_PIECE_CONTENT>(each.content_id) != null);

        // The amounts must match exactly: fewer pieces would leave the prowler locked, and more
        // would be left over.
        Assert.Equal(PiecesToUnlock(piecesInCase.currency_reward.Id), piecesInCase.amount);
        Assert.Equal(PiecesToUnlock(piecesOfGoal.content_id), piecesOfGoal.quantity);
        // Case and goal must lead to two different prowlers, or the second gift would unlock
        // nobody new.
        Assert.NotEqual(piecesInCase.currency_reward.Id, piecesOfGoal.content_id);
    }

    [Theory]
    [InlineData("basic_case", "cash", 1350)]
    [InlineData("country_case", "prowler_xp", 740)]
    [InlineData("cash_case", "cash", 18750)]
    [InlineData("prowler_xp_case", "prowler_xp", 3275)]
    [InlineData("pushback_case", "prowle_pushback_token", 1.72)]
    [InlineData("pushback_case", "final_prowle_pushback_token", 1.23)]
    [InlineData("premium_case", "prowler_pieces", 23.75)]
    [InlineData("anniversary_case", "prowler_pieces", 13.3)]
    [InlineData("high_roller_case", "gold", 85)]
    [InlineData("red_star_case", "", 1.82)]
    [InlineData("super_red_star_case", "", 2.95)]
    public void A_case_gives_on_average_what_the_balance_expects(string name, string what, double mean)
    {
        var groups = content.Find<LOOTBOX_CONTENT>("items.describable_items.lootboxes." + name)!.rewards.Select(content.Get);

        Assert.Equal(mean, groups.Sum(MeanOf), 2);

        // Rewards that do not match are left out of the sum but stay in total_frequency, so they
        // count as zero. With 100 at frequency 1 and a non-matching reward at frequency 3, the
        // mean is 100 / 4 = 25.
        double MeanOf(LOOTBOX_REWARD_GROUP_CONTENT group) =>
            group.rewards.Where(Matches).Sum(reward => (double)reward.amount * reward.frequency) / group.total_frequency;

        // The comparison is by prefix, so "prowler_pieces" covers the pieces of different prowlers
        // together. Where no currency is named, rewards with an item are counted.
        bool Matches(REWARD reward) => what == ""
            ? !reward.item_reward.IsEmpty
            : reward.currency_reward.Id.StartsWith(CURRENCIES.PREFIX + what);
    }

    /// <summary>What the game shows of a prowler is the average of what the service then offers.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(20)]
    public void Each_star_raises_all_offers_as_much_as_a_level_or_more(int level)
    {
        const int Draws = 20_000;
        var model = new OFFER_MODEL(content.The<PROWLER_OFFERS_CONTENT>(), levelsAndStars);
        // The fixed seed makes each run draw the same offers, so the narrow limits below cannot
        // fail by chance from one run to the next.
        var draw = new OfferDraw(content, new Random(1));
        // Starting from zero lets the first star pass the comparison with its predecessor.
        var before = (Middle: 0.0, High: 0.0);

        for (var stars = 1; stars <= levelsAndStars.get_max_star_rank(); stars++)
        {
            var offers = Enumerable.Range(0, Draws).Select(_ => draw.Value(draw.Draw(stars), level, stars, redStars: 0, baseOffer: 100_000)).ToList();
            // Dividing by the base offer of 100,000 turns averages into multipliers, which is what
            // the model returns.
            var (middle, high) = (offers.Average(each => each.Middle) / 100_000, offers.Average(each => each.High) / 100_000);

            Assert.True(middle > 1.025 * before.Middle, $"{stars} stars: {before.Middle} to {middle}");
            Assert.True(high > 1.06 * before.High, $"{stars} stars: {before.High} to {high}");
            // The quotient of drawn and promised multiplier may differ from 1 by 0.04, which
            // leaves room for the spread of the draws.
            Assert.Equal(1, middle / model.get_average_middle_offer_multiplier(level, stars, 0), 0.04);
            Assert.Equal(1, high / model.get_average_high_offer_multiplier(level, stars, 0), 0.04);
            Assert.All(offers, each => Assert.True(100_000 < each.Low && each.Low < each.Middle && each.Middle < each.High));
            before = (middle, high);
        }
    }

    /// <summary>
    /// Goes from the pieces to their prowler and asks for the price at its lowest star rank, the
    /// one it is unlocked with.
    /// </summary>
    static int PiecesToUnlock(string pieces)
    {
        var prowler = content.Get(content.Find<PROWLER_PIECE_CONTENT>(pieces)!.prowler);
        return levelsAndStars.get_prowler_unlock_pieces(prowler.min_stars);
    }
}
