/*
 * Closes the window before and during the three kinds of round and checks whether the game asks
 * first. Begin brings a new player to the wanted round. From the first question on, closing shows
 * what would be lost and waits for Stay or Leave; before that the application closes at once.
 */
namespace Kelvo.Tests.Play;

/// <summary>Who closes the window in the middle of a round hears first what is lost with it.</summary>
public class ClosedWindowTests
{
    [Theory]
    [InlineData("CASH BUILDER", "the cash pot stays here")]
    [InlineData("FINAL PROWLE", "the prowler keeps your jackpot")]
    [InlineData("THE PROWLE", "Leave now and you have lost")]
    public void A_round_that_is_played_is_lost_at_the_second_click_only(string round, string loss)
    {
        using var game = Begin(round);
        // The head-to-head asks nothing until an opponent and an offer are chosen.
        if (round == "THE PROWLE")
        {
            game.Press("Choose");
            game.Press("LOW OFFER");
        }

        game.WaitForQuestion();
        game.CloseWindow();
        game.WaitFor(loss);
        game.Wait(1);
        game.Press("Stay");
        game.WaitForQuestion();

        // Staying has withdrawn the first attempt, so closing again brings the warning back
        // instead of ending the game.
        game.CloseWindow();
        game.WaitFor(loss);
        Assert.False(game.World.Application.IsClosing);
        game.StartAgain();
        game.WaitUntilCanPress(round);
    }

    [Fact]
    public void Who_answers_that_the_round_may_be_lost_closes_the_game()
    {
        using var game = Begin("CASH BUILDER");
        game.WaitForQuestion();
        game.CloseWindow();
        game.Press("Leave");
        Assert.True(game.World.Application.IsClosing);
    }

    [Theory]
    [InlineData("CASH BUILDER", 0)]
    [InlineData("FINAL PROWLE", 0)]
    [InlineData("THE PROWLE", 5)]
    public void Before_a_round_has_begun_nothing_is_asked_or_lost(string round, double seconds)
    {
        using var game = Begin(round);
        game.Wait(seconds);
        game.CloseWindow();
        Assert.True(game.World.Application.IsClosing);
        game.StartAgain();
        game.Press("Go on");
    }

    /// <summary>
    /// Gives the same progress and jackpot for all rounds, so any of them can be entered. The
    /// caller owns the game and has to dispose of it.
    /// </summary>
    static PlayedGame Begin(string round)
    {
        var game = PlayedGame.OnANewMachine();
        game.ComeFar(savedGold: 0, "Tazzel", "Vorrak");
        game.GiveFinal(jackpot: 20_000);
        game.GoOnTo(round);
        game.Press(round);
        return game;
    }
}
