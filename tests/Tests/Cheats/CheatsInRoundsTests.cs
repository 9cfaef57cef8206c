/*
 * Tries cheats within rounds: one adds difficulty and category to a question, the other opens a
 * final round that costs and pays nothing. The same steps run in both builds, and only the
 * expected outcome differs.
 */
using Kelvo.Game;
using Kelvo.Model;
using Kelvo.Model.Content;
using Kelvo.Tests.Gameplay;
using Kelvo.Tests.Play;

namespace Kelvo.Tests.Cheats;

public class CheatsInRoundsTests
{
    [Fact]
    public void Questions_say_how_hard_they_are()
    {
        using var game = new PlayedCashBuilder();
        KELVO_CHEAT_MANAGER.active?.toggle_show_question_difficulty();
        game.Questions.set_question(["ID1", "Who?", "I", "You", "They", "0.1", "NATURE", ""]);

        // The line break in the label is made a space, so that one text can be compared.
        Assert.Equal(GLOBAL.IS_DEVELOPMENT_BUILD ? "Who? (0.1) NATURE" : "Who?", game.Questions.question_label.ShownText.Replace('\n', ' '));
    }

    [Fact]
    public void A_final_round_can_be_tried_out_without_a_jackpot_and_leaves_the_wallet_alone()
    {
        const string Final = "FINAL PROWLE";

        using var game = PlayedGame.OnANewMachine(cheats: true);
        game.PlayCashBuilder(rightShare: 1);
        game.OwnProwler();
        var (cash, energy) = (game.Owned(CURRENCIES.CASH_ID), game.Owned(CURRENCIES.ENERGY_ID));
        KELVO_CHEAT_MANAGER.active?.toggle_test_final_prowle();

        game.GoOnTo(Final);
        game.Press(Final);

        if (GLOBAL.IS_DEVELOPMENT_BUILD)
        {
            game.WaitFor("10,000");
            game.FinishFinal(rightShare: 1);
            Assert.Equal(PROWLER_QUESTION_ODDS_CONTENT.DIFF_INDEX.HARD, KELVO_CHEAT_MANAGER.active!.test_final_prowle_difficulty);
        }

        // Compared in both builds: even a final won with every answer right must leave cash and
        // energy as they were.
        Assert.Equal((cash, energy), (game.Owned(CURRENCIES.CASH_ID), game.Owned(CURRENCIES.ENERGY_ID)));
    }
}
