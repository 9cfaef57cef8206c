using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

/// <summary>The road of somebody who has never played before.</summary>
public class RoadTests
{
    [Fact]
    public void A_first_cash_builder_costs_one_energy_and_brings_cash()
    {
        using var game = PlayedGame.OnANewMachine(seed: 7);
        game.SignInAsGuest();
        game.Press("CASH BUILDER");
        game.Press("I'm ready");
        game.AnswerUntilTimeIsUp(rightShare: .65);
        game.WaitFor("You have earned");

        Assert.Equal(29, game.Owned(CURRENCIES.ENERGY_ID));
        Assert.True(game.Owned(CURRENCIES.CASH_ID) > 5_000);
    }
}
