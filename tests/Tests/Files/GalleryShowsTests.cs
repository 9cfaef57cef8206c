/*
 * Plays gallery pages and whole scenes the way a player would and compares labels, purses and
 * animator states with what is expected. Tests of single pages start with Open, which loads the
 * page and returns its component, and then act through Press or through the page's own methods.
 * Both helpers let the world run for one second, so the times that the tests rely on include those
 * seconds. Tests of interludes, ladders and rooms initialise the save manager before their scene
 * is loaded.
 */
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Files;

/// <summary>What no player ever meets can be tried in the gallery.</summary>
public class GalleryShowsTests() : GameTest(withAssets: true)
{
    [Fact]
    public void A_round_opens_by_itself_or_at_once_for_gold_as_long_as_there_is_some()
    {
        // The closed round answers a press with its popup. Press has let one second pass by the
        // time the text is read, so a wait of 90 seconds shows as 1m 29s.
        var page = Open<UNLOCK_GALLERY>("Unlock");
        Press(page.final_prowle.Node);
        Assert.Equal(("It opens by itself in 1m 29s.", "3 left today"), (page.popup.body_label.Text, page.popup.purchases_remaining_label.Text));

        Press(page.popup.ok_button.Node);
        Assert.Equal(("150", true, false), (page.gold_label.Text, page.final_prowle.is_ready, page.cash_builder.is_ready));

        // Pressing a round that is ready uses it up, so the next press brings the popup again. The
        // sequence asks for gold two more times, and after the last attempt the round is still
        // closed.
        Press(page.final_prowle.Node);
        Assert.False(page.final_prowle.is_ready);
        Press(page.final_prowle.Node);
        Press(page.popup.ok_button.Node);
        Press(page.final_prowle.Node);
        Press(page.final_prowle.Node);
        Press(page.popup.ok_button.Node);
        Assert.Equal(("300", false), (page.gold_label.Text, page.final_prowle.is_ready));

        // Waiting the full 90 seconds opens this round without gold, while the other one stays
        // closed.
        World.Run(seconds: 90);
        Assert.Equal((true, false), (page.final_prowle.is_ready, page.cash_builder.is_ready));
    }

    [Fact]
    public void An_offer_is_sold_once_and_makes_room_for_another_one_each_day()
    {
        var page = Open<OFFER_GALLERY>("RotatingOffer");
        var timesHidden = 0;
        // The handler counts how often the popup is told to hide. It is added before the first
        // purchase, so that the zero below covers that purchase too.
        SPECIAL_OFFER_MANAGER.hide_popup.add(() => timesHidden++);
        Assert.True(page.manager.is_starter_special_offer);
        Press(page.buy_button);
        Assert.Equal((false, 0), (page.buy_button.IsActive, timesHidden));

        // The case opens on this press and not on the purchase itself. The purse is compared only
        // after it.
        Press(page.popup.left_button!.Node);
        Assert.True(page.case_animator.IsIn("Open"));
        Assert.False(page.buy_button.IsActive);
        Assert.Equal(("450", "9,000", "1"), Purse());

        // What can't be handed over is not lost.
        page.next_day_pressed();
        // The price is taken off here, before buying, because the expected gold must come from the
        // purse as it was and from the offer of this new day.
        var gold = page.manager.purse.Currencies[CURRENCIES.GOLD_ID] - page.manager.get_current_special_offer_listing_content().price.amount;
        page.let_redeem(false);
        Press(page.buy_button);
        Assert.Equal(2, timesHidden);
        Press(page.collect_button);
        // With handing over refused, the gold is spent but cash and cases stay as they were. The
        // same button delivers the second case once redeeming is allowed again.
        Assert.Equal(($"{gold}", "9,000", "1"), Purse());
        page.let_redeem(true);
        Press(page.collect_button);
        Assert.Equal(("2", false), (Purse().Cases, page.collect_button.IsActive));

        // The last title is updated after the body of each round, so each day is compared with the
        // one just before it. An offer may return later, but not on two days in a row.
        for (var (day, last) = (0, page.title.Text); day < 10; day++, last = page.title.Text)
        {
            page.next_day_pressed();
            Assert.NotEqual(last, page.title.Text);
            Assert.True(page.buy_button.IsActive);
            Assert.False(page.manager.is_starter_special_offer);
        }

        (string Gold, string Cash, string Cases) Purse() => (page.owned_gold_label.Text, page.owned_cash_label.Text, page.owned_cases_label.Text);
    }

    [Fact]
    public void Each_purchase_is_handed_over_also_when_the_same_one_was_made_twice_before()
    {
        var page = Open<OFFER_GALLERY>("RotatingOffer");
        page.let_redeem(false);
        var cash = 0L;
        const int purchases = 4;

        // The day moves on after the body, so the reward that is added belongs to the offer bought
        // in the same round. Nothing is redeemed meanwhile, and four purchases pile up.
        for (var day = 0; day < purchases; day++, page.next_day_pressed())
        {
            cash += page.manager.get_cash_reward();
            Press(page.buy_button);
        }

        page.let_redeem(true);
        // A single press has to deliver all four. The labels must equal the plain sums, so a
        // purchase dropped as a repetition of an earlier one would show in both cash and cases.
        Press(page.collect_button);
        Assert.Equal(($"{cash:N0}", $"{purchases}"), (page.owned_cash_label.Text, page.owned_cases_label.Text));
    }

    /// <summary>
    /// The player starts at index 4, Emerald I. A climb of 1 ends at index 5, Emerald II, and a
    /// climb of -1 at index 3, which is Sapphire III and so changes the gem as well.
    /// </summary>
    [Theory]
    [InlineData(1, "Emerald", "Level2", "EMERALD II")]
    [InlineData(0, "Emerald", "Level1", "EMERALD I")]
    [InlineData(-1, "Sapphire", "Level3", "SAPPHIRE III")]
    public void The_end_of_a_week_moves_the_player_to_the_gem_that_glints(int climb, string gem, string level, string league)
    {
        var page = Open<LEAGUE_GALLERY>("Leagues");
        page.end_week(climb);
        // The popup begins with the old league and moves to the new one within two seconds, so
        // this has to be checked before the world runs.
        Assert.Equal([4], Glinting());
        Assert.True(page.popup.avatar_animator.IsIn("Emerald") && page.popup.avatar_animator.IsIn("Level1", 1));

        World.Run(seconds: 2);
        Assert.Equal([4 + climb], Glinting());
        Assert.True(page.popup.avatar_animator.IsIn(gem) && page.popup.avatar_animator.IsIn(level, 1));

        page.popup.cancel_button_pressed();
        World.Run(seconds: 1);
        Assert.Equal(league, page.league_label.Text);

        // Gives the indices of all glinting gems, so comparing it with a single number also proves
        // that no other gem glints.
        IEnumerable<int> Glinting() => Enumerable.Range(0, page.popup.gem_animators.Length).Where(tier => page.popup.gem_animators[tier].IsIn("Glint"));
    }

    [Fact]
    public void A_banner_ignores_presses_while_it_moves_and_comes_back_as_it_was_left()
    {
        var banner = Open<JACKPOT_BANNER>("Followers");
        var sign = banner.Node.Find("sign")!;
        Assert.True(sign.IsActive);

        // The second call comes one step after the first, while the banner is still moving. Had it
        // counted, the sign would not simply be gone a second later.
        banner.transition();
        World.Step();
        banner.transition();
        World.Run(seconds: 1);
        Assert.False(sign.IsActive);

        // Switching the node off and on must not put the sign back. The transition after it shows
        // that the banner still reacts.
        banner.Node.SetActive(false);
        banner.Node.SetActive(true);
        World.Step();
        Assert.False(sign.IsActive);

        banner.transition();
        World.Run(seconds: 1);
        Assert.True(sign.IsActive);
    }

    [Fact]
    public void There_are_as_many_places_for_other_games_as_games_and_each_leads_to_its_own()
    {
        var page = Open<MORE_GAMES_GALLERY>("MoreGames");
        var pressed = new List<string>();
        MORE_GAMES_ENTRY.more_games_entry_button_pressed.add(info => pressed.Add(info.name));
        Assert.Equal(3, page.Node.GetAllBelow<MORE_GAMES_ENTRY>().Count());

        // The third game has to be scrolled to and come to rest before it is clicked, since a
        // click goes to a place on the screen.
        page.Node.Get<UIPages>()!.SetScrollPos(2);
        World.Run(seconds: 1);
        Press(page.Node.Find("game-3")!);
        Assert.Equal(["Moths and maths"], pressed);
    }

    [Fact]
    public void Each_interlude_says_what_it_is_about_and_ends_by_itself_or_when_it_is_skipped()
    {
        // Comes before Open, because the page is loaded and run in there.
        KELVO_SAVE_MANAGER.init();
        var page = Open<INTERLUDE_GALLERY>("Interludes");
        foreach (var interlude in page.interludes)
        {
            page.play_pressed();
            World.Run(seconds: 3);
            Assert.True(interlude.screen.skip_button.Enabled);
            Assert.True(interlude.screen.animated_box!.main_animator!.IsIn("Appear"));

            // Whoever was caught has nothing left.
            if (interlude.screen.Node.Get<COUNTED_CASH>() is { } cash)
                Assert.Equal(interlude.prowler_won, cash.cash_box.get_label() == "£0");

            // Five seconds after the start the interlude has ended by itself, which shows in the
            // skip button being disabled.
            World.Run(seconds: 2);
            Assert.False(interlude.screen.skip_button.Enabled);

            // The second showing is skipped after one second, and Press adds another. At three
            // seconds the first showing was still running, so an end after two can only come from
            // the skip.
            page.play_pressed();
            World.Run(seconds: 1);
            Press(interlude.screen.skip_button.Node);
            Assert.False(interlude.screen.skip_button.Enabled);
            // Keeps the page in step with the loop, as play_pressed plays the interlude that the
            // page is showing.
            page.show_next(1);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_middle_offer_that_is_picked_face_down_is_the_one_to_start_with(int index)
    {
        KELVO_SAVE_MANAGER.init();
        TUTORIAL_DATA.init();
        // Called without exceptions, so that no tutorial gets in the way of the press on an offer.
        TUTORIAL_DATA.set_all_tutorials_shown_except();
        World.Screen.Resize(1152, 2048);
        World.Scenes.Load("Assets/Scenes/LadderPick");
        World.Run(seconds: 3);
        // Roots without a ladder give null and are dropped by OfType. Single then fails unless
        // exactly one root has a ladder.
        var ladder = World.Scenes.Active.Roots.Select(root => root.GetBelow<MOCK_LADDER>()).OfType<MOCK_LADDER>().Single();
        var offers = ladder.middle_offer_buttons;
        Press(offers[index].Node);
        Assert.DoesNotContain(offers, offer => offer.interactable);

        // First the picked one is seen, then the others, and then the ladder goes on with it.
        Assert.Equal(index, Array.FindIndex(offers, offer => offer.animator.IsIn("Revealed")));
        World.Run(seconds: 1);
        Assert.Equal(2, offers.Count(offer => offer.animator.IsIn("Other")));
        World.Run(seconds: 8);
        Assert.False(ladder.middle_offers_group!.Node.IsActive);
        Assert.Equal(offers[index].get_cash_value(), ladder.ladder_steps[LADDER.INITIAL_OFFER_LADDER_STEP_INDEX].get_cash_value());
        Assert.True(ladder.ladder_steps[LADDER.HIGH_OFFER_LADDER_STEP_INDEX].get_cash_value() > offers[index].get_cash_value());
        Assert.DoesNotContain(ladder.ladder_steps, step => step.interactable);
    }

    [Fact]
    public void Animations_can_bring_the_prowler_down_the_ladder_and_let_it_be_pushed_back()
    {
        KELVO_SAVE_MANAGER.init();
        TUTORIAL_DATA.init();
        World.Scenes.Load("Assets/Scenes/LadderPick");
        World.Run(seconds: 3);
        var ladder = World.Scenes.Active.Roots.Select(root => root.GetBelow<MOCK_LADDER>()).OfType<MOCK_LADDER>().Single();
        // The first call is made while the prowler is off the ladder and must leave it there.
        // After it has been brought down, the same call pushes it back by one step.
        ladder.call_pushback_popup();
        Assert.False(ladder.board.positions.prowler_is_on_ladder);

        ladder.set_prowler_steps_to_red();
        ladder.call_pushback_popup();
        Assert.Equal(LADDER.OQS_PROWLER_LADDER_STEP_INDEX - 1, ladder.board.positions.prowler_step_index);
    }

    [Fact]
    public void One_button_leads_back_from_all_rooms_and_one_of_them_begins_anew()
    {
        KELVO_SAVE_MANAGER.init();
        World.Screen.Resize(1152, 2048);
        World.Scenes.Load("Assets/Scenes/Rooms");
        World.Run(seconds: 2);
        var back = World.Scenes.Active.Roots[0].GetBelow<BACK_BUTTON>()!.Node;

        // The room on the left keeps its count of 1 when it is entered again, and the one on the
        // right starts from 0. Each round ends with the back button, so that the next one begins
        // in the first room.
        foreach (var (way, kept) in new[] { ("left", "1"), ("right", "0") })
        {
            Assert.False(back.Get<Canvas>()!.Enabled);
            Press(Room().Node.Find(way)!);
            Room().count_pressed();
            Assert.Equal("1", Room().count_label.Text);
            Press(back.Find("button")!);
            Press(Room().Node.Find(way)!);
            Assert.Equal(kept, Room().count_label.Text);
            Press(back.Find("button")!);
        }

        // Looked up anew on each call, because the room changes with each press. Single fails if
        // two rooms are found at once.
        ROOM_SCREEN Room() => World.Scenes.Active.Roots.SelectMany(root => root.GetAllBelow<ROOM_SCREEN>()).Single();
    }

    /// <summary>
    /// Upper and lower case make no difference, silver wins where the id also contains gold, and an
    /// id with neither is invalid.
    /// </summary>
    [Theory]
    [InlineData("items.BIG_GOLD_safe", SPECIAL_OFFER_MANAGER.SAFE_TYPE.GOLD)]
    [InlineData("items.silver_gold_safe", SPECIAL_OFFER_MANAGER.SAFE_TYPE.SILVER)]
    [InlineData("items.safe", SPECIAL_OFFER_MANAGER.SAFE_TYPE.INVALID)]
    public void The_id_of_a_case_tells_its_kind(string id, SPECIAL_OFFER_MANAGER.SAFE_TYPE type) =>
        Assert.Equal(type, SPECIAL_OFFER_MANAGER.get_safe_type_for_id(id));

    /// <summary>
    /// Loads the page in a portrait screen and lets it settle for a second. The component is looked
    /// for below the first root.
    /// </summary>
    T Open<T>(string page) where T : Component
    {
        World.Screen.Resize(1152, 2048);
        World.Scenes.Load($"Assets/Templates/Gallery/{page}Page");
        World.Run(seconds: 1);
        return World.Scenes.Active.Roots[0].GetBelow<T>()!;
    }

    /// <summary>
    /// Fails on a control that is not interactable instead of clicking in vain. The second
    /// afterwards gives popups and animations time to react.
    /// </summary>
    void Press(Node node)
    {
        Assert.True(node.Get<Selectable>()!.Interactable);
        World.Click(node);
        World.Run(seconds: 1);
    }
}
