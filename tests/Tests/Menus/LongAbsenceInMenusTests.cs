/*
 * Puts the open menus into a pause of one hour and waits for a new instance to replace them,
 * finish loading and take input, with the loading bar hidden again and no errors.
 */
using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Tests.Menus;

public class LongAbsenceInMenusTests : PlayedMenus
{
    [Fact]
    public void After_a_long_absence_the_menus_open_anew_and_can_be_used()
    {
        OpenMenusAsOldHand(before: KeepLoadingBar);
        // Menus looks up the active scene anew at each use, so the instance to be replaced has to
        // be held here.
        var old_menus = Menus;

        Host.Raise(new PauseChanged(true));
        Step();
        Host.Now += TimeSpan.FromHours(1);
        Host.Raise(new PauseChanged(false));
        WaitUntil(() => !old_menus.IsAlive);
        WaitUntil(() => MENUS_SCENE.loading_finished.value && Home.current_state == MENU_SCREEN_WITH_OUR_BUTTONS.STATE.IDLE);

        Assert.True(Menus.interaction_is_enabled());
        Assert.True(UTILITIES.object_is_hidden(Menus.input_blocker));
        WaitUntil(() => !LOADING_BAR.get_shared()!.Node.IsActive);
        Assert.Empty(Errors);
    }

    // As the start of the game leaves it.
    void KeepLoadingBar()
    {
        var load = World.Scenes.LoadAdditive("Assets/Scenes/Intro/LoadingBar");
        WaitUntil(() => load.IsDone);
        var loading_bar = load.Scene!.Roots[0].GetBelow<LOADING_BAR>()!;
        loading_bar.make_shared();
        UTILITIES.hide_object(loading_bar);
    }
}
