/*
 * Plays the home screen from the outside, with clicks and keys, and checks which round starts,
 * what it costs and where the player ends up. Round is empty while no round is running, and Energy
 * reads the balance from the backend manager, so a test notes the energy first and compares it
 * after the press. Several tests guard against presses that come too early or too often. Others
 * follow the back key through the menus or watch the pictures behind them. States left by an
 * earlier session are written by PayForRounds before the menus open.
 */
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

public class HomeTests : PlayedMenus
{
    const string CashBuilder = "CashBuilderParent";

    static long Energy => BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.ENERGY_ID);

    static GENERIC_POPUP Message => Menus.generic_popup.obj;

    [Fact]
    public void With_all_head_starts_the_final_round_is_ready()
    {
        // Two are there before the menus open and the third comes while home is shown, so the
        // change has to be noticed live.
        OpenMenusAsOldHand(() => Give(account => account.Wallet.Add(CURRENCIES.HEADSTARTS_ID, 2)));
        Assert.True(Home.all_headstarts_animator.IsIn("Default"));
        Give(account => account.Wallet.Add(CURRENCIES.HEADSTARTS_ID, 1));
        WaitUntil(() => Home.all_headstarts_animator.IsIn("FinalProwleReady"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_new_player_is_led_to_a_first_cash_builder_and_pays_for_it_with_energy()
    {
        OpenMenus();
        WaitUntil(() => F2P_POPUP.any_active_popup);
        Menus.welcome_popup.obj.ok_button_pressed();
        WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT1_PLAY_CASHBUILDER));
        // Read after the welcome, just before the press, so that the difference below is the price
        // of the round alone.
        var energy = Energy;

        Click(Home.cash_builder_button.Node);
        WaitUntil(() => Round != "");

        Assert.Equal(CashBuilder, Round);
        Assert.Equal(GAMEPLAY_DATA.GAME_TYPE.CASH_BUILDER, GAMEPLAY_DATA.get().current_game_type);
        Assert.Equal(energy - 1, Energy);

        // Also under the rules, which a new player reads for longer than the sting lasts.
        WaitUntil(() => SOUND_MANAGER.get().is_intro_music_playing(SOUND_STYLE.MUSIC_ID.CASH_BUILDER_BED));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Enter_leads_to_the_round_that_is_due_and_starts_it_at_the_second_time()
    {
        OpenMenusAsOldHand();
        var energy = Energy;

        for (var press = 0; press < 4; press++)
        {
            // Raw key events, 15 steps apart. The first leads to the round that is due; the other
            // three come too soon after it to count as consent, so no energy is spent.
            Host.Raise(new KeyPressed(Key.Enter));
            Step(15);
        }

        Assert.Equal(("", energy), (Round, Energy));
        Step(60);
        // After a pause the same key is taken as the second press and starts the round.
        Press(Key.Enter);
        WaitUntil(() => Round == CashBuilder);
    }

    [Fact]
    public void After_a_round_the_next_one_can_be_started()
    {
        OpenMenusAsOldHand();
        var energy = Energy;

        for (var round = 1; round <= 3; round++)
        {
            // A click during the screen's entrance would be lost, so each turn waits until home is
            // at rest.
            WaitUntil(() => Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
            Click(Home.cash_builder_button.Node);
            WaitUntil(() => Round != "");
            Assert.Equal(energy - round, Energy);

            // Clears the round just started. Without this, home would ask whether to play the
            // abandoned round again, and the next click would meet that question.
            F2P_SAVE_MANAGER.get_app_data().reset_game_states();
            GoHome();

            // No round is over so soon that the next press could be meant for what was there before it.
            Step(90);
        }
    }

    [Fact]
    public void Presses_before_the_home_screen_has_come_neither_cost_anything_nor_spoil_the_next_one()
    {
        OpenMenusAsOldHand();
        var energy = Energy;
        // Loads the menus afresh and does not wait for home, so that the clicks below begin before
        // the screen is ready.
        LoadMenus();
        var button = Home.cash_builder_button.Node;

        for (var frame = 0; Round == ""; frame++)
        {
            // A press that came too early must not block later ones for good; 600 clicks without a
            // round count as a dead button.
            Assert.True(frame < 600, "The button is dead");
            Click(button);
        }

        // However many clicks it took, one round is paid for.
        Assert.Equal(energy - 1, Energy);
    }

    [Fact]
    public void A_press_beside_a_message_closes_it_once_it_has_been_seen()
    {
        OpenMenusAsOldHand();
        Click(Home.Node.Find("about-head-starts")!);
        var message = Menus.describable_info_popup.obj;
        WaitUntil(() => message.Node.IsActive);
        var beside = message.Node.Find("dim")!;

        // A point close to the edge of the dimmed area, beside the message itself. This press
        // follows the opening at once and must be ignored, or a double click would close the
        // message unread.
        World.Click(beside, share: .02f);
        Step(20);
        Assert.True(message.Node.IsActive);

        Step(60);
        World.Click(beside, share: .02f);
        WaitUntil(() => !message.Node.IsActive);
    }

    [Fact]
    public void Without_energy_the_player_is_told_so_and_stays_at_home()
    {
        OpenMenusAsOldHand();
        // Uses up the energy directly at the backend, each start under a key of its own so that it
        // counts as a separate one.
        for (var start = 0; start < 40; start++)
            Finish(new KelvoMicroserviceClient().energy_start_cash_builder(new(PURCHASE_LISTING_MICROSERVICE_BUTTON.ENERGY_CASH_BUILDER_LISTING_REF_ID), $"{start}"));

        // The first Enter just leads to the round. It asks for no payment, so there is no talk of
        // missing energy yet.
        Press(Key.Enter);
        Assert.False(GENERIC_POPUP.any_active_popup);

        Click(Home.cash_builder_button.Node);
        WaitUntil(() => Menus.buy_energy_popup.obj.is_popup_active);
        var time_left = Menus.buy_energy_popup.obj.body_label.Text;
        Step(120);
        // The text includes the time left, which has to run on while the popup is open.
        Assert.NotEqual(time_left, Menus.buy_energy_popup.obj.body_label.Text);

        Press(Key.Escape);
        WaitUntil(() => !F2P_POPUP.any_active_popup);
        Assert.True(Menus.interaction_is_enabled());
        Assert.Equal("", Round);
    }

    [Theory]
    [InlineData(true, CashBuilder)]
    [InlineData(false, "")]
    public void A_round_that_was_paid_for_and_left_can_be_played_once_more_or_forgotten(bool goesOn, string round)
    {
        OpenMenusAsOldHand(() =>
        {
            PayForRounds();
            F2P_SAVE_MANAGER.get_app_data().cash_builder_started = true;
        });
        // Read after the payment was set up. It must be the same after either answer, because
        // playing again is free and forgetting gives nothing back.
        var energy = Energy;
        WaitUntil(() => GENERIC_POPUP.any_active_popup);
        Step(60);

        // Left plays the round once more and keeps it marked as started; right drops it and clears
        // the mark.
        Click((goesOn ? Message.left_button : Message.right_button)!.Node);
        Step(60);

        Assert.Equal((round, energy), (Round, Energy));
        Assert.Equal(goesOn, F2P_SAVE_MANAGER.get_app_data().cash_builder_started);
    }

    [Theory]
    [InlineData(APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING, "the prowler has won")]
    [InlineData(APP_DATA.INDIVIDUAL_PROWLE_STATE.PLAYING_CASH_BUILDER, "cash pot")]
    public void Who_closed_the_game_within_a_round_is_told_once_what_became_of_it(APP_DATA.INDIVIDUAL_PROWLE_STATE state, string said)
    {
        OpenMenusAsOldHand(() =>
        {
            PayForRounds();
            F2P_SAVE_MANAGER.get_app_data().individual_prowle_state = state;
        });
        WaitUntil(() => GENERIC_POPUP.any_active_popup);

        Assert.Contains(said, Message.body_text!.Text, StringComparison.Ordinal);
        // The state is reset as soon as the message is up, not when it is closed. That is what
        // keeps it from being told again at the next start.
        Assert.Equal(APP_DATA.INDIVIDUAL_PROWLE_STATE.NOT_STARTED, F2P_SAVE_MANAGER.get_app_data().individual_prowle_state);
    }

    [Fact]
    public void Back_leads_home_and_there_asks_before_the_game_is_closed_and_takes_the_question_back()
    {
        OpenMenusAsOldHand();
        MENU_SCREEN.invoke_button_pressed_delegate(MENUS_SCENE.STATE.PROWLER_COLLECTION);
        WaitUntil(() => Menus.prowler_collection.obj.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
        Press(Key.Escape);
        WaitUntil(() => Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);

        // The question can be taken back with Escape or with Enter, and neither may close the game
        // by accident. Just the button pressed at the end does that.
        foreach (var key in new[] { Key.Escape, Key.Enter })
        {
            Press(Key.Escape);
            Assert.True(GENERIC_POPUP.any_active_popup);
            Press(key);
            Assert.False(GENERIC_POPUP.any_active_popup);
            Assert.False(World.Application.IsClosing);
        }

        Press(Key.Escape);
        Click(Message.only_button!.Node);
        WaitUntil(() => World.Application.IsClosing);
    }

    [Fact]
    public void Back_leads_the_way_that_the_player_has_come_but_not_in_circles()
    {
        OpenMenusAsOldHand();
        MENUS_SCENE.STATE[] way = [MENUS_SCENE.STATE.DAILY_GOALS, MENUS_SCENE.STATE.SHOP, MENUS_SCENE.STATE.EVENTS, MENUS_SCENE.STATE.MILESTONE_GROUPS];

        // Goes to the events and the milestones a second time. Those repeats must not lengthen the
        // way back.
        foreach (var state in way.Append(MENUS_SCENE.STATE.EVENTS).Append(MENUS_SCENE.STATE.MILESTONE_GROUPS))
        {
            MENU_SCREEN.invoke_button_pressed_delegate(state);
            Step(60);
        }

        // From the milestones back leads to EVENTS, SHOP, DAILY_GOALS and then MAIN_MENU. That is
        // four presses although six screens were opened.
        foreach (var state in way.Reverse().Skip(1).Append(MENUS_SCENE.STATE.MAIN_MENU))
        {
            Press(Key.Escape);
            Assert.Equal(state, MENUS_SCENE.current_state);
        }
    }

    [Fact]
    public void Each_stage_has_its_name_and_its_own_city_behind_the_menus()
    {
        OpenMenusAsOldHand();
        var background = Menus.menu_bg.obj;
        var cities = new HashSet<(string, string?, string?)>();

        // Stage A comes once more at the end. It must look as it did before, or the set would hold
        // one entry too many.
        foreach (var stage in STAGE_DATA.get_available_stages().Append(STAGE_ID.A))
        {
            STAGE_DATA.set_current_stage_id(stage);
            // The last character of the projection's name is the number of the view, as in
            // skyline-london-1. It is cut off so that two views of one city do not pass for two
            // cities. Without a picture the whole entry is null, which the last check catches.
            cities.Add((Home.stage_name.Text, background.image.Picture?.Name, background.projection.Picture?.Name[..^1]));
        }

        Assert.Equal(STAGE_DATA.get_available_stages().Count, cities.Count);
        Assert.DoesNotContain(cities, city => city is ("", _, _) or (_, null, _) or (_, _, null));
    }

    [Fact]
    public void Behind_the_menus_all_views_of_the_city_follow_one_another_and_none_jumps_into_sight()
    {
        OpenMenusAsOldHand();
        var projection = Menus.menu_bg.obj.projection;
        var seen = new List<string>();

        for (var frame = 0; frame < 25 * 60; frame++)
        {
            var last = projection.Picture;
            Step(1);
            if (projection.Picture == last)
                continue;

            seen.Add(projection.Picture!.Name);
            // The picture may change just while it is fully transparent; otherwise the player
            // would see it jump.
            Assert.Equal(0, projection.Node.Get<CanvasGroup>()!.Alpha);
        }

        // This is a list and not a set, so within the 1,500 frames each view has to come up
        // exactly once. A changed display time can break this check.
        Assert.Equal(["stages#skyline-london-1", "stages#skyline-london-2", "stages#skyline-london-3"], seen.Order());
    }

    /// <summary>
    /// Writes a paid round into the account without taking energy: the cash builder is started and
    /// the individual result is chosen. Callers add the matching state of the app data themselves.
    /// The cash builder item has to exist already, while the result item is added new.
    /// </summary>
    void PayForRounds() => Give(account =>
    {
        account.Items.Find(CASH_BUILDER_CONTENT.ITEM_ID)!.Set(CASH_BUILDER_CONTENT.STATE_KEY, (int)CASH_BUILDER_CONTENT.STATE_VALUE.STARTED);
        account.Items.Add(RESULTS_CONTENT.ID_PREFIX + RESULTS_CONTENT.TYPE_INDIVIDUAL_RESULTS_VALUE).Set(RESULTS_CONTENT.STATE_KEY, nameof(RESULTS_CONTENT.STATE_VALUE.CHOSEN));
    });
}
