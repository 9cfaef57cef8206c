/*
 * Tests the components that choose a CanvasScaler's match value and reference resolution from the
 * shape of the screen. Check puts one on a new canvas, lets the world run, compares the result and
 * then demands that a second run changes nothing. The canvases of one test share a world, so a
 * later Check also needs the earlier components to stay at rest.
 */
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class CanvasScalerTests : GameTest
{
    /// <summary>
    /// On 1080 by 2340 the second component gets its height from 1152 * 2340 / 1080 = 2496, and in
    /// landscape the sides swap. The first one also looks beyond the shape: 1536 by 2048 gets 2048
    /// * 4 / 3 = 2730.67, but 768 by 1024 gets 2048.
    /// </summary>
    [Theory]
    [InlineData(1080, 2340, 1, 2048, 2048, .25f, 2048, 2496)]
    [InlineData(2340, 1080, 0, 2496, 2048, .75f, 2496, 2048)]
    [InlineData(2048, 1536, 0, 2730.67f, 2048, .75f, 2048, 2048)]
    [InlineData(1536, 2048, 1, 2048, 2730.67f, .25f, 2048, 2048)]
    [InlineData(768, 1024, 1, 2048, 2048, .25f, 2048, 2048)]
    [InlineData(1080, 1920, 1, 2048, 2048, .25f, 2048, 2048)]
    [InlineData(1920, 1080, 0, 2048, 2048, .75f, 2048, 2048)]
    public void A_canvas_gets_units_for_each_shape_of_the_screen_and_comes_to_rest(
        int width, int height, float advancedMatch, float advancedX, float advancedY, float match, float x, float y)
    {
        World.Screen.WidestCanvas = float.MaxValue;
        World.Screen.Resize(width, height);

        Check(new CANVAS_SCALER_ADVANCED(), advancedMatch, advancedX, advancedY);
        Check(new CANVAS_SCALER_MATCH_MODE { portraitValue = .25f, landscapeValue = .75f }, match, x, y);
    }

    [Theory]
    [InlineData(1080, 1920, .2f)]
    [InlineData(1920, 1080, .7f)]
    public void A_canvas_that_keeps_its_units_still_chooses_which_side_counts(int width, int height, float match)
    {
        World.Screen.WidestCanvas = float.MaxValue;
        World.Screen.Resize(width, height);

        Check(new CANVAS_SCALER_FIXED_ORIENTATION { wideValue = .7f, narrowValue = .2f }, match, 1152, 2048);
    }

    [Fact]
    public void Another_canvas_can_be_scaled_for_other_shapes()
    {
        World.Screen.Resize(1000, 2000);
        var scaler = MakeCanvas();
        scaler.Node.Add(new CANVAS_SCALER_MATCH_MODE_DEFINED_VARIABLE { referenceAspectPortrait = .75f }).force_update();
        scaler.Node.Add(new CANVAS_SCALER_MATCH_MODE_DEFINED()).force_update();
        // Neither component was given a canvasScaler, so the units are still the old ones.
        Assert.Equal(new Vector2(1152, 2048), scaler.ReferenceResolution);

        MakeCanvas().Node.Add(new CANVAS_SCALER_MATCH_MODE_DEFINED_VARIABLE { canvasScaler = scaler, referenceAspectPortrait = .75f }).force_update();
        // The screen's aspect is .5, so the height becomes 2048 * .75 / .5 = 3072, though the
        // component sits on another canvas.
        Assert.Equal(new Vector2(2048, 3072), scaler.ReferenceResolution);
    }

    void Check(BASE_EDITOR_SCRIPT control, float match, float x, float y)
    {
        var scaler = MakeCanvas();
        scaler.Node.Add(control);
        World.Run(seconds: .1f);
        Assert.Equal((match, x, y), (scaler.Match, MathF.Round(scaler.ReferenceResolution.X, 2), MathF.Round(scaler.ReferenceResolution.Y, 2)));

        // A component that kept adjusting its canvas would make this count grow.
        var changes = World.ChangeCount;
        World.Run(seconds: .1f);
        Assert.Equal(changes, World.ChangeCount);
    }

    CanvasScaler MakeCanvas()
    {
        var screen = AddRoot("screen");
        screen.Add<Canvas>();
        return screen.Add<CanvasScaler>();
    }
}
