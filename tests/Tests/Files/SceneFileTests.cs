/*
 * Checks how scene, template, data and text files turn into nodes and components, and what is
 * reported when they are faulty. A test writes small files into a WrittenAssets, loads or creates
 * something from them and compares the objects and the collected errors. The component and data
 * classes at the end are the ones that the XML elements name. Their fields are filled from
 * attributes of the same name, so the classes and the XML inside the tests must change together.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;

namespace Kelvo.Tests.Files;

public class SceneFileTests
{
    [Fact]
    public void A_scene_is_ready_when_its_first_hook_runs()
    {
        using var assets = new WrittenAssets(
            ("Scenes/Results.xml", """
                <Node name="Results">
                  <ResultsMenu title="@RESULTS" bonus="12" go="#go" labels="#go/label, #note" kind="Friday"
                               style="Results/Gold">
                    <row name="cash" amount="5"/>
                    <row name="gold" amount="7" target="#go"/>
                  </ResultsMenu>
                  <Wide name="go" text="Go on" rect="bottom 0 40" click="#Results.press; #Results.show(3)"/>
                  <Node name="note" active="false" rect="top-left 10 -10 100x50" scale="2"><Sign/></Node>
                </Node>
                """),
            ("Templates/Buttons/Wide.xml", """
                <Node rect="centre 0 0 640x150">
                  <Parameters text="OK" click="" tip=""/>
                  <Press click="{click}"/>
                  <Node name="label" rect="fill 20 10"><Sign text="{text}!" tip="{tip}"/></Node>
                </Node>
                """),
            ("Data/Results/Gold.xml", """<MenuStyle delays="1, 2.5"/>"""),
            ("Texts/en-GB/results.json", """{ "RESULTS": "Well done" }"""));

        var root = assets.Load("Assets/Scenes/Results");
        var menu = root.Get<ResultsMenu>()!;

        Assert.Empty(assets.Errors);
        // The text was put together in OnCreated. It contains the looked-up title and the name of
        // a node that stands later in the file, so values and references were set before that hook
        // ran.
        Assert.Equal("Well done 12 Friday go", menu.SeenWhenCreated);
        Assert.Equal([1, 2.5f], menu.style.delays);
        // The template adds an exclamation mark to the text it is given, hence "Go on!". The Sign
        // on the note has no text and keeps its empty default.
        Assert.Equal(["Go on!", ""], menu.labels.Select(label => label.text));
        Assert.Equal([("cash", 5, null), ("gold", 7, menu.go)], menu.rows.Select(row => (row.name, row.amount, row.target)));

        menu.go.click.Raise();
        // Both calls of the click attribute run, in the order in which they are written there.
        Assert.Equal(["pressed", "shown 3"], menu.Calls);
        Assert.False(root.Find("note")!.ActiveSelf);
        // The scene gives the button a place but no size, so the 640x150 of the template stays.
        // The label leaves 20 free on the left and right and 10 above and below, which makes
        // 600x130.
        Assert.Equal(new Vector2(600, 130), root.Find("label")!.Placement.Size);
    }

    [Fact]
    public void A_user_can_ask_for_a_special_kind_of_what_a_template_has()
    {
        using var assets = new WrittenAssets(
            ("Scenes/Play.xml", """<Wide name="play" click="#play.launch"><Launch delay="2"/></Wide>"""),
            ("Templates/Wide.xml", """<Node><Parameters click=""/><Press click="{click}"/></Node>"""));

        // The Launch takes the place of the template's Press, since it is derived from it, and
        // does not stand beside it. It still receives the click that was passed to the template.
        var launch = Assert.IsType<Launch>(Assert.Single(assets.Load("Scenes/Play").Components));
        launch.click.Raise();

        Assert.Empty(assets.Errors);
        Assert.Equal(2, launch.LaunchedAfter);
    }

    /// <summary>
    /// The parent measures 1000x2000 around its centre, so its edges lie at 500 and 1000 on either
    /// side. For "top-right -30 -20 100x50" the right edge is 500 - 30 = 470 and the top 1000 - 20
    /// = 980. A star takes the size of the parent, so *-80 gives 2000 - 80 = 1920. The four numbers
    /// after fill are the distances from left, bottom, right and top.
    /// </summary>
    [Theory]
    [InlineData("centre 0 -120 760x180", -380, -210, 380, -30)]
    [InlineData("bottom 0 40 640x150", -320, -960, 320, -810)]
    [InlineData("top-right -30 -20 100x50", 370, 930, 470, 980)]
    [InlineData("top 0 0 *x140", -500, 860, 500, 1000)]
    [InlineData("left 10 0 100x*-80", -490, -960, -390, 960)]
    [InlineData("fill", -500, -1000, 500, 1000)]
    [InlineData("fill 10 20 30 40", -490, -980, 470, 960)]
    public void Rectangles_lie_where_they_say(string rect, float left, float bottom, float right, float top)
    {
        using var assets = new WrittenAssets(
            ("Templates/Spot.xml", $"""<Node rect="{rect}"/>"""));
        var parent = new Node(assets.World) { Placement = { Size = new Vector2(1000, 2000) } };

        var spot = assets.World.Files.Create("Spot", parent).Placement;

        // Min and Max are relative to the node's position, which is added to compare places in the
        // scene.
        Assert.Equal((new Vector2(left, bottom), new Vector2(right, top)), (spot.ScenePosition + spot.Min, spot.ScenePosition + spot.Max));
    }

    [Fact]
    public void Names_mean_objects_of_their_own_file_and_children_go_where_the_template_says()
    {
        using var assets = new WrittenAssets(
            ("Scenes/Two.xml", """
                <Scene>
                  <Frame name="one"><Node name="label"><Press target="#label"/></Node></Frame>
                  <Frame name="two"><Press target="#one"/><Node name="label"/></Frame>
                </Scene>
                """),
            ("Templates/Frame.xml", """
                <Node>
                  <Sign target="#label"/>
                  <Node name="body"><Node name="first"/><Children/><Node name="last"/></Node>
                  <Node name="label"/>
                </Node>
                """));

        assets.Load("Scenes/Two");
        var (one, two) = (assets.World.Scenes.Active.Roots[0], assets.World.Scenes.Active.Roots[1]);

        Assert.Empty(assets.Errors);
        // The name label occurs both in the template and in the scene. The template's Sign finds
        // the one in the template, and the Press written in the scene finds the one in the scene.
        Assert.Equal("one/label", one.Get<Sign>()!.target!.Path);
        Assert.Equal("one/body/label", one.GetBelow<Press>()!.target!.Path);
        Assert.Same(one, two.Get<Press>()!.target);
        // Nodes written inside a Frame go to the place of the Children element, here between first
        // and last. A component such as the Press goes onto the root of the Frame instead.
        Assert.Equal(["first", "label", "last"], two.Find("body")!.Children.Select(child => child.Name));
    }

    [Fact]
    public void A_copy_refers_to_its_own_parts_and_to_what_lies_outside_it()
    {
        using var assets = new WrittenAssets(
            ("Scenes/List.xml", """
                <Node name="list">
                  <Node name="row" active="false"><Press target="#label"/><Node name="label"><Sign target="#list"/></Node></Node>
                </Node>
                """));
        var list = assets.Load("Scenes/List");

        var copy = assets.World.Files.Copy(list.Children[0], list);
        // Copying the copy shows that references were really moved to the new nodes. Otherwise the
        // second one would still point to the label of an earlier row.
        var second = assets.World.Files.Copy(copy, list);

        Assert.Equal(["row", "row", "row"], list.Children.Select(row => row.Name));
        Assert.Same(second.Find("label"), second.Get<Press>()!.target);
        // The row is inactive, so the search has to include inactive nodes.
        Assert.Same(list, second.GetBelow<Sign>(alsoInactive: true)!.target);
        Assert.False(second.ActiveSelf);
    }

    [Fact]
    public void A_template_and_a_data_object_can_refer_to_themselves()
    {
        using var assets = new WrittenAssets(
            ("Templates/Branch.xml", """<Node><Press target="Branch"/></Node>"""),
            ("Data/Loop.xml", """<Chain next="Loop"/>"""));

        // The prototype refers to itself while it is still being read, so it has to be known by
        // name before its contents are finished. The same goes for the data object.
        var branch = assets.World.Files.Prototype("Branch");
        var chain = assets.World.Files.Read<Chain>("Data/Loop");

        Assert.Same(branch, branch.Get<Press>()!.target);
        Assert.Same(chain, chain.next);
    }

    [Fact]
    public void A_broken_scene_shows_a_placeholder_and_a_missing_one_fails_its_load()
    {
        using var assets = new WrittenAssets(("Scenes/Torn.xml", "<Node>"));

        Assert.NotNull(assets.Load("Scenes/Torn").GetBelow<Placeholder>());
        Assert.StartsWith("Assets/Scenes/Torn.xml(1): the file is broken", Assert.Single(assets.Errors));

        var load = assets.World.Scenes.Load("Scenes/Gone");
        // The load fails during a step and not in the call itself, so the fault can be seen in the
        // task only afterwards.
        assets.World.Step();
        Assert.True(load.Task.IsFaulted);
    }

    [Fact]
    public void Faults_are_told_once_with_their_line_and_stop_nothing()
    {
        using var assets = new WrittenAssets(
            ("Scenes/Bad.xml", """
                <Node>
                  <Sign text="@NONE" size="big" colour="red"/>
                  <Mising name="lost"><Sign text="inside"/></Mising>
                  <Press target="#nowhere" click="#lost.fly"/>
                  <Loop/>
                  <Torn/>
                  <Tap click="#lost.land"/>
                </Node>
                """),
            ("Templates/Tap.xml", """
                <Node>
                  <Parameters click=""/>
                  <Press click="{click}"/>
                </Node>
                """),
            ("Templates/Loop.xml", "<Node><Loop/></Node>"),
            ("Templates/Torn.xml", "<Node>\n<Sign></Node>"));
        // The scene is loaded twice on purpose, as the list of errors below must hold each fault
        // once.
        assets.Load("Scenes/Bad");
        var root = assets.Load("Scenes/Bad");

        Assert.Equal("None", root.Get<Sign>()!.text);
        // The placeholder for an unknown element keeps its name and contents, so references to
        // "#lost" still find a node.
        Assert.Equal("inside", root.Find("lost")!.Get<Sign>()!.text);
        Assert.Equal(
            [
                "Assets/Scenes/Bad.xml(3): there is no component or template \"Mising\"; a placeholder is shown",
                "Assets/Templates/Loop.xml(1): the template \"Loop\" contains itself; a placeholder is shown",
                "Assets/Templates/Torn.xml(2): the file is broken",
                "Assets/Scenes/Bad.xml(2): Sign.size: \"big\" is no number; it stays as it is",
                "Assets/Scenes/Bad.xml(2): Sign has no \"colour\"; it is ignored",
                "Assets/Scenes/Bad.xml(4): Press.target: there is no object \"#nowhere\"; it stays as it is",
                "Assets/Scenes/Bad.xml(4): Press.click: nothing on \"#lost\" or below it has an operation \"fly\" that fits; it stays as it is",
                "Assets/Scenes/Bad.xml(7): Press.click: nothing on \"#lost\" or below it has an operation \"land\" that fits; it stays as it is",
                "Assets/Scenes/Bad.xml(2): there is no text \"NONE\" in the table \"General\"; the key is shown",
            ],
            assets.Errors.Select(line => line.Split(": The 'Sign' start tag")[0]));
    }
}

/// <summary>
/// Has one field for each kind of value that the scene sets, and records the calls it gets so that
/// their order can be compared.
/// </summary>
public class ResultsMenu : Component
{
    public string title = "";
    public int? bonus;
    public Press go = null!;
    public Sign[] labels = [];
    public DayOfWeek kind;
    public MenuStyle style = null!;
    public List<Row> rows = [];

    public List<string> Calls { get; } = [];

    public string SeenWhenCreated { get; private set; } = "";

    /// <summary>
    /// Keeps what could be seen at this moment, because a look after loading would not tell when
    /// the values arrived.
    /// </summary>
    protected override void OnCreated() => SeenWhenCreated = $"{title} {bonus} {kind} {go.Node.Name}";

    public void press() => Calls.Add("pressed");

    public void show(int page) => Calls.Add($"shown {page}");

    /// <summary>
    /// The row elements are matched to these parameters by name. A target that is not given is
    /// null, as in the cash row.
    /// </summary>
    public record struct Row(string name, int amount, Press? target);
}

public class Chain
{
    public Chain? next;
}

public class MenuStyle
{
    public float[] delays = [];
}

public class Press : Component
{
    public CallList click = new();
    public Node? target;
}

/// <summary>
/// Derived from Press so that it can replace the one in a template.
/// </summary>
public class Launch : Press
{
    public float delay;

    public float LaunchedAfter { get; private set; }

    /// <summary>
    /// Copies the delay at the time of the call, so a result of 2 shows both that the click arrived
    /// and that the attribute was set.
    /// </summary>
    public void launch() => LaunchedAfter = delay;
}

public class Sign : Component
{
    public string text = "";
    public string? tip;
    public float size;
    public Node? target;
}
