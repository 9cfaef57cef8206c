/*
 * Checks when the top bar appears, when it offers a way back, and where a reward flies to. The
 * constructor loads the bar's scene and replaces its lists of states, on which the expected
 * results depend. A change of screen comes in two steps: check_next_state announces it, and
 * update_current_state carries it out. The tests call these themselves and then read the
 * animation, the canvas or the buttons.
 */
using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Game;
using static Kelvo.Game.MENUS_SCENE;

namespace Kelvo.Tests.Screens;

public sealed class BarTests : GameTest
{
    readonly TOP_BAR bar;

    public BarTests() : base(withAssets: true)
    {
        World.Scenes.Load("Assets/Scenes/Menus/TopBar");
        World.Step();
        bar = World.Scenes.Active.Roots[0].GetBelow<TOP_BAR>()!;
        // LOOTBOX_OPEN is left out of these lists, which is why the bar has to go for it. MAIL is
        // the only state with a back button, and that leads to MAIN_MENU.
        bar.on_states = bar.can_appear_states = [STATE.MAIN_MENU, STATE.SHOP, STATE.MAIL];
        bar.back_button_can_appear_states = [STATE.MAIL];
        bar.back_button_return_states = [STATE.MAIN_MENU];
    }

    string Anim => bar.Node.Get<Animator>()!.Current().Name;

    bool IsSeen => bar.Node.Get<Canvas>()!.Enabled;

    [Fact]
    public void It_leaves_with_the_screen_at_the_press_and_comes_back_with_a_state_of_its_own()
    {
        Assert.False(IsSeen);
        update_current_state(STATE.MAIN_MENU);
        World.Run(.5f);
        Assert.Equal((true, "On"), (IsSeen, Anim));

        // The shop is among the bar's own states, so announcing it must not start the leaving
        // animation.
        bar.check_next_state(STATE.SHOP);
        Assert.Equal("On", Anim);

        // Leaving begins at the announcement, while the old state is still current. Once the state
        // has changed, the bar is gone at once, without any more frames.
        bar.check_next_state(STATE.LOOTBOX_OPEN);
        Assert.Equal("Disappear", Anim);
        update_current_state(STATE.LOOTBOX_OPEN);
        Assert.False(IsSeen);

        update_current_state(STATE.SHOP);
        World.Run(.5f);
        Assert.Equal((true, "On"), (IsSeen, Anim));
    }

    [Fact]
    public void Back_takes_the_place_of_the_settings_where_there_is_a_way_back()
    {
        var returned = new List<STATE>();
        TOP_BAR_BACK_BUTTON_PRESSED_DELEGATE listener = returned.Add;
        TOP_BAR.top_bar_back_button_pressed_delegate.add(listener);

        update_current_state(STATE.MAIN_MENU);
        Assert.Equal((true, false), (bar.settings_go.obj.ActiveSelf, bar.back_button_go.obj.ActiveSelf));
        update_current_state(STATE.MAIL);
        Assert.Equal((false, true), (bar.settings_go.obj.ActiveSelf, bar.back_button_go.obj.ActiveSelf));
        bar.back_button.obj.Press();
        // The delegate is static, so the listener is taken off before the check, which may throw.
        TOP_BAR.top_bar_back_button_pressed_delegate.remove(listener);

        Assert.Equal([STATE.MAIN_MENU], returned);
    }

    [Fact]
    public void A_reward_flies_from_where_it_lies_to_its_icon()
    {
        var start = new Node(World, "start", bar.Node.Root) { Placement = { ScenePosition = new(100, -200) } };
        var path = bar.Node.Root.Add(new TOP_BAR_AWARD_POSITION { start_position = start.Placement, target = "gold" });
        path.set_award_positions();

        // The end of the flight is measured as position plus size of the start's placement.
        // set_award_positions has to set these so that their sum is the place of the icon.
        Assert.Equal(bar.get_icon_world_position("gold"), start.Placement.ScenePosition + start.Placement.Size);
    }
}
