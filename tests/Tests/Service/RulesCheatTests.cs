/*
 * Runs the prowler cheats through the client for one test player and reads stars and pieces back
 * after each step; a build without the development flag must refuse the first cheat and change
 * nothing.
 */
using Kelvo.Model;
using Kelvo.Model.Backend;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Service;

public class RulesCheatTests
{
    const string Drusk = """{"prowler_id":"items.prowlers.Drusk"}""";

    [Fact]
    public void Developers_have_any_prowler_at_any_rank_and_players_only_what_they_have_earned()
    {
        using var player = new RulesPlayer();
        var cash = player.Cash;

        if (!GLOBAL.IS_DEVELOPMENT_BUILD)
        {
            Assert.Throws<BackendException>(() => player.Client.Call("cheat_unlock_prowler", Drusk));
            // Stand gives null stars when the item is absent, and a sum of 0 when no currency id
            // contains the name.
            Assert.Equal((null, 0), Stand());
            return;
        }

        player.Client.Call("cheat_unlock_prowler", Drusk);
        player.Client.Call("cheat_add_excess_pieces");
        Assert.Equal(("1", 0), Stand());

        player.Client.Call("cheat_set_prowler_rank", """{"prowler_id":"items.prowlers.Drusk","rank":99}""");
        player.Client.Call("cheat_add_excess_pieces");
        // Rank 99 lies beyond the scale: the call is accepted and ends at 7 stars, where the
        // excess pieces are 25 instead of none.
        Assert.Equal(("7", 25), Stand());

        player.Client.Call("cheat_lock_prowler", Drusk);
        Assert.Equal((null, 0), Stand());
        Assert.Equal(cash, player.Account.Wallet[CURRENCIES.CASH_ID]);
        Assert.Throws<BackendException>(() => player.Client.Call("cheat_unlock_prowler", """{"prowler_id":"items.prowlers.Nobody"}"""));

        (string? Stars, long Pieces) Stand() => (
            player.Account.Items.Find("items.prowlers.Drusk")?.Text(PROWLER_CONTENT.STARS_KEY),
            player.Account.Wallet.Currencies.Where(id => id.Contains("Drusk", StringComparison.OrdinalIgnoreCase)).Sum(id => player.Account.Wallet[id]));
    }
}
