/*
 * Ends three kinds of round early and checks what the player finds at the next start. Begin takes
 * a new machine to the button of the round; each test then presses it and ends the process with
 * CrashAndStartAgain, or leaves the round by hand first. The three theories share Rounds, so an
 * entry added there needs both a button to press and a text that shows once the round is open.
 */
using Kelvo.Model.Content;

namespace Kelvo.Tests.Play;

/// <summary>However a round is cut short, the player has it back, or is told what is lost.</summary>
public class RescueTests
{
    const int Jackpot = 20_000;

    /// <summary>What starts each, and the first that is read there.</summary>
    public static readonly TheoryData<string, string> Rounds = new()
    {
        { "CASH BUILDER", "CASH POT" },
        { "THE PROWLE", "Who will you face?" },
        { "FINAL PROWLE", "You play for" },
    };

    [Theory]
    [MemberData(nameof(Rounds))]
    public void A_round_that_the_game_has_paid_for_without_knowing_it_can_be_played(string round, string first)
    {
        using var game = Begin(round);
        game.Connection.IsReplyHeldBack = () => true;
        game.Press(round);
        game.Wait(1);
        // Read after the press and before the crash, so that the last check fails if going on with
        // the round takes or gives either currency a second time.
        var (energy, cash) = (game.Owned(CURRENCIES.ENERGY_ID), game.Owned(CURRENCIES.CASH_ID));

        game.CrashAndStartAgain();
        game.Press("Go on");
        game.WaitFor(first);
        Assert.Equal((energy, cash), (game.Owned(CURRENCIES.ENERGY_ID), game.Owned(CURRENCIES.CASH_ID)));
    }

    [Theory]
    [MemberData(nameof(Rounds))]
    public void A_round_can_be_played_when_the_games_own_notes_are_older(string round, string first)
    {
        using var game = Begin(round);
        var notes = Path.Combine(game.World.Host.DataFolder, "app_data");
        // Copied before the round is started and put back during the restart, so the game wakes
        // with notes that do not mention the round.
        var old = File.ReadAllBytes(notes);
        game.Press(round);
        game.WaitFor(first);

        game.CrashAndStartAgain(() => File.WriteAllBytes(notes, old));
        game.Press("Go on");
        game.WaitFor(first);
    }

    [Theory]
    [MemberData(nameof(Rounds))]
    public void A_round_that_was_left_is_over(string round, string first)
    {
        using var game = Begin(round);
        game.Press(round);
        game.WaitFor(first);
        // This round opens with a choice of opponent, which is left with "back"; the other two are
        // left through the pause menu. Both ways end at "Leave".
        if (round == "THE PROWLE")
        {
            game.Press("back");
        }
        else
        {
            game.Press("pause");
            game.Press("Quit");
        }

        game.Press("Leave");
        game.WaitUntilCanPress(round);

        // The start after a left round must lead to the button of the round itself; no "Go on" is
        // pressed here, unlike in the tests above.
        game.CrashAndStartAgain();
        game.WaitUntilCanPress(round);
        game.Press(round);
    }

    static PlayedGame Begin(string round)
    {
        var game = PlayedGame.OnANewMachine();
        game.ComeFar(savedGold: 0, "Tazzel", "Vorrak");
        game.GiveFinal(Jackpot);
        game.GoOnTo(round);
        return game;
    }
}
