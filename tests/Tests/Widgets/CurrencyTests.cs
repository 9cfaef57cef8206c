/*
 * Tests the widgets that show what the player owns, fed with inventory views as the backend's
 * subscription would bring them. Own hands a new wallet to BACKEND_MANAGER, and the widgets put on
 * screen by Show count towards it over about 60 frames. Between the two, a results screen may
 * override the cash counter, and WALLET may hold an amount back. The tests read the labels in
 * mid-count as well as at the end.
 */
using Kelvo.Engine;
using Kelvo.Engine.Text;
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Widgets;

public sealed class CurrencyTests : SessionTest
{
    public CurrencyTests() => SignIn();

    [Fact]
    public void Counters_follow_the_wallet_but_for_cash_that_a_screen_counts_up()
    {
        var display = Show(new CURRENCY_DISPLAY { cash_label = new Label(), gold_label = new Label() });
        Own(cash: 5_000_000_000, gold: 1_000);
        Step(frames: 60);
        Assert.Equal(("5B", "1,000"), (display.cash_label.Text, display.gold_label!.Text));

        // From here the cash label stays at 99,999 whatever the wallet says, while gold goes on
        // counting.
        CASH_BUILDER_RESULTS_MENU.override_cash_auto_update_delegate(99_999);
        var goldArrivals = 0;
        // Kept in a variable so that the same delegate can be removed later.
        CURRENCY_DISPLAY.GOLD_FINISHED_UPDATING arrived = () => goldArrivals++;
        CURRENCY_DISPLAY.gold_finished_updating_delegate.add(arrived);
        Own(cash: 6_000_000_000, gold: 2_000);
        Assert.Equal("99,999", display.cash_label.Text);
        // Own has run one frame since the news, so the counter has left 1,000 but is not yet at
        // 2,000.
        Assert.InRange(int.Parse(display.gold_label.Text, System.Globalization.NumberStyles.AllowThousands), 1_001, 1_999);

        CASH_BUILDER_RESULTS_MENU.allow_cash_auto_update_delegate();
        Step(frames: 61);
        CURRENCY_DISPLAY.gold_finished_updating_delegate.remove(arrived);

        Assert.Equal(("6B", "2,000", 1), (display.cash_label.Text, display.gold_label.Text, goldArrivals));
    }

    [Fact]
    public void What_is_held_back_is_never_seen_being_taken_away()
    {
        var display = Show(new CURRENCY_DISPLAY { cash_label = new(), gold_label = new() });
        Own(cash: 9_000, gold: 0);

        // The number is what may be seen, not what is hidden: of 9,000 the label shows 5,000. It
        // gets there at once, since counting down would look like a loss, whereas a higher limit
        // is counted up to.
        WALLET.hold_back(CURRENCIES.CASH_ID, 5_000);
        Step();
        Assert.Equal("5,000", display.cash_label.Text);

        WALLET.hold_back(CURRENCIES.CASH_ID, 7_000);
        Step(frames: 5);
        Assert.InRange(int.Parse(display.cash_label.Text, System.Globalization.NumberStyles.AllowThousands), 5_001, 6_999);

        // A counter that comes later follows like the others.
        var sign = Show(new JACKPOT_AND_HEADSTARTS { jackpot_label = new(), jackpot_ref = new(CURRENCIES.CASH_ID) });
        Step();
        Assert.Equal("7,000", sign.jackpot_label.Text);

        WALLET.let_go_of_all();
        Step(frames: 61);
        Assert.Equal(("9,000", "9,000"), (display.cash_label.Text, sign.jackpot_label.Text));
    }

    [Theory]
    [InlineData(500, 1_234, "<sprite=0> 1,234/500", 2)]
    [InlineData(500, 499, "<sprite=0> 499/500", 0)]
    [InlineData(1, 5_000_000_000, "<sprite=0> 5B/1", int.MaxValue)]
    public void A_cost_is_shown_beside_what_one_has(long cost, long owned, string text, int times)
    {
        var display = Show(new CURRENCY_COST_DISPLAY { amount_label = new Label(), add_currency_sprite_to_text = true });
        // Not a possible result, so the 0 for 499 of 500 must have come from the callback.
        var affordable = -1;
        display.setup(7, CURRENCIES.CASH_ID);
        // The second setup replaces the first, cost and currency alike. The callback gets how
        // often the cost can be paid, without the rest: 1,234 / 500 gives 2. Five billion does not
        // fit an int and is held at int.MaxValue.
        display.setup(cost, CURRENCIES.GOLD_ID, (_, number) => affordable = number);

        Own(cash: 0, gold: owned);
        Step(frames: 60);

        Assert.Equal((text, times), (display.amount_label.Text, affordable));
    }

    void Own(long cash, long gold)
    {
        Step();
        // The view carries both currencies, so a caller gives the full wallet and not a change to
        // it.
        BACKEND_MANAGER.get().inventory_view_subscription_handler(new InventoryView { Currencies = new Dictionary<string, long> { [CURRENCIES.CASH_ID] = cash, [CURRENCIES.GOLD_ID] = gold } });
        Step();
    }

    T Show<T>(T component) where T : Component
    {
        var node = new Node(World, typeof(T).Name);
        // Puts the labels found in the component's public fields on its node, before the component
        // itself; fields that are null are passed over.
        foreach (var label in typeof(T).GetFields().Select(field => field.GetValue(component)).OfType<Label>())
            node.Add(label);
        node.Add(component);
        node.MoveTo(World.Scenes.Active);
        return component;
    }
}
