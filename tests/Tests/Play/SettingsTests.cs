/*
 * Takes a player through signing in with e-mail, signing out and deleting the account, and checks
 * who is playing afterwards. The tests start from PlayFirstRound, remember the player's id and
 * mostly the cash, then go through the settings and compare. An id that stays the same means the
 * old game is still there; a different one means a new player has sat down. Steps that are meant
 * to fail are preceded by setting MakesTrouble.
 */
using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

public sealed class SettingsTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance of the class for each test, so each has a machine of
    /// its own, closed by Dispose. The crash test starts further machines, because its five cases
    /// run side by side and cannot share this one.
    /// </summary>
    readonly PlayedGame game = PlayedGame.OnANewMachine();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Two_people_take_turns_on_one_computer()
    {
        PlayFirstRound(game);
        var (first, cash) = (game.PlayerId, game.Owned(CURRENCIES.CASH_ID));

        game.Press("settings");
        game.Press("Sign in with e-mail");
        game.ShowWayBack();
        game.WaitFor("Sign out of e-mail");
        // Signing in for the first time ties the address to the game already being played: the id
        // must not change.
        Assert.Equal((first, PlayedGame.Address), (game.PlayerId, game.Connection.Session.User.Email));

        game.Press("Sign out of e-mail");
        game.ShowWayBack(ok: "Sign out", isAddressThere: true);
        game.Press("Sit down");
        // After signing out, whoever sits down is somebody new, without an address. The first
        // player's game has to wait until the address is used again.
        Assert.NotEqual(first, game.PlayerId);
        Assert.False(game.Connection.Session.User.HasEmail);

        // The second player has a round behind them before signing in, so a guest's progress is
        // present and must give way to the first player's game.
        PlayFirstRound(game);
        game.Press("settings");
        game.Press("Sign in with e-mail");
        game.ShowWayBack();
        game.Press("That’s me");
        game.GoOnTo("CASH BUILDER");
        Assert.Equal((first, cash), (game.PlayerId, game.Owned(CURRENCIES.CASH_ID)));

        game.Press("settings");
        game.Press("Sign out of e-mail");
        game.ShowWayBack(ok: "Sign out", isAddressThere: true);
        // The second way back: straight from the start, without sitting down as a guest and going
        // through the settings first.
        game.Press("I’ve been here before");
        game.ShowWayBack();
        game.Press("That’s me");
        game.GoOnTo("CASH BUILDER");
        Assert.Equal((first, cash), (game.PlayerId, game.Owned(CURRENCIES.CASH_ID)));
    }

    [Fact]
    public void A_crash_while_the_player_signs_out_loses_nothing() => Parallel.For(0, 5, moment =>
    {
        using var played = PlayedGame.OnANewMachine();
        PlayFirstRound(played);
        var (player, cash) = (played.PlayerId, played.Owned(CURRENCIES.CASH_ID));
        played.Press("settings");
        played.Press("Sign in with e-mail");
        played.ShowWayBack();
        played.Press("Sign out of e-mail");
        played.ShowWayBack(ok: "Sign out", isAddressThere: true);
        // The five cases crash 0, .03, .06, .09 and .12 seconds after signing out is confirmed, to
        // hit different stages of it.
        played.Wait(seconds: moment * .03);

        played.CrashAndStartAgain();
        played.GoOnTo("CASH BUILDER");
        // Depending on the moment, the crash leaves either the old player or a new one. Both are
        // accepted, but a new one must be able to fetch the old game by e-mail, so both paths end
        // at the same check.
        if (played.PlayerId != player)
        {
            PlayFirstRound(played);
            played.Press("settings");
            played.Press("Sign in with e-mail");
            played.ShowWayBack();
            played.Press("That’s me");
            played.GoOnTo("CASH BUILDER");
        }

        Assert.Equal((player, cash), (played.PlayerId, played.Owned(CURRENCIES.CASH_ID)));
    });

    [Fact]
    public void Whoever_forgets_the_way_back_stays()
    {
        PlayFirstRound(game);
        var player = game.PlayerId;
        game.Press("settings");
        game.Press("Sign in with e-mail");
        game.ShowWayBack();

        game.Press("Sign out of e-mail");
        game.MakesTrouble = true;
        // The added question mark makes the password wrong, so signing out is refused. Backing out
        // must then leave the player signed in with the same id and address.
        game.ShowWayBack(PlayedGame.Password + "?", "Sign out", isAddressThere: true);
        game.Press("Try again");
        game.Press("Back");
        game.Press("close");
        game.Press("CASH BUILDER");

        Assert.Equal((player, PlayedGame.Address), (game.PlayerId, game.Connection.Session.User.Email));
    }

    [Fact]
    public void Who_has_sat_down_as_a_guest_and_mistypes_the_password_still_gets_back_to_the_old_game()
    {
        PlayFirstRound(game);
        var (first, cash) = (game.PlayerId, game.Owned(CURRENCIES.CASH_ID));
        game.Press("settings");
        game.Press("Sign in with e-mail");
        game.ShowWayBack();
        game.Press("Sign out of e-mail");
        game.ShowWayBack(ok: "Sign out", isAddressThere: true);

        game.MakesTrouble = true;
        game.Press("Sit down");
        game.Press("settings");
        game.Press("Sign in with e-mail");
        game.ShowWayBack(PlayedGame.Password + "?");
        game.Press("Try again");
        // The address is already there from the failed try, so only the password has to be put
        // right. The guest who mistyped it must still reach the first player's game, not stay in
        // the new one.
        game.ShowWayBack(isAddressThere: true);
        game.Press("That’s me");
        game.GoOnTo("CASH BUILDER");
        Assert.Equal((first, cash), (game.PlayerId, game.Owned(CURRENCIES.CASH_ID)));
    }

    [Fact]
    public void A_deleted_account_is_followed_by_a_new_one_and_one_that_could_not_be_deleted_goes_on()
    {
        PlayFirstRound(game);
        var player = game.PlayerId;
        game.Press("settings");
        game.Press("Delete account");
        // One second is too short to delete anything: the question is still open, and "Keep it"
        // can be pressed. The later holds of four seconds go through.
        game.Hold("Hold to delete", seconds: 1);
        game.Press("Keep it");

        // With the connection down the deletion cannot be carried out, so the same player must go
        // on. The connection is restored before the next try.
        game.MakesTrouble = game.Connection.IsDown = true;
        game.Press("Delete account");
        game.Hold("Hold to delete", seconds: 4);
        game.Press("All right");
        Assert.Equal(player, game.PlayerId);

        game.Connection.IsDown = false;
        game.Press("Delete account");
        game.Hold("Hold to delete", seconds: 4);
        game.Press("Close the game");
        // A deletion that succeeded ends with closing the game, so the new player only appears
        // after a new start and a new sign-in as a guest.
        game.StartAgain();
        game.SignInAsGuest();
        Assert.NotEqual(player, game.PlayerId);
    }

    /// <summary>
    /// The second GoOnTo leads past whatever follows the round, back to where the cash is settled
    /// and the settings can be pressed. The game is a parameter, so that the crash test can pass
    /// its own machines.
    /// </summary>
    static void PlayFirstRound(PlayedGame game)
    {
        game.GoOnTo("CASH BUILDER");
        game.PlayCashBuilder(rightShare: .8);
        game.GoOnTo("CASH BUILDER");
    }
}
