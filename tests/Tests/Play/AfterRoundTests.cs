/*
 * Plays two head-to-heads in a row, the second started straight from the results of the first,
 * with all answers right.
 */
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

public class AfterRoundTests
{
    const int XpInTheMiddleOfALevel = 1_200;

    [Fact]
    public void The_next_head_to_head_can_follow_at_once()
    {
        using var game = PlayedGame.OnANewMachine();
        game.PlayCashBuilder(rightShare: 1);
        game.OwnProwler();

        // Lessons and new levels would lead away from the results.
        game.World.MainThread.Post(() => TUTORIAL_DATA.set_all_tutorials_shown_except());
        game.Give(player => player.Wallet.Add(CURRENCIES.PLAYER_XP_ID, XpInTheMiddleOfALevel));
        game.PlayHeadToHeadUntil("HOME SAFE!", rightShare: 1);
        // Read after the first win, so only the second round can raise the jackpot above it.
        var jackpot = game.Owned(CURRENCIES.JACKPOT_ID);
        game.PlayAgain(rightShare: 1);

        Assert.True(game.Owned(CURRENCIES.JACKPOT_ID) > jackpot);
    }
}
