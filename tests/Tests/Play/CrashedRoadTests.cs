/*
 * Ends a running game at a chosen or random moment, starts it again and checks what the player
 * finds. Two tests stop at fixed places, one runs through both sides of taking an offer, and one
 * crashes at random times in parallel games. Each test builds its own machine and disposes it at
 * the end.
 */
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

/// <summary>The process ends somewhere on the road, and whoever played finds a way on.</summary>
public class CrashedRoadTests
{
    [Fact]
    public void What_was_won_is_there_also_if_the_process_ends_on_the_results()
    {
        using var game = PlayedGame.OnANewMachine();
        game.PlayCashBuilder(rightShare: .5);
        game.OwnProwler();
        game.PlayHeadToHeadUntil("Added to your jackpot", rightShare: 1);

        game.Wait(1);
        game.CrashAndStartAgain();
        game.GoOnTo("THE PROWLE");

        Assert.NotEqual(0, game.Owned(CURRENCIES.JACKPOT_ID));
        Assert.Equal($"{game.Owned(CURRENCIES.JACKPOT_ID):N0}", game.ReadAfter("JACKPOT"));
        // The record of the best win has to survive as well, not only the balance and the figure
        // on the screen.
        Assert.Equal(game.Owned(CURRENCIES.JACKPOT_ID), F2P_SAVE_MANAGER.get().user_data.individual_prowle_max_win);
    }

    /// <summary>
    /// The seed goes to the machine and to the moments of the crashes, so the same number gives the
    /// same waits. Next(100) yields 0 to 99 seconds, so a crash may come at once.
    /// </summary>
    [Fact]
    public void Whenever_the_process_ends_there_is_a_way_on_after_the_next_start() =>
        Parallel.For(0, 6, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            var chance = new Random(seed);
            for (var crash = 0; crash < 8; crash++)
                game.PlayUntilItCrashes(seconds: chance.Next(100));
            game.Rest();
            game.PlayCashBuilder(rightShare: .5);
        });

    /// <summary>Before an offer is taken it goes on. Later it is lost, and the player is told.</summary>
    [Theory]
    [InlineData(false, "Where were we?")]
    [InlineData(true, "It went on without you")]
    public void A_head_to_head_in_which_the_process_ends_is_not_forgotten(bool hasStarted, string words)
    {
        using var game = PlayedGame.OnANewMachine();
        game.PlayCashBuilder(rightShare: 1);
        game.OwnProwler();
        game.Press("THE PROWLE");
        game.GoOnTo("HIGH OFFER");
        // Without this step the process ends while the offers are still open; with it, 20 seconds
        // after one was taken.
        if (hasStarted)
        {
            game.Press("HIGH OFFER");
            game.Wait(20);
        }

        game.CrashAndStartAgain();
        game.GoOnUntilThereIs(words);
        game.WaitFor("your stake of 3,000");
    }

    [Fact]
    public void A_head_to_head_that_goes_on_after_a_crash_is_one_of_the_days_rounds()
    {
        using var game = PlayedGame.OnANewMachine();
        game.PlayCashBuilder(rightShare: 1);
        game.OwnProwler();
        game.Press("THE PROWLE");
        game.GoOnTo("HIGH OFFER");
        game.CrashAndStartAgain();
        game.GoOnTo("Go on");
        game.Press("Go on");
        game.GoOnTo("HIGH OFFER");

        // The offers are reached twice, before and after the crash, yet it is one round: progress
        // must be neither lost nor counted double.
        Assert.Equal(1, ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.DAILY2_THE_PROWLE_IS_ON).get_progress());
    }
}
