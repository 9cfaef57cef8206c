/*
 * Checks the life of a tutorial step: shown, perhaps hidden, dismissed and then counted as seen.
 * Place creates a popup on a screen of its own, and Show hands it to the manager with two
 * callbacks that write "finished" or "ignored" to heard. Tests compare that list with what
 * TUTORIAL_DATA and TUTORIAL_MANAGER report. The cash builder is started for a new player, since
 * the tutorials would otherwise be marked as shown.
 */
using Kelvo.Engine;
using Kelvo.Engine.Drawing;
using Kelvo.Game;
using Kelvo.Model;
using static Kelvo.Game.TUTORIAL_ID;

namespace Kelvo.Tests.Gameplay;

public sealed class TutorialTests : GameTest
{
    readonly PlayedCashBuilder game;
    readonly List<string> heard = [];

    public TutorialTests() => game = new PlayedCashBuilder(isNewPlayer: true);

    /// <summary>
    /// Looks among the roots that are kept apart from the active scene. Roots without a manager
    /// give null, which OfType drops, and Single fails unless exactly one remains.
    /// </summary>
    TUTORIAL_MANAGER Manager => game.World.Scenes.Kept.Roots.Select(root => root.Get<TUTORIAL_MANAGER>()).OfType<TUTORIAL_MANAGER>().Single();

    /// <summary>
    /// The round goes first, before the base class cleans up what the test began with.
    /// </summary>
    public override void Dispose()
    {
        game.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_step_is_shown_once_and_counts_as_seen_when_it_has_been_closed()
    {
        var popup = Place(TUT52_PROFILE);
        Show(popup);
        // The popup is already up, so this second call is the one that is ignored. The step may
        // still be shown later, because it has not been closed.
        Show(popup);
        Assert.Equal(["ignored"], heard);
        Assert.True(TUTORIAL_DATA.can_show_tutorial(TUT52_PROFILE));

        Manager.dismiss_tutorial_popup(TUT52_PROFILE, immediate: false);
        // Dismissing twice must report the end once.
        Manager.dismiss_tutorial_popup(TUT52_PROFILE, immediate: false);
        // Leaves time for the popup to disappear before its node is checked.
        game.Wait(1);
        Assert.Equal(["ignored", "finished"], heard);
        Assert.Equal((false, false), (popup.Node.IsActive, TUTORIAL_DATA.can_show_tutorial(TUT52_PROFILE)));

        Show(popup);
        Assert.Equal("ignored", heard[^1]);
    }

    [Fact]
    public void The_screen_stays_dark_between_two_steps_that_follow_each_other()
    {
        var (first, second) = (Place(TUT52_PROFILE), Place(TUT57_MAP));
        // The second step is opened from the callback that ends the first, so the two overlap
        // while one fades out and the other in.
        Manager.show_tutorial_popup(first, () => Show(second), null, GLOBAL.INVALID_INT);
        game.Wait(1);
        first.dismiss_button_pressed();

        for (var frame = 0; frame < 60; frame++)
        {
            game.Step();
            // Two dark layers add up: at 0.6 each they let 0.4 * 0.4 = 0.16 of the light through,
            // which makes 0.84 and passes, though neither would alone.
            Assert.True(1 - ((1 - Darkness(first)) * (1 - Darkness(second))) > 0.8, $"It became bright in frame {frame}.");
        }

        Assert.Equal((false, true), (first.Node.IsActive, second.Node.IsActive));

        // An inactive popup darkens nothing. Otherwise its own alpha and that of its dim layer are
        // multiplied, and a layer without a group counts as 1.
        static float Darkness(TUTORIAL_POPUP popup) =>
            !popup.Node.IsActive ? 0 : popup.Node.Get<CanvasGroup>()!.Alpha * (popup.Node.Find("dim")!.Get<CanvasGroup>()?.Alpha ?? 1);
    }

    [Fact]
    public void A_step_whose_screen_goes_comes_again()
    {
        var popup = Place(TUT57_MAP);
        Show(popup);
        // Destroying the popup is no dismissal: neither callback runs and the step stays unseen.
        popup.Node.Destroy();
        game.Step();

        Assert.Equal((false, true), (TUTORIAL_MANAGER.is_tutorial_popup_active(TUT57_MAP), TUTORIAL_DATA.can_show_tutorial(TUT57_MAP)));
        Assert.Empty(heard);
    }

    [Fact]
    public void A_step_that_was_only_hidden_goes_on_until_it_is_dismissed()
    {
        var popup = Place(TUT59_EVENTS);
        Show(popup);
        popup.only_hide_popup_dont_dismiss();
        game.Wait(1);
        Assert.True(TUTORIAL_MANAGER.is_tutorial_popup_active(TUT59_EVENTS));

        popup.dismiss_popup();
        Assert.Equal((false, "finished"), (TUTORIAL_MANAGER.is_tutorial_popup_active(TUT59_EVENTS), Assert.Single(heard)));
    }

    [Fact]
    public void What_a_step_points_at_is_lifted_out_of_the_dark_as_long_as_it_shows()
    {
        var popup = Place(TUT1_PLAY_CASHBUILDER);
        var meant = new Canvas();
        popup.Node.Parent!.Add(meant);
        popup.add_extra_highlight_canvas(meant);
        // Adding the same canvas twice must not keep it lifted after a single dismissal.
        popup.add_extra_highlight_canvas(meant);
        Show(popup);
        Assert.True(meant.OverridesSorting);

        popup.dismiss_popup();
        Assert.False(meant.OverridesSorting);
    }

    [Fact]
    public void Each_step_is_reported_by_its_own_name()
    {
        Show(Place(TUT19_PROWLER_CONTINUE));

        Assert.Equal("TUT19_PROWLER_CONTINUE", F2P_ANALYTICS_MANAGER.queued_events.Last(logged => logged.event_name == "tutorial").parameters["stepName"]);
    }

    /// <summary>
    /// Gives each popup its own parent in the active scene and sets the id, but does not show it
    /// yet.
    /// </summary>
    TUTORIAL_POPUP Place(TUTORIAL_ID id)
    {
        var parent = new Node(game.World, "screen");
        parent.MoveTo(game.World.Scenes.Active);
        var popup = game.World.Files.Create("TutorialPopup", parent).Get<TUTORIAL_POPUP>()!;
        popup.tutorial_id = id;
        return popup;
    }

    void Show(TUTORIAL_POPUP popup) =>
        Manager.show_tutorial_popup(popup, () => heard.Add("finished"), () => heard.Add("ignored"), GLOBAL.INVALID_INT);
}
