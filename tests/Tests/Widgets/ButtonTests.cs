/*
 * Tests what a press does to the button itself and to the screen above it. The first test uses the
 * real GoldButton with its animator, since a button that stays pressed shows this by its
 * animation. The second builds bare nodes and needs no picture.
 */
using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Tests.Widgets;

public class ButtonTests() : GameTest(withAssets: true)
{
    [Fact]
    public void A_button_that_stays_pressed_is_released_when_its_screen_is_shown_again()
    {
        var node = World.Files.Create("GoldButton");
        node.MoveTo(World.Scenes.Active);
        var button = node.Get<BASE_BUTTON>()!;
        var animator = node.Get<Animator>()!;
        button.stay_pressed = true;
        node.SetActive(false);
        node.SetActive(true);

        button.KeyPressed(new KeyPressed(Key.Enter));
        World.Run(.2f);
        Assert.True(button.is_force_pressed());
        Assert.Equal("Pressed", animator.Current().Name);

        // A second press while it is held down stops the animator. Showing the screen again must
        // therefore bring back the speed as well as the state, or the button would stand still.
        button.KeyPressed(new KeyPressed(Key.Enter));
        Assert.Equal(0, animator.Speed);

        node.SetActive(false);
        node.SetActive(true);
        World.Run(.2f);

        Assert.False(button.is_force_pressed());
        Assert.Equal(("Normal", 1), (animator.Current().Name, animator.Speed));
    }

    [Fact]
    public void The_screen_above_hears_of_its_buttons()
    {
        var screen = new Node(World, "screen");
        var heard = screen.Add<HearingScreen>();
        // The panel between them shows that the button looks further up than its parent.
        var button = new Node(World, "button", new Node(World, "panel", screen)).Add<OUR_BUTTON>();
        screen.MoveTo(World.Scenes.Active);

        button.Press();
        button.Enabled = false;
        // A disabled button tells nobody, so the list below has one entry and not two.
        button.Press();

        Assert.Equal([button], heard.Pressed);
    }

    sealed class HearingScreen : SCREEN_WITH_OUR_BUTTONS
    {
        public List<OUR_BUTTON> Pressed { get; } = [];

        public override void our_button_pressed(OUR_BUTTON our_button) => Pressed.Add(our_button);
    }
}
