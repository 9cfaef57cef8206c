/*
 * Starts rounds through buttons that cost energy, and checks the price, the stake and what remains
 * when a start fails. ShowCashBuilder gives a single energy button; ShowHeadToHead gives a pair, a
 * stage button that takes cash and an energy button, each knowing the other. The tests sign in,
 * show the buttons, let the world step until the labels are filled, and then press. ShowStarts and
 * Pretend hand the game a changed inventory view, so that no earlier rounds need to be played.
 */
using Kelvo.Engine;
using Kelvo.Engine.Text;
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;
using static Kelvo.Game.ENERGY_COST_BUTTON;

namespace Kelvo.Tests.Economy;

public class RoundStartTests : ButtonTest
{
    [Fact]
    public void A_round_is_paid_once_however_fast_its_button_is_pressed_again()
    {
        SignInWithInventory();
        var button = ShowCashBuilder();
        Step(5);

        Assert.True(button.button!.Interactable);
        Assert.Equal("1", button.cost_label!.Text);

        button.purchase_button_pressed();
        // No step lies between the presses, so the second one meets a purchase that is still under
        // way.
        button.purchase_button_pressed();
        Step(10);

        Assert.Equal(["succeeded"], Outcomes);
        // The price is 1, so 29 left of 30 is one charge; a second would leave 28.
        Assert.Equal(29, Energy);
        Assert.True(SaveManager.app_data.cash_builder_started);
        // A round has begun, so the button stays disabled after success; after a refusal it
        // becomes ready again.
        Assert.False(button.button.Interactable);
    }

    /// <summary>
    /// A price of 1 rises to 2 after 3 starts and to 4 after 99. Once the time of forgetting has
    /// passed, here by 100 seconds, even 99 starts cost 1 again. The relief label is shown just in
    /// the rows where the price is above 1.
    /// </summary>
    [Theory]
    [InlineData(0, 100, "1", false)]
    [InlineData(3, 100, "2", true)]
    [InlineData(99, 100, "4", true)]
    [InlineData(99, -100, "1", false)]
    public void Each_start_makes_the_next_one_dearer_until_they_are_forgotten(int starts, int secondsUntilForgotten, string price, bool saysUntilWhen)
    {
        SignInWithInventory();
        var button = ShowCashBuilder();
        // The label gets a child node of its own because the whole node is switched on and off; on
        // the button's node it would take the button with it.
        button.relief_label = new Node(World, "relief", button.Node).Add<Label>();
        button.relief_ls = new(World.Texts);
        Step(5);

        ShowStarts(starts, secondsUntilForgotten);

        Assert.Equal((price, saysUntilWhen), (button.cost_label!.Text, button.relief_label.Node.IsActive));
    }

    [Fact]
    public void Without_energy_the_player_is_offered_some_and_can_press_again()
    {
        SignInWithInventory();
        var (stage, _) = ShowHeadToHead();
        Step(5);
        Pretend(CURRENCIES.ENERGY_ID, 0);
        var offered = 0;
        PURCHASE_LISTING_MICROSERVICE_BUTTON.show_buy_energy_popup.add(() => offered++);

        stage.button!.Press();
        Step(10);
        // The second offer comes only if the first press has left the button enabled.
        stage.button.Press();
        Step(10);

        Assert.Equal(2, offered);
        // The lack of energy is noticed within the game, before a round is asked for.
        Assert.DoesNotContain(Backend.Requests, request => request.Endpoint.StartsWith("energy"));
    }

    [Fact]
    public void A_head_to_head_that_the_service_refuses_leaves_its_button_ready()
    {
        SignInWithInventory();
        var (stage, _) = ShowHeadToHead(letter: "B");
        Step(5);
        // The game believes in a million of cash and lets the press through, so the refusal comes
        // from the service.
        Pretend(CURRENCIES.CASH_ID, 1_000_000);

        stage.button!.Press();
        // The button is disabled during the press itself, before the world takes a step, and is
        // released when the failure arrives.
        Assert.False(stage.button.Interactable);
        Step(10);

        Assert.Equal(["failed"], Outcomes);
        Assert.True(stage.button.Interactable);
    }

    [Fact]
    public void The_stake_multiplies_energy_and_cash()
    {
        SignInWithInventory();
        Document.set_tutorial_shown((int)TUTORIAL_ID.TUT67_ENERGY_MULTIPLIER);
        var (stage, energy) = ShowHeadToHead();
        Step(5);

        // One press raises the stake from 1 to 2, so energy goes from 1 to 2 and the stage from
        // 3,000 to 6,000 in cash.
        energy.energy_multiplier_button_pressed();

        Assert.Equal(("2", "6K"), (energy.cost_label!.Text, stage.cost_label!.Text));
        Assert.Equal("×2", energy.energy_multiplier_displays[0].value_label.Text);

        // The cash is exactly the doubled price, which has to be enough.
        Pretend(CURRENCIES.CASH_ID, 6000);
        stage.button!.Press();
        Step(10);

        Assert.Contains("\"cost_and_reward_multiplier\":2", Backend.Requests.Single(request => request.Endpoint == "energy_individual_prowle_offers").Json);
        Assert.Equal("listings.stage_A", SaveManager.app_data.stage_listing_ref_id);
    }

    /// <summary>
    /// At stake 3 the stage costs 3 × 3,000 = 9,000 in cash, and 30 energy is just enough to keep
    /// it. One less of either drops the stake to 1, not to 2.
    /// </summary>
    [Theory]
    [InlineData(30, 9_000, "3")]
    [InlineData(29, 9_000, "1")]
    [InlineData(30, 8_999, "1")]
    public void A_high_stake_stays_only_as_long_as_it_can_be_paid(long energyLeft, long cashLeft, string stake)
    {
        SignInWithInventory();
        Document.set_tutorial_shown((int)TUTORIAL_ID.TUT67_ENERGY_MULTIPLIER);
        // The stake is stored before the buttons exist, so this checks one that is taken over from
        // earlier and not one that has just been chosen.
        SaveManager.app_data.set_energy_multiplier(3);
        Pretend(CURRENCIES.ENERGY_ID, energyLeft);
        Pretend(CURRENCIES.CASH_ID, cashLeft);

        var (_, energy) = ShowHeadToHead();
        Step(120);

        Assert.Equal(stake, energy.cost_label!.Text);
    }

    [Fact]
    public void A_final_round_without_a_jackpot_is_explained_and_not_started()
    {
        SignInWithInventory();
        var button = Show<ENERGY_COST_BUTTON>("GameStore", "EnergyFinalProwle", final => final.unlock_content_ref = new(FINAL_PROWLE_CONTENT_ITEM_ID));
        Step(5);
        var explained = 0;
        PURCHASE_LISTING_MICROSERVICE_BUTTON.show_not_ready_popup.add(explain);

        button.button!.Press();
        Step(10);

        // The delegate is static and outlives the test. Removing needs the same handler that was
        // added, hence a named local function and not a lambda.
        PURCHASE_LISTING_MICROSERVICE_BUTTON.show_not_ready_popup.remove(explain);
        Assert.Equal(1, explained);
        Assert.False(button.is_ready);
        Assert.True(button.button.Interactable);
        Assert.DoesNotContain(Backend.Requests, request => request.Endpoint.StartsWith("energy"));

        void explain(GENERIC_POPUP_PARAMS? options, Action? ok, Action? cancel, GENERIC_POPUP_CANCEL_CHECK_ACTION? check) => explained++;
    }

    ENERGY_COST_BUTTON ShowCashBuilder() =>
        Show<ENERGY_COST_BUTTON>("GameStore", "EnergyCashBuilder", button => button.unlock_content_ref = new(CASH_BUILDER_CONTENT_ITEM_ID));

    (PURCHASE_LISTING_MICROSERVICE_BUTTON Stage, ENERGY_COST_BUTTON Energy) ShowHeadToHead(string letter = "A")
    {
        var stage = Show<PURCHASE_LISTING_MICROSERVICE_BUTTON>("stage_store", "stage_" + letter);
        var energy = Show<ENERGY_COST_BUTTON>("GameStore", "EnergyProwle", button =>
        {
            button.unlock_content_ref = new(INDIVIDUAL_PROWLE_CHANGE_PROWLERS_CONTENT_ITEM_ID);
            // The energy button learns of its stage before it enters the scene, because Show runs
            // this action before moving the node.
            button.optional_parent_cost_button = stage;
            var stake = new Node(World, "stake", button.Node).Add<ENERGY_MULTIPLIER_DISPLAY>();
            stake.value_label = stake.Node.Add<Label>();
            button.energy_multiplier_displays = [stake];
        });
        // The stage was shown first, when the energy button did not exist yet, so this half of the
        // link can only be made at the end.
        stage.optional_child_cost_button = energy;
        return (stage, energy);
    }

    /// <summary>
    /// Hands the game a view in which the cash builder has been started so many times. A negative
    /// number of seconds puts the reset into the past.
    /// </summary>
    void ShowStarts(int starts, int secondsUntilForgotten)
    {
        var view = BACKEND_MANAGER.get().inventory_view!;
        var item = new InventoryItem(1, 0, new Dictionary<string, string>
        {
            ["energy_times_bought_before_reset"] = $"{starts}",
            ["energy_cost_reset_epoch"] = $"{Host.Now.ToUnixTimeSeconds() + secondsUntilForgotten}",
        });
        // The other items are carried over and only the cash builder's entry is replaced, since
        // the handler takes a whole view.
        BACKEND_MANAGER.get().inventory_view_subscription_handler(new InventoryView
        {
            Currencies = view.Currencies,
            Items = new Dictionary<string, IReadOnlyList<InventoryItem>>(view.Items) { [CASH_BUILDER_CONTENT_ITEM_ID] = [item] },
        });
    }
}
