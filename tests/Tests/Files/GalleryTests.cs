/*
 * Opens gallery pages and trial scenes and checks that their controls can be both focused and hit
 * by the pointer. CheckControlsOf does this for one scene, and the tests differ in the scenes and
 * the screen size they give it. A further test draws two scenes and compares one pixel, to see
 * that popups do not darken their neighbours.
 */
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using SkiaSharp;

namespace Kelvo.Tests.Files;

public class GalleryTests() : GameTest(withAssets: true)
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
    [InlineData("Ladder")]
    [InlineData("Interludes")]
    [InlineData("Portraits")]
    [InlineData("Map")]
    [InlineData("Stage")]
    [InlineData("Case")]
    [InlineData("Carousel")]
    [InlineData("Followers")]
    [InlineData("Loading")]
    [InlineData("NameEntry")]
    [InlineData("NewStage")]
    [InlineData("Welcome")]
    [InlineData("Unlock")]
    [InlineData("RotatingOffer")]
    [InlineData("EnergyIntroduction")]
    [InlineData("Leagues")]
    [InlineData("Messages")]
    public void Pointer_and_keyboard_reach_every_control_that_is_shown(string page)
    {
        World.Screen.Resize(1152, 2048);
        CheckControlsOf($"Assets/Templates/Gallery/{page}Page");
    }

    [Theory]
    [InlineData("Components")]
    [InlineData("Canvases")]
    public void Every_trial_of_a_component_can_be_reached(string scene)
    {
        // The screen is made tall enough to hold the long list of trials without scrolling, as a
        // control is tested at its place on the screen.
        World.Screen.Resize(1152, 60_000);
        CheckControlsOf($"Assets/Scenes/{scene}");
    }

    [Fact]
    public void The_popups_of_the_gallery_leave_its_other_pages_bright()
    {
        World.Screen.Resize(576, 1024);
        Assert.Equal(ColourOfGoldButton("Assets/Templates/Gallery/ButtonsPage"), ColourOfGoldButton("Assets/Scenes/Gallery"));
    }

    /// <summary>
    /// The pixel must lie on the same gold button in both scenes, so moving that button or resizing
    /// the screen calls for another position.
    /// </summary>
    SKColor ColourOfGoldButton(string scene)
    {
        World.Scenes.Load(scene);
        World.Run(seconds: 1);
        using var painter = new FramePainter(World);
        using var picture = painter.TakePicture();
        return picture.PeekPixels().GetPixelColor(150, 130);
    }

    void CheckControlsOf(string scene)
    {
        World.Scenes.Load(scene);
        World.Run(seconds: 1);

        var controls = World.Scenes.Active.Roots.SelectMany(root => root.GetAllBelow<Selectable>()).Where(control => control.CanTakeFocus).ToArray();
        // A control counts as reached if the frontmost node at its centre is its own node or one
        // below it, such as a label on a button. Anything else in front, or nothing at all, makes
        // it unreachable.
        var unreachable = controls
            .Where(control => World.NodeAt(control.Placement.SceneCentre) is not { } front || !front.IsAtOrBelow(control.Node))
            .Select(control => control.Node.Path);

        // Without this, a page that shows no controls would pass.
        Assert.NotEmpty(controls);
        Assert.Empty(unreachable);
    }
}
