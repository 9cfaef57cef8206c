/*
 * Plays the shipped menus from end to end by clicking nodes and stepping frames until the wanted
 * screen is idle. The constructor installs Build as the scene builder, loads the menus and waits
 * for the main menu, so each test starts at home. Build lets the shipped scenes come from their
 * files, but adds two rows, a sequence and a page, whose scenes it makes from a bare PlainScreen.
 * The tests then compare the shown screens, the static current_state, the bars and the logged
 * errors.
 */
using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Scenes;
using Kelvo.Game;
using static Kelvo.Game.MENUS_SCENE;

namespace Kelvo.Tests.Screens;

/// <summary>Walks through the menus as a player does: with the pointer, frame by frame.</summary>
public sealed class MenusWalkTests : GameTest
{
    readonly MENUS_SCENE menus;

    /// <summary>
    /// Both states go without bars and do their work in when_black: the first shows the full
    /// screen, the second returns from it. A test enters with the first and leaves with the second.
    /// </summary>
    readonly MENUS_ROW<PlainScreen> sequence = new("Sequence")
    {
        states =
        [
            new(STATE.FIRST_PROWLER_SELECTION_EXIT) { has_bars = false, when_black = menus => menus.show_full_screen() },
            new(STATE.BATTLE_PASS_EXIT) { has_bars = false, when_black = menus => menus.return_from_full_screen() },
        ],
    };

    /// <summary>
    /// Build assigns this while the menus scene is being built, which the constructor waits for, so
    /// it is set before a test body runs.
    /// </summary>
    MENUS_ROW<PlainScreen> page = null!;

    MENUS_ROW<SHOP_MENU> Shop => menus.shop_menu;

    public MenusWalkTests() : base(withAssets: true)
    {
        KELVO_SAVE_MANAGER.init();
        KELVO_SOUND_MANAGER.get().init();
        // The builder has to be in place before Load, or the menus would come up without the two
        // added rows.
        World.Scenes.Builder = Build;
        World.Scenes.Load("Assets/Scenes/Menus");
        World.Step();
        menus = World.Scenes.Active.Roots[0].Get<MENUS_SCENE>()!;
        // is_valid is asked first because obj is of use only once the main menu has been loaded.
        WaitUntil(() => menus.main_menu.is_valid && menus.main_menu.obj.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);
    }

    // The menus as they are shipped, with a sequence and a page that have nothing of their own.
    void Build(Scene scene)
    {
        switch (scene.Address)
        {
            case "Assets/Scenes/Sequence" or "Assets/Scenes/Page":
                AddPlainScreen(scene, new PlainScreen());
                break;
            default:
                World.Files.Build(scene);
                // Scenes whose first root has no MENUS_SCENE pass through the null check
                // unchanged, so the rows are added to the menus scene alone.
                scene.Roots[0].Get<MENUS_SCENE>()?.rows.AddRange([sequence, page = page_of<PlainScreen>("Page")]);
                break;
        }
    }

    void AddPlainScreen(Scene scene, MENU_SCREEN_WITH_OUR_BUTTONS component)
    {
        var sheet = World.Files.Create("Sheet");
        sheet.Name = scene.Name;
        var screen = World.Files.Create("Screen", sheet);
        component.appear_anim = "Appear";
        screen.Add(component);
        // The sheet enters the scene last, when the component already has its animation name.
        sheet.MoveTo(scene);
    }

    /// <summary>
    /// The query is lazy, so each use reads the log as it is at that moment.
    /// </summary>
    IEnumerable<string> Errors => Host.Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Message);

    [Fact]
    public void Each_tab_leads_to_its_screen_and_back_to_it()
    {
        Assert.Equal(["Home"], ShownScreens);

        World.Click(Below(menus.bottom_bar.obj, "shop"));
        WaitUntilIdle(Shop.obj);
        Assert.Equal((STATE.SHOP, "Shop"), (current_state, Assert.Single(ShownScreens)));

        World.Click(Below(menus.bottom_bar.obj, "mail"));
        // Input is held back from the click until the new screen is idle, so a second click cannot
        // start another change in between.
        Assert.False(menus.interaction_is_enabled());
        WaitUntilIdle(menus.mail.obj);
        Assert.True(menus.interaction_is_enabled());

        // This takes the way of a pressed button, without clicking one. The back button must then
        // return to mail, the screen before it, and not to home.
        MENU_SCREEN.invoke_button_pressed_delegate(STATE.BATTLE_PASS);
        WaitUntilIdle(menus.battle_pass_menu.obj);

        World.Click(Below(menus.top_bar.obj, "back"));
        WaitUntilIdle(menus.mail.obj);
        World.Click(Below(menus.bottom_bar.obj, "home"));
        WaitUntilIdle(menus.main_menu.obj);
        Assert.Equal(["Home"], ShownScreens);
        Assert.Equal("home", Assert.Single(Tabs, tab => tab.IsOn).Node.Name);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_button_opens_a_page_by_its_file_and_the_way_on_leads_back_through_it()
    {
        menus.main_menu.obj.open_screen(new("Assets/Scenes/Page"));
        WaitUntilIdle(page.obj);
        Assert.Equal(("Assets/Scenes/Page", "Page"), (F2P_ANALYTICS_MANAGER.current_screen.value, Assert.Single(ShownScreens)));

        // Going on from the page to the events puts the page into the way back: the first click on
        // back reaches the page, the second the main menu.
        page.obj.button_pressed(STATE.EVENTS);
        WaitUntilIdle(menus.events.obj);
        World.Click(Below(menus.top_bar.obj, "back"));
        WaitUntilIdle(page.obj);
        World.Click(Below(menus.top_bar.obj, "back"));
        WaitUntilIdle(menus.main_menu.obj);
        Assert.Equal(["Home"], ShownScreens);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_sequence_covers_the_menus_and_leads_back_to_where_the_player_was()
    {
        World.Click(Below(menus.bottom_bar.obj, "shop"));
        WaitUntilIdle(Shop.obj);

        menus.begin_full_screen(STATE.FIRST_PROWLER_SELECTION_EXIT);
        // The call only starts the change: the shop is still the one screen shown, and the
        // sequence takes its place later.
        Assert.Equal(["Shop"], ShownScreens);
        WaitUntilIdle(sequence.obj);
        Assert.Equal((false, false), (IsSeen(menus.top_bar.obj), IsSeen(menus.bottom_bar.obj)));
        Assert.Equal(["Sequence"], ShownScreens);
        Assert.True(menus.interaction_is_enabled());

        // The state given here belongs to the sequence and names no destination. The shop comes
        // back because the player was there when the full screen began.
        menus.end_full_screen(STATE.BATTLE_PASS_EXIT);
        WaitUntilIdle(Shop.obj);
        Assert.Equal((true, true), (IsSeen(menus.top_bar.obj), IsSeen(menus.bottom_bar.obj)));
        Assert.Equal((STATE.SHOP, "Shop"), (current_state, Assert.Single(ShownScreens)));
        Assert.False(menus.has_faded_to_black());
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_message_holds_back_what_lies_behind_it_until_it_is_answered()
    {
        var answers = new List<string>();
        var popup = menus.generic_popup.obj;
        var question = new GENERIC_POPUP_PARAMS { title = "Leave", body = "Do you want to leave?", ok_text = "Yes", cancel_text = "No" };
        popup.show_popup_with_callback(question, () => answers.Add("yes"), () => answers.Add("no"));
        // The popup must have finished appearing before the clicks, so that the test does not
        // depend on how long that takes.
        WaitUntil(() => popup.Node.Get<Animator>()!.IsIn("On"));

        World.Click(Below(menus.bottom_bar.obj, "shop"));
        // The popup swallows the click on the tab. The same click after the answer changes
        // current_state at once, which is why the last check needs no waiting.
        Assert.Equal(STATE.MAIN_MENU, current_state);

        World.Click(popup.right_button!.Node);
        WaitUntil(() => !GENERIC_POPUP.any_active_popup);
        Assert.Equal(["no"], answers);

        World.Click(Below(menus.bottom_bar.obj, "shop"));
        Assert.Equal(STATE.SHOP, current_state);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// A root counts when a MENU_SCREEN is found below it. Its name is shortened by the length of
    /// the screen node's name, so it has to be at least that long, or the range throws.
    /// </summary>
    IEnumerable<string> ShownScreens => World.Scenes.Active.Roots
        .Where(root => root.GetBelow<MENU_SCREEN>() != null)
        .Select(root => root.Name[..^root.GetBelow<MENU_SCREEN>()!.Node.Name.Length]);

    static bool IsSeen(PERSISTENT_SCREEN bar) => bar.Node.Get<Canvas>()!.Enabled;

    IEnumerable<Toggle> Tabs => menus.bottom_bar.obj.Node.GetAllBelow<Toggle>();

    static Node Below(Component component, string name) => component.Node.Find(name)!;

    void WaitUntilIdle(MENU_SCREEN_WITH_OUR_BUTTONS screen) => WaitUntil(() => screen.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);

    void WaitUntil(Func<bool> condition)
    {
        // The condition is tested before the first step, so one that already holds costs no frame.
        // After 600 steps without success the test fails and prints the errors logged so far,
        // instead of hanging.
        for (var frame = 0; !condition(); frame++)
        {
            Assert.True(frame < 600, $"Nothing happens any more\n{string.Join('\n', Errors)}");
            World.Step();
        }
    }

    sealed class PlainScreen : MENU_SCREEN_WITH_OUR_BUTTONS;
}
