namespace Kelvo.Game;

public delegate void QUESTION_PACK_DATA_LOG_QUESTION_REPEAT_DELEGATE(string question_id, int total_questions_asked);

/// <summary>
/// Chooses what suits the round: as hard as it asks for, short enough to be read in its time, for the player's region, and
/// of another category than the last few.
/// </summary>
public partial class KELVO_QUESTION_MANAGER : QUESTION_MANAGER
{
    // These ask for a choice among the answers, which an opponent that says its answer has not seen.
    static readonly string[] STRINGS_TO_EXCLUDE_IN_PROWLERS_FINAL_PROWLE =
        ["Which of", "Which is", "Which would", "of these", "among", "correct"];

    static readonly SHARED<KELVO_QUESTION_MANAGER> instance = new(() => new());

    /// <summary>How hard the next question shall be, from 1 to 3. Where a round doesn't say, chance decides.</summary>
    public int next_question_difficulty_level = QUESTIONS_STYLE.QUESTION_INVALID_DIFFICULTY_LEVEL;

    /// <summary>The round that is being played.</summary>
    public GAMEPLAY_SCENE.GAMEPLAY_STATE gameplay_state;

    string category_to_use = "";

    /// <summary>Raised when, for the first time on this device, a question comes again.</summary>
    public static readonly SIGNAL<QUESTION_PACK_DATA_LOG_QUESTION_REPEAT_DELEGATE> question_pack_data_log_question_repeat_delegate = new();

    protected override QUESTION_PACK_DATA question_pack => F2P_SAVE_MANAGER.get_app_data().standard_question_pack;

    protected override int num_last_categories_to_track => 15;

    public static KELVO_QUESTION_MANAGER get() => instance.value;

    // In the next frame: the player waits for the question, not for the file.
    protected override void save_question_pack() => ENGINE.world.MainThread.Post(F2P_SAVE_MANAGER.get().save);

    /// <summary>The subject of the questions that are asked for the opponent's category.</summary>
    public void set_category_to_use(string category_string) => category_to_use = BASE_UTILITIES.to_uppercase(category_string);

    public void final_prowle_prowler_turn_starts() => add_substrings_to_exclude(STRINGS_TO_EXCLUDE_IN_PROWLERS_FINAL_PROWLE);

    protected override string[] choose_next_question(bool use_prowler_category)
    {
        var question = (use_prowler_category ? null : take_first_prowle_question()) ?? find_question(use_prowler_category);
        select_question(question);
        return question;
    }

    string[] find_question(bool use_prowler_category)
    {
        var difficulty = take_difficulty_level();
        var region = QUESTIONS_STYLE.get_question_region(UTILITIES.get_region_string());

        foreach (var question_id in question_pack.question_ids_array)
        {
            if (question_data.find(question_id) is { } question
                && question_has_suitable_category(question, use_prowler_category)
                && question_difficulty_matches_difficulty(question, difficulty)
                && question_valid_for_region(question, region)
                && question_short_enough_for_section(question)
                && !question_will_be_used_in_first_prowle(question)
                && !question_must_be_excluded(question))
                return question;
        }

        GLOBAL.DEBUG_ERROR($"Couldn't find any question for difficulty {difficulty}, returning first question.");
        return question_data.questions[0];
    }

    int take_difficulty_level()
    {
        var difficulty = next_question_difficulty_level;
        next_question_difficulty_level = QUESTIONS_STYLE.QUESTION_INVALID_DIFFICULTY_LEVEL;

        return difficulty == QUESTIONS_STYLE.QUESTION_INVALID_DIFFICULTY_LEVEL
            ? QUESTIONS_STYLE.QUESTION_MIN_DIFFICULTY_LEVEL + BASE_UTILITIES.get_random_index(QUESTIONS_STYLE.QUESTION_MAX_DIFFICULTY_LEVEL)
            : Math.Clamp(difficulty, QUESTIONS_STYLE.QUESTION_MIN_DIFFICULTY_LEVEL, QUESTIONS_STYLE.QUESTION_MAX_DIFFICULTY_LEVEL);
    }

    bool question_has_suitable_category(string[] question, bool use_prowler_category)
    {
        var subject = question[QUESTIONS_STYLE.QUESTION_CATEGORY_INDEX];
        return use_prowler_category ? subject == category_to_use : !last_categories_used_contains(subject);
    }

    /// <summary>Each level is a third of the scale; what lies between two belongs to the easier one.</summary>
    static bool question_difficulty_matches_difficulty(string[] question, int difficulty)
    {
        var fraction = QUESTIONS_STYLE.get_difficulty_fraction(question);
        var minimum = (difficulty - 1) / (float)QUESTIONS_STYLE.QUESTION_MAX_DIFFICULTY_LEVEL;
        var maximum = difficulty / (float)QUESTIONS_STYLE.QUESTION_MAX_DIFFICULTY_LEVEL;
        return fraction <= maximum && (fraction > minimum || (difficulty == 1 && fraction == minimum));
    }

    static bool question_valid_for_region(string[] question, string player_region) =>
        question[(int)QUESTIONS_STYLE.COLUMN.REGION] is var region && (region == "" || region == player_region);

    bool question_short_enough_for_section(string[] question) =>
        question[(int)QUESTIONS_STYLE.COLUMN.TITLE].Length <= gameplay_state switch
        {
            GAMEPLAY_SCENE.GAMEPLAY_STATE.CASH_BUILDER or GAMEPLAY_SCENE.GAMEPLAY_STATE.FINAL_PROWLE => QUESTIONS_STYLE.QUESTION_MAX_LENGTH,
            GAMEPLAY_SCENE.GAMEPLAY_STATE.INDIVIDUAL_PROWLE => QUESTIONS_STYLE.INDIVIDUAL_PROWLE_QUESTION_MAX_LENGTH,
            _ => int.MaxValue,
        };

    void select_question(string[] question)
    {
        var question_id = question[(int)QUESTIONS_STYLE.COLUMN.ID];
        var category = QUESTIONS_STYLE.get_category_index(question);
        add_to_recent_categories(Enum.GetValues<QUESTIONS_STYLE.SUBJECTS>()
            .Where(subject => subject != QUESTIONS_STYLE.SUBJECTS.INVALID && QUESTIONS_STYLE.SUBJECT_CATEGORIES[(int)subject] == category)
            .Select(subject => subject.ToString()));

        var total_questions_asked = question_pack.total_questions_asked;
        if (question_pack.set_question_used(question_id))
            question_pack_data_log_question_repeat_delegate.raise?.Invoke(question_id, total_questions_asked);

        save_question_pack();
    }
}
