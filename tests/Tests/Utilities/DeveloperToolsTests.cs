/*
 * Checks developer tools in both kinds of build, with GLOBAL.IS_DEVELOPMENT_BUILD as the expected
 * value, and the helpers that print a node tree or name the calling method.
 */
using Kelvo.Engine;
using Kelvo.Engine.Text;
using Kelvo.Game;
using Kelvo.Model;

namespace Kelvo.Tests.Utilities;

public sealed class DeveloperToolsTests() : GameTest(withAssets: true)
{
    [Fact]
    public void Players_builds_have_no_scene_for_them_and_hide_or_drop_what_a_scene_places()
    {
        var canvas = AddRoot().Add<ADMIN_CANVAS>().Node;
        var frameRate = AddRoot().Add(new FPS_COMPONENT { label = new Label() }).Node;

        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD, World.Assets.AddressesIn("Scenes/Development", ".xml").Any());
        // In a player's build the canvas is destroyed, while the node of the frame rate stays but
        // is inactive.
        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD, canvas.IsAlive);
        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD, frameRate.IsActive);
    }

    [Fact]
    public void Developers_see_what_there_is_and_who_has_called()
    {
        var popup = new Node(World, "popup");
        new Node(World, "panel", popup).SetActive(false);
        _ = new Node(World, "text", popup.Children[0]);

        // The sign is the node's own switch: "text" has a plus although its parent is off. Each
        // level indents by two spaces.
        Assert.Equal("+popup\n  -panel\n    +text\n", UTILITIES.dump_transform_and_children(popup));
        // Depth 0 is the method that makes the call, not the helper itself.
        Assert.Equal(nameof(Developers_see_what_there_is_and_who_has_called), GLOBAL.get_calling_method_name(0));
        Assert.Contains(nameof(Developers_see_what_there_is_and_who_has_called), GLOBAL.get_stack_trace().Split('\n')[0]);
    }
}
