namespace Kelvo.Game;

/// <summary>
/// How the prowler runs after the player in the final round. It owes the player some mistakes, the more the further the player
/// has come, and shortly before the end it pulls itself together.
/// </summary>
/// <param name="num_player_steps">So many it has to make, less those that the player gives away.</param>
public sealed class PROWLER_RUN(PROWLER prowler, FINAL_PROWLE_SO final_prowle_so, int num_player_steps)
{
    /// <summary>Nobody believes that it errs in an easy question.</summary>
    const int DIFFICULTY_OF_FORCED_MISTAKES = 3;

    const float LEAST_SECONDS_PER_CHARACTER = 0.04f;

    readonly int min_mistakes = prowler.get_min_mistakes(num_player_steps);
    int num_questions;
    int mistakes_made;
    int mistakes_streak;
    bool should_err;
    float chance_of_forced_mistake;
    int difficulty;
    float prowler_answer_select_num_seconds;

    /// <summary>For developers: the question's number, mistakes made and owed, how likely it was to be one more, and how hard the question is.</summary>
    public string diagnostics => $"Q{num_questions} m/min:{mistakes_made}/{min_mistakes} fc:{chance_of_forced_mistake:P0} diff:{difficulty}";

    bool can_err_again => prowler.get_max_wrong_streaks_allowed() > mistakes_streak;

    /// <summary>Decides about the next question, and how hard that has to be.</summary>
    public int choose_difficulty(int num_steps_behind)
    {
        num_questions++;
        difficulty = prowler.get_final_prowle_question_difficulty(is_prowler: true);
        chance_of_forced_mistake = get_chance_of_forced_mistake(num_steps_behind);
        should_err = UTILITIES.get_random_bool(chance_of_forced_mistake);

        if (should_err && difficulty == 1)
            difficulty = DIFFICULTY_OF_FORCED_MISTAKES;

        return difficulty;
    }

    /// <returns>How many seconds it reads and thinks.</returns>
    public float hear_question(string[] question)
    {
        prowler.set_new_question(question, should_err, should_force_correct_answer: !can_err_again);

        var num_characters = question[(int)QUESTIONS_STYLE.COLUMN.TITLE].Length;
        var seconds = prowler.unsure
            ? prowler.num_seconds_before_unsure_action + prowler.num_seconds_after_unsure_action
            : prowler.num_seconds_before_answer_action;
        var reading_seconds = final_prowle_so.prowler_delay_per_character * num_characters;
        return prowler_answer_select_num_seconds = GAMEPLAY_DATA.get_current_difficulty_type() == GAMEPLAY_DATA.DIFFICULTY_TYPE.HARD
            ? seconds + reading_seconds * final_prowle_so.hard_mode_delay_per_character_factor
            : Math.Max(seconds + reading_seconds, LEAST_SECONDS_PER_CHARACTER * num_characters);
    }

    /// <summary>To be called in each frame until it has.</summary>
    public bool has_decided()
    {
        if (prowler.unsure && prowler_answer_select_num_seconds <= prowler.num_seconds_after_unsure_action)
            prowler.set_unsure();

        return UTILITIES.timer_done(ref prowler_answer_select_num_seconds);
    }

    public void count_answer(bool is_right)
    {
        mistakes_streak = is_right ? 0 : mistakes_streak + 1;
        mistakes_made += is_right ? 0 : 1;
    }

    /// <summary>When it would be too late otherwise, it hardly errs any more.</summary>
    public void sprint_if_needed(float seconds_left, int num_steps_behind)
    {
        if (prowler.last_sprint_in_final_prowle
            || seconds_left > final_prowle_so.prowler_last_sprint_num_seconds
            || seconds_left >= (num_steps_behind - 1) * final_prowle_so.prowler_last_sprint_seconds_per_step)
            return;

        prowler.set_last_sprint_in_final_prowle();

        if (KELVO_CHEAT_MANAGER.active != null)
            GLOBAL.INFO_PRINT("Prowler's sprinting!");
    }

    float get_chance_of_forced_mistake(int num_steps_behind) =>
        mistakes_made < min_mistakes && !prowler.last_sprint_in_final_prowle && can_err_again
            ? MathF.Sqrt(min_mistakes - mistakes_made) / num_steps_behind
            : 0;
}
