using Kelvo.Model.Content;
using Kelvo.Service.Content;

namespace Kelvo.Tests.Service;

public class RulesContentTests
{
    static readonly GameContent content = new();
    static readonly PROWLER_LEVELS_AND_STARS_CONTENT levelsAndStars = content.The<PROWLER_LEVELS_AND_STARS_CONTENT>();

    [Fact]
    public void Every_goal_exists() =>
        Assert.Equal(
            Enum.GetValues<ACHIEVEMENT_ID>().Except([ACHIEVEMENT_ID.INVALID]).Order(),
            content.Every<ACHIEVEMENT_CONTENT>().Select(goal => goal.achievement_id).Order());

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
        var piecesInCase = starter.rewards.Select(content.Get).SelectMany(group => group.rewards)
            .Single(reward => content.Find<PROWLER_PIECE_CONTENT>(reward.currency_reward.Id) != null);
        var reward = content.Find<ACHIEVEMENT_REWARD_CONTENT>($"achievement_rewards.{firstGoal}_1")!;
        var piecesOfGoal = reward.currencies.Single(each => content.Find<PROWLER_PIECE_CONTENT>(each.content_id) != null);

        Assert.Equal(PiecesToUnlock(piecesInCase.currency_reward.Id), piecesInCase.amount);
        Assert.Equal(PiecesToUnlock(piecesOfGoal.content_id), piecesOfGoal.quantity);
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

        double MeanOf(LOOTBOX_REWARD_GROUP_CONTENT group) =>
            group.rewards.Where(Matches).Sum(reward => (double)reward.amount * reward.frequency) / group.total_frequency;

        bool Matches(REWARD reward) => what == ""
            ? !reward.item_reward.IsEmpty
            : reward.currency_reward.Id.StartsWith(CURRENCIES.PREFIX + what);
    }

    static int PiecesToUnlock(string pieces)
    {
        var prowler = content.Get(content.Find<PROWLER_PIECE_CONTENT>(pieces)!.prowler);
        return levelsAndStars.get_prowler_unlock_pieces(prowler.min_stars);
    }
}
