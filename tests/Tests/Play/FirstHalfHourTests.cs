namespace Kelvo.Tests.Play;

public class FirstHalfHourTests
{
    /// <summary>Most steps only point at a button, and none keeps anybody from going on.</summary>
    [Fact]
    public void Newcomers_play_more_than_they_are_told()
    {
        using var game = PlayedGame.OnANewMachine();
        game.SignInAsGuest();
        game.PlayRounds(minutes: 30, rightShare: .6);

        Assert.InRange(game.Lessons.Count, 35, 50);
        Assert.InRange(game.SpokenLessons.Count(), 1, 24);
    }
}
