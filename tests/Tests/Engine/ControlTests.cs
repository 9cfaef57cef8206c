/*
 * Checks controls, keyboard focus and scrolling without a window: events are raised on a
 * HeadlessHost, and stepping the world lets the controls react. Each test lays out controls on one
 * canvas with NewControl, NewList or NewField, where (0, 0) is the middle and y grows upwards.
 * Click, Drag and Press raise input and step the world; callbacks write into happened, whose order
 * is compared at the end. xUnit makes a new instance for each test, so world and list start fresh.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Text;

namespace Kelvo.Tests.Engine;

public class ControlTests
{
    readonly HeadlessHost host = new("unused");
    readonly World world;
    readonly Node screen;
    readonly List<string> happened = [];

    public ControlTests()
    {
        world = new World(host, new AssetFolder("none"));
        screen = new Node(world, "screen");
        screen.MoveTo(world.Scenes.Active);
        screen.Add<Canvas>();
    }

    [Fact]
    public void A_button_is_pressed_unless_something_lies_over_it_or_it_is_disabled()
    {
        // The button reaches from -200 to 200 across, so the click at 300 misses it.
        var button = NewControl<Button>("button", 0, 0, 400, 200);
        button.Click.Add(() => happened.Add("click"));

        Click(0, 0);
        Click(300, 0);
        button.Interactable = false;
        Click(0, 0);
        button.Interactable = true;
        // The cover is made later and so lies on top, and takes the click until its node is
        // switched off. Only the first and the last click reach the button.
        var cover = NewControl<Toggle>("cover", 0, 0, 100, 100);
        Click(0, 0);
        cover.Node.SetActive(false);
        Click(0, 0);

        Assert.Equal(["click", "click"], happened);
    }

    [Fact]
    public void Dragging_a_list_scrolls_it_and_takes_the_press_from_its_rows()
    {
        var list = NewList();
        var row = NewControl<Button>("row", 0, 0, 800, 200, list.Node.Find("content"));
        row.Click.Add(() => happened.Add("click"));

        Drag(new Vector2(0, -100), new Vector2(0, 200));

        Assert.Empty(happened);
        // The pointer travels 300, so the offset must come near that. The upper bound leaves room
        // for movement after the release; the whole range is 2000 - 800 = 1200.
        Assert.InRange(list.Offset.Y, 250, 1000);
    }

    [Fact]
    public void Narrow_content_stays_in_the_middle_of_a_list_that_scrolls_down()
    {
        var list = NewList();
        // The content is now 400 wide in a view of 800, so there is room for it to slip sideways.
        list.Content.Size = list.Content.Size with { X = 400 };
        var place = list.Content.LocalPosition.X;

        Drag(new Vector2(0, -100), new Vector2(0, 200));
        world.Step(60);

        Assert.Equal(place, list.Content.LocalPosition.X);
    }

    [Fact]
    public void A_list_that_was_thrown_or_pulled_past_its_end_comes_to_rest_within_its_range()
    {
        var list = NewList();

        // Pulling down by 600 from the very beginning takes the list past its upper end, which
        // shows as a negative offset.
        Drag(new Vector2(0, 300), new Vector2(0, -300));
        Assert.True(list.Offset.Y < 0);
        world.Run(seconds: 2);
        Assert.Equal(0, list.Offset.Y, .01);
        // This runs against the offset: 1 at the beginning of the list and 0 at its end.
        Assert.Equal(1, list.NormalisedPosition.Y);

        // The turn of the wheel is far larger than the list, so it has to stop at the end of the
        // range.
        host.Raise(new WheelTurned(At(0, 0), new Vector2(0, -50)));
        world.Run(seconds: 2);
        Assert.Equal(list.Range.Y, list.Offset.Y, .01);
        Assert.Equal(0, list.NormalisedPosition.Y, .001);
    }

    [Fact]
    public void Toggles_of_a_group_tell_which_came_on_and_which_went_off()
    {
        var group = screen.Add<ToggleGroup>();
        var tabs = new[] { "goals", "shop" }.Select((name, i) =>
        {
            var tab = NewControl<Toggle>(name, i * 300, 0, 200, 200);
            tab.ValueChanged.Add(on => happened.Add($"{name} {(on ? "on" : "off")}"));
            tab.Group = group;
            return tab;
        }).ToArray();

        Click(0, 0);
        Click(0, 0);
        Click(300, 0);

        // The second click on "goals" changes nothing, as it is already on. On the change, the new
        // toggle reports before the old one.
        Assert.Equal(["goals on", "shop on", "goals off"], happened);
        Assert.False(tabs[0].IsOn);
    }

    [Fact]
    public void The_keyboard_reaches_and_presses_what_the_pointer_could()
    {
        NewControl<Button>("first", 0, 300, 200, 100).Click.Add(() => happened.Add("first"));
        NewControl<Button>("second", 0, 0, 200, 100).Click.Add(() => happened.Add("second"));
        NewControl<Button>("covered", 0, -300, 200, 100).Click.Add(() => happened.Add("covered"));
        // The disabled toggle cannot be reached itself but still takes hits, so the pointer could
        // not press "covered", and the keyboard must pass it over too.
        NewControl<Toggle>("cover", 0, -300, 400, 200).Interactable = false;

        // Tab goes to "first", the upper one, then to "second", which Enter presses. The next Tab
        // wraps round to "first" for Space, and Down leads back to "second" for the last Enter.
        Press([.. new[] { Key.Tab, Key.Tab, Key.Enter, Key.Tab, Key.Space, Key.Down, Key.Enter }.Select(key => new KeyPressed(key))]);

        Assert.Equal(["second", "first", "second"], happened);
    }

    [Theory]
    [InlineData(Key.Down)]
    [InlineData(Key.Tab)]
    public void The_keyboard_leads_through_a_list_to_its_end_and_what_is_below(Key key)
    {
        var list = NewList();
        // Places count from the middle of the content, which is 2000 high: rows lie from 900 down
        // to -900, the outer ones 100 from its ends.
        for (var row = 0; row < 10; row++)
            NewControl<Button>($"row {row}", 0, 900 - 200 * row, 700, 160, list.Content.Node);
        NewControl<Button>("below", 0, -600, 700, 160);

        // Only part of the rows fits into the view of 800, so the list has to follow the focus;
        // the 60 steps give it time before the next key. Eleven presses are ten rows and the
        // button below.
        for (var press = 0; press < 11; press++)
        {
            Press(new KeyPressed(key));
            happened.Add(world.Input.Focus.Current!.Name);
            world.Step(60);
        }

        Assert.Equal([.. Enumerable.Range(0, 10).Select(row => $"row {row}"), "below"], happened);
    }

    [Fact]
    public void Tab_leads_from_end_to_end_of_what_scrolls_sideways_also_where_it_winds()
    {
        NewControl<Button>("above", 300, 600, 200, 100);
        NewControl<Button>("below", -300, -600, 200, 100);
        var way = NewList();
        (way.Horizontal, way.Vertical) = (true, false);
        // The places run from -375 to 375 across in steps of 250, at heights that go up and down.
        // Ordered from top to bottom they would come as 1, 3, 0, 2; in a list that scrolls only
        // sideways they must come from left to right.
        foreach (var (place, y) in new[] { 0, 300, -300, 100 }.Index())
            NewControl<Button>($"place {place}", 250 * place - 375, y, 100, 100, way.Content.Node);

        for (var press = 0; press < 6; press++)
        {
            Press(new KeyPressed(Key.Tab));
            happened.Add(world.Input.Focus.Current!.Name);
        }

        Assert.Equal(["above", "place 0", "place 1", "place 2", "place 3", "below"], happened);
    }

    [Fact]
    public void The_arrows_reach_what_is_wide_from_its_edges_before_what_lies_further_on()
    {
        NewControl<Button>("side", -450, 600, 100, 100);
        NewControl<Button>("wide", 0, 0, 1000, 200);
        NewControl<Button>("left", -260, -250, 480, 200);
        NewControl<Button>("right", 260, -250, 480, 200);
        NewControl<Button>("corner", -450, -600, 100, 100);

        Press(new KeyPressed(Key.Tab));
        // Tab has put the focus on "side". The middle of "wide" lies 450 to the right of it, but
        // its left edge reaches under "side", so Down stops there before "left". In the same way
        // "corner" is reached from "left", and Up from "right" finds "wide" again.
        foreach (var key in new[] { Key.Down, Key.Down, Key.Down, Key.Up, Key.Right, Key.Up, Key.Up })
        {
            Press(new KeyPressed(key));
            happened.Add(world.Input.Focus.Current!.Name);
        }

        Assert.Equal(["wide", "left", "corner", "left", "right", "wide", "side"], happened);
    }

    [Fact]
    public void The_arrows_begin_at_the_first_control_or_at_the_way_forward_and_shortcuts_press_nothing()
    {
        NewControl<Button>("corner", -300, 300, 100, 100).Click.Add(() => happened.Add("corner"));
        var way = NewControl<Button>("way", 0, 0, 200, 100);
        var first = NewControl<Button>("first", 0, -300, 200, 100);
        way.Click.Add(() => happened.Add("way"));
        first.Click.Add(() => happened.Add("first"));
        way.IsMain = true;

        // Nothing has the focus, so Down goes to the main button and not to the topmost one. Space
        // presses it; Enter with Alt must not press it again.
        Press(new KeyPressed(Key.Down), new KeyPressed(Key.Space), new KeyPressed(Key.Enter, KeyModifiers.Alt));
        // Dropping the focus lets the arrows begin anew. This time IsFirst wins over IsMain.
        world.Input.Focus.MoveTo(null);
        first.IsFirst = true;
        Press(new KeyPressed(Key.Down), new KeyPressed(Key.Space), new KeyPressed(Key.Space, KeyModifiers.Command));

        Assert.Equal(["way", "first"], happened);
    }

    [Fact]
    public void The_arrows_wait_for_the_first_control_and_go_nowhere_else_meanwhile()
    {
        NewControl<Button>("menu", -300, 300, 100, 100);
        var first = NewControl<Button>("first", 0, -300, 200, 100);
        first.IsFirst = true;
        // While the first control is disabled, Down must leave the focus empty and not fall back
        // to "menu".
        first.Interactable = false;

        Press(new KeyPressed(Key.Down));
        Assert.Null(world.Input.Focus.Current);

        first.Interactable = true;
        Press(new KeyPressed(Key.Down));
        Assert.Equal(first.Node, world.Input.Focus.Current);
    }

    [Fact]
    public void Enter_presses_the_way_forward_after_a_click_elsewhere_and_what_keys_have_reached()
    {
        var side = NewControl<Button>("side", 0, 300, 200, 100);
        var way = NewControl<Button>("way", 0, 0, 200, 100);
        side.Click.Add(() => happened.Add("side"));
        way.Click.Add(() => happened.Add("way"));
        way.IsMain = true;
        world.Run(1);

        // A click does not bring the keyboard along, so Enter still presses the main button. After
        // Tab has reached "side", Enter belongs to it, even though "way" is clicked in between.
        Click(0, 300);
        Press(new KeyPressed(Key.Enter));
        Press(new KeyPressed(Key.Tab));
        Click(0, 0);
        Press(new KeyPressed(Key.Enter));

        Assert.Equal(["side", "way", "way", "side"], happened);
    }

    [Fact]
    public void Who_hammers_Enter_presses_nothing_that_has_come_meanwhile()
    {
        var first = NewControl<Button>("first", 0, 0, 200, 100);
        var next = NewControl<Button>("next", 0, 0, 200, 100);
        // Both are the way forward, but only one is active at a time: pressing the first puts the
        // next in its place.
        first.IsMain = next.IsMain = true;
        next.Node.SetActive(false);
        next.Click.Add(() => happened.Add("next"));
        first.Click.Add(() =>
        {
            happened.Add("first");
            first.Node.SetActive(false);
            next.Node.SetActive(true);
        });
        world.Run(1);

        // Six presses 0.3 seconds apart last 1.8 seconds, and still only the first counts: what
        // matters is the pause since the last press, not how long "next" has been there.
        for (var press = 0; press < 6; press++)
        {
            Press(new KeyPressed(Key.Enter));
            world.Run(0.3);
        }

        Assert.Equal(["first"], happened);
        // Together with the 0.3 seconds after the last press this is a pause of 0.8, after which
        // Enter is taken again.
        world.Run(0.5);
        Press(new KeyPressed(Key.Enter));
        Assert.Equal(["first", "next"], happened);
    }

    [Fact]
    public void Who_hammers_a_button_does_nothing_for_good_that_comes_in_its_place()
    {
        var offer = NewControl<Button>("offer", 0, 0, 200, 100);
        var present = NewControl<Button>("present", 0, 0, 200, 100);
        var other = NewControl<Button>("other", 0, 300, 200, 100);
        offer.MustBeMeant = other.MustBeMeant = true;
        offer.Click.Add(() => happened.Add("offer"));
        other.Click.Add(() => happened.Add("other"));
        present.Click.Add(() => present.Node.SetActive(false));

        // The first click hits "present", which lies on top and hides itself. The other three hit
        // "offer" 0.4 seconds apart, and none is taken as meant.
        for (var press = 0; press < 4; press++)
        {
            Click(0, 0);
            world.Run(0.4);
        }

        Assert.Empty(happened);
        // The caution belongs to the place that was hammered: "other" must be meant too, but takes
        // its first click at once. "offer" takes one after a pause of 0.7 seconds.
        Click(0, 300);
        world.Run(0.7);
        Click(0, 0);
        Assert.Equal(["other", "offer"], happened);
    }

    [Fact]
    public void Who_presses_again_since_nothing_happens_buys_nothing_that_comes_then()
    {
        var way = NewControl<Button>("way", 0, 0, 200, 100);
        var offer = NewControl<Button>("offer", 0, 0, 200, 100);
        offer.MustBeMeant = true;
        offer.Click.Add(() => happened.Add("offer"));
        offer.Node.SetActive(false);

        Click(0, 0);
        way.Node.SetActive(false);
        world.Run(0.8);
        offer.Node.SetActive(true);
        // The last click is a full second ago, but the offer has been there for only 0.2 seconds.
        // So a pause between clicks is not enough; the button must also have been visible for a
        // while.
        world.Run(0.2);
        Click(0, 0);
        Assert.Empty(happened);

        world.Run(0.8);
        Click(0, 0);
        Assert.Equal(["offer"], happened);
    }

    [Fact]
    public void A_control_that_was_hidden_with_the_keyboard_comes_back_without_it_and_its_outline()
    {
        var button = NewControl<Button>("button", 0, 0, 200, 100);
        // The outline is a component that focus adds to the node, so counting components shows
        // whether it is there.
        var bare = button.Node.Components.Count();
        Press(new KeyPressed(Key.Tab));
        Assert.Equal(bare + 1, button.Node.Components.Count());

        button.Node.SetActive(false);
        world.Step();
        button.Node.SetActive(true);
        world.Step();
        Assert.Equal((null, bare), (world.Input.Focus.Current, button.Node.Components.Count()));
    }

    [Fact]
    public void What_is_hidden_is_let_go()
    {
        var field = NewField("field", 300);
        field.EditEnded.Add(text => happened.Add($"typed {text}"));
        var slider = NewControl<Slider>("slider", 0, 0, 400, 100);
        slider.Held.Add(held => happened.Add(held ? "held" : "let go"));

        Click(0, 300);
        host.Raise(new TextTyped("mira"));
        world.Step();
        // Hiding and showing again without a step between must still end the editing, and hand
        // over the typed text once.
        field.Node.SetActive(false);
        field.Node.SetActive(true);
        host.Raise(new PointerPressed(At(0, 0)));
        world.Step();
        // Hiding the slider lets it go by itself; the release that follows must not report it a
        // second time.
        slider.Node.SetActive(false);
        host.Raise(new PointerReleased(At(0, 0)));
        world.Step();

        Assert.Equal(["typed mira", "held", "let go"], happened);
        Assert.False(field.IsEditing);

        Click(0, 300);
        Assert.True(field.IsEditing);
    }

    [Fact]
    public void A_control_that_comes_back_under_the_pointer_is_pointed_at_again()
    {
        var button = NewControl<WatchedButton>("button", 0, 0, 400, 100);
        host.Raise(new PointerMoved(At(0, 0)));
        world.Step();
        button.Node.SetActive(false);
        world.Step();
        button.Node.SetActive(true);
        // The pointer moves by one unit, so that the button, back again, gets a movement to notice
        // it by.
        host.Raise(new PointerMoved(At(1, 0)));
        world.Step();

        Assert.Equal(ControlLook.Highlighted, button.ShownLook);
    }

    [Fact]
    public void Enter_leads_through_a_form_and_sends_it_once_it_is_complete()
    {
        var address = NewField("address", 300);
        var password = NewField("password", 0);
        var send = NewControl<Button>("send", 0, -300, 200, 100);
        (send.IsMain, send.Interactable) = (true, false);
        password.TextChanged.Add(text => send.Interactable = text != "");
        send.Click.Add(() => happened.Add($"{address.Text} {password.Text}"));

        Click(0, 300);
        // Nothing steps between these events, so typing, moving to the next field and enabling
        // "send" must work in order within a single step. The first Enter leads to the password,
        // the second sends the form.
        foreach (var typed in new[] { "mira", "secret" })
        {
            host.Raise(new TextTyped(typed));
            host.Raise(new KeyPressed(Key.Enter));
        }

        world.Step();
        Assert.Equal(["mira secret"], happened);

        // A callback that throws must end up as a line in the host's log and must not break the
        // step.
        send.Click.Add(() => throw new InvalidOperationException("broken"));
        host.Raise(new KeyPressed(Key.Enter));
        world.Step();
        Assert.Contains(host.Lines, line => line.Message.Contains("broken"));
    }

    [Fact]
    public void Tab_leads_through_a_form_to_what_sends_it_before_all_else()
    {
        NewField("address", 300);
        NewField("password", 0);
        NewControl<Button>("show", 400, 0, 100, 100);
        NewControl<Button>("back", -200, -300, 200, 100);
        // By place alone "show", beside the password, would come before "send". After the fields
        // Tab goes to the main button first and then to the rest from top to bottom.
        NewControl<Button>("send", 200, -300, 200, 100).IsMain = true;

        for (var press = 0; press < 5; press++)
        {
            Press(new KeyPressed(Key.Tab));
            happened.Add(world.Input.Focus.Current!.Name);
        }

        Assert.Equal(["address", "password", "send", "show", "back"], happened);
    }

    /// <summary>
    /// C- stands for the command key and S- for shift. With a limit of 8, pasting "abc" twice after
    /// "abc" would give 9 characters, so the last is cut off. The emoji takes two chars of a .NET
    /// string, and one Backspace must remove both.
    /// </summary>
    [Theory]
    [InlineData("abc", "", "abc")]
    [InlineData("one two", "C-Backspace", "one ")]
    [InlineData("abcd", "Left Left Delete", "abd")]
    [InlineData("abcd", "S-Left S-Left C-X Home C-V", "cdab")]
    [InlineData("abc", "C-A C-C End C-V C-V", "abcabcab")]
    [InlineData("a😀", "Backspace", "a")]
    public void A_text_field_edits_as_players_expect(string typed, string keys, string expected)
    {
        var field = NewField("field", 0);
        field.CharacterLimit = 8;

        Click(0, 0);
        host.Raise(new TextTyped(typed));
        foreach (var key in keys.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // A prefix is two characters long and is cut off before the name is parsed:
            // "C-Backspace" becomes Backspace with Command.
            var modifiers = key.StartsWith("C-") ? KeyModifiers.Command : key.StartsWith("S-") ? KeyModifiers.Shift : KeyModifiers.None;
            host.Raise(new KeyPressed(Enum.Parse<Key>(key[(modifiers == KeyModifiers.None ? 0 : 2)..]), modifiers));
        }

        world.Step();
        Assert.Equal(expected, field.Text);
    }

    /// <summary>
    /// A step follows each key, so a key acts on what the one before it has left.
    /// </summary>
    void Press(params KeyPressed[] keys)
    {
        foreach (var key in keys)
        {
            host.Raise(key);
            world.Step();
        }
    }

    /// <summary>
    /// A view of 800 over content 2000 high, which leaves a range of 1200. The content hangs from
    /// its upper edge, so offset 0 shows its top.
    /// </summary>
    ScrollView NewList()
    {
        var list = NewControl<ScrollView>("list", 0, 0, 800, 800);
        list.Viewport = list.Placement;
        list.Content = NewNode("content", 800, 2000, list.Node).Placement;
        list.Content.AnchorMin = list.Content.AnchorMax = list.Content.Pivot = new Vector2(.5f, 1);
        return list;
    }

    TextField NewField(string name, float y)
    {
        var field = NewControl<TextField>(name, 0, y, 600, 100);
        field.Label = field.Node.Add<Label>();
        return field;
    }

    T NewControl<T>(string name, float x, float y, float width, float height, Node? parent = null) where T : Component, new()
    {
        var node = NewNode(name, width, height, parent ?? screen);
        node.Placement.AnchoredPosition = new Vector2(x, y);
        // The box gives the pointer something to hit over the whole size of the node. Controls
        // made later lie over earlier ones, which the tests with covers rely on.
        node.Add(new Box { IsHitTestable = true });
        return node.Add<T>();
    }

    Node NewNode(string name, float width, float height, Node parent) =>
        new(world, name, parent) { Placement = { Size = new Vector2(width, height) } };

    /// <summary>
    /// Press and release are raised before a single step, so both must be handled within it.
    /// </summary>
    void Click(float x, float y)
    {
        host.Raise(new PointerPressed(At(x, y)));
        host.Raise(new PointerReleased(At(x, y)));
        world.Step();
    }

    void Drag(Vector2 from, Vector2 to)
    {
        host.Raise(new PointerPressed(At(from.X, from.Y)));
        // The way is split into ten moves with a step after each, so the list follows the pointer
        // frame by frame instead of seeing one jump.
        for (var step = 1; step <= 10; step++)
        {
            var point = Vector2.Lerp(from, to, step / 10f);
            host.Raise(new PointerMoved(At(point.X, point.Y)));
            world.Step();
        }

        host.Raise(new PointerReleased(At(to.X, to.Y)));
        world.Step();
    }

    /// <summary>
    /// Turns canvas units into window units, so that the tests can point with the same numbers that
    /// NewControl places by.
    /// </summary>
    Vector2 At(float x, float y) => world.Screen.ToWindow(new Vector2(x, y));

    sealed class WatchedButton : Button
    {
        public ControlLook ShownLook => Look;
    }
}
