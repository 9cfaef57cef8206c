using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class TelevisionTests : GameTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_screen_is_set_up_for_where_it_is_shown(bool isTelevision)
    {
        Host.IsTelevision = isTelevision;
        var hint = AddRoot("hint");
        var screen = AddRoot("screen");
        var label = screen.Add<Label>();
        var animator = screen.Add<Animator>();
        screen.Add(new ENABLE_BY_TV { targets = [hint], notTV = false });
        screen.Add(new ANIMATOR_BY_TV { targets = [animator], isTV = false });
        screen.Add(new TEXT_SETTINGS_BY_TV { isTVMargins = new Margins(1, 2, 3, 4) });
        screen.Add(new DYNAMIC_LAYOUT_TOOL_TV_ONLY { xTool = true, heightTool = true, originalValue = 20, tvValue = 30 });

        World.Step(frames: 2);

        Assert.Equal((isTelevision, !isTelevision), (hint.ActiveSelf, animator.Enabled));
        Assert.Equal(isTelevision ? (TextAlign.Left, new Margins(1, 2, 3, 4)) : (TextAlign.Centre, default), (label.Align, label.Margins));
        var value = isTelevision ? 30 : 20;
        Assert.Equal((new Vector2(value, 0), new Vector2(0, value)), (screen.Placement.AnchoredPosition, screen.Placement.SizeDelta));
    }

    [Fact]
    public void A_screen_that_comes_back_has_the_same_button_selected_as_long_as_it_is_there()
    {
        var (first, second, third) = (AddRoot("first"), AddRoot("second"), AddRoot("third"));
        first.SetActive(false);
        var selection = AddRoot("screen").Add(new SET_FIRST_SELECTED { first_selected = [first, second, third] });
        selection.activate();
        Assert.Equal(second, World.Input.Focus.Current);

        selection.set_selected(third);
        selection.activate();
        Assert.Equal(third, World.Input.Focus.Current);

        selection.deactivate();
        Assert.Null(World.Input.Focus.Current);
        selection.deactivate();
        selection.activate();
        Assert.Equal(third, World.Input.Focus.Current);

        selection.deactivate();
        third.SetActive(false);
        selection.activate();
        Assert.Equal(second, World.Input.Focus.Current);

        third.SetActive(true);
        selection.set_selected(third);
        selection.set_dont_remember_last_selected();
        selection.deactivate();
        selection.activate();
        Assert.Equal(second, World.Input.Focus.Current);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_list_scrolls_faster_while_the_stick_is_held_and_comes_to_rest_when_it_is_let_go(bool isTelevision)
    {
        Host.IsTelevision = isTelevision;
        var list = AddRoot("list");
        list.Placement.Size = new Vector2(500, 500);
        list.Add<Canvas>();
        list.Add(new Box { IsHitTestable = true });
        list.Add<Button>();
        var content = new Node(World, "content", list) { Placement = { Size = new Vector2(500, 20_500) } };
        var view = list.Add(new ScrollView { Viewport = list.Placement, Content = content.Placement, Elasticity = 0 });
        view.NormalisedPosition = Vector2.One;
        var controls = list.Add(new SCROLL_VIEW_TV_CONTROLS { scrollRect = view });
        controls.set_can_update();
        World.Input.Focus.MoveTo(list);

        Host.Raise(new KeyPressed(Key.Down));
        World.Run(seconds: .25);
        var after = view.Offset.Y;
        World.Run(seconds: .25);
        Assert.Equal(isTelevision, view.Offset.Y > after * 2 + 1);

        Host.Raise(new KeyReleased(Key.Down));
        World.Run(seconds: 2);
        after = view.Offset.Y;
        Assert.InRange(after, 0, 19_999);
        World.Run(seconds: 1);
        Assert.Equal(after, view.Offset.Y);
    }
}
