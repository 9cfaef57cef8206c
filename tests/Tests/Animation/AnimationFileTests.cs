/*
 * Checks the animation files that ship with the program, and how faults in such a file are
 * reported. The first test builds a tree with all objects that any file names, plays every state
 * on it and expects the host to have logged nothing. The second writes a broken file, reads it
 * through an Animator and expects one error while the good state survives. MakeNode and Read serve
 * one test each.
 */
using System.Xml.Linq;
using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Text;
using Kelvo.Game;
using Kelvo.Tests.Files;

namespace Kelvo.Tests.Animation;

public class AnimationFileTests
{
    [Fact]
    public void Every_state_of_every_file_can_be_played_on_the_objects_that_it_names()
    {
        var host = new HeadlessHost("unused");
        var world = new World(host, AssetFolder.OfProgram());
        var files = world.Assets.AddressesIn("Animations", ".xml").ToDictionary(address => address, address => XDocument.Load(world.Assets.Find(address, ".xml")!));
        var names = files.Values.Descendants("Move").Select(move => move.Attribute("of")?.Value.Trim('#', '?', '*', '/') ?? "").Distinct().ToList();
        foreach (var (address, file) in files)
        {
            var node = MakeNode(world, "animated", null);
            // Walks a path part by part and makes only the nodes that are missing, so "a/b" and
            // "a/c" share one "a".
            foreach (var name in names)
                MakeNode(world, "one of many", name.Split('/').Aggregate(node, (parent, part) => parent.Find(part) ?? MakeNode(world, part, parent)));
            node.MoveTo(world.Scenes.Active);

            // States is given relative to the Animations folder: "Animations/Popup" becomes
            // "Popup".
            var animator = node.Add(new Animator { States = address["Animations/".Length..] });
            // Descendants also finds the states inside a Layer.
            foreach (var state in file.Descendants("State"))
                animator.Play(state.Attribute("name")!.Value);
        }

        // The joined messages become the text of the failure, so one run shows all faults.
        Assert.True(host.Lines.Count == 0, string.Join("\n", host.Lines.Select(line => line.Message)));
    }

    [Theory]
    [InlineData("<State name='A' next='B'/>", "there is no state \"B\" that could follow; it ends at once")]
    [InlineData("<State name='A' length='1'/>", "State has no \"length\"; it is left out")]
    [InlineData("<Stat name='A'/>", "Animation has no Stat; it is left out")]
    [InlineData("<State name='A' seconds='long'/>", "seconds: \"long\" is no number; it is left out")]
    public void A_fault_is_reported_with_its_line_and_the_rest_is_read(string line, string fault)
    {
        using var assets = new WrittenAssets(("Animations/Broken.xml", $"<Animation>\n{line}\n<State name='Good'/>\n</Animation>"));

        Assert.True(Read(assets.World, "Broken").HasState("Good"));
        Assert.Equal($"Assets/Animations/Broken.xml(2): {fault}", Assert.Single(assets.Errors));
    }

    /// <summary>
    /// Carries many kinds of components, so that a Move finds its target whichever of their
    /// properties it changes. A new animatable component that a file uses has to be added here.
    /// </summary>
    static Node MakeNode(World world, string name, Node? parent)
    {
        var node = new Node(world, name, parent);
        node.Add(new CanvasGroup());
        node.Add(new Camera());
        node.Add(new Box());
        node.Add(new Bulbs());
        node.Add(new CrossFade());
        node.Add(new Label());
        node.Add(new STAGE_GREYSCALE());
        node.Add(new DYNAMIC_LAYOUT_TOOL_ASPECTS_ANIMATED());
        return node;
    }

    // On a node that is in no scene nothing is played, so that only the file itself counts.
    static Animator Read(World world, string address)
    {
        var animator = new Node(world).Add(new Animator { States = address });
        Assert.True(animator.LayerCount > 0);
        return animator;
    }
}
