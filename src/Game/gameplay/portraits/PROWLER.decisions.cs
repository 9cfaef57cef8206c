using static Kelvo.Game.UTILITIES;

namespace Kelvo.Game;

/// <remarks>
/// What it decides when a question comes: whether it knows the answer, and how long it takes to show that. The round turns
/// the seconds into its own clock.
/// </remarks>
public partial class PROWLER
{
    const float IS_UNSURE_PROBABILITY = 0.5f;
    const float PASSES_PROBABILITY = 0.5f;

    const float MAX_SECONDS_TO_ANSWER = 1.5f;
    const float MIN_SECONDS_TO_GUESS = 0.5f;
    const float MIN_SECONDS_TO_BE_UNSURE = 0.75f;
    const float MAX_SECONDS_TO_BE_UNSURE = 1.25f;
    const float SECONDS_OF_UNSURE_FACE = 1;

    /// <summary>In a head-to-head it can take its time.</summary>
    const float INDIVIDUAL_PROWLE_MAX_SECONDS_MULTIPLIER = 3;

    bool can_look_unsure;

    public bool in_final_prowle { get; private set; }

    /// <summary>Time is short in the final round, so it pulls itself together.</summary>
    public bool last_sprint_in_final_prowle { get; private set; }

    public bool knows_the_answer { get; private set; }

    /// <summary>It lets the question go. Only in the final round.</summary>
    public bool should_pass { get; private set; }

    public bool forcing_wrong_answer { get; private set; }

    /// <summary>It looks unsure before it answers. Then the two times around that count, and else only the first one.</summary>
    public bool unsure { get; private set; }

    public float num_seconds_before_answer_action { get; private set; }
    public float num_seconds_before_unsure_action { get; private set; }
    public float num_seconds_after_unsure_action { get; private set; }

    public void set_in_final_prowle_mode() => (in_final_prowle, last_sprint_in_final_prowle) = (true, false);

    public void set_last_sprint_in_final_prowle() => last_sprint_in_final_prowle = true;

    /// <summary>Who forces both gets a right answer.</summary>
    public void set_new_question(string[] question, bool should_force_wrong_answer = false, bool should_force_correct_answer = false)
    {
        forcing_wrong_answer = should_force_wrong_answer;
        knows_the_answer = should_force_wrong_answer || should_force_correct_answer
            ? should_force_correct_answer
            : get_random_bool(get_chance_of_right_answer(question));

        obey_cheat();
        should_pass = !knows_the_answer && in_final_prowle && !last_sprint_in_final_prowle && get_random_bool(PASSES_PROBABILITY);
        unsure = !knows_the_answer && get_random_bool(IS_UNSURE_PROBABILITY);
        can_look_unsure = !should_pass || get_random_bool(0.5f);
        decide_times();
        describe_decision(question);
    }

    /// <summary>Once for each question, however often it is called.</summary>
    public override void set_unsure()
    {
        if (can_look_unsure)
            base.set_unsure();

        can_look_unsure = false;
    }

    /// <summary>It knows what its strength in the category lets it know, and else guesses one of the three answers.</summary>
    float get_chance_of_right_answer(string[] question)
    {
        var knows = get_success_probability(question);
        return knows + (1 - knows) / QUESTIONS_STYLE.NUM_ANSWERS;
    }

    float get_success_probability(string[] question)
    {
        if (last_sprint_in_final_prowle)
            return odds.value.final_prowle_last_sprint_success_probability;

        var difficulty = QUESTIONS_STYLE.get_difficulty_fraction(question);
        if (difficulty < odds.value.min_question_difficulty_prowler_can_get_wrong)
            return 1;

        var curve = odds.value.category_level_power_curve;
        var level = Math.Clamp(content.get_category_level(QUESTIONS_STYLE.get_category_index(question)), 1, curve.Count - 1);
        return 1 - MathF.Pow(difficulty, curve[level]);
    }

    void decide_times()
    {
        var patience = in_final_prowle ? 1 : INDIVIDUAL_PROWLE_MAX_SECONDS_MULTIPLIER;
        num_seconds_before_answer_action = num_seconds_before_unsure_action = num_seconds_after_unsure_action = 0;

        if (unsure)
        {
            num_seconds_before_unsure_action = get_random_in_range(MIN_SECONDS_TO_BE_UNSURE, MAX_SECONDS_TO_BE_UNSURE);
            num_seconds_after_unsure_action =
                get_random_in_range(MIN_SECONDS_TO_BE_UNSURE, MAX_SECONDS_TO_BE_UNSURE * patience) + SECONDS_OF_UNSURE_FACE;
        }
        else
        {
            num_seconds_before_answer_action =
                get_random_in_range(knows_the_answer ? 0 : MIN_SECONDS_TO_GUESS, MAX_SECONDS_TO_ANSWER * patience);
        }
    }
}
