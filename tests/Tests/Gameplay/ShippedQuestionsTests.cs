/*
 * Holds the shipped question bank to its rules. The constructor loads the bank for each test, and
 * the tests then look at single questions, at repeated ones, at how evenly subjects and
 * difficulties are spread and at how many questions suit the short rounds. The last test builds a
 * world of its own and draws questions through KELVO_QUESTION_MANAGER as a new player would.
 * BandOf is shared by the checks of difficulty.
 */
using System.Text.RegularExpressions;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Game;
using static Kelvo.Model.Content.QUESTIONS_STYLE;

namespace Kelvo.Tests.Gameplay;

/// <summary>What its README promises of the bank that is shipped.</summary>
public partial class ShippedQuestionsTests : GameTest
{
    const int LongestAnswer = 26;

    /// <summary>
    /// Both ends belong to a band, and the gaps between bands are forbidden: 0.33 is in the first
    /// one, 0.4 is in none.
    /// </summary>
    static readonly (float Easiest, float Hardest)[] bands = [(0.05f, 0.33f), (0.5f, 0.66f), (0.7f, 0.95f)];

    readonly QUESTION_DATA bank = new();

    public ShippedQuestionsTests()
    {
        GameWorld.Make(Host, AssetFolder.OfProgram());
        bank.load_questions_file(QUESTION_DATABASE_DEFAULT_FILE_NAME);
    }

    [Fact]
    public void Every_question_keeps_the_rules_of_the_bank()
    {
        // Gathers the faults of single questions, the repeated ones and whatever the host logged
        // while loading, so one failed run lists them together.
        var faults = bank.questions.SelectMany(FaultsOf)
            .Concat(Repeated("id", question => question[(int)COLUMN.ID]))
            .Concat(Repeated("question", question => NoLetter().Replace(question[(int)COLUMN.TITLE], "").ToLowerInvariant()))
            .Concat(Host.Lines.Select(line => line.Message))
            .ToList();

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// Gives one line for each broken rule, so a question with two faults appears twice.
    /// </summary>
    static IEnumerable<string> FaultsOf(string[] question)
    {
        var answers = question[FIRST_ANSWER_INDEX..(LAST_ANSWER_INDEX + 1)];

        (string Fault, bool IsThere)[] possible =
        [
            ("id", !Id().IsMatch(question[(int)COLUMN.ID])),
            ("length", question[(int)COLUMN.TITLE].Length is 0 or > INDIVIDUAL_PROWLE_QUESTION_MAX_LENGTH),
            ("no question mark", !question[(int)COLUMN.TITLE].EndsWith('?')),
            ("answers", answers.Any(answer => answer.Length is 0 or > LongestAnswer)),
            ("an answer that is the key of another one", answers.Any(answer => AnswerKey().IsMatch(answer))),
            ("answers that are the same", answers.Distinct(StringComparer.OrdinalIgnoreCase).Count() < NUM_ANSWERS),
            ("difficulty", BandOf(question) < 0),
            ("subject", !Enum.TryParse<SUBJECTS>(question[QUESTION_CATEGORY_INDEX], out var subject) || subject == SUBJECTS.INVALID),
            ("region", question[(int)COLUMN.REGION] is not ("" or "UK" or "USA" or "AUS" or "ROW")),
            ("spaces", question.Any(text => text != text.Trim() || text.Contains("  "))),
        ];

        return possible.Where(fault => fault.IsThere).Select(fault => $"{fault.Fault}: {string.Join(',', question)}");
    }

    /// <summary>
    /// Reports a key once, however often it occurs.
    /// </summary>
    IEnumerable<string> Repeated(string what, Func<string[], string> key) =>
        bank.questions.GroupBy(key).Where(group => group.Count() > 1).Select(group => $"{what} repeated: {group.Key}");

    /// <summary>
    /// Returns the index of the band, or -1 when the difficulty falls into a gap or outside, which
    /// FaultsOf counts as a fault.
    /// </summary>
    static int BandOf(string[] question)
    {
        var fraction = get_difficulty_fraction(question);
        return Array.FindIndex(bands, band => fraction >= band.Easiest && fraction <= band.Hardest);
    }

    [Fact]
    public void All_subjects_have_as_much_to_ask_at_each_difficulty()
    {
        var sizes = bank.questions.GroupBy(question => (question[QUESTION_CATEGORY_INDEX], BandOf(question))).Select(group => group.Count()).ToList();

        // The number of groups matches only if no pair of subject and band is missing.
        Assert.Equal(NUM_QUESTION_SUBJECTS * bands.Length, sizes.Count);
        // The largest group may exceed the smallest by a fifth: with 50 in the smallest, 60 are
        // allowed.
        Assert.InRange(sizes.Max(), sizes.Min(), sizes.Min() * 1.2);
    }

    [Fact]
    public void Most_questions_suit_the_short_rounds_and_the_opponents_turn()
    {
        // The whole row is searched, because an answer can offer a choice as well as the question.
        var suitable = bank.questions.Count(question =>
            question[(int)COLUMN.TITLE].Length <= QUESTION_MAX_LENGTH && !OffersAChoice().IsMatch(string.Join('\n', question)));

        Assert.InRange(suitable / (double)bank.questions.Count, 0.8, 1);
    }

    [Fact]
    public void A_new_players_first_head_to_head_has_its_ten_easy_questions()
    {
        // The new folder holds no saved game, so the player counts as new.
        var folder = Directory.CreateTempSubdirectory("kelvo-questions-").FullName;
        using var world = GameWorld.Make(new HeadlessHost(folder), AssetFolder.OfProgram());
        using (new LocalBackend(world))
        {
            KELVO_SAVE_MANAGER.init();
            var questions = new KELVO_QUESTION_MANAGER { gameplay_state = GAMEPLAY_SCENE.GAMEPLAY_STATE.CASH_BUILDER };
            questions.init_before_game();

            world.MakeCurrent();
            var fetched = questions.set_first_prowle_questions();
            // The questions arrive while the world steps, so waiting without stepping would not
            // end.
            while (!fetched.IsCompleted)
                world.Step();

            // Draws fifty questions in the earlier round to show that the ten for the first
            // head-to-head are held back until their own round.
            var inTheCashBuilder = Enumerable.Range(0, 50).Select(_ => questions.get_next_question(false)[0]).ToList();
            questions.gameplay_state = GAMEPLAY_SCENE.GAMEPLAY_STATE.INDIVIDUAL_PROWLE;
            var first = Enumerable.Range(0, 10).Select(_ => questions.get_next_question(false)).ToList();

            // Compares the order too, not just which ids came.
            Assert.Equal(KELVO_QUESTION_MANAGER.FIRST_TIME_QUESTIONS, first.Select(question => question[0]));
            Assert.All(first, question => Assert.Equal(0, BandOf(question)));
            Assert.Empty(inTheCashBuilder.Intersect(KELVO_QUESTION_MANAGER.FIRST_TIME_QUESTIONS));
        }

        Directory.Delete(folder, recursive: true);
    }

    [GeneratedRegex(@"^ID\d{7}$")]
    private static partial Regex Id();

    /// <summary>
    /// Finds an answer such as "B" or "2", which could be taken for the label of an answer.
    /// </summary>
    [GeneratedRegex("^[a-c1-3]$", RegexOptions.IgnoreCase)]
    private static partial Regex AnswerKey();

    /// <summary>
    /// Drops spaces and punctuation, so two questions that differ in nothing else, apart from case,
    /// count as repeated.
    /// </summary>
    [GeneratedRegex(@"[^\w]")]
    private static partial Regex NoLetter();

    /// <summary>
    /// Matches inside words as well, so "among" also finds "amongst".
    /// </summary>
    [GeneratedRegex("which of|which is|which would|of these|among|correct", RegexOptions.IgnoreCase)]
    private static partial Regex OffersAChoice();
}
