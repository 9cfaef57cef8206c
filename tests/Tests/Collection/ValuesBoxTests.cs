/*
 * Checks the box that shows what a prowler is worth: which rewards appear, what they read and
 * where they lie. A test gives it base values first and then, where needed, a stake that
 * multiplies them; event tokens are set before the values. The labels are then read straight from
 * the box.
 */
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Collection;

public class ValuesBoxTests : GameTest
{
    readonly PROWLER_VALUES_BOX box;

    public ValuesBoxTests()
        : base(withAssets: true) => box = World.Files.Create("OfferCard").Get<PROWLER_VALUES_BOX>()!;

    /// <summary>
    /// 5 × 1.5 is 7.5 and shows 8, but 7 × 1.5 is 10.5 and shows 10: halves go to the even number.
    /// 6,000 × 20 is shortened to 120K.
    /// </summary>
    [Theory]
    [InlineData(5, 1.5f, "×8")]
    [InlineData(7, 1.5f, "×10")]
    [InlineData(6_000, 20f, "×120K")]
    public void A_higher_stake_multiplies_the_money_and_leaves_the_head_starts(int offer, float stake, string shown)
    {
        box.set_values(new PROWLER_CONTENT { starting_offer = offer, headstarts = 1 }, offer_multiplier: 1);
        box.set_energy_multiplied_values(stake);

        Assert.EndsWith(shown, box.starting_offer_label.Text);
        Assert.EndsWith("×1", box.headstarts_label.Text);
    }

    [Fact]
    public void What_an_event_collects_is_there_while_it_runs_and_grows_with_the_stake()
    {
        // Two tokens at a stake of three make the six expected below.
        box.set_event_tokens(CURRENCIES.EVENT_TOKEN_PELLOMIR_ID, 2);
        box.set_values(new(), offer_multiplier: 1);
        box.set_energy_multiplied_values(3);
        Assert.Equal(("<sprite=event_token.pellomir> ×6", true), (box.event_tokens_label.Text, box.event_tokens_label.Node.Parent!.ActiveSelf));

        box.set_event_tokens("", 0);
        box.set_values(new(), offer_multiplier: 1);
        Assert.False(box.event_tokens_label.Node.Parent.ActiveSelf);
    }

    [Fact]
    public void Only_what_can_be_won_is_there_and_an_events_factor_stands_beside_it()
    {
        box.set_values(new PROWLER_CONTENT { starting_offer = 5_000, coins = 300 }, offer_multiplier: 3);

        // The event's factor of 3 is not worked into the offer, which stays at 5,000; it only
        // stands beside it.
        Assert.EndsWith("×5,000", box.starting_offer_label.Text);
        Assert.Equal(("×3", true), (box.cash_multiplier_label.Text, box.cash_multiplier_label.Node.Parent!.ActiveSelf));
        Assert.Equal(
            (false, false, true),
            (box.headstarts_label.Node.Parent!.ActiveSelf, box.xp_label.Node.Parent!.ActiveSelf, box.coins_label.Node.Parent!.ActiveSelf));
    }

    [Fact]
    public void Whatever_changes_its_rewards_lie_side_by_side()
    {
        box.set_values(new PROWLER_CONTENT { headstarts = 1, xp = 300 }, offer_multiplier: 1);
        World.Step();
        // Coins now take the place that xp had. No step follows, so the row must be laid out at
        // once, without a gap for the hidden xp.
        box.set_values(new PROWLER_CONTENT { headstarts = 1, coins = 300 }, offer_multiplier: 1);

        var (headstarts, coins) = (box.headstarts_label.Node.Parent!.Placement, box.coins_label.Node.Parent!.Placement);
        Assert.Equal(headstarts.AnchoredPosition.X + headstarts.Width + box.rewards.gaps, coins.AnchoredPosition.X);
    }
}
