using Kelvo.Engine.Hosts;
using Kelvo.Game;

namespace Kelvo.Tests.Menus;

public class AbsenceTests : PlayedMenus
{
    static int NumPopups => new[] { F2P_POPUP.any_active_popup, GENERIC_POPUP.any_active_popup, TUTORIAL_MANAGER.any_active_popup }.Count(isOpen => isOpen);

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(30)]
    public void Whoever_was_away_is_told_one_thing_at_most_and_can_then_play(int days)
    {
        OpenMenusAsOldHand(() => Document.final_prowle_game_results_data.all_time_num_games_played = 1);
        CloseWhatIsOpen();
        Host.Now += TimeSpan.FromDays(days);

        GoHome();
        Step(180);
        Assert.True(NumPopups <= 1, "A pile of popups");

        CloseWhatIsOpen();
        Step(180);
        Assert.Equal(0, NumPopups);
        Click(Home.cash_builder_button.Node);
        WaitUntil(() => Round != "");
        Assert.Empty(Errors);
    }

    void CloseWhatIsOpen()
    {
        Step(60);
        if (NumPopups == 0)
            return;

        Host.Raise(new KeyPressed(Key.Escape));
        Step();
        Host.Raise(new KeyReleased(Key.Escape));
        Step(60);
    }
}
