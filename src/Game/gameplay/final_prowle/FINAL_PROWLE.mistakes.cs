/*
 * Decides when the prowler is made to err, how long it takes and what it says. prepare_prowler
 * sets how many mistakes it owes, set_prowlers_next_question draws against the chance of a forced
 * one and hands the result to the prowler, and choose_prowlers_answer counts what came of it,
 * which feeds the next chance. Until prepare_prowler has run the minimum is 0 and no mistake is
 * forced.
 */
namespace Kelvo.Game;

/// <remarks>
/// How well the prowler runs. It owes the player some mistakes, the more the further the player has come, and shortly before the
/// end it pulls itself together.
/// </remarks>
public partial class FINAL_PROWLE
{
    /// <summary>Nobody believes that it errs in an easy question.</summary>
    const int DIFFICULTY_OF_FORCED_MISTAKES = 3;

    /// <summary>
    /// A floor under the thinking time: a question of 100 characters takes at least 4 seconds,
    /// however quick the prowler is.
    /// </summary>
    const float LEAST_SECONDS_PER_CHARACTER = 0.04f;

    int prowler_min_mistakes;
    int prowler_mistakes_made;
    int prowler_mistakes_streak;

    static USER_DATA user_data => F2P_SAVE_MANAGER.get().user_data;

    /// <summary>
    /// With 2 wrong answers allowed in a row this is false after the second, and the next question
    /// asks for a right answer. A right answer sets the streak back to 0.
    /// </summary>
    bool can_err_again => prowler.get_max_wrong_streaks_allowed() > prowler_mistakes_streak;

    void prepare_prowler()
    {
        prowler.set_in_final_prowle_mode();
        prowler.reset_question_difficulty_sequence();
        prowler_min_mistakes = prowler.get_min_mistakes(final_prowle_bar.get_num_blue_steps());
        user_data.final_prowle_prowler_had_perfect_run_last_game = true;
    }

    void set_prowlers_next_question()
    {
        var difficulty = prowler.get_final_prowle_question_difficulty(is_prowler: true);
        var should_err = UTILITIES.get_random_bool(get_chance_of_forced_mistake());

        // Only level 1 is raised, to 3. Any other level stays as it is, also when a mistake is
        // due.
        KELVO_QUESTION_MANAGER.get().next_question_difficulty_level = should_err && difficulty == 1 ? DIFFICULTY_OF_FORCED_MISTAKES : difficulty;
        base.set_next_question(use_prowler_category: false);
        prowler.set_new_question(current_question, should_err, should_force_correct_answer: !can_err_again);
        user_data.final_prowle_prowler_had_perfect_run_last_game &= prowler.knows_the_answer;
        gameplay_question_answers_group.set_prowler_answer("");
        prowler_answer_select_num_seconds = get_prowlers_seconds();
    }

    /// <summary>
    /// Owing 4 mistakes with 8 steps between gives sqrt(4) / 8 = 0.25, and with 2 steps between it
    /// is 1. The chance grows as the gap closes and shrinks with each mistake made.
    /// </summary>
    float get_chance_of_forced_mistake() =>
        prowler_mistakes_made < prowler_min_mistakes && !prowler.last_sprint_in_final_prowle && can_err_again
            ? MathF.Sqrt(prowler_min_mistakes - prowler_mistakes_made) / final_prowle_bar.get_num_steps_between()
            : 0;

    /// <summary>It reads and it thinks.</summary>
    float get_prowlers_seconds()
    {
        var seconds = prowler.unsure
            ? prowler.num_seconds_before_unsure_action + prowler.num_seconds_after_unsure_action
            : prowler.num_seconds_before_answer_action;
        var num_characters = gameplay_question_answers_group.question_label.Text.Length;
        return Math.Max(seconds + final_prowle_so.prowler_delay_per_character * num_characters, LEAST_SECONDS_PER_CHARACTER * num_characters);
    }

    /// <returns>What it says.</returns>
    string choose_prowlers_answer()
    {
        var right_answer = gameplay_question_answers_group.get_correct_answer_button().get_text();
        var answer = prowler.knows_the_answer ? right_answer
            : prowler.should_pass ? final_prowle_so.prowler_pass_answer_string
            : gameplay_question_answers_group.get_random_answer_button(prowler.forcing_wrong_answer).get_text();

        // Compares the texts, so a random button that happens to be right ends the streak, while a
        // pass counts as a mistake.
        if (answer == right_answer)
        {
            prowler_mistakes_streak = 0;
        }
        else
        {
            prowler_mistakes_made++;
            prowler_mistakes_streak++;
        }

        return answer;
    }

    void sprint_if_needed()
    {
        var num_steps = final_prowle_bar.get_num_steps_between();

        // With 6 steps between and 2 seconds per step, the time must be below (6 - 1) * 2 = 10
        // seconds, and within the first limit too. With 1 step the product is 0, so no sprint
        // starts while time is left.
        if (num_steps >= 1
            && time_left_seconds <= final_prowle_so.prowler_last_sprint_num_seconds
            && time_left_seconds < (num_steps - 1) * final_prowle_so.prowler_last_sprint_seconds_per_step)
            prowler.set_last_sprint_in_final_prowle();
    }
}
