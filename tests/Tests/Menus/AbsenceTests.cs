using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Menus;

public class AbsenceTests : PlayedMenus
{
    // For whoever has come far enough for leagues, the pass and all kinds of rounds.
    const int XpOfTwelfthLevel = 9_000;

    static int NumPopups => new[] { F2P_POPUP.any_active_popup, GENERIC_POPUP.any_active_popup, TUTORIAL_MANAGER.any_active_popup }.Count(isOpen => isOpen);

    [Theory]
    [InlineData(1, 2)]
    [InlineData(7, 3)]
    [InlineData(30, 3)]
    public void Whoever_was_away_is_told_what_is_new_one_thing_after_the_other_and_can_then_play(int days, int mostPopups)
    {
        OpenMenusAsOldHand(() => Document.final_prowle_game_results_data.all_time_num_games_played = 1);
        Give(account => account.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpOfTwelfthLevel));
        Finish(SingleScene.GetProwler());
        GoHome();
        CloseAll();
        Host.Now += TimeSpan.FromDays(days);

        GoHome();
        Assert.InRange(CloseAll(), 0, mostPopups);

        Click(Home.cash_builder_button.Node);
        WaitUntil(() => Round != "");
        Assert.Empty(Errors);
    }

    /// <returns>How many there were.</returns>
    int CloseAll()
    {
        for (var closed = 0; ; closed++)
        {
            Step(180);
            Assert.InRange(NumPopups, 0, 1);
            if (NumPopups == 0)
                return closed;

            Assert.True(closed < 10, "Popups without end");
            Host.Raise(new KeyPressed(Key.Escape));
            Step();
            Host.Raise(new KeyReleased(Key.Escape));
        }
    }
}
