/*
 * Plays the one-question shootout and interrupts it at various moments. The tests first win a cash
 * builder and own all prowlers, then play through PlayShootout or press their way to the
 * challenge. After a restart they look at what is left: a question to ask, a prize, or a message
 * that the question is lost.
 */
using Kelvo.Model.Content;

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
            // Even seeds answer wrongly and expect 0; odd ones answer rightly and expect 100, as 1
            // % 2 * 100 = 100. Both must find the shootout done for today after a new start.
            Assert.Equal(seed % 2 * 100, game.PlayShootout(rightShare: seed % 2));

            game.StartAgain();
            game.GoOnTo("Shootout");
            game.Press("Shootout");
            game.WaitFor("Done for today");
            Assert.False(game.CanPress("Challenge"));
        });

    /// <summary>From before the challenge until after the prize.</summary>
    [Fact]
    public void Wherever_the_process_ends_the_question_is_still_there_or_paid_or_the_player_is_told_that_it_is_lost() =>
        Parallel.For(0, 8, seed =>
        {
            using var game = PlayedGame.OnANewMachine(seed);
            game.PlayCashBuilder(rightShare: 1);
            game.OwnAllProwlers();
            var coins = game.Owned(CURRENCIES.COUNTRY_CASE_ID);
            // The crash comes after 2, 7, 12 and so on up to 37 seconds. The long wait inside
            // keeps the game running once the prize is won, so that late crashes still have
            // something to interrupt.
            game.PlayUntilItCrashes(seconds: 2 + 5 * seed, () =>
            {
                game.PlayShootout(rightShare: 1);
                game.Wait(200);
            });

            game.WaitFor("JACKPOT");
            game.Wait(2);
            var isTold = game.ReadAfter("It asked an empty chair") != null;
            var isPaid = game.Owned(CURRENCIES.COUNTRY_CASE_ID) == coins + 100;
            game.GoOnTo("Shootout");
            game.Press("Shootout");
            game.WaitFor("One-question shootout");
            game.Wait(2);
            // Exactly one of the three may hold. Two at once would mean, for example, a paid
            // question that can be asked again; none would mean that it vanished without a word.
            Assert.Single(new[] { isTold, isPaid, game.CanPress("Challenge") }, isSo => isSo);
        });

    [Fact]
    public void Who_is_cut_off_before_the_game_knows_that_it_has_begun_is_told_that_the_question_is_lost()
    {
        using var game = PlayedGame.OnANewMachine();
        game.PlayCashBuilder(rightShare: 1);
        game.OwnAllProwlers();
        game.GoOnTo("Shootout");
        game.Press("Shootout");
        game.GoOnTo("Challenge");
        // Held back from just before the challenge, so the game crashes without having heard that
        // the question has begun.
        game.Connection.IsReplyHeldBack = () => true;
        game.Press("Challenge");
        game.Wait(10);

        game.CrashAndStartAgain();
        game.WaitFor("It asked an empty chair");
    }
}
