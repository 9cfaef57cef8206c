using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Game;
using Kelvo.Model.Content;

namespace Kelvo.Benchmarks;

/// <summary>
/// How often players win the final round, by how much they know and by how hard it is to them. The prowler decides as in the
/// game, but nothing is shown and nobody buys anything.
/// </summary>
static class FinalBenchmarks
{
    const int Finals = 2000;
    const int HeadStarts = 3;

    /// <summary>The economy is made for figures that are this near.</summary>
    const double Tolerance = 4;

    /// <summary>An answer is shown, its question leaves, and the next one can be read.</summary>
    const float SecondsBetweenQuestions = 0.55f;

    /// <summary>Everybody knows a little more of the easy questions, and less of the hard ones.</summary>
    static readonly double[] morePerDifficulty = [.04, 0, -.07];

    /// <summary>What share of questions somebody knows, how many right answers that is in a minute, and the wins in 100 rounds from the easiest on.</summary>
    static readonly (double Share, double RightInMinute, double[] Wins)[] players =
    [
        (0.45, 5.2, [67, 45, 11, 1, 0]),
        (0.65, 8.5, [99, 94, 67, 25, 2]),
        (0.85, 13.4, [100, 100, 100, 97, 66]),
    ];

    public static void Run()
    {
        using var game = new OpenedGame();
        SingleScene.Open(game.World, SCENE_STYLE.CASH_BUILDER_PARENT_SCENE);
        game.StepUntil(() => PROWLER.prowler_question_odds_content_inited);

        var final = new PlayedOnPaper(game.World);
        foreach (var (share, rightInMinute, expected) in players)
        {
            var wins = expected.Select((_, difficulty) => 100.0 * Enumerable.Range(0, Finals).Count(_ => final.IsWon(difficulty, share, rightInMinute)) / Finals).ToArray();
            Measure.Within(
                $"Finals won by who knows {share:P0}, from the easiest on: {string.Join(", ", wins.Select(won => $"{won:F0}"))} of 100, meant are {string.Join(", ", expected)}; furthest away",
                wins.Zip(expected, (won, meant) => Math.Abs(won - meant)).Max(),
                Tolerance,
                "points");
        }
    }

    sealed class PlayedOnPaper(World world)
    {
        readonly FINAL_PROWLE_SO rules = world.Files.Read<FINAL_PROWLE_SO>("Data/Rounds/FinalProwle");
        readonly PROWLER prowler = new Node(world, "prowler").Add<PROWLER>();
        readonly List<string> prowlers = PROWLER_CONTENT_MANAGER.get().get_all_prowler_ids();
        readonly Random random = new(1);

        /// <summary>By how hard they are.</summary>
        readonly ILookup<int, string[]> questions = AssetFolder.OfProgram().AddressesIn("Questions", ".csv")
            .SelectMany(address => File.ReadLines(AssetFolder.OfProgram().Find(address, ".csv")!))
            .Select(line => QUESTION_DATA.parse_csv_line(line).ToArray())
            .Where(row => row[(int)QUESTIONS_STYLE.COLUMN.TITLE].Length <= QUESTIONS_STYLE.QUESTION_MAX_LENGTH)
            .ToLookup(row => (int)Math.Ceiling(QUESTIONS_STYLE.get_difficulty_fraction(row) * QUESTIONS_STYLE.QUESTION_MAX_DIFFICULTY_LEVEL));

        public bool IsWon(int difficulty, double share, double rightInMinute)
        {
            prowler.set_id(prowlers[random.Next(prowlers.Count)]);
            prowler.set_final_prowle_game_difficulty(difficulty);
            prowler.reset_question_difficulty_sequence();
            var steps = HeadStarts + CountRight(share, rightInMinute / share);
            prowler.set_in_final_prowle_mode();
            prowler.reset_question_difficulty_sequence();
            var run = new PROWLER_RUN(prowler, rules, steps);

            for (var seconds = (float)rules.final_prowle_num_seconds; seconds > 0; seconds -= SecondsBetweenQuestions)
            {
                run.sprint_if_needed(seconds, steps);
                var hardness = run.choose_difficulty(steps);
                var choices = questions[hardness].ToArray();
                seconds -= run.hear_question(choices[random.Next(choices.Length)]) + rules.prowler_answer_suspense_num_seconds;
                if (seconds <= 0)
                    return true;

                var isRight = prowler.knows_the_answer
                    || (!prowler.should_pass && !prowler.forcing_wrong_answer && random.Next(QUESTIONS_STYLE.NUM_ANSWERS) == 0);
                run.count_answer(isRight);
                if (isRight)
                {
                    if (--steps == 0)
                        return false;

                    seconds -= rules.delay_for_correct_answer;
                }
                else if (Knows(share, hardness))
                {
                    steps++;
                }
            }

            return true;
        }

        int CountRight(double share, double answers)
        {
            var asked = (int)answers + (random.NextDouble() < answers % 1 ? 1 : 0);
            return Enumerable.Range(0, asked).Count(_ => Knows(share, prowler.get_final_prowle_question_difficulty(is_prowler: false)));
        }

        bool Knows(double share, int hardness) => random.NextDouble() < share + morePerDifficulty[hardness - 1];
    }
}
