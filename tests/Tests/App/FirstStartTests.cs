/*
 * Starts, stops and restarts a played game to check what a player finds again. The tests differ in
 * the moment of the interruption: before the welcome, during the first round, after it, or while
 * calls fail or hang. Until the first round is finished a restart welcomes the player anew, and
 * from then on it leads on with everything kept. StartAgain and CrashAndStartAgain continue on the
 * same PlayedGame, so what was saved before is what the next start reads.
 */
using Kelvo.Engine.Sound;
using Kelvo.Model.Content;
using Kelvo.Tests.Play;

namespace Kelvo.Tests.App;

public class FirstStartTests
{
    const string Home = "CASH BUILDER";
    const string HeadToHead = "THE PROWLE";

    [Fact]
    public void Who_stops_in_the_first_round_is_welcomed_anew_and_has_lost_nothing()
    {
        using var game = PlayedGame.OnANewMachine();
        game.SignInAsGuest();
        game.Press(Home);
        game.Wait(seconds: 1);
        // Beginning the round costs one energy, 30 down to 29. After the restart the count is 30
        // again, so the abandoned round has cost nothing.
        Assert.Equal(29, game.Owned(CURRENCIES.ENERGY_ID));

        game.StartAgain();
        game.SignInAsGuest();
        Assert.Equal(30, game.Owned(CURRENCIES.ENERGY_ID));
        game.Press(Home);
    }

    [Fact]
    public void Who_has_finished_a_round_finds_everything_kept_the_next_day()
    {
        using var game = PlayedGame.OnANewMachine();
        game.PlayCashBuilder(rightShare: .7);
        game.GoOnTo(HeadToHead);
        var cash = game.Owned(CURRENCIES.CASH_ID);

        game.StartAgain();
        game.GoOnTo(HeadToHead);

        Assert.Equal(cash, game.Owned(CURRENCIES.CASH_ID));
    }

    [Fact]
    public void Calls_that_fail_delay_the_start_and_nothing_else()
    {
        using var game = PlayedGame.OnANewMachine();
        game.MakesTrouble = true;
        game.Connection.FailingOnce.UnionWith(["on_init", "get_user_data", "player_signed_in_1_2_1"]);
        game.SignInAsGuest();
        game.Wait(seconds: 1);
        // A name leaves the set once its call has failed, so an empty set proves that each listed
        // call was really made. The second start adds reset_ftux_user, which has to be called for
        // a player who stopped before finishing a round.
        Assert.Empty(game.Connection.FailingOnce);

        game.StartAgain();
        game.Connection.FailingOnce.UnionWith(["on_init", "get_user_data", "player_signed_in_1_2_1", "reset_ftux_user"]);
        game.SignInAsGuest();
        Assert.Empty(game.Connection.FailingOnce);
    }

    [Fact]
    public void Who_closes_the_game_instead_of_reading_about_data_reads_of_it_the_next_time()
    {
        using var game = PlayedGame.OnANewMachine();
        game.WaitFor("Good");

        game.StartAgain();
        game.Press("Good");

        game.WaitFor("Let’s play!");
    }

    [Fact]
    public void Whenever_the_game_was_killed_it_can_be_started_again()
    {
        using var game = PlayedGame.OnANewMachine();
        // Each wait counts from a fresh start and is .3 seconds longer than the one before, so the
        // kills hit different stages of starting.
        for (var seconds = .2; seconds < 2; seconds += .3)
        {
            game.Wait(seconds);
            game.CrashAndStartAgain();
        }

        game.Press("Good");
        game.Wait(seconds: .3);
        game.CrashAndStartAgain();
        // “Good” is not asked for again: the answer given .3 seconds before the crash must already
        // have been saved.
        game.Press("Let’s play!");
        game.Wait(seconds: .3);
        game.CrashAndStartAgain();

        game.GoOnTo(Home);
    }

    [Fact]
    public void A_tip_that_is_pressed_at_once_does_not_silence_the_start()
    {
        using var game = PlayedGame.OnANewMachine();
        game.SignInAsGuest();
        game.StartAgain();

        // Only a start that takes a while has one.
        game.Connection.IsReplyHeldBack = () => true;
        game.Press("i ");
        game.Wait(seconds: .2);

        // The music is looked for among the kept roots, not in the active scene. It has to be
        // playing still after the tip was pressed.
        Assert.Contains(game.World.Scenes.Kept.Roots, root => root.Name == "MusicObject.GENERIC" && root.Get<SoundSource>()!.IsPlaying);
    }

    [Fact]
    public void After_playing_elsewhere_the_player_can_go_on_here()
    {
        using var game = PlayedGame.OnANewMachine();
        game.SignInAsGuest();
        game.World.Scenes.Load("Assets/Scenes/MultiDevicePopup");

        game.Press("Play here");

        // Here nobody has been welcomed yet: what the other device has saved counts.
        game.Press("Sit down");
    }
}
