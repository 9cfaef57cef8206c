/*
 * Plays the coroutines of UTILITIES that change a number, a placement, a fill, an alpha or a
 * colour, and compares what is seen in successive frames with a written list. Most tests go
 * through Run, which starts the routine on the image and steps the World until it ends. Values
 * come into the shared list either from the change's own callback, through Show, or from a reader
 * that Run calls after each frame. The finish callback writes to the same list, so its place there
 * tells in which frame it came.
 */
using System.Collections;
using System.Numerics;
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;
using SkiaSharp;

namespace Kelvo.Tests.Utilities;

/// <summary>What each change shows frame by frame, at a quarter of a second a frame, and in which frame its callback comes.</summary>
public sealed class TweenTests : GameTest
{
    const string Finished = "finished";

    readonly Image image;
    readonly CanvasGroup group;
    readonly List<string> frames = [];

    public TweenTests()
    {
        var node = AddRoot("bar");
        image = node.Add(new Image());
        group = node.Add(new CanvasGroup());
        // A frame is 1/60 s, so 15 times the speed makes it 0.25 s and a change of one second
        // takes 4 frames.
        World.Clock.TimeScale = 15;
    }

    Placement Place => image.Placement;

    [Fact]
    public void Numbers_arrive_and_a_frame_later_the_callback_comes()
    {
        Assert.Equal(["2.5", "5", "7.5", "10", Finished], Run(UTILITIES.lerp_float(0, 10, 1, Finish, Show)));
        // Whole numbers are cut, not rounded: halfway from 0 to 3 is 1.5 and shows 1.
        Assert.Equal(["0", "1", "2", "3", Finished], Run(UTILITIES.ease_integer(0, 3, 1, Finish, value => Show(value))));
        // A float cannot hold 20,000,003, so this entry is written from the integer itself and not
        // through Show, which takes a float.
        Assert.Equal(["20000003", Finished], Run(UTILITIES.ease_integer(0, 20_000_003, 0, Finish, value => frames.Add($"{value}"))));
        Assert.Equal(["0.1035", "0.5", "0.8965", "1", Finished], Run(UTILITIES.ease_float_smoother_step(0, 1, 1, Finish, Show)));
        Assert.Equal(["1", Finished], Run(UTILITIES.ease_float_smoother_step(0, 1, 0, Finish, Show)));
    }

    [Fact]
    public void Objects_move_from_where_they_are_when_the_routine_starts()
    {
        // The routine is made before the object is moved to 50, yet its first frame shows 75,
        // halfway from 50 to 100: the start is read when the routine first runs.
        var left = UTILITIES.ease_x_position(Place, 100, .5f, Finish);
        Place.AnchoredPosition = new Vector2(50, 7);
        Assert.Equal(["75", "100", Finished], Run(left, () => Place.AnchoredPosition.X));
        Assert.Equal(7, Place.AnchoredPosition.Y);

        Place.AnchoredPosition = new Vector2(100.005f, 0);
        // So near its target, the object is put there in the first frame (not at 100.0025), but
        // the callback still waits for the full time.
        Assert.Equal(["100", "100", Finished], Run(UTILITIES.ease_x_position(Place, 100, .5f, Finish), () => Place.AnchoredPosition.X));

        image.FillAmount = 0;
        Assert.Equal(["0.5", "1", Finished], Run(UTILITIES.ease_image_fill(image, 1, .5f, Finish), () => image.FillAmount));
        // A full turn backwards reads as -0, since the rotation comes back without whole turns and
        // keeps its sign.
        Assert.Equal(["-180", "-0", Finished], Run(UTILITIES.ease_z_rotation(Place, 0, -360, .5f, Finish), () => Place.Rotation));
    }

    [Fact]
    public void Fades_show_their_start_at_once_and_finish_with_their_target()
    {
        Assert.Equal(["0.5", "1", Finished + "1"], Run(UTILITIES.fade_canvas_group(group, 1, .5f, FinishFade), () => group.Alpha));
        // Starts from the 1 that the fade before has left, so halfway is 0.75.
        Assert.Equal(["0.75", "0.5", Finished + "0.5"], Run(UTILITIES.fade_canvas_group(group, .5f, .5f, FinishFade), () => group.Alpha));
        // Without a duration the routine ends inside StartRoutine, so Run never gets to read a
        // frame and the callback's entry stands alone.
        Assert.Equal([Finished + "1"], Run(UTILITIES.fade_canvas_group(group, 1, 0, FinishFade), () => group.Alpha));

        // Nothing can be seen of it, but a scene waits for its end.
        Assert.Contains(Finished + group.Alpha, Run(UTILITIES.fade_canvas_group(null, 1, .5f, FinishFade), () => group.Alpha));

        void FinishFade() => frames.Add(Finished + group.Alpha);
    }

    [Theory]
    [InlineData(true, "#80ff0000", "#00ff0000")]
    [InlineData(false, "#ff800080", "#ff0000ff")]
    public void Either_the_colour_or_its_alpha_fades_and_the_other_follows_at_the_end(bool fadesAlpha, string halfway, string last)
    {
        var red = new SKColor(255, 0, 0);
        var clearBlue = new SKColor(0, 0, 255, 0);
        var fade = UTILITIES.colour_fade(image, red, clearBlue, .5f, fadesAlpha, () => frames.Add(image.Tint.ToString()));

        image.StartRoutine(fade);
        var seen = new List<string> { image.Tint.ToString() };
        World.Step();
        seen.Add(image.Tint.ToString());
        // This third step brings the callback, by which time both colour and alpha have their
        // targets: #000000ff is blue with alpha 0, written alpha first.
        World.Step();

        Assert.Equal([halfway, last], seen);
        Assert.Equal(["#000000ff"], frames);
    }

    [Fact]
    public void A_second_has_sixty_frames()
    {
        World.Clock.TimeScale = 1;

        // The one entry more is the callback's: .1 s gives 6 values and 7 entries. Adding up frame
        // times must not cost or gain a frame at these lengths.
        foreach (var seconds in (float[])[.1f, .3f, .5f, .7f, 1, 1.2f, 2, 5])
            Assert.Equal((int)MathF.Round(seconds * 60) + 1, Run(UTILITIES.lerp_float(0, 1, seconds, Finish, Show)).Count);
    }

    /// <summary>
    /// Halves go to the even neighbour (2.5 to 2, 3.5 to 4), a fraction above 1 counts as 1, and
    /// 5,000,000,001 has more digits than a float can keep.
    /// </summary>
    [Theory]
    [InlineData(0, 5, .5f, 2)]
    [InlineData(0, 7, .5f, 4)]
    [InlineData(1, 6, .5f, 4)]
    [InlineData(10, 0, 2f, 0)]
    [InlineData(0, 5_000_000_001, 1f, 5_000_000_001)]
    public void Amounts_between_two_others_are_whole(long from, long to, float fraction, long amount) =>
        Assert.Equal(amount, UTILITIES.interpolate(from, to, fraction));

    void Finish() => frames.Add(Finished);

    void Show(float value) => frames.Add($"{value:0.####}");

    /// <param name="read">What to look at after each frame, where the change itself tells nobody.</param>
    List<string> Run(IEnumerator change, Func<float>? read = null)
    {
        frames.Clear();
        // StartRoutine already plays the first frame of the change, so the reader looks before the
        // World is stepped. When the last step ends the routine, the loop stops without another
        // reading.
        for (var routine = image.StartRoutine(change); routine.IsRunning; World.Step())
        {
            if (read != null)
                Show(read());
        }

        return [.. frames];
    }
}
