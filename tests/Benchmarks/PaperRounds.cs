using Kelvo.Engine;
using Kelvo.Game;
using Kelvo.Model.Cloud;

namespace Kelvo.Benchmarks;

/// <summary>
/// Plays rounds against the prowlers without any screen: with the game's questions, the prowlers' own decisions and the rules
/// of the ladder and of the chase. Only the clock of the final round is reckoned here.
/// </summary>
sealed class PaperRounds : IDisposable
{
    readonly OpenedRound opened = new();
    readonly UnsavedQuestions questions = new();
    readonly List<string> prowlers = PROWLER_CONTENT_MANAGER.get().get_all_prowler_ids();
    readonly FINAL_PROWLE_SO pace;
    readonly float secondsToLeave;
    readonly float secondsToCome;
    PROWLER prowler = null!;
    int rounds;

    /// <summary>The game counts each day's goals anew.</summary>
    public DateTimeOffset Now { set => opened.Now = value; }

    /// <summary>How many answers the player knew in the last round.</summary>
    public int RightAnswers { get; private set; }

    public int WrongAnswers { get; private set; }

    public PaperRounds()
    {
        pace = opened.UsePaceOfFinal();
        (secondsToLeave, secondsToCome) = MeasureWayToNextQuestion();
    }

    /// <param name="paysForPushBack">Asked whenever the prowler can be pushed back. Otherwise it never is.</param>
    public bool WinsHeadToHead(KnowingPlayer player, INDIVIDUAL_PROWLE_OFFER_TYPE offer, Func<bool>? paysForPushBack = null)
    {
        Begin(GAMEPLAY_SCENE.GAMEPLAY_STATE.INDIVIDUAL_PROWLE);
        var positions = new LADDER_POSITIONS();
        positions.put_contestant_on(offer switch
        {
            INDIVIDUAL_PROWLE_OFFER_TYPE.LOW => LADDER.LOW_OFFER_LADDER_STEP_INDEX,
            INDIVIDUAL_PROWLE_OFFER_TYPE.MEDIUM => LADDER.INITIAL_OFFER_LADDER_STEP_INDEX,
            _ => LADDER.HIGH_OFFER_LADDER_STEP_INDEX,
        });

        while (true)
        {
            var difficulty = prowler.get_individual_prowle_question_difficulty(offer);
            prowler.set_new_question(Ask(difficulty));

            var isRight = Answers(player, difficulty);
            if (isRight)
                positions.move_contestant();

            if (positions.contestant_is_home)
                return true;

            var prowlerIsRight = ProwlerIsRight();
            if (prowlerIsRight)
                positions.move_prowler();

            if (positions.contestant_is_caught)
                return false;

            var isClose = positions.prowler_is_on_ladder && positions.contestant_step_index - positions.prowler_step_index == 1;
            if (isClose && !isRight && prowlerIsRight && paysForPushBack?.Invoke() == true)
                positions.push_prowler_back();
        }
    }

    /// <inheritdoc cref="WinsHeadToHead"/>
    public bool WinsFinal(KnowingPlayer player, int headStarts, int gameDifficulty, Func<bool>? paysForPushBack = null)
    {
        Begin(GAMEPLAY_SCENE.GAMEPLAY_STATE.FINAL_PROWLE);
        prowler.set_final_prowle_game_difficulty(gameDifficulty);
        var steps = new FINAL_PROWLE_STEPS { num_blue_steps = headStarts };

        // The clock ends anywhere in a question.
        for (var time = UTILITIES.get_random_in_range(0, player.SecondsPerQuestion); time <= pace.final_prowle_num_seconds; time += player.SecondsPerQuestion)
            steps.num_blue_steps += Answers(player, prowler.get_final_prowle_question_difficulty(is_prowler: false)) ? 1 : 0;

        questions.final_prowle_prowler_turn_starts();
        prowler.set_in_final_prowle_mode();
        prowler.reset_question_difficulty_sequence();
        var run = new PROWLER_RUN(prowler, pace, steps.num_blue_steps);
        float timeLeft = pace.final_prowle_num_seconds;

        while (true)
        {
            run.sprint_if_needed(timeLeft, steps.num_steps_between);
            var difficulty = run.choose_difficulty(steps.num_steps_between);
            timeLeft -= run.hear_question(Ask(difficulty)) + pace.prowler_answer_suspense_num_seconds;
            run.sprint_if_needed(timeLeft, steps.num_steps_between);

            if (timeLeft <= 0)
                return true;

            var isRight = ProwlerIsRight();
            run.count_answer(isRight);

            if (isRight)
            {
                steps.num_red_steps++;
                timeLeft -= secondsToLeave;
            }
            else if (Answers(player, difficulty) || paysForPushBack?.Invoke() == true)
            {
                steps.push_prowler_back();
            }

            if (steps.prowler_has_won)
                return false;

            // After a mistake the clock has stood until now.
            timeLeft -= secondsToCome;
        }
    }

    public void Dispose() => opened.Dispose();

    /// <summary>Every prowler has its turn, and comes as if it had never played.</summary>
    void Begin(GAMEPLAY_SCENE.GAMEPLAY_STATE round)
    {
        RightAnswers = WrongAnswers = 0;
        questions.gameplay_state = round;
        questions.init_before_game();
        prowler = new Node(opened.World, "prowler").Add<PROWLER>();
        prowler.set_id(prowlers[rounds++ % prowlers.Count]);
    }

    string[] Ask(int difficulty)
    {
        questions.next_question_difficulty_level = difficulty;
        return questions.get_next_question(use_prowler_category: false);
    }

    bool Answers(KnowingPlayer player, int difficulty)
    {
        var isRight = player.Knows(difficulty);
        if (isRight)
            RightAnswers++;
        else
            WrongAnswers++;
        return isRight;
    }

    bool ProwlerIsRight() => prowler.knows_the_answer
        || (!prowler.should_pass && GAMEPLAY_QUESTION_ANSWERS_GROUP.guesses_right(prowler.forcing_wrong_answer));

    /// <summary>How long an answered question stays, and how long the next one takes to come, at the pace of the final round.</summary>
    (float ToLeave, float ToCome) MeasureWayToNextQuestion()
    {
        var (isShown, hasLeft, hasCome) = (false, false, false);
        QUESTION_ANSWERS_GROUP.question_answers_group_question_revealed.add((_, _) => isShown = true);
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_question_finished.add(() => hasLeft = true);
        GAMEPLAY_QUESTION_ANSWERS_GROUP.question_answers_group_question_appeared.add(() => hasCome = hasLeft);
        opened.StepUntil(() => opened.CanAnswer);
        opened.Questions.get_correct_answer_button().choose();
        opened.StepUntil(() => isShown);
        return ((float)opened.StepUntil(() => hasLeft), (float)opened.StepUntil(() => hasCome));
    }

    /// <summary>Thousands of rounds in a few seconds are nothing that a device has to remember.</summary>
    sealed class UnsavedQuestions : KELVO_QUESTION_MANAGER
    {
        protected override void save_question_pack()
        {
        }
    }
}
