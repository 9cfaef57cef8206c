/*
 * Lets chosen calls to the service fail and checks what the player is told, what it costs and how
 * play goes on. A test puts an exception into the connection's Faults under the name of an
 * endpoint, or into ContentFault for the menus, and plays until the message appears. Where the
 * trouble passes, it takes the fault away and repeats the step. Every test sets MakesTrouble
 * before it brings in a fault.
 */
using Kelvo.Model.Backend;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

/// <summary>The connection is there, but the service can't do what it is asked for.</summary>
public class FailureTests
{
    /// <summary>
    /// Reaching this caption means being back home, and pressing it asks for a round, so it serves
    /// as goal and as button.
    /// </summary>
    const string Home = "CASH BUILDER";
    const string Start = "energy_start_cash_builder";
    const string Result = "energy_cash_builder_apply_results_with_params";
    /// <summary>
    /// Checked after a refused result was taken in at last. Exactly 60 means that it counted once:
    /// 0 would be a lost result, 120 a doubled one.
    /// </summary>
    const int ExperienceOfRound = 60;

    /// <summary>
    /// Each row pairs an error code with words from the message it must lead to, so a theory also
    /// notices when the wrong reason is shown.
    /// </summary>
    public static readonly TheoryData<string, string> Faults = new()
    {
        { BackendException.ServiceFailed, "It was us" },
        { BackendException.CannotSave, "make some room" },
    };

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_round_that_cannot_be_started_costs_nothing(string fault, string reason)
    {
        using var game = PlayedGame.OnANewMachine();
        game.MakesTrouble = true;
        game.SignInAsGuest();
        game.Connection.Faults[Start] = new BackendException(500, fault, "");

        game.Press(Home);
        game.WaitFor(reason);
        game.WaitFor("Nothing has been taken");
        game.Connection.Faults.Clear();
        game.Press("All right");

        game.Press(Home);
        game.WaitFor("CASH POT");
        // Home was pressed twice but only one round began. A charge for the refused start would
        // leave less than 29.
        Assert.Equal(29, game.Owned(CURRENCIES.ENERGY_ID));
    }

    [Fact]
    public void A_prowler_that_cannot_be_woken_up_costs_nothing_and_can_be_a_moment_later()
    {
        using var game = PlayedGame.OnANewMachine();
        game.MakesTrouble = true;
        game.PlayCashBuilder(rightShare: 0);
        game.GoOnUntilThereIs("Unlock");
        // Read before the first try, so that the refused unlock can be compared with it.
        var cash = game.Owned(CURRENCIES.CASH_ID);
        game.Connection.Faults["prowler_unlock_1_0_2"] = new BackendException(500, BackendException.ServiceFailed, "");

        game.Press("Unlock");
        game.WaitFor("Nothing has been taken");
        game.Connection.Faults.Clear();
        game.Press("All right");
        Assert.Equal(cash, game.Owned(CURRENCIES.CASH_ID));

        game.Press("Unlock");
        game.WaitFor("STRONG IN");
    }

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_result_that_is_not_accepted_counts_before_the_next_round(string fault, string reason)
    {
        using var game = PlayedGame.OnANewMachine();
        game.MakesTrouble = true;
        game.Connection.Faults[Result] = new BackendException(500, fault, "");

        game.PlayCashBuilderUntil(reason, rightShare: .8);
        game.WaitFor("We keep your result");
        game.Press("All right");
        game.GoOnTo(Home);
        // Still nothing here: the result is only kept, and must not count before the service has
        // taken it.
        Assert.Equal(0, game.Owned(CURRENCIES.PLAYER_XP_ID));
        // Cleared only now, so that the kept result can go through with the next press of Home,
        // ahead of the new round.
        game.Connection.Faults.Clear();

        game.Press(Home);
        game.WaitFor("CASH POT");
        Assert.Equal(ExperienceOfRound, game.Owned(CURRENCIES.PLAYER_XP_ID));
        Assert.True(game.Owned(CURRENCIES.CASH_ID) > Newcomer.Cash);
    }

    [Fact]
    public void A_result_that_is_not_accepted_counts_after_a_restart_too()
    {
        using var game = PlayedGame.OnANewMachine();
        game.MakesTrouble = true;
        game.Connection.Faults[Result] = new BackendException(500, BackendException.ServiceFailed, "");
        game.PlayCashBuilderUntil("We keep your result", rightShare: .8);

        // The fault isn't cleared by hand as in the test above. The experience below can only
        // arrive if the fault does not outlast the restart.
        game.CrashAndStartAgain();
        game.WaitFor("JACKPOT");

        Assert.Equal(ExperienceOfRound, game.Owned(CURRENCIES.PLAYER_XP_ID));
    }

    [Fact]
    public void Whoever_closes_the_game_while_a_full_disk_takes_no_result_is_warned_and_keeps_it_once_there_is_room()
    {
        using var game = PlayedGame.OnANewMachine();
        game.MakesTrouble = true;
        game.Connection.Faults[Result] = new BackendException(507, BackendException.CannotSave, "");
        // A folder occupies the name round_result, so no file can be written under it. With the
        // service refusing too, the result has nowhere to go, and the warning replaces "We keep
        // your result".
        var obstacle = Directory.CreateDirectory(Path.Combine(game.World.Host.DataFolder, "round_result"));
        const string Warning = "the result of your last round is lost";
        game.PlayCashBuilderUntil(Warning, rightShare: .8);
        game.Press("All right");
        game.GoOnTo(Home);

        game.CloseWindow();
        game.WaitFor(Warning);
        // The request to close is held back, because ending now would lose the result.
        Assert.False(game.World.Application.IsClosing);
        // Has to happen before the restart, so that there is room for the result when this run
        // ends. Delete without arguments throws if anything lies in the folder.
        obstacle.Delete();
        game.StartAgain();
        game.WaitFor("JACKPOT");
        Assert.Equal(ExperienceOfRound, game.Owned(CURRENCIES.PLAYER_XP_ID));
    }

    [Fact]
    public void A_result_that_is_never_accepted_keeps_nobody_from_playing()
    {
        using var game = PlayedGame.OnANewMachine();
        game.MakesTrouble = true;
        game.Connection.Faults[Result] = new BackendException(500, BackendException.ServiceFailed, "");
        game.PlayCashBuilderUntil("We keep your result", rightShare: .8);
        game.Press("All right");
        game.GoOnTo(Home);

        // The fault is still there, so the kept result is refused a second time. After that the
        // game gives it up and lets the round begin, instead of asking forever.
        game.Press(Home);
        game.WaitFor("can’t be counted");
        game.Press("All right");
        game.WaitFor("CASH POT");
    }

    [Theory]
    [InlineData("on_init")]
    [InlineData("get_user_data")]
    public void A_start_that_fails_can_be_tried_again(string endpoint)
    {
        using var game = PlayedGame.OnANewMachine();
        game.MakesTrouble = true;
        // Set before the first wait, since these endpoints are called during the start itself.
        game.Connection.Faults[endpoint] = new BackendException(507, BackendException.CannotSave, "");

        game.WaitFor("make some room");
        game.Connection.Faults.Clear();
        game.Press("Try again");
        // Signing in is possible only after the start went through, which shows that the second
        // try worked.
        game.SignInAsGuest();
    }

    [Fact]
    public void Menus_that_cannot_be_loaded_say_so_and_can_be_tried_again()
    {
        using var game = PlayedGame.OnANewMachine();
        game.MakesTrouble = true;
        game.Press("Good");
        // Menus are loaded as content and not through a named endpoint, so they have a fault of
        // their own, taken away with null. It comes after "Good" and before the press that loads
        // them.
        game.Connection.ContentFault = new BackendException(500, BackendException.ServiceFailed, "");

        game.Press("Let’s play!");
        game.WaitFor("It was us");
        game.Connection.ContentFault = null;
        game.Press("Try again");
        game.WaitUntilCanPress("CASH BUILDER");
    }
}
