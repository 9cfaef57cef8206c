using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

public sealed class SettingsTests : IDisposable
{
    const string Address = "someone@example.org";
    const string Password = "let me in";

    readonly PlayedGame game = PlayedGame.OnANewMachine();

    long PlayerId => game.Connection.Session.User.Id;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Two_people_take_turns_on_one_computer()
    {
        PlayFirstRound();
        var (first, cash) = (PlayerId, game.Owned(CURRENCIES.CASH_ID));

        game.Press("settings");
        game.Press("Sign in with e-mail");
        ShowWayBack();
        game.WaitFor("Sign out of e-mail");
        Assert.Equal((first, Address), (PlayerId, game.Connection.Session.User.Email));

        game.Press("Sign out of e-mail");
        ShowWayBack(ok: "Sign out", isAddressThere: true);
        game.Press("Sit down");
        Assert.NotEqual(first, PlayerId);
        Assert.False(game.Connection.Session.User.HasEmail);

        PlayFirstRound();
        game.Press("settings");
        game.Press("Sign in with e-mail");
        ShowWayBack();
        game.Press("That’s me");
        game.GoOnTo("CASH BUILDER");
        Assert.Equal((first, cash), (PlayerId, game.Owned(CURRENCIES.CASH_ID)));
    }

    [Fact]
    public void Whoever_forgets_the_way_back_stays()
    {
        PlayFirstRound();
        var player = PlayerId;
        game.Press("settings");
        game.Press("Sign in with e-mail");
        ShowWayBack();

        game.Press("Sign out of e-mail");
        game.MakesTrouble = true;
        ShowWayBack(Password + "?", "Sign out", isAddressThere: true);
        game.Press("All right");
        game.Press("Sign out of e-mail");
        game.Press("Back");
        game.Press("close");
        game.Press("CASH BUILDER");

        Assert.Equal((player, Address), (PlayerId, game.Connection.Session.User.Email));
    }

    [Fact]
    public void A_deleted_account_is_followed_by_a_new_one_and_one_that_could_not_be_deleted_goes_on()
    {
        PlayFirstRound();
        var player = PlayerId;
        game.Press("settings");
        game.Press("Delete account");
        game.Press("Keep it");

        game.MakesTrouble = game.Connection.IsDown = true;
        game.Press("Delete account");
        game.Press("Delete it");
        game.Press("All right");
        Assert.Equal(player, PlayerId);

        game.Connection.IsDown = false;
        game.Press("Delete account");
        game.Press("Delete it");
        game.Press("Close the game");
        game.StartAgain();
        game.SignInAsGuest();
        Assert.NotEqual(player, PlayerId);
    }

    void PlayFirstRound()
    {
        game.GoOnTo("CASH BUILDER");
        game.PlayCashBuilder(rightShare: .8);
        game.GoOnTo("CASH BUILDER");
    }

    void ShowWayBack(string password = Password, string ok = "Continue", bool isAddressThere = false)
    {
        if (!isAddressThere)
            game.Type("E-mail address", Address);
        game.Type("Password", password);
        game.Press(ok);
    }
}
