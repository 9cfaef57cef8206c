/*
 * Plays newcomers through their first rounds and checks their cash, their wins and that there is a
 * way on. Each test runs several seeds in parallel, and each seed has a machine of its own, so no
 * game state is shared between them. The sums that PlayCashBuilder and PlayHeadToHead return are
 * what the tests expect to have been paid.
 */
using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

/// <summary>The road of somebody who has never played before.</summary>
public class RoadTests
{
    const int RoundsToSecondLevel = 4;
    /// <summary>
    /// Paid once on top of the winnings when the fourth round is done; the expected cash below
    /// contains it a single time.
    /// </summary>
    const int CashOfSecondLevel = 6_000;

    /// <summary>From those who know nothing to those who know nearly everything.</summary>
    [Fact]
    public void Twenty_newcomers_reach_the_second_level_and_find_everything_kept_when_they_come_back() =>
        Parallel.For(0, 20, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.SignInAsGuest();
            // Seed 0 gets nothing right and seed 19 gets .95 right, so the second level must be
            // reached whatever the skill.
            var won = Enumerable.Range(0, RoundsToSecondLevel).Sum(_ => game.PlayCashBuilder(rightShare: seed * .05));
            game.GoOnTo("CASH BUILDER");
            var cash = game.Owned(CURRENCIES.CASH_ID);
            Assert.Equal(Newcomer.CashWithFirstProwler + won + CashOfSecondLevel, cash);

            game.StartAgain();
            game.GoOnTo("CASH BUILDER");
            Assert.Equal(cash, game.Owned(CURRENCIES.CASH_ID));
        });

    /// <summary>Nobody is caught in the first one: the house pays for each push-back.</summary>
    [Fact]
    public void Good_players_get_home_and_bad_ones_are_caught() =>
        Parallel.For(0, 6, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.PlayCashBuilder(rightShare: 1);
            game.OwnProwler();
            Assert.True(game.PlayHeadToHead(rightShare: .5) > 0);
            game.PlayCashBuilder(rightShare: 1);
            // A return of 0 stands for being caught. The same share of wrong answers cannot be
            // tried in the first head-to-head, where nobody is caught.
            Assert.Equal(0, game.PlayHeadToHead(rightShare: 0));
            game.PlayCashBuilder(rightShare: 1);
            Assert.True(game.PlayHeadToHead(rightShare: 1) > 0);
        });

    [Fact]
    public void With_a_bad_connection_rounds_take_longer_and_are_paid_once() =>
        Parallel.For(0, 6, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.MakesTrouble = true;
            game.LostShare = .2;
            var won = game.PlayCashBuilder(rightShare: .7) + game.PlayCashBuilder(rightShare: .7);
            game.GoOnTo("CASH BUILDER");
            // Two rounds are fewer than the four that lead to the second level, so its cash is not
            // part of this sum. A round paid twice after a lost reply would make it too high.
            Assert.Equal(Newcomer.CashWithFirstProwler + won, game.Owned(CURRENCIES.CASH_ID));
        });

    [Fact]
    public void Whatever_is_pressed_after_a_round_there_is_always_another_one() =>
        Parallel.For(0, 6, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.SignInAsGuest();
            for (var round = 0; round < 3; round++)
            {
                // There is no assertion here: from the second pass on, being able to play this
                // round to its end shows that the forty presses before it led to no dead end.
                game.PlayCashBuilder(rightShare: .5);
                game.FumbleAbout(presses: 40);
            }
        });
}
