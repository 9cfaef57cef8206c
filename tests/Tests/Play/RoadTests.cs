using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

/// <summary>The road of somebody who has never played before.</summary>
public class RoadTests
{
    const int RoundsToSecondLevel = 4;
    const int NewcomersCash = 5_000;
    const int CashOfSecondLevel = 6_000;
    const int CashOfStarterCase = 3_000;

    /// <summary>With two prowlers the player is led to the goals of the day, and the cash builder was one of them.</summary>
    const int CashOfFirstGoal = 1_500;
    const int Stake = 3_000;
    const int FirstWin = 5_000;
    const int PriceOfSecondProwler = 3_000;
    const int PriceOfFirstProwler = 1_000;

    /// <summary>From those who know nothing to those who know nearly everything.</summary>
    [Fact]
    public void Twenty_newcomers_reach_the_second_level_and_find_everything_kept_when_they_come_back() =>
        Parallel.For(0, 20, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.SignInAsGuest();
            var won = Enumerable.Range(0, RoundsToSecondLevel).Sum(_ => game.PlayCashBuilder(rightShare: seed * .05));
            game.GoOnTo("CASH BUILDER");
            var cash = game.Owned(CURRENCIES.CASH_ID);
            Assert.Equal(NewcomersCash + won + CashOfSecondLevel + CashOfStarterCase - PriceOfFirstProwler, cash);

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
            Assert.Equal(0, game.PlayHeadToHead(rightShare: 0));
            game.PlayCashBuilder(rightShare: 1);
            Assert.True(game.PlayHeadToHead(rightShare: 1) > 0);
        });

    [Fact]
    public void What_was_won_is_there_also_if_the_process_ends_on_the_results()
    {
        using var game = PlayedGame.OnANewMachine();
        game.PlayCashBuilder(rightShare: .5);
        game.OwnProwler();
        game.PlayHeadToHeadUntil("Added to your jackpot", rightShare: 1);

        game.CrashAndStartAgain();
        game.GoOnTo("THE PROWLE");

        Assert.NotEqual(0, game.Owned(CURRENCIES.JACKPOT_ID));
        Assert.Equal($"{game.Owned(CURRENCIES.JACKPOT_ID):N0}", game.ReadAfter("JACKPOT"));
    }

    [Fact]
    public void With_a_bad_connection_rounds_take_longer_and_are_paid_once() =>
        Parallel.For(0, 6, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.MakesTrouble = true;
            game.LostShare = .2;
            var won = game.PlayCashBuilder(rightShare: .7) + game.PlayCashBuilder(rightShare: .7);
            game.GoOnTo("CASH BUILDER");
            Assert.Equal(NewcomersCash + won + CashOfStarterCase - PriceOfFirstProwler, game.Owned(CURRENCIES.CASH_ID));
        });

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
        if (hasStarted)
        {
            game.Press("HIGH OFFER");
            game.Wait(20);
        }

        game.CrashAndStartAgain();
        game.GoOnUntilThereIs(words);
    }

    [Fact]
    public void Whatever_is_pressed_after_a_round_there_is_always_another_one() =>
        Parallel.For(0, 6, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.SignInAsGuest();
            for (var round = 0; round < 3; round++)
            {
                game.PlayCashBuilder(rightShare: .5);
                game.FumbleAbout(presses: 40);
            }
        });

    /// <summary>Each of them stops somebody else on the way from the first round to the first prowler.</summary>
    [Fact]
    public void The_way_to_the_first_prowler_goes_on_wherever_the_process_has_ended()
    {
        string[] steps = ["Choose your first prowler", "Choose", "Open", "Collect", "Have a look", "Wake it up", "The Drusk"];
        Parallel.For(0, steps.Length, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.SignInAsGuest();
            var won = game.PlayCashBuilder(rightShare: .5);
            game.GoOnUntilThereIs(steps[seed]);
            game.CrashAndStartAgain();

            game.GetNextProwler();
            Assert.Equal(NewcomersCash + won + CashOfStarterCase - PriceOfFirstProwler, game.Owned(CURRENCIES.CASH_ID));

            game.StartAgain();
            game.GoOnTo("THE PROWLE");
            Assert.Equal(1, game.CountProwlers());
        });
    }

    /// <summary>Each step stops somebody else between the first win and the second prowler; others are stopped while they claim.</summary>
    [Fact]
    public void The_first_win_leads_to_a_second_prowler_wherever_the_process_has_ended()
    {
        string[] steps = ["A reward is waiting", "Have a look", "Wake it up", "The Brammock", "Collect your reward"];
        Parallel.For(0, steps.Length + 6, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.SignInAsGuest();
            game.PlayCashBuilder(rightShare: .5);
            game.GetNextProwler();
            var cash = game.Owned(CURRENCIES.CASH_ID);

            game.PlayHeadToHeadUntil(steps[Math.Min(seed, steps.Length - 1)], rightShare: 1);
            if (seed >= steps.Length)
            {
                game.Press("Claim");
                game.Wait(.1 + (seed - steps.Length) * .03);
            }

            game.CrashAndStartAgain();
            game.GetNextProwler();
            Assert.Equal(cash - Stake + FirstWin - PriceOfSecondProwler + CashOfFirstGoal, game.Owned(CURRENCIES.CASH_ID));
            Assert.Equal(0, game.Owned(CURRENCIES.PROWLER_PIECES_PREFIX + "Brammock"));
            Assert.Equal(2, game.CountProwlers());
            game.Press("Goals");
            game.WaitFor("Head-to-heads to win: 10");
        });
    }
}
