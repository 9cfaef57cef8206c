/*
 * Runs an interlude alone in a bare world and measures in frames when it reports its end. The
 * constructor builds the screen and subscribes Finish, which notes the frame. The 1 and 2 seconds
 * set there make 180 frames at 60 a second.
 */
using Kelvo.Engine;
using Kelvo.Engine.Controls;
using Kelvo.Game;

namespace Kelvo.Tests.Gameplay;

public sealed class InterludeTests : GameTest
{
    readonly INTRO_OUTRO_SCREEN interlude;
    long? finished;

    public InterludeTests()
    {
        var node = new Node(World, "interlude");
        interlude = new INTRO_OUTRO_SCREEN
        {
            skip_button = node.Add<Button>(),
            intro_outro_so = new() { seconds_before_showing_box = 1, seconds_before_finished = 2, box_appear_sfx = SOUND_STYLE.SFX_ID.NONE },
        };
        node.Add(interlude);
        node.MoveTo(World.Scenes.Active);
        GAMEPLAY_SCREEN.gameplay_screen_finished_delegate.add(Finish);
    }

    [Theory]
    [InlineData(false, 180, 184)]
    [InlineData(true, 30, 31)]
    public void An_interlude_ends_by_itself_or_when_it_is_skipped(bool isSkipped, int earliest, int latest)
    {
        World.Run(seconds: 1);
        Assert.False(interlude.skip_button.Enabled);

        interlude.enable_all_interaction();
        var start = World.Clock.FrameNumber;
        // It runs on well past the expected end, so that a second report would be noticed.
        for (var frame = 0; frame < 300; frame++)
        {
            if (isSkipped && frame == 30)
                interlude.skip_button_pressed();
            World.Step();
        }

        Assert.InRange(finished!.Value - start, earliest, latest);
        Assert.False(interlude.skip_button.Enabled);
    }

    void Finish()
    {
        // Fails when the end is reported twice, as after a skip followed by the normal end.
        Assert.Null(finished);
        finished = World.Clock.FrameNumber;
    }
}
