/*
 * Checks how the opponent decides whether it knows an answer, how long it takes and how hard its
 * questions are. The constructor loads small tables for one prowler and gives it their id. Chances
 * are measured by asking the same prowler 10,000 times through AskOften and counting, while the
 * tables are checked by exact sequences.
 */
using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Model.Cloud;
using Kelvo.Model.Content;

namespace Kelvo.Tests.Gameplay;

public class OpponentTests : GameTest
{
    const int Questions = 10_000;

    readonly PROWLER prowler;

    public OpponentTests()
    {
        // The numbers rate its knowledge by subject. The higher the number, the larger the share
        // of right answers expected below.
        PROWLER_CONTENT_MANAGER.init([new PROWLER_CONTENT { Id = "prowler", art_lit = 1, science = 2, history = 3 }]);
        PROWLER.init_prowler_question_odds_content(new PROWLER_QUESTION_ODDS_CONTENT
        {
            difficulty_by_offer_type = [new() { difficulty_sequence = [1, 1, 2] }],
            diff_levels = [new() { difficulty_sequence = [1], prowler_min_mistakes = [3, 2] }, new() { difficulty_sequence = [2, 3] }],
        });
        prowler = new Node(World, "prowler").Add<PROWLER>();
        prowler.set_id("prowler");
    }

    /// <summary>
    /// A row as the question bank has it: the difficulty stands at index 5 and the subject at index
    /// 6.
    /// </summary>
    static string[] Question(string subject, string difficulty) => ["ID", "Who?", "A", "B", "C", difficulty, subject, ""];

    [Theory]
    [InlineData("ART", 1.00, 0.60, 0.43)]
    [InlineData("SCIENCE", 1.00, 0.76, 0.52)]
    [InlineData("HISTORY", 1.00, 0.91, 0.65)]
    public void It_answers_as_well_as_it_knows_the_subject(string subject, double easy, double medium, double hard)
    {
        Assert.Equal(easy, ShareOfRightAnswers(subject, "0.2"));
        // With 10,000 questions the standard error of a share is at most 0.005, so 0.02 leaves
        // room for four of them. The easy case needs none, as every answer must be right.
        Assert.Equal(medium, ShareOfRightAnswers(subject, "0.6"), 0.02);
        Assert.Equal(hard, ShareOfRightAnswers(subject, "0.85"), 0.02);
    }

    [Fact]
    public void In_its_last_sprint_it_hardly_errs_and_never_passes()
    {
        prowler.set_in_final_prowle_mode();
        prowler.set_last_sprint_in_final_prowle();

        Assert.Equal(0.93, ShareOfRightAnswers("ART", "0.95"), 0.02);
        Assert.DoesNotContain(AskOften("ART", "0.95"), asked => asked.should_pass);
    }

    double ShareOfRightAnswers(string subject, string difficulty) =>
        AskOften(subject, difficulty).Count(asked => asked.knows_the_answer) / (double)Questions;

    /// <summary>
    /// The sequence is lazy and yields the same prowler each time, asked anew. Its state must be
    /// read while enumerating; a stored list would show only the last question.
    /// </summary>
    IEnumerable<PROWLER> AskOften(string subject, string difficulty) => Enumerable.Range(0, Questions).Select(_ =>
    {
        prowler.set_new_question(Question(subject, difficulty));
        return prowler;
    });

    [Theory]
    [InlineData(false, 4.5, 4.75)]
    [InlineData(true, 1.5, 2.25)]
    public void It_takes_its_time_within_the_rounds_patience(bool isFinal, float longestToAnswer, float longestAfterUnsure)
    {
        if (isFinal)
            prowler.set_in_final_prowle_mode();

        foreach (var asked in AskOften("ART", "0.9"))
        {
            // Whoever knows the answer neither hesitates nor passes, and passing exists only in
            // the final.
            Assert.False(asked.knows_the_answer && (asked.unsure || asked.should_pass));
            Assert.False(asked.should_pass && !isFinal);

            if (asked.unsure)
            {
                Assert.InRange(asked.num_seconds_before_unsure_action, 0.75f, 1.25f);
                Assert.InRange(asked.num_seconds_after_unsure_action, 1.75f, longestAfterUnsure);
            }
            else
            {
                // Without the answer it must wait at least half a second; with it, it may answer
                // at once.
                Assert.InRange(asked.num_seconds_before_answer_action, asked.knows_the_answer ? 0 : 0.5f, longestToAnswer);
            }
        }
    }

    /// <summary>
    /// The difficulty always speaks against the decision, the easiest for a forced mistake and the
    /// hardest for a forced right answer. When both are set, the right one wins.
    /// </summary>
    [Theory]
    [InlineData(true, false, false)]
    [InlineData(false, true, true)]
    [InlineData(true, true, true)]
    public void A_round_can_decide_for_it(bool wrong, bool right, bool knows)
    {
        prowler.set_new_question(Question("ART", right ? "1" : "0"), wrong, right);
        Assert.Equal(knows, prowler.knows_the_answer);
    }

    [Fact]
    public void Questions_are_as_hard_as_the_designers_tables_say()
    {
        // A sequence starts over at its end: 1, 1, 2 and then 1 again.
        Assert.Equal([1, 1, 2, 1], Enumerable.Range(0, 4).Select(_ => prowler.get_individual_prowle_question_difficulty(INDIVIDUAL_PROWLE_OFFER_TYPE.LOW)));
        Assert.Equal(2, prowler.get_individual_prowle_question_difficulty(INDIVIDUAL_PROWLE_OFFER_TYPE.HIGH));

        // The position in the sequence is kept between calls, so it is reset before each one is
        // read from its start.
        prowler.reset_question_difficulty_sequence();
        Assert.Equal([1, 1], Enumerable.Range(0, 2).Select(_ => prowler.get_final_prowle_question_difficulty(is_prowler: false)));
        prowler.reset_question_difficulty_sequence();
        Assert.Equal([2, 3, 2], Enumerable.Range(0, 3).Select(_ => prowler.get_final_prowle_question_difficulty(is_prowler: true)));

        // Questions 1 to 6 take the first entry, 3, and from 7 on the second, 2, which also serves
        // far beyond the table.
        Assert.Equal([3, 3, 2, 2], new[] { 1, 6, 7, 30 }.Select(prowler.get_min_mistakes));
    }
}
