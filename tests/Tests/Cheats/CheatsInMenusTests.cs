/*
 * Switches cheats while menus and results are on screen, and expects an effect exactly when the
 * build is a developer's. The tests sign in or open the menus first, since the cheats act on what
 * is shown there.
 */
using Kelvo.Game;
using Kelvo.Model;
using Kelvo.Tests.Menus;

namespace Kelvo.Tests.Cheats;

/// <summary>In developers' builds the menus do as they are told. In players' builds the same calls change nothing.</summary>
public class CheatsInMenusTests : PlayedResults
{
    static OQS_BUTTON_FUNCTIONS Shootout => Home.oqs_button_functions;

    [Fact]
    public void The_server_is_closed_until_it_is_opened_again()
    {
        OpenMenusAsOldHand();
        Home.toggle_fake_maintenance_status();
        Step(60);
        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD, GENERIC_POPUP.any_active_popup);

        Home.toggle_fake_maintenance_status();
        WaitUntil(() => !GENERIC_POPUP.any_active_popup);
    }

    [Fact]
    public void Beginners_can_play_the_shootout_of_any_day()
    {
        SignInWithDrusk();
        KELVO_CHEAT_MANAGER.init();
        OpenSignedIn();
        Assert.True(Shootout.is_button_locked);

        KELVO_CHEAT_MANAGER.active?.toggle_oqs_button_lock();
        Step();
        Assert.Equal(!GLOBAL.IS_DEVELOPMENT_BUILD, Shootout.is_button_locked);

        // Drusk's day comes once a week.
        var challenges = 0;
        // As many presses as the week has days, so each day comes up once. Only Drusk's day puts a
        // mark on the button, which makes the sum one, or zero where the cheat does nothing.
        for (var day = 1; day <= ONE_QUESTION_SHOOTOUT.MAX_DAY_OF_WEEK; day++)
        {
            KELVO_CHEAT_MANAGER.active?.toggle_oqs_day_cheat();
            Step();
            challenges += Shootout.breadcrumbs.get_count();
        }

        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD ? 1 : 0, challenges);
    }

    [Fact]
    public void Every_round_brings_a_new_level()
    {
        SignInWithDrusk();
        SettleHeadToHead(won: false);
        KELVO_CHEAT_MANAGER.init();
        KELVO_CHEAT_MANAGER.active?.toggle_always_show_level_up_popup();
        OpenResults();

        // Waits for either outcome, because without the cheat no popup comes and only the button
        // ends the wait.
        WaitUntil(() => LevelUp.is_popup_active || ContinueButton.IsActive);
        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD, LevelUp.is_popup_active);
    }
}
