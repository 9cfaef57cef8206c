/*
 * Plays the game from a new machine through its e-mail dialogs and checks which account the
 * session ends up with. Every test gets its own PlayedGame, which Dispose closes again. An address
 * nobody has leads to the question whether the current account shall have it, a known one to the
 * question whether the player wants that account back. PlayAsSomebodyNew prepares the second case:
 * it ties the address to the first account and goes on as another, so that SignIn then meets an
 * address that is taken.
 */
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using Kelvo.Tests.Play;

namespace Kelvo.Tests.App;

public sealed class EmailSignInTests : IDisposable
{
    readonly PlayedGame game = PlayedGame.OnANewMachine();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_address_is_given_to_the_account_if_the_player_wants_that()
    {
        game.Press("Good");
        SignIn();
        game.MakesTrouble = true;
        game.Press("Not yet");
        Assert.False(game.Connection.Session.User.HasEmail);

        // What was typed is still there.
        game.Press("I’ve been here before");
        // Nothing is typed between opening the dialog and this press, so the address and the
        // password must both have survived the earlier “Not yet”.
        game.Press("Continue");
        game.Press("Please do");
        game.WaitUntilCanPress("CASH BUILDER");
        Assert.Equal(PlayedGame.Address, game.Connection.Session.User.Email);
    }

    /// <summary>
    /// In turn these lack the @, the part before it, the part after it, a dot in the domain, and
    /// anything behind that dot.
    /// </summary>
    [Theory]
    [InlineData("bernard")]
    [InlineData("@studio")]
    [InlineData("bernard@")]
    [InlineData("a@b")]
    [InlineData("a@b.")]
    public void What_is_no_address_is_refused_before_an_account_gets_it_and_can_be_corrected(string typed)
    {
        game.Press("Good");
        game.Press("I’ve been here before");
        game.Type("E-mail address", typed);
        game.Type("Password", PlayedGame.Password);
        game.Press("Continue");
        game.WaitFor("That isn’t a whole e-mail address");
        Assert.False(game.Connection.Session.User.HasEmail);

        game.Press("Try again");
        game.Wait(seconds: 1);
        game.Type("b@b.b");
        game.Press("Continue");
        game.Press("Please do");
        game.WaitUntilCanPress("CASH BUILDER");
        Assert.Equal("b@b.b", game.Connection.Session.User.Email);
    }

    [Fact]
    public void Who_has_thought_better_of_an_address_types_the_next_one_in_its_place()
    {
        game.Press("Good");
        game.Press("I’ve been here before");
        game.Type("E-mail address", "ada@example.org");
        game.Press(Key.Escape);

        game.Press("I’ve been here before");
        game.Wait(seconds: 1);
        foreach (var typed in new[] { PlayedGame.Address, PlayedGame.Password })
        {
            game.Type(typed);
            game.Press(Key.Enter);
        }

        game.Press("Please do");
        game.WaitUntilCanPress("CASH BUILDER");
        Assert.Equal(PlayedGame.Address, game.Connection.Session.User.Email);
    }

    [Fact]
    public void A_new_password_that_is_too_short_is_refused_before_an_account_gets_it()
    {
        game.Press("Good");
        SignIn("abc");
        game.WaitFor("A prowler would guess that");
        Assert.False(game.Connection.Session.User.HasEmail);

        game.Press("Try again");
        // The address is still in the form after the refusal, so the helper is told that it is
        // there. The default password takes the place of the short one.
        game.ShowWayBack(isAddressThere: true);
        game.Press("Please do");
        game.WaitUntilCanPress("CASH BUILDER");
        Assert.True(game.Connection.Session.User.HasEmail);
    }

    [Fact]
    public void A_short_password_from_before_still_opens_its_account()
    {
        game.Press("Good");
        game.WaitFor("Let’s play!");
        var first = game.PlayerId;
        // RegisterEmail is called on the accounts directly, past the dialog that refuses “abc” as
        // a new password. That gives the first account a password which the dialog would not let
        // anyone choose.
        PlayAsSomebodyNew("abc");

        SignIn("abc");
        game.Press("That’s me");
        game.WaitUntilCanPress("CASH BUILDER");
        Assert.Equal(first, game.PlayerId);
    }

    [Theory]
    [InlineData("That’s me", true)]
    [InlineData("Not me", false)]
    public void A_known_address_leads_back_to_its_account_if_the_player_wants_that(string answer, bool goesBack)
    {
        game.Press("Good");
        game.WaitFor("Let’s play!");
        // The order matters: C# evaluates a tuple from left to right, so PlayerId is read while
        // the first account still plays, before PlayAsSomebodyNew changes it.
        var (first, second) = (game.PlayerId, PlayAsSomebodyNew());

        // A wrong password for the known address must leave the second account playing; only the
        // right one, given further down, brings up the question.
        SignIn("let me out");
        game.MakesTrouble = true;
        game.Press("Try again");
        Assert.Equal(second, game.PlayerId);

        game.ShowWayBack(isAddressThere: true);
        game.Press(answer);
        if (!goesBack)
            game.Press("Let’s play!");
        game.WaitUntilCanPress("CASH BUILDER");
        Assert.Equal(goesBack ? first : second, game.PlayerId);
    }

    [Fact]
    public void A_silent_service_keeps_nobody_from_playing_nor_does_its_late_answer()
    {
        game.Press("Good");
        game.WaitFor("Let’s play!");
        var services = new OutsideServices { IsSilent = true };
        OUR_FACEBOOK_MANAGER.platform.value = services;
        // The manager is initialised again after its platform was replaced, so that it sets up the
        // silent service too.
        F2P_FACEBOOK_MANAGER.get()!.init();

        game.Press("Friends");
        game.Press("Let’s play!");
        game.WaitUntilCanPress("CASH BUILDER");
        // Silence ends before the late answer is delivered, so whatever the game asks in response
        // is answered directly instead of being queued. Dequeue throws on an empty queue, which
        // also proves that “Friends” had asked the service something.
        services.IsSilent = false;
        game.World.MainThread.Post(services.Answers.Dequeue());
        game.Wait(seconds: 1);
        game.Press("CASH BUILDER");
    }

    [Fact]
    public void Without_a_connection_the_player_is_told_so_and_can_try_again()
    {
        game.Press("Good");
        game.MakesTrouble = game.Connection.IsDown = true;
        SignIn();
        game.WaitFor("Waiting for the connection");

        game.Connection.IsDown = false;
        game.Press("Let’s play!");
    }

    void SignIn(string password = PlayedGame.Password, bool isAddressThere = false)
    {
        game.Press("I’ve been here before");
        game.ShowWayBack(password, isAddressThere: isAddressThere);
    }

    /// <summary>
    /// Ties the address to the account that plays now, then creates another, applies its token to
    /// the session and restarts the game. Registering has to come first, while the session still
    /// belongs to the first account. Returns the id of the new player.
    /// </summary>
    long PlayAsSomebodyNew(string passwordOfFirst = PlayedGame.Password)
    {
        var accounts = game.Connection.Accounts;
        Finish(accounts.RegisterEmail(PlayedGame.Address, passwordOfFirst));
        var token = accounts.CreateUser();
        Finish(token);
        Finish(game.Connection.Session.Apply(token.Result));
        game.StartAgain();
        game.WaitFor("Let’s play!");
        return game.PlayerId;
    }

    /// <summary>
    /// Keeps the game running in steps of a tenth of a second while the task is under way, since
    /// blocking would stop the game from doing its part. GetResult then rethrows a failure as it
    /// was, not wrapped in an AggregateException.
    /// </summary>
    void Finish(Task task)
    {
        while (!task.IsCompleted)
            game.Wait(seconds: .1);
        task.GetAwaiter().GetResult();
    }
}
