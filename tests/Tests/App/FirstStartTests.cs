using Kelvo.Model.Cloud;
using Kelvo.Model.Content;
using Kelvo.Tests.Play;

namespace Kelvo.Tests.App;

public class FirstStartTests
{
    const string Home = "CASH BUILDER";

    [Fact]
    public void Who_stops_in_the_first_minutes_is_welcomed_anew_and_who_has_reached_level_2_comes_straight_home()
    {
        using var game = PlayedGame.OnANewMachine();
        game.SignInAsGuest();
        game.Wait(seconds: 1);

        game.StartAgain();
        game.SignInAsGuest();
        Assert.Equal(5_000, game.Owned(CURRENCIES.CASH_ID));

        PlayFourRounds(game);
        var cash = game.Owned(CURRENCIES.CASH_ID);

        game.StartAgain();
        game.Press(Home);
        Assert.Equal(cash, game.Owned(CURRENCIES.CASH_ID));
    }

    // Only the service hears of them.
    static void PlayFourRounds(PlayedGame game)
    {
        for (var round = 0; round < 4; round++)
        {
            Call(game, "energy_start_cash_builder", new ContentRef<ListingContent>("listings.EnergyCashBuilder"), $"start {round}");
            game.Wait(61);
            Call(game, "energy_cash_builder_apply_results_with_params", new CASH_BUILDER_APPLY_RESULTS_PARAMS(600, 1), $"end {round}");
        }
    }

    static void Call(PlayedGame game, string endpoint, params object[] arguments)
    {
        var session = game.Connection.Session;
        var reply = game.Connection.Request(
            MICROSERVICES.get_route(session.CustomerId, session.RealmId, endpoint), CloudEndpoints.Find(endpoint)!.WriteArguments(arguments));
        while (!reply.IsCompleted)
            game.Wait(.1);
        Assert.Contains("\"code\":0", reply.Result);
    }
}
