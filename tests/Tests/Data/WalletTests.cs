/*
 * Hands inventory views to the session and checks what the wallet, the listeners, the analytics
 * and the service learn from them. Most tests sign in and let ten frames pass before they call
 * inventory_view_subscription_handler with a view of their own. That call takes effect at once, so
 * most results are checked without another frame. ShowEnergy builds the views in which the time of
 * the last energy update matters.
 */
using System.Globalization;
using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Data;

public class WalletTests : SessionTest
{
    static BACKEND_MANAGER Session => BACKEND_MANAGER.get();

    [Fact]
    public void Energy_is_right_from_the_first_view_on()
    {
        // The queue is static and may hold earlier events, so only those after this mark are
        // looked at.
        var loggedBefore = F2P_ANALYTICS_MANAGER.queued_events.Count;
        SignIn();
        var seen = new List<long>();
        // Kept in a variable because the same delegate is needed to unsubscribe.
        BACKEND_MANAGER_INVENTORY_VIEW_SUBSCRIPTION listener = view => seen.Add(view.Currencies[CURRENCIES.ENERGY_ID]);
        BACKEND_MANAGER.subscribe_to_inventory_change(listener);
        Finish(Session.ensure_inventory_has_downloaded_from_server_async());
        Step(10);
        BACKEND_MANAGER.unsubscribe_to_inventory_change(listener);

        // The listener may be called several times, but each call must show 30; a lower first
        // value would also be logged as energy gained.
        Assert.Equal([30], seen.Distinct());
        Assert.DoesNotContain(F2P_ANALYTICS_MANAGER.queued_events.Skip(loggedBefore), logged => logged.event_name == "energyGained");
    }

    [Theory]
    [InlineData(3, 1000, 6, 200)]
    [InlineData(3, 0, 3, 300)]
    [InlineData(3, -60, 3, 300)] // The device's clock is behind.
    [InlineData(19, 10_000, 20, 200)]
    [InlineData(22, 1000, 22, 200)]
    public void Energy_comes_back_with_time_up_to_the_cap(long amount, int secondsAgo, long expected, int secondsToNext)
    {
        SignIn();
        Step(10);

        // One point comes back every 300 seconds. After 1000 seconds that is 3 points with 100
        // seconds left over, so 3 becomes 6 and the next is 200 seconds away. 10,000 seconds would
        // give 33 points, but recharging stops at 20. An amount already above that, such as 22, is
        // kept, and a negative time counts as none.
        ShowEnergy(amount, secondsAgo);

        Assert.Equal(expected, Session.get_currency_amount(CURRENCIES.ENERGY_ID));
        Assert.Equal(secondsToNext, Session.seconds_to_next_energy_recharge());
    }

    [Fact]
    public void Screens_hear_of_each_point_that_has_come_back_and_of_nothing_else()
    {
        SignIn();
        Step(10);
        new Node(World).MoveTo(World.Scenes.Kept);
        // MoveTo has put the new node last among the roots, where the timer that drives the
        // recharge is added.
        World.Scenes.Kept.Roots[^1].Add<ONE_SECOND_TIMER>();
        ONE_SECOND_TIMER.enable();
        ShowEnergy(7, secondsAgo: 290);
        var seen = new List<long>();
        BACKEND_MANAGER.subscribe_to_next_inventory_change(view => seen.Add(view.Currencies[CURRENCIES.ENERGY_ID]));

        // The next point is ten seconds away and these are twenty seconds of frames, so one point
        // returns and the other ticks must stay silent.
        Step(60 * 20);

        Assert.Equal([8], seen);
    }

    [Fact]
    public void Energy_that_was_given_and_energy_that_came_back_are_reported_apart()
    {
        SignIn();
        Step(10);
        // After 310 seconds one point has come back on top of these 4.
        ShowEnergy(4, secondsAgo: 310);
        var loggedBefore = F2P_ANALYTICS_MANAGER.queued_events.Count;

        // Has to be set before the view that it explains. Of the rise from 4 to 9, one point is
        // put down to time and the other four to this source.
        BACKEND_MANAGER.energy_analytics_source.value = "Gold";
        ShowEnergy(9, secondsAgo: 0);

        Assert.Equal(
            [("Gold", 4L), ("Timed", 1L)],
            F2P_ANALYTICS_MANAGER.queued_events.Skip(loggedBefore).Select(logged => ((string)logged.parameters["energySource"], (long)logged.parameters["amount"])));
    }

    [Fact]
    public void Large_amounts_are_shown_in_full()
    {
        SignIn();
        Step(10);

        // More than an int can hold, so a narrower type on the way would show up.
        Session.inventory_view_subscription_handler(new InventoryView { Currencies = new Dictionary<string, long> { [CURRENCIES.CASH_ID] = 5_000_000_001, [CURRENCIES.GOLD_ID] = 12 } });

        Assert.Equal(5_000_000_001, Session.get_currency_amount(CURRENCIES.CASH_ID));
        Assert.Equal(5_000_000_001, SaveManager.player_cash);
        Assert.Equal(12, SaveManager.get_subscribed_currency_from_string(CURRENCIES.GOLD_ID));
    }

    [Fact]
    public void Whoever_hears_of_a_change_finds_it_in_the_wallet()
    {
        SignIn();
        Step(10);
        var found = new List<long>();
        // Reads the wallet and not the view it is given, which proves that the wallet is updated
        // before listeners are called. Only the first and last values are compared, as there may
        // be calls in between.
        BACKEND_MANAGER.subscribe_to_next_inventory_change(_ => found.Add(SaveManager.player_cash));

        Session.inventory_view_subscription_handler(new InventoryView { Currencies = new Dictionary<string, long> { [CURRENCIES.CASH_ID] = 7 } });
        Session.update_subscriptions_for_current_player();
        Session.inventory_view_subscription_handler(new InventoryView { Currencies = new Dictionary<string, long> { [CURRENCIES.CASH_ID] = 8 } });

        Assert.Equal((7, 8), (found[0], found[^1]));
    }

    [Fact]
    public void A_view_without_currencies_is_no_news_of_them()
    {
        SignIn();
        Step(10);
        var (gold, news) = (SaveManager.player_gold, 0);
        KELVO_SAVE_MANAGER.subscribed_values_updated.add(() => news++);
        KELVO_SAVE_MANAGER.on_next_inventory_update.add(() => news++);

        Session.inventory_view_subscription_handler(new());

        Assert.Equal((gold, 0), (SaveManager.player_gold, news));
        // Without this, an empty wallet would pass the comparison above as well.
        Assert.True(gold > 0);
    }

    [Fact]
    public void The_level_is_known_as_soon_as_the_levels_are_though_the_experience_came_before()
    {
        SignIn();
        Step(10);
        Session.inventory_view_subscription_handler(new InventoryView { Currencies = new Dictionary<string, long> { [CURRENCIES.PLAYER_XP_ID] = 250 } });

        // The experience of 250 is already there and must be judged again now. It reaches the
        // entry at 200, which is level 2 counted from 0. That unlocks stage B, whose base offer of
        // 5000 is five times that of A.
        STAGE_DATA.init_from_backend(
            [new STAGE_CONTENT { stage_id = "A", base_offer = 1000 }, new STAGE_CONTENT { stage_id = "B", base_offer = 5000, unlock_level = 2 }],
            new XP_LEVELS_CONTENT { levels = [new(0, 0), new(100, 0), new(200, 0), new(300, 0)] });

        Assert.Equal(2, SaveManager.player_level);
        Assert.Equal(5, SaveManager.stage_cash_scale_factor);
    }

    [Fact]
    public void Pieces_that_have_become_more_are_named()
    {
        const string Drusk = CURRENCIES.PROWLER_PIECES_PREFIX + "drusk", Zesska = CURRENCIES.PROWLER_PIECES_PREFIX + "zesska";
        SignIn();
        Step(10);

        // Sets the amounts to compare with; only the rise of the second piece from 5 to 8 may be
        // named after the next view.
        Session.inventory_view_subscription_handler(new InventoryView { Currencies = new Dictionary<string, long> { [Drusk] = 5, [Zesska] = 5 } });
        Session.inventory_view_subscription_handler(new InventoryView { Currencies = new Dictionary<string, long> { [Drusk] = 5, [Zesska] = 8 } });

        Assert.Equal([Zesska], SaveManager.prowler_pieces_increased_last_update);
    }

    [Theory]
    [InlineData(2, 25, false, 1)]
    [InlineData(2, 40, false, 3)]
    [InlineData(3, 60, false, 1)]
    [InlineData(3, 60, true, 5)]
    [InlineData(5, 60, true, 1)]
    public void The_stake_rises_as_far_as_energy_and_experience_go(int current, long energy, bool tutorialWasShown, int expected)
    {
        SignIn();
        Step(10);
        ShowEnergy(energy, secondsAgo: 0);
        if (tutorialWasShown)
            Document.set_tutorial_shown((int)TUTORIAL_ID.TUT68_PLAYED_ENERGY_MULTIPLIER_GAME);

        // The stake goes up one step if energy and the tutorial allow it and otherwise falls back
        // to 1, as it does from 5, the highest here.
        Assert.Equal(expected, Session.get_next_individual_prowle_energy_multiplier(current));
    }

    [Fact]
    public void The_service_is_told_what_a_claim_did_to_the_gold()
    {
        SignIn();
        Step(10);

        // Announced before the view that brings the change. The amount before is the new total
        // less the change: 150 - 50 = 100.
        BACKEND_MANAGER.log_next_gold_change("mail", "welcome", "none", 50);
        Session.inventory_view_subscription_handler(new InventoryView { Currencies = new Dictionary<string, long> { [CURRENCIES.GOLD_ID] = 150 } });

        // The call is recorded as soon as it is made, so no frame has to pass first.
        var (endpoint, json) = Backend.Requests[^1];
        Assert.Equal("purchase_logs", endpoint);
        Assert.Contains("\"gold_change\":50,\"gold_before_transaction\":100,\"total_gold\":150", json);
    }

    /// <summary>
    /// The time is counted back from the host's clock, so a negative secondsAgo lies in the future.
    /// It is written in the invariant culture because the property holds text.
    /// </summary>
    void ShowEnergy(long amount, int secondsAgo) =>
        Session.inventory_view_subscription_handler(new InventoryView
        {
            Currencies = new Dictionary<string, long> { [CURRENCIES.ENERGY_ID] = amount },
            CurrencyProperties = new Dictionary<string, IReadOnlyList<CurrencyProperty>>
            {
                [CURRENCIES.ENERGY_ID] =
                    [new("last_updated_epoch", (Host.Now.ToUnixTimeSeconds() - secondsAgo).ToString(CultureInfo.InvariantCulture))],
            },
        });
}
