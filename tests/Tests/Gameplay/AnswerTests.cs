/*
 * Checks how the questions screen deals out answers, fits a question into its label and words the
 * time. Two of the tests work on the questions of a played cash builder, while the last calls a
 * static method and needs no round.
 */
using Kelvo.Game;

namespace Kelvo.Tests.Gameplay;

public class AnswerTests : GameTest
{
    static readonly string[] row = ["ID1", "Which colour is the sky on a clear day, seen from the ground at noon?", "Blue", "Green", "Red", "0.1", "NATURE", ""];

    [Fact]
    public void Every_answer_can_stand_on_every_button_and_an_opponent_never_gives_the_implausible_one()
    {
        using var game = new PlayedCashBuilder();
        var places = new HashSet<(int, string)>();
        // Red is left out on purpose: counting a text without a key throws, so the test fails as
        // soon as the implausible answer is given.
        var given = new Dictionary<string, int> { ["Blue"] = 0, ["Green"] = 0 };

        for (var i = 0; i < 600; i++)
        {
            game.Questions.set_question(row);
            places.UnionWith(game.Questions.answer_buttons.Select((button, place) => (place, button.get_text())));
            given[game.Questions.get_random_answer_button(force_wrong: false).get_text()]++;
            Assert.Equal("Green", game.Questions.get_random_answer_button(force_wrong: true).get_text());
        }

        // Three texts on three buttons make nine pairs.
        Assert.Equal(9, places.Count);
        // A third of the 600 draws would be 200, and the range leaves 50 either way for chance.
        Assert.InRange(given["Blue"], 150, 250);
    }

    [Theory]
    [InlineData("Who?")]
    [InlineData("Which colour is the sky on a clear day, seen from the ground at noon?")]
    [InlineData("Donaudampfschifffahrtsgesellschaftskapitaensmuetzenabzeichen?")]
    [InlineData("Is <b>1 < 2</b>\nand {0} a question?")]
    public void A_question_is_shown_word_for_word_and_takes_no_more_lines_than_it_needs(string text)
    {
        using var game = new PlayedCashBuilder();
        var label = game.Questions.question_label;
        // The label's own count for the bare text is the limit. The line break is taken out first,
        // so that it does not force a line of its own.
        label.Text = text.Replace('\n', ' ');
        var lines = label.LineCount;

        game.Questions.set_question_label(text);
        Assert.Equal(text.Replace('\n', ' '), label.ShownText.Replace('\n', ' '));
        Assert.InRange(label.LineCount, 1, lines);
    }

    /// <summary>
    /// Parts of a second are rounded up, so 61.2 becomes 62 and reads 1:02. Below zero the time
    /// stays at 0:00.
    /// </summary>
    [Theory]
    [InlineData(61.2, "1:02")]
    [InlineData(59.01, "1:00")]
    [InlineData(.4, "0:01")]
    [InlineData(-1.5, "0:00")]
    [InlineData(600, "10:00")]
    public void A_second_that_has_begun_is_shown(float seconds, string shown) =>
        Assert.Equal(shown, GAMEPLAY_QUESTIONS_SCREEN.get_time_text(seconds));
}
