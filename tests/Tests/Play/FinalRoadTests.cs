/*
 * Plays the final round for a fixed jackpot and compares the cash before and after. The road there
 * is the same in nearly all tests: a cash builder, a prowler, often a head-to-head, then the
 * final. Some games run to the end, others crash once or twice or are pressed at random. Most
 * tests run several seeds in parallel, each with its own game.
 */
using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

/// <summary>Everything that was won is on the table.</summary>
public class FinalRoadTests
{
    const int Jackpot = 20_000;
    /// <summary>
    /// Comes on top of the jackpot and only once. From cash C, a lost final leads to C + 6,000 and
    /// a won one after it to C + 26,000, not C + 32,000.
    /// </summary>
    const int CashOfSecondLevel = 6_000;

    [Fact]
    public void In_the_final_round_good_players_win_the_jackpot_and_bad_ones_lose_it() =>
        Parallel.For(0, 6, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.PlayCashBuilder(rightShare: 1);
            game.OwnProwler();
            game.PlayHeadToHead(rightShare: 1);
            var cash = game.Owned(CURRENCIES.CASH_ID);
            game.PlayFinal(rightShare: 0, Jackpot);
            Assert.Equal(cash + CashOfSecondLevel, game.Owned(CURRENCIES.CASH_ID));
            game.PlayFinal(rightShare: 1, Jackpot);
            Assert.Equal(cash + CashOfSecondLevel + Jackpot, game.Owned(CURRENCIES.CASH_ID));
        });

    [Fact]
    public void Home_shows_the_jackpot_until_it_has_gone()
    {
        using var game = PlayedGame.OnANewMachine();
        game.PlayCashBuilder(rightShare: 1);
        game.OwnProwler();
        game.StartFinal(Jackpot);

        // Looks every 0.05 seconds and keeps each different amount once. A jackpot that counted
        // down or flashed a zero would leave a second entry, and one never shown an empty set.
        var shown = new HashSet<string>();
        while (game.HomesJackpot is { } amount)
        {
            shown.Add(amount);
            game.Wait(0.05);
        }

        Assert.Equal([$"{Jackpot:N0}"], shown);
    }

    /// <summary>Once it can be played again. Who leaves it then, or doesn't want to, has lost.</summary>
    [Theory]
    [InlineData("Go on", true)]
    [InlineData("Go on", false)]
    [InlineData("Let it go", false)]
    public void A_final_round_in_which_the_process_ends_can_be_played_once_more(string answer, bool reachesTheEnd) =>
        Parallel.For(0, 4, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.PlayCashBuilder(rightShare: 1);
            game.OwnProwler();
            game.PlayHeadToHead(rightShare: 1);
            var cash = game.Owned(CURRENCIES.CASH_ID);
            // Seeds 0 to 3 end the process after 10, 50, 90 and 130 seconds, and so at different
            // stages of the final.
            game.PlayUntilItCrashes(seconds: 10 + 40 * seed, () => game.PlayFinal(rightShare: .9, Jackpot));

            game.GoOnTo(answer);
            game.WaitFor($"{Jackpot:N0}");
            if (reachesTheEnd)
            {
                game.Press(answer);
                game.WaitFor("The house gives you");
                game.FinishFinal(rightShare: 1);
            }
            else
            {
                game.PlayUntilItCrashes(seconds: 10 + 40 * seed, () =>
                {
                    game.Press(answer);
                    game.FinishFinal(rightShare: .9);
                    // Keeps the game running if the round is over early. The latest crash comes
                    // after 130 seconds, so these 200 are always enough to reach it.
                    game.Wait(200);
                });

                // Only who went on and was stopped again is told about the loss. Who let it go has
                // already decided.
                if (answer == "Go on")
                {
                    game.GoOnTo("Next time");
                    game.WaitFor($"{Jackpot:N0} from the table");
                }
            }

            game.GoOnTo("FINAL PROWLE");
            // A second try that reaches the end brings 20,000 + 6,000. Otherwise the cash is what
            // it was before the final, and the jackpot is gone in either case.
            Assert.Equal(cash + (reachesTheEnd ? Jackpot + CashOfSecondLevel : 0), game.Owned(CURRENCIES.CASH_ID));
            Assert.Equal(0, game.Owned(CURRENCIES.JACKPOT_ID));
        });

    [Fact]
    public void Whatever_is_pressed_in_a_final_round_and_whenever_there_is_a_way_on() =>
        Parallel.For(0, 6, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.PlayCashBuilder(rightShare: 1);
            game.OwnProwler();
            game.PlayHeadToHead(rightShare: 1);
            game.StartFinal(Jackpot);
            // From 60 seconds for seed 0 to 160 for seed 5, so that the restart finds the final in
            // different states.
            game.PressAnything(seconds: 60 + 20 * seed);
            game.StartAgain();
            game.GoOnTo("Let it go", "FINAL PROWLE");
        });
}
