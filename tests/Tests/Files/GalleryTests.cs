using Kelvo.Engine.Controls;
using Kelvo.Engine.Files;

namespace Kelvo.Tests.Files;

public class GalleryTests : GameTest
{
    [Theory]
    [InlineData("Buttons")]
    [InlineData("Answers")]
    [InlineData("Bars")]
    [InlineData("Rows")]
    [InlineData("Tiles")]
    [InlineData("Popup")]
    [InlineData("Pause")]
    [InlineData("Offers")]
    [InlineData("Map")]
    [InlineData("Stage")]
    [InlineData("Case")]
    [InlineData("Loading")]
    [InlineData("Welcome")]
    public void Pointer_and_keyboard_reach_every_control_that_is_shown(string page)
    {
        var world = GameWorld.Make(Host, AssetFolder.OfProgram());
        world.Screen.Resize(1152, 2048);
        world.Scenes.Load($"Assets/Templates/Gallery/{page}Page");
        for (var frame = 0; frame < 60; frame++)
            world.Step();

        var controls = world.Scenes.Active.Roots.SelectMany(root => root.GetAllBelow<Selectable>()).Where(control => control.CanTakeFocus).ToArray();
        var unreachable = controls
            .Where(control => world.NodeAt(control.Placement.SceneCentre) is not { } front || !front.IsAtOrBelow(control.Node))
            .Select(control => control.Node.Path);

        Assert.NotEmpty(controls);
        Assert.Empty(unreachable);
    }
}
