/*
 * Plays the scene in which the player pages through the stages and picks one: what the pages show,
 * how a newly reached stage opens, and how events change price and prize. Open prepares the
 * account, records which stage was last seen as unlocked, then loads the scene and starts it at a
 * given page. Screen and Carousel search the active scene at each use, so they work only after
 * Open. The list left collects the states that menu buttons ask for.
 */
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

public class StageSelectionTests : PlayedMenus
{
    const int XpOfLevel4 = 790;
    /// <summary>
    /// Opens stages A to C and no more, as the play buttons in the first test show; D needs level
    /// 13.
    /// </summary>
    const int XpOfLevel8 = 2_950;

    readonly List<MENUS_SCENE.STATE> left = [];

    static STAGE_SELECTION Screen => ENGINE.world.Scenes.Active.Roots[0].GetBelow<STAGE_SELECTION>()!;

    static UIPages Carousel => Screen.Node.GetBelow<UIPages>()!;

    /// <summary>
    /// The enum's value is the index of the page: B is 1 and C is 2, in the carousel too.
    /// </summary>
    static STAGE_PAGE Page(STAGE_ID stage) => Screen.stage_pages[(int)stage];

    [Fact]
    public void Each_stage_has_its_own_page_and_behind_them_one_is_coming()
    {
        Open(XpOfLevel8, STAGE_ID.C);

        var pages = Screen.stage_pages;
        Assert.Equal(9, pages.Count);
        Assert.Equal(9, pages.Select(page => page.stage_name.Text).Distinct().Count());
        Assert.Equal(9, pages.Select(page => page.skyscraper_image.Picture?.Name).Distinct().Count());
        Assert.Equal("<sprite=2> 15,000 to Play", Page(STAGE_ID.C).stage_cost.Text);
        Assert.Equal("Opens at level 13", Page(STAGE_ID.D).unlocks_at_level.Text);
        Assert.Equal(
            [true, true, true, false, false, false, false, false, false],
            pages.Select(page => page.Node.Find("play")!.ActiveSelf));

        // Aims beyond the end on purpose. The step of 0 then settles on index 9, the tenth page,
        // which follows those of the nine stages.
        Carousel.SetScrollPos(12);
        Carousel.IncDecPage(0);
        Step(60);
        Assert.Equal(9, Carousel.curPage);
        Assert.Equal("Coming soon", Carousel.pages[^1].GetBelow<UNDER_CONSTRUCTION_STAGE_PAGE>()!.stage_name.Text);
    }

    [Fact]
    public void A_page_shows_one_view_of_its_city_after_another()
    {
        Open(XpOfLevel8, STAGE_ID.C);
        var view = Page(STAGE_ID.C).current_projection_image;
        var seen = new HashSet<string>();

        // Gives the views 25 times 60 steps to come round. The set drops repeats, and sorting
        // makes the result independent of the view shown first.
        for (var second = 0; second < 25; second++)
        {
            seen.Add(view.Picture!.Name);
            Step(60);
        }

        Assert.Equal(["stages#card-cairo-1", "stages#card-cairo-2", "stages#card-cairo-3"], seen.Order());
    }

    [Fact]
    public void Play_costs_nothing_and_makes_the_stage_the_current_one_for_good()
    {
        Open(XpOfLevel8, STAGE_ID.B);
        var cash = BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.CASH_ID);

        // One step left and one right must cancel out, from page 1 to 0 and back, so that B is in
        // front when play is clicked.
        Host.Raise(new KeyPressed(Key.Left));
        Step(60);
        Host.Raise(new KeyPressed(Key.Right));
        Step(60);
        Assert.Equal(1, Carousel.curPage);
        Click(Page(STAGE_ID.B).Node.Find("play")!);

        Assert.Equal([MENUS_SCENE.STATE.FINISHED], left);
        Assert.Equal((STAGE_ID.B, STAGE_ID.B), (STAGE_DATA.get_current_stage(), Document.last_played_stage));
        Assert.Equal(cash, BACKEND_MANAGER.get().get_currency_amount(CURRENCIES.CASH_ID));

        // A locked page has no button, and not even the key of another one reaches it.
        Page(STAGE_ID.E).play_button_pressed();
        Assert.Equal(STAGE_ID.B, STAGE_DATA.get_current_stage());
    }

    [Fact]
    public void A_new_stage_opens_before_the_players_eyes_and_only_then_the_pages_can_be_moved()
    {
        // Level 8 has earned B and C while only A has been seen, so two stages are new at once.
        // The carousel must stand at the later one, and the document already names C while the
        // pages are still locked.
        Open(XpOfLevel8, STAGE_ID.A, seen: STAGE_ID.A);

        Assert.Equal((2, false, STAGE_ID.C), (Carousel.curPage, Carousel.interactable, Document.single_player_info.unlocked_stage));
        Assert.True(Page(STAGE_ID.B).Node.Find("play")!.ActiveSelf);
        WaitUntil(() => Carousel.interactable);
        Click(Page(STAGE_ID.C).Node.Find("play")!);
        Assert.Equal(STAGE_ID.C, STAGE_DATA.get_current_stage());
    }

    [Fact]
    public void The_second_stage_is_explained_and_then_the_pages_can_be_moved()
    {
        Open(XpOfLevel4, STAGE_ID.B, seen: STAGE_ID.A, knowsAll: false);
        WaitUntil(() => TUTORIAL_MANAGER.is_tutorial_popup_active(TUTORIAL_ID.TUT48B_NEW_STAGE));
        Step(60);
        // Still locked after 60 more steps: the pages wait for the explanation to be dismissed,
        // not for time to pass.
        Assert.False(Carousel.interactable);

        Click(Screen.tut48b_new_stage.dismiss_button!.Node);
        WaitUntil(() => Carousel.interactable);
        Assert.False(TUTORIAL_DATA.can_show_tutorial(TUTORIAL_ID.TUT48B_NEW_STAGE));
    }

    [Fact]
    public void Events_make_a_stage_cheaper_and_add_a_prize()
    {
        Open(XpOfLevel8, STAGE_ID.C);
        var prize = Page(STAGE_ID.C).milestone_event_reward.Node;
        // Taken before the events, because this neighbour must shrink to make room for the prize
        // and return to exactly this width when the prize goes.
        var width = prize.Parent!.Children[0].Placement.Width;
        Assert.False(prize.ActiveSelf);

        // Dividing 15,000 by 2 gives the 7,500 expected below, with the old price struck through
        // before it.
        MILESTONE_MANAGER.check_cost_divider(2);
        MILESTONE_MANAGER.get().set_extra_offer(new() { Id = CURRENCIES.GOLD_ID, default_visual = "GoldVisual" }, 3);

        Assert.Contains("<s>15,000</s>", Page(STAGE_ID.C).stage_cost.Text);
        Assert.EndsWith("7,500 to Play", Page(STAGE_ID.C).stage_cost.Text);
        Assert.True(prize.ActiveSelf);
        Assert.InRange(prize.Parent.Children[0].Placement.Width, .7f * width, .9f * width);

        MILESTONE_MANAGER.get().set_extra_offer(null, 0);
        Assert.Equal(width, prize.Parent.Children[0].Placement.Width);
    }

    /// <summary>
    /// With seen at I, the last stage, nothing counts as new and no opening is played. A test that
    /// wants one passes an earlier stage.
    /// </summary>
    void Open(int xp, STAGE_ID at, STAGE_ID seen = STAGE_ID.I, bool knowsAll = true)
    {
        SignIn();
        Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, xp));
        // The empty list marks every tutorial as shown; otherwise TUT48B_NEW_STAGE alone is left
        // to appear.
        TUTORIAL_DATA.set_all_tutorials_shown_except(knowsAll ? [] : [TUTORIAL_ID.TUT48B_NEW_STAGE]);
        OpenSignedIn();
        // Written before the scene loads, so that it is in place when the screen works out which
        // stages are new.
        Document.single_player_info.unlocked_stage = seen;

        World.Scenes.Load("Assets/Scenes/Map/StageSelection");
        WaitUntil(() => World.Scenes.Active.Name == "StageSelection");
        MENU_SCREEN.menu_screen_button_pressed_delegate.add(left.Add);
        // Must precede init_stages, so that the start page is known when the pages are set up.
        Screen.set_initial_stage(at);
        Screen.init_stages();
        WaitUntil(() => Screen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
    }
}
