namespace Kelvo.Tests.Play;

/// <summary>Somebody who presses whatever there is, at any time, and more often than needed.</summary>
public class RestlessPlayerTests
{
    [Fact]
    public void Whatever_is_pressed_and_whenever_there_is_a_way_on() =>
        Parallel.For(0, 6, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.PressAnything(seconds: 180);
            game.StartAgain();
            game.PlayCashBuilder(rightShare: .5);
        });
}
