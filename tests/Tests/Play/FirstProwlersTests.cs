using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

/// <summary>How a newcomer comes to the first two prowlers, wherever the process ends on the way.</summary>
public class FirstProwlersTests
{
    /// <summary>For a cash builder. It can be claimed in any order with the reward that brings the second prowler.</summary>
    const int CashOfFirstGoal = 3_000;
    const int Stake = 3_000;
    const int FirstWin = 5_000;
    const int PriceOfSecondProwler = 3_000;

    /// <summary>Each of them stops somebody else on the way from the first round to the first prowler.</summary>
    [Fact]
    public void The_way_to_the_first_prowler_goes_on_wherever_the_process_has_ended()
    {
        string[] steps = ["Choose your first prowler", "Choose", "Open", "Collect", "Have a look", "Unlock", "The Drusk"];
        Parallel.For(0, steps.Length, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.SignInAsGuest();
            var won = game.PlayCashBuilder(rightShare: .5);
            game.GoOnUntilThereIs(steps[seed]);
            game.CrashAndStartAgain();

            game.GetNextProwler();
            Assert.Equal(Newcomer.CashWithFirstProwler + won, game.Owned(CURRENCIES.CASH_ID));

            game.StartAgain();
            game.GoOnTo("THE PROWLE");
            Assert.Equal(1, game.CountProwlers());
        });
    }

    /// <summary>Each step stops somebody else between the first win and the second prowler; others are stopped while they claim.</summary>
    [Fact]
    public void The_first_win_leads_to_a_second_prowler_wherever_the_process_has_ended()
    {
        string[] steps = ["HOME SAFE!", "Have a look", "Unlock", "The Brammock", "Claim"];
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

            // Nobody is led there twice.
            if (seed >= steps.Length - 1)
                game.Press("Goals");
            game.GetNextProwler();
            game.ClaimGoals();
            Assert.Equal(cash - Stake + FirstWin - PriceOfSecondProwler + CashOfFirstGoal, game.Owned(CURRENCIES.CASH_ID));
            Assert.Equal(0, game.Owned(CURRENCIES.PROWLER_PIECES_PREFIX + "Brammock"));
            Assert.Equal(2, game.CountProwlers());
            game.WaitFor("Win 10 head-to-heads");
        });
    }
}
