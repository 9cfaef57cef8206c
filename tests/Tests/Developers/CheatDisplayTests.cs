/*
 * Tests the developers' display, whose controls are asked for again in each round of drawing.
 * DRAWN_CONTROLS answers draw_button with whether that button was pressed since the last round,
 * and finish ends the round. The other tests work through a running cheat manager, the standard
 * one or the Manager below, and click what it has drawn.
 */
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using SkiaSharp;

namespace Kelvo.Tests.Developers;

public sealed class CheatDisplayTests() : GameTest(withAssets: true)
{
    static readonly SKRect place = SKRect.Create(100, 100, 300, 90);

    [Fact]
    public void A_press_counts_once_and_only_for_the_button_that_was_seen()
    {
        var controls = MakeControls();
        // The first round creates the button's node, without which there would be nothing to
        // click.
        Assert.False(Draw(controls, "Hide"));
        World.Click(controls.Node.Children[0]);
        Assert.True(Draw(controls, "Hide"));
        Assert.False(Draw(controls, "Hide"));

        // The press was meant for "Hide", but the next round draws "Delete" in the same place. It
        // must neither count there nor be kept for a later "Hide".
        World.Click(controls.Node.Children[0]);
        Assert.False(Draw(controls, "Delete"));
        Assert.False(Draw(controls, "Hide"));

        World.Click(controls.Node.Children[0]);
        // A round that doesn't draw the button drops its press.
        controls.finish();
        Assert.False(Draw(controls, "Hide"));
    }

    [Fact]
    public void The_list_of_objects_hides_one_and_shows_it_again()
    {
        var screen = AddRoot("Canvas");
        screen.Add(new Canvas());
        var question = new Node(World, "question", screen);
        KELVO_CHEAT_MANAGER.init();
        World.Step(3);
        KELVO_CHEAT_MANAGER.get()!.show_objects_in_scene = true;
        // The rows exist only after the display has drawn with the list switched on.
        World.Step(2);
        var row = Display.object_rows.Node.Children[0];

        World.Click(row);
        Assert.False(question.ActiveSelf);

        World.Click(row);
        Assert.True(question.ActiveSelf);
    }

    [Fact]
    public void A_manager_can_have_its_own_choices_and_numbers()
    {
        var manager = Manager.Init();
        World.Step(3);
        manager.cheat_hud_enabled = true;
        World.Step(2);

        World.Click(Display.Node.GetAllBelow<DRAWN_BUTTON>().First().Node);
        // Clicking near the end puts the caret behind the 5, so typing 2 makes 52.
        World.Click(Display.Node.GetAllBelow<DRAWN_FIELD>().Single().Node, share: .9f);
        Host.Raise(new TextTyped("2"));
        World.Step(2);

        Assert.Equal((DayOfWeek.Monday, 52, true), (manager.Day, manager.Speed, manager.IsSpeedNew));
    }

    CHEAT_DISPLAY Display => World.Scenes.Kept.Roots.Select(root => root.GetBelow<CHEAT_DISPLAY>()).Single(found => found != null)!;

    DRAWN_CONTROLS MakeControls()
    {
        var sheet = AddRoot("sheet");
        sheet.Add(new Canvas());
        return sheet.Add(new DRAWN_CONTROLS { button_prefab = World.Files.Prototype("DrawnButton").Get<DRAWN_BUTTON>()! });
    }

    static bool Draw(DRAWN_CONTROLS controls, string text)
    {
        // Reports a press made before this call, so a click shows up in the round after it.
        var isPressed = controls.draw_button(place, text, SKColors.White);
        controls.finish();
        return isPressed;
    }

    sealed class Manager : KELVO_CHEAT_MANAGER
    {
        /// <summary>
        /// Starts as Sunday, the enum's zero, so one click leads to Monday.
        /// </summary>
        DayOfWeek day;
        int speed = 5;
        bool isSpeedNew;

        public DayOfWeek Day => day;

        public int Speed => speed;

        public bool IsSpeedNew => isSpeedNew;

        public static Manager Init()
        {
            var manager = new Manager();
            // Registers this manager where the other tests call KELVO_CHEAT_MANAGER.init.
            set_cheat_manager(manager, nameof(Manager));
            return manager;
        }

        protected override void show_cheat_hud()
        {
            show_enum(ref day, "Day");
            show_textbox(ref speed, ref isSpeedNew, "Speed");
        }
    }
}
