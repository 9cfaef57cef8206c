/*
 * Checks which question comes next, depending on what was asked before, difficulty, length,
 * region, category and whose turn it is. A test fills a PlayedBank with a few rows, sets up the
 * round and compares the id that Ask returns. Where the row under test does not fit, the answer is
 * "FIRST", so a refusal shows as clearly as a choice. StartSession stands for a restart, with or
 * without new rows.
 */
using Kelvo.Game;
using static Kelvo.Game.GAMEPLAY_SCENE;

namespace Kelvo.Tests.Gameplay;

public class QuestionChoiceTests : GameTest
{
    [Fact]
    public void Nothing_comes_twice_before_all_that_fits_was_asked_even_after_a_restart_and_an_update()
    {
        using var bank = new PlayedBank(Rows("old", 9));
        var asked = AskFilms(bank, 5);

        bank.StartSession();
        asked.AddRange(AskFilms(bank, 4));
        Assert.Equal(9, asked.Distinct().Count());

        // The eight new films have not been asked yet and the nine old ones have been asked once,
        // so the new ones go first. After that the old ones return in the order in which they
        // first came.
        bank.StartSession([.. Rows("new", 8)]);
        Assert.Equal(8, AskFilms(bank, 8).Where(id => id.StartsWith("new")).Distinct().Count());
        Assert.Equal(asked, AskFilms(bank, 9));
    }

    [Fact]
    public void A_damaged_count_of_what_was_asked_keeps_no_round_from_its_questions()
    {
        using var bank = new PlayedBank(Rows("old", 9));
        AskFilms(bank, 5);
        // One count for nine questions no longer matches the pack. It is saved so that the next
        // session starts from the damaged state.
        F2P_SAVE_MANAGER.get_app_data().standard_question_pack.num_times_question_used_array = [1];
        F2P_SAVE_MANAGER.get().save();

        bank.StartSession();
        Assert.Equal(9, AskFilms(bank, 9).Distinct().Count());
    }

    static List<string> AskFilms(PlayedBank bank, int count) => [.. Enumerable.Range(0, count).Select(_ => bank.Ask(subject: "Film"))];

    static IEnumerable<string> Rows(string name, int count) =>
        Enumerable.Range(0, count).Select(i => $"{name}{i},Who made film {i}?,A,B,C,0.2,FILM,");

    /// <summary>
    /// Each third of the range is one difficulty, and its upper edge still belongs to it:
    /// 0.33333334 is asked at 1 but not at 2. Numbers outside 1 to 3 still find a question, as 7
    /// does at the top and -3 at the bottom.
    /// </summary>
    [Theory]
    [InlineData("0", 1, true)]
    [InlineData("0.33333334", 1, true)]
    [InlineData("0.34", 1, false)]
    [InlineData("0.34", 2, true)]
    [InlineData("0.33333334", 2, false)]
    [InlineData("0.6666667", 2, true)]
    [InlineData("0.6666667", 3, false)]
    [InlineData("1", 3, true)]
    [InlineData("1", 7, true)]
    [InlineData("0", -3, true)]
    public void A_question_is_as_hard_as_the_round_asks(string fraction, int difficulty, bool isAsked)
    {
        using var bank = new PlayedBank($"ID,Who?,A,B,C,{fraction},ART,");
        Assert.Equal(isAsked ? "ID" : "FIRST", bank.Ask(difficulty));
    }

    /// <summary>
    /// The limit includes its own length: 60 characters fit the cash builder and 61 do not, while
    /// the individual round takes up to 100.
    /// </summary>
    [Theory]
    [InlineData(GAMEPLAY_STATE.CASH_BUILDER, 60, true)]
    [InlineData(GAMEPLAY_STATE.CASH_BUILDER, 61, false)]
    [InlineData(GAMEPLAY_STATE.FINAL_PROWLE, 61, false)]
    [InlineData(GAMEPLAY_STATE.INDIVIDUAL_PROWLE, 100, true)]
    [InlineData(GAMEPLAY_STATE.INDIVIDUAL_PROWLE, 101, false)]
    public void A_question_can_be_read_in_the_time_of_its_round(GAMEPLAY_STATE round, int length, bool isAsked)
    {
        using var bank = new PlayedBank($"ID,{new string('x', length)},A,B,C,0.2,ART,");
        bank.Questions.gameplay_state = round;
        Assert.Equal(isAsked ? "ID" : "FIRST", bank.Ask());
    }

    /// <summary>
    /// A region can cover neighbours, as UK does IE and AUS does NZ. ROW leaves out a country that
    /// has a region of its own, such as GB.
    /// </summary>
    [Theory]
    [InlineData("IE", "UK", true)]
    [InlineData("US", "UK", false)]
    [InlineData("US", "USA", true)]
    [InlineData("NZ", "AUS", true)]
    [InlineData("DE", "ROW", true)]
    [InlineData("DE", "", true)]
    [InlineData("GB", "ROW", false)]
    public void A_regional_question_is_asked_only_there(string country, string region, bool isAsked)
    {
        using var bank = new PlayedBank($"ID,Who?,A,B,C,0.2,ART,{region}");
        bank.Host.PreferredLocale = ("en", country);
        Assert.Equal(isAsked ? "ID" : "FIRST", bank.Ask());
    }

    [Fact]
    public void The_opponent_is_not_asked_to_choose_among_answers_that_it_does_not_see()
    {
        using var bank = new PlayedBank("ID,Who was AMONGST them?,A,B,C,0.2,ART,");
        bank.Questions.final_prowle_prowler_turn_starts();
        Assert.Equal("FIRST", bank.Ask());

        // Starting over ends the opponent's turn, and the same question may come again.
        bank.Questions.init_before_game();
        Assert.Equal("ID", bank.Ask());
    }

    [Fact]
    public void The_next_question_is_of_another_category()
    {
        using var bank = new PlayedBank("1,When?,A,B,C,0.2,HISTORY,", "2,Which king?,A,B,C,0.2,ROYALTY,", "3,Where?,A,B,C,0.2,ART,");
        bank.Ask(subject: "History");
        // Royalty is passed over too, so a category can span more than one subject.
        Assert.Equal("3", bank.Ask());
    }

    [Fact]
    public void The_first_question_that_comes_again_is_told_once()
    {
        using var bank = new PlayedBank(Rows("film", 2));
        var repeats = new List<(string, int)>();
        KELVO_QUESTION_MANAGER.question_pack_data_log_question_repeat_delegate.add(Note);
        var asked = AskFilms(bank, 5);
        KELVO_QUESTION_MANAGER.question_pack_data_log_question_repeat_delegate.remove(Note);

        // Five asks of two films make three repeats, of which just the first is reported.
        Assert.Equal([(asked[0], 2)], repeats);

        void Note(string id, int totalAsked) => repeats.Add((id, totalAsked));
    }
}
