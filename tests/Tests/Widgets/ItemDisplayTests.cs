/*
 * Sets up a DESCRIBE tile with different things and checks its amount, name and visual. The tile
 * is built in code with two label nodes, and the visual is loaded from the assets by the name in
 * default_visual. No test steps the World: setup has done its work, callback included, when it
 * returns.
 */
using Kelvo.Engine;
using Kelvo.Engine.Text;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Widgets;

public class ItemDisplayTests : GameTest
{
    static readonly DESCRIBABLE_CURRENCY_CONTENT cash = new() { Id = CURRENCIES.CASH_ID, default_visual = "CashVisual" };
    /// <summary>
    /// Names a visual that is not in the assets, for the case where loading fails.
    /// </summary>
    static readonly DESCRIBABLE_CURRENCY_CONTENT lost = new() { Id = CURRENCIES.GOLD_ID, default_visual = "NoSuchVisual" };

    readonly DESCRIBE tile;

    public ItemDisplayTests() : base(withAssets: true)
    {
        var node = new Node(World, "tile") { Placement = { Size = new(256, 256) } };
        tile = node.Add(new DESCRIBE
        {
            amount_tmp = new Node(World, "amount", node).Add<Label>(),
            name_tmp = new Node(World, "name", node).Add<Label>(),
        });
        node.MoveTo(World.Scenes.Active);
    }

    [Theory]
    [InlineData(1, 1, null)]
    [InlineData(2, 1, "×2")]
    [InlineData(100, 1.5, "×150")]
    [InlineData(10_000, 1, "×10K")]
    [InlineData(3_000_000_000, 2, "×6B")]
    public void An_amount_of_cash_counts_the_stage_in_and_one_is_not_worth_writing(long amount, float scale, string? text)
    {
        // Comes before setup, which writes the amount with the factor in it: 100 × 1.5 shows ×150,
        // and 3 billion × 2 shows ×6B.
        tile.set_custom_cash_scale_factor(scale);

        tile.setup(cash, amount: amount);

        // A hidden label counts as null, so text left in it does not matter. From the cases: 1 is
        // hidden, and 10,000 is already shortened to 10K.
        Assert.Equal(text, tile.amount_tmp!.Node.ActiveSelf ? tile.amount_tmp.Text : null);
    }

    [Theory]
    [InlineData(CURRENCIES.CASH_ID, 3, "Cash")]
    [InlineData("currency.describable_currency.prowle_pushback_token", 1, "Push-back")]
    [InlineData("currency.describable_currency.prowle_pushback_token", 3, "Push-backs")]
    public void Several_things_have_the_name_of_several(string id, int amount, string name)
    {
        // The name depends on the amount where the currency has a plural: 1 gives Push-back and 3
        // Push-backs, but cash stays Cash.
        tile.setup(new DESCRIBABLE_CURRENCY_CONTENT { Id = id }, amount: amount);

        Assert.Equal(name, tile.name_tmp!.Text);
    }

    [Fact]
    public void A_tile_shows_one_thing_at_a_time_and_can_be_cleared()
    {
        var completed = 0;
        tile.setup(cash, () => completed++, amount: 5);
        // The same thing again: the callback has to come a second time, yet the list of children
        // below has one visual and not two. The visual goes before the labels.
        tile.setup(cash, () => completed++, amount: 5);
        Assert.Equal("Cash", tile.name_tmp!.Text);
        Assert.Equal(["CashVisual", "amount", "name"], tile.Node.Children.Select(child => child.Name));
        Assert.Equal(2, tile.Node.Children[0].Placement.Scale.X);

        // The old visual goes even though the new one cannot be loaded. The failure is logged and
        // the callback still comes.
        tile.setup(lost, () => completed++);
        Assert.False(tile.game_object_instantiated);
        Assert.Contains(Host.Lines, line => line.Message.Contains("Failed to load get_default_visual for '" + CURRENCIES.GOLD_ID));

        tile.setup(null, () => completed++);
        // Four setups, four callbacks, including the one that failed and the one with null, which
        // clears the tile.
        Assert.Equal((4, false, false), (completed, tile.name_tmp.Node.ActiveSelf, tile.amount_tmp!.Node.ActiveSelf));
    }
}
