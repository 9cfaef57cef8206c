using Kelvo.Model.Backend;
using Kelvo.Tests.Play;

namespace Kelvo.Tests.App;

public sealed class EmailSignInTests : IDisposable
{
    const string Address = "someone@example.org";
    const string Password = "let me in";

    readonly PlayedGame game = PlayedGame.OnANewMachine();

    long PlayerId => game.Connection.Session.User.Id;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_address_is_given_to_the_account_if_the_player_wants_that()
    {
        game.Press("Good");
        SignIn(Password);
        game.MakesTrouble = true;
        game.Press("Not yet");
        Assert.False(game.Connection.Session.User.HasEmail);

        SignIn(Password, isAddressThere: true);
        game.Press("Please do");
        game.Press("Sit down");
        Assert.Equal(Address, game.Connection.Session.User.Email);
    }

    [Theory]
    [InlineData("That’s me", true)]
    [InlineData("Not me", false)]
    public void A_known_address_leads_back_to_its_account_if_the_player_wants_that(string answer, bool goesBack)
    {
        game.Press("Good");
        game.WaitFor("Play as a guest");
        var (first, second) = (PlayerId, PlayAsSomebodyNew());

        SignIn("let me out");
        game.MakesTrouble = true;
        game.Press("All right");
        Assert.Equal(second, PlayerId);

        SignIn(Password, isAddressThere: true);
        game.Press(answer);
        if (!goesBack)
            game.Press("Play as a guest");
        game.Press("Sit down");
        Assert.Equal(goesBack ? first : second, PlayerId);
    }

    [Fact]
    public void Without_a_connection_the_player_is_told_so_and_can_try_again()
    {
        game.Press("Good");
        game.MakesTrouble = game.Connection.IsDown = true;
        SignIn(Password);
        game.WaitFor("Waiting for the connection");

        game.Connection.IsDown = false;
        game.Press("Play as a guest");
    }

    void SignIn(string password, bool isAddressThere = false)
    {
        game.Press("Sign in with e-mail");
        if (!isAddressThere)
            game.Type("E-mail address", Address);
        game.Type("Password", password);
        game.Press("Continue");
    }

    long PlayAsSomebodyNew()
    {
        var accounts = game.Connection.Accounts;
        Finish(accounts.RegisterEmail(Address, Password));
        var token = accounts.CreateUser();
        Finish(token);
        Finish(game.Connection.Session.Apply(token.Result));
        game.StartAgain();
        game.WaitFor("Play as a guest");
        return PlayerId;
    }

    void Finish(Task task)
    {
        while (!task.IsCompleted)
            game.Wait(seconds: .1);
        task.GetAwaiter().GetResult();
    }
}
