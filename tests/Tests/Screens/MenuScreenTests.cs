/*
 * Checks how a menu screen leaves, comes back and tells where its button leads. The constructor
 * builds one screen with one button and hooks told to the static delegate that announces the
 * destination. The screen stays outside the active scene until a test calls Show, so a test can
 * still change the button first. From then on the tests press, run the world's clock and read the
 * current animation or the state of the node and its canvas.
 */
using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Game;
using static Kelvo.Game.MENUS_SCENE;

namespace Kelvo.Tests.Screens;

public sealed class MenuScreenTests : GameTest
{
    readonly SmallScreen screen;
    readonly OUR_BUTTON button;
    readonly List<STATE> told = [];

    public MenuScreenTests() : base(withAssets: true)
    {
        var node = World.Files.Create("Screen");
        screen = node.Add(new SmallScreen
        {
            appear_anim = "Appear",
            previous_states = [STATE.LEADERBOARDS],
            appear_anims = ["DisappearToLeft"],
            return_anim = "On",
        });
        button = new Node(World, "button", node).Add(new OUR_BUTTON { next_state = STATE.SHOP });
        MENU_SCREEN.menu_screen_button_pressed_delegate.add(told.Add);
        current_state = STATE.MAIN_MENU;
    }

    string Anim => screen.Node.Get<Animator>()!.Current().Name;

    [Fact]
    public void It_tells_where_a_button_leads_when_it_has_gone()
    {
        Show();
        button.Press();
        // The second press comes from a button outside this screen, and the single SHOP in told
        // shows that it announces nothing.
        screen.our_button_pressed(new Node(World, "button of another screen").Add<OUR_BUTTON>());
        // At 0.1 seconds the screen is still leaving and nothing has been told; at 0.3 seconds it
        // has gone and the delegate has fired.
        World.Run(.1f);
        Assert.Empty(told);
        World.Run(.2f);

        Assert.Equal([STATE.SHOP], told);
        Assert.False(screen.Node.ActiveSelf);
    }

    [Fact]
    public void It_comes_back_in_another_way_than_it_came()
    {
        Show();
        Assert.Equal("Appear", Anim);
        button.Press();
        World.Run(1);
        screen.Node.SetActive(true);
        Assert.Equal("On", Anim);

        screen.Node.SetActive(false);
        // LEADERBOARDS is entry 0 of previous_states, so entry 0 of appear_anims is played instead
        // of return_anim.
        current_state = STATE.LEADERBOARDS;
        screen.Node.SetActive(true);
        Assert.Equal("DisappearToLeft", Anim);
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("NoSuchAnimation", true)]
    public void An_animation_that_is_missing_keeps_nobody_waiting(string anim, bool leaves)
    {
        button.disappear_anim = anim;
        Show();
        button.Press();
        World.Run(.1f);

        // A name that no animation has must not block the way: SHOP is told within 0.1 seconds,
        // while the empty name has told nothing by then.
        Assert.Equal(leaves ? [STATE.SHOP] : [], told);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_screen_that_has_gone_at_once_is_seen_when_it_comes_back(bool wasSwitchedOffBefore)
    {
        Show();
        var canvas = screen.Node.Get<Canvas>()!;
        screen.set_ready_to_hide();
        // The canvas goes dark at once, but the node stays active until the next step. Coming back
        // has to enable the canvas again, whichever of the two switched the node off.
        Assert.Equal((true, false), (screen.Node.ActiveSelf, canvas.Enabled));

        if (wasSwitchedOffBefore)
            screen.Node.SetActive(false);
        World.Step();
        Assert.False(screen.Node.ActiveSelf);

        screen.Node.SetActive(true);
        World.Step();
        Assert.Equal((true, true), (screen.Node.ActiveSelf, canvas.Enabled));
    }

    void Show()
    {
        screen.Node.MoveTo(World.Scenes.Active);
        World.Step();
    }
}
