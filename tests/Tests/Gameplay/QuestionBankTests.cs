/*
 * Checks how QUESTION_DATA splits lines and loads a file of questions, and how
 * KELVO_QUESTION_MANAGER starts when there is no bank to load.
 */
using Kelvo.Game;
using Kelvo.Tests.Files;

namespace Kelvo.Tests.Gameplay;

public class QuestionBankTests : GameTest
{
    /// <summary>
    /// Expected columns are joined by a bar. An unclosed quote runs to the end of the line, and an
    /// empty line gives one empty column, not none.
    /// </summary>
    [Theory]
    [InlineData("a,b,c", "a|b|c")]
    [InlineData("a,\"b, c\",d", "a|b, c|d")]
    [InlineData("\"\"\"a\"\" or \"\"b\"\"?\",c", "\"a\" or \"b\"?|c")]
    [InlineData("5\"\" long,b", "5\" long|b")]
    [InlineData("a,", "a|")]
    [InlineData("\"a\",", "a|")]
    [InlineData("a,\"b, c", "a|b, c")]
    [InlineData("\"", "")]
    [InlineData("", "")]
    public void Marks_keep_a_column_together(string line, string columns) =>
        Assert.Equal(columns.Split('|'), QUESTION_DATA.parse_csv_line(line));

    [Fact]
    public void A_row_that_is_no_question_costs_one_line_and_nothing_else()
    {
        // Row 4 has nine columns and is kept with the first eight, while rows 2 and 3 are left
        // out.
        using var assets = new WrittenAssets(("Questions/questions.csv",
            "1,Who?,A,B,C,0.2,ART,\r\n\r\n2,Too short,A\r\n3,How hard?,A,B,C,very,ART,\r\n4,When?,A,B,C,0.9,HISTORY,UK,more\r\n"));
        assets.World.MakeCurrent();
        var bank = new QUESTION_DATA();
        bank.load_questions_file("questions");

        Assert.Equal([["1", "Who?", "A", "B", "C", "0.2", "ART", ""], ["4", "When?", "A", "B", "C", "0.9", "HISTORY", "UK"]], bank.questions);
        // Cuts the path and the text from the colon on, which leaves the number in brackets.
        Assert.Equal(["(2)", "(3)", "(4)"], assets.Errors.Select(line => line["Assets/Questions/questions.csv".Length..line.IndexOf(':')]));
    }

    [Fact]
    public void Without_a_bank_the_round_is_told_and_the_order_is_not_lost()
    {
        using var device = new PlayedBank("1,Who?,A,B,C,0.2,ART,");
        // Fetched before World becomes current, so the last check looks at the order as the failed
        // start left it.
        var order = F2P_SAVE_MANAGER.get_app_data().standard_question_pack;
        World.MakeCurrent();
        var questions = new KELVO_QUESTION_MANAGER();
        questions.init_before_game();

        Assert.False(questions.has_questions);
        Assert.NotEmpty(Host.Lines);
        Assert.Equal(2, order.question_ids_array.Length);
    }
}
