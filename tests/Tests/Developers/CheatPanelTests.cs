/*
 * Opens the cheat panel over two objects with the same component and presses its buttons as a
 * developer would. The constructor adds the tools, starts the manager and opens the panel, so each
 * test begins with rows for both. Press finds a button by its row's title and the text it shows at
 * that moment, clicks it and lets a frame pass for the result to appear.
 */
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Developers;

public sealed class CheatPanelTests : GameTest
{
    readonly Tool first;
    readonly Tool second;

    public CheatPanelTests() : base(withAssets: true)
    {
        (first, second) = (AddRoot("first").Add<Tool>(), AddRoot("second").Add<Tool>());
        KELVO_CHEAT_MANAGER.init();
        World.Step(3);
        Open();
    }

    bool IsOpen => Overlay.IsActive;

    Node Overlay => Tools.Find("cheats")!;

    Node Tools => World.Scenes.Kept.Roots.Single(root => root.Get<ADMIN_CANVAS>() != null);

    [Fact]
    public void A_press_runs_the_cheat_of_the_object_that_the_row_names()
    {
        Press("Tool (second)", "Count");

        Assert.Equal((0, 1), (first.Count, second.Count));
        Assert.True(IsOpen);
    }

    [Fact]
    public void A_title_tells_what_is_true_after_the_press()
    {
        // This title comes from Describe, so the same button has to be looked up as "ON"
        // afterwards, while the other object's stays "OFF".
        Press("Tool (first)", "OFF");

        Assert.NotNull(Find("Tool (first)", "ON"));
        Assert.NotNull(Find("Tool (second)", "OFF"));
    }

    [Fact]
    public void A_cheat_that_is_seen_on_the_whole_screen_closes_the_panel()
    {
        Press("Tool (first)", "Look");

        Assert.False(IsOpen);
    }

    [Fact]
    public void Nothing_is_run_on_an_object_that_has_gone()
    {
        // The open panel still has the row of the destroyed object, and pressing it must do
        // nothing.
        second.Node.Destroy();
        Press("Tool (second)", "Count");
        Assert.Equal(0, second.Count);

        World.Click(Overlay.Find("close")!);
        Open();
        // Opening again rebuilds the rows. With one tool left, its title does without the object's
        // name.
        Assert.NotNull(Find("Tool", "Count"));
    }

    [Fact]
    public void Folded_buttons_cannot_be_pressed_by_key_or_pointer()
    {
        // Fetched before its row is folded, then pressed directly, without the pointer.
        var button = Find("Tool (first)", "Count")!;
        World.Click(Row("Tool (first)").Find("header")!);
        button.Press();
        World.Step();

        Assert.Equal(0, first.Count);
    }
    void Open()
    {
        World.Click(Tools.Find("open")!);
        World.Step(2);
    }

    void Press(string row, string title)
    {
        World.Click(Find(row, title)!.Node);
        World.Step();
    }

    /// <summary>
    /// Gives null when no button shows this title; a missing row, or two equal titles in one,
    /// throws.
    /// </summary>
    Button? Find(string row, string title) =>
        Row(row).Find("buttons")!.GetAllBelow<Button>().SingleOrDefault(button => button.Node.GetBelow<Label>()!.ShownText == title);

    Node Row(string title) => Overlay.GetAllBelow<ADMIN_CHEAT_ROW>().Single(row => row.title_label.Text == title).Node;

    sealed class Tool : Component
    {
        bool isOn;

        public int Count { get; private set; }

        [Cheat("Count")]
        void CountUp() => Count++;

        [Cheat("Switch", label_method_name: nameof(Describe))]
        void Switch() => isOn = !isOn;

        string Describe() => isOn ? "ON" : "OFF";

        [Cheat("Look", hide_on_press: true)]
        static void Look()
        {
        }
    }
}
