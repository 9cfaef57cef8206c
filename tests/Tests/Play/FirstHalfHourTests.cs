using Kelvo.Game;

namespace Kelvo.Tests.Play;

public class FirstHalfHourTests
{
    /// <summary>Most steps only point at a button, and nobody has to press it.</summary>
    [Fact]
    public void Newcomers_play_more_than_they_are_told()
    {
        using var game = PlayedGame.OnANewMachine();
        game.SignInAsGuest();
        game.PlayRounds(minutes: 30, rightShare: .6);

        Assert.InRange(game.Lessons.Count, 25, 50);
        Assert.InRange(game.SpokenLessons.Count(), 1, 22);

        // Without a prowler there is no game. Elsewhere a case or a new prowler fills the screen.
        Assert.Empty(game.ForcedLessons.Except(
        [
            TUTORIAL_ID.TUT3_THE_PROWLE, TUTORIAL_ID.TUT5_OPEN_THE_CASE, TUTORIAL_ID.TUT6AA_COLLECT, TUTORIAL_ID.TUT6A_PROWLER_READY, TUTORIAL_ID.TUT7_CONGRATULATIONS,
            TUTORIAL_ID.TUT19_PROWLER_CONTINUE, TUTORIAL_ID.TUT30_CONTINUE_BUTTON,
        ]));
    }
}
