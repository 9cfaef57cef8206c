/*
 * Checks whether the game starts anew after having been paused for some time. The constructor sets
 * up a signed-in player with loading finished and a running timer. The test pauses, moves the
 * clock on, resumes, and looks at the reload flag and at the values sent to enable_input.
 */
using Kelvo.Engine;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Tests.Data;

namespace Kelvo.Tests.Screens;

public sealed class LongAbsenceTests : SessionTest
{
    readonly List<bool> blocked = [];

    public LongAbsenceTests()
    {
        SignIn();
        Document.set_tutorial_shown((int)TUTORIAL_ID.TUT19_PROWLER_CONTINUE);
        MENUS_SCENE.loading_finished.value = true;
        BACKEND_MANAGER.playing_on_another_device.value = false;
        var timer = new Node(World, "timer");
        timer.Add<ONE_SECOND_TIMER>();
        timer.MoveTo(World.Scenes.Active);
    }

    [Theory]
    [InlineData(599, false, false)]
    [InlineData(600, false, true)]
    [InlineData(-60, false, true)]
    [InlineData(3600, true, false)]
    public void The_game_begins_anew_unless_something_would_be_lost(int seconds, bool opensCase, bool restarts)
    {
        MENUS_SCENE.current_state = opensCase ? MENUS_SCENE.STATE.LOOTBOX_OPEN : MENUS_SCENE.STATE.MAIN_MENU;
        // Static, so a restart in one case would otherwise still be seen in the next.
        FIRST_START.auto_reload_in_progress.value = false;
        ONE_SECOND_TIMER.enable_input.add(blocked.Add);

        Host.Raise(new PauseChanged(true));
        // A second pause without a resume between must not be announced again.
        Host.Raise(new PauseChanged(true));
        Step();
        Assert.Equal([true], blocked);

        Host.Now += TimeSpan.FromSeconds(seconds);
        Host.Raise(new PauseChanged(false));
        Step(10);
        ONE_SECOND_TIMER.enable_input.remove(blocked.Add);

        Assert.Equal(restarts, FIRST_START.auto_reload_in_progress.value);
        Assert.False(blocked[^1]);
    }
}
