/*
 * Cuts the pretended network before a round starts and again before it is paid, and checks that
 * the game waits and then goes on by itself. Where no cheats exist the switches do nothing, and
 * the same path runs without a wait.
 */
using Kelvo.Game;
using Kelvo.Model;
using Kelvo.Tests.Play;

namespace Kelvo.Tests.Cheats;

public class FakeNetworkTests
{
    const string Home = "CASH BUILDER";
    const string Earned = "earned";

    // Players' builds have a network whatever is switched, so nobody ever waits there.
    const string Waiting = "Waiting for the connection";

    [Fact]
    public void A_round_begins_and_is_paid_as_soon_as_the_network_is_back()
    {
        using var game = PlayedGame.OnANewMachine(cheats: true);
        game.MakesTrouble = true;
        game.SignInAsGuest();

        Disconnect();
        game.Press(Home);
        ConnectAfterWaiting();
        game.WaitFor("CASH POT");

        Disconnect();
        game.AnswerUntil(GLOBAL.IS_DEVELOPMENT_BUILD ? Waiting : Earned, rightShare: 1);
        ConnectAfterWaiting();
        game.WaitFor(Earned);
        game.GoOnTo(Home);

        void ConnectAfterWaiting()
        {
            if (GLOBAL.IS_DEVELOPMENT_BUILD)
                game.WaitFor(Waiting);
            Switch();
        }
    }

    static void Disconnect()
    {
        // The switch has three positions: two presses from the normal one cut the network, and a
        // third brings it back.
        Switch();
        Switch();
    }

    static void Switch() => CHEAT_MANAGER.get()?.toggle_fake_slow_internet();
}
