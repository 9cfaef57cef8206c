namespace Kelvo.Tests.Play;

public class ShootoutTests
{
    [Fact]
    public void Whoever_knows_the_answer_gets_the_prize_and_each_prowler_asks_once_a_day() =>
        Parallel.For(0, 6, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.PlayCashBuilder(rightShare: 1);
            game.OwnAllProwlers();
            Assert.Equal(seed % 2 * 100, game.PlayShootout(rightShare: seed % 2));

            game.StartAgain();
            game.GoOnTo("Shootout");
            game.Press("Shootout");
            game.WaitFor("Done for today");
            Assert.Null(game.ReadAfter("Challenge"));
        });
}
