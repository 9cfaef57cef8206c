using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Text;

namespace Kelvo.Tests.Text;

/// <summary>Makes labels with the real fonts and styles; their nodes belong to no scene, so they are not active.</summary>
sealed class LabelBench
{
    readonly World world = new(new HeadlessHost("unused"), AssetFolder.OfProgram());

    public IEnumerable<string> Errors => ((HeadlessHost)world.Host).Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Message);

    public Label Make(string text, string style = "", float width = 0, float height = 0)
    {
        var node = new Node(world, "label");
        node.Placement.Size = new Vector2(width, height);
        return node.Add(new Label { Text = text, Style = style });
    }
}
