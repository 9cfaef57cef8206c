/*
 * Tests the link between a film, its slider and the labels that tell the time. The constructor
 * wires one scrub to a film of 2700 frames at 30 a second, which is 90 seconds, and puts it into
 * the scene last, when its parts are complete. Drag then holds the slider at a share of the film,
 * and stepping the world lets scrub and film react.
 */
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;
using Kelvo.Game;

namespace Kelvo.Tests.Layout;

public class ScrubTests : GameTest
{
    readonly Film film;
    readonly Slider slider;
    readonly VIDEO_SCRUB scrub;
    readonly Label[] time;

    public ScrubTests()
    {
        var node = new Node(World, "scrub");
        film = node.Add(new Film { FrameCount = 2700, FrameRate = 30 });
        slider = node.Add<Slider>();
        // In order: minutes and seconds passed, then minutes and seconds left. The minus sign
        // comes with the text of the third.
        time = [.. Enumerable.Range(0, 4).Select(_ => node.Add<Label>())];
        scrub = node.Add(new VIDEO_SCRUB
        {
            videoPlayer = film, Slider = slider, currentMins = time[0], currentSecs = time[1], remainingMins = time[2], remainingSecs = time[3],
            playButton = new Node(World, "play", node), pauseButton = new Node(World, "pause", node), thumbnail = new Node(World, "thumbnail", node),
        });
        node.MoveTo(World.Scenes.Active);
    }

    [Theory]
    [InlineData(.5f, "0:45 -0:45")]
    [InlineData(.25f, "0:22 -1:08")]
    public void The_time_that_has_passed_and_that_is_left_is_told(float share, string told)
    {
        Drag(share);
        // A quarter of 90 seconds is 22.5, told as 22, and the 67.5 left are told as 68, so that
        // both still add up to 90.
        Assert.Equal(told, $"{time[0].Text}:{time[1].Text} {time[2].Text}:{time[3].Text}");
        Assert.Equal(share * 2700, film.Frame);
        Assert.False(scrub.thumbnail!.ActiveSelf);
    }

    [Fact]
    public void The_slider_waits_where_it_was_let_go_until_the_film_is_there_and_then_follows_it()
    {
        Drag(.8f);
        // Puts the film far from frame 2160, where the slider was let go, as if it had not got
        // there yet. The slider must not jump back.
        film.Frame = 810;
        scrub.setDragging(false);
        World.Step();
        Assert.Equal(.8f, slider.Value);

        // At 30 frames short of the goal the film counts as arrived. From then on the slider
        // follows it, even on the long way back to 300.
        film.Frame = 2130;
        World.Step();
        Assert.Equal(2130 / 2700f, slider.Value);
        film.Frame = 300;
        World.Step();
        Assert.Equal(300 / 2700f, slider.Value);
    }

    [Fact]
    public void At_its_end_the_film_rests_at_its_start_and_can_be_played_again()
    {
        var ends = 0;
        VIDEO_SCRUB.video_scrub_end_reached_delegate.add(() => ends++);
        // 50 frames are left, less than two seconds, so a run of 3 seconds surely passes the end.
        film.Frame = 2650;
        film.Play();
        World.Run(seconds: 3);
        Assert.Equal((1, false, 1L), (ends, film.IsPlaying, film.Frame));
        Assert.Equal((true, false), (scrub.playButton!.ActiveSelf, scrub.pauseButton!.ActiveSelf));

        scrub.resetVideo();
        Assert.Equal((0L, false, true), (film.Frame, film.Enabled, scrub.thumbnail!.ActiveSelf));
    }

    void Drag(float share)
    {
        // Dragging stays on afterwards; a test that needs the release calls setDragging(false)
        // itself.
        scrub.setDragging(true);
        slider.Value = share;
        World.Step(frames: 2);
    }
}
