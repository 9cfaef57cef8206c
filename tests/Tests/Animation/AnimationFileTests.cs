using Kelvo.Engine;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Tests.Files;

namespace Kelvo.Tests.Animation;

public class AnimationFileTests
{
    [Fact]
    public void All_files_are_understood()
    {
        var host = new HeadlessHost("unused");
        var world = new World(host, AssetFolder.OfProgram());
        foreach (var address in world.Assets.AddressesIn("Animations", ".xml"))
            Read(world, address["Animations/".Length..]);

        Assert.Empty(host.Lines);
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

    // On a node that is in no scene nothing is played, so that only the file itself counts.
    static Animator Read(World world, string address)
    {
        var animator = new Node(world).Add(new Animator { States = address });
        Assert.True(animator.LayerCount > 0);
        return animator;
    }
}
