namespace Kelvo.Model.Content;

/// <summary>The questions that a new player gets first.</summary>
public class QUESTIONS_INFO_CONTENT : ContentObject
{
    public const string CONTENT_TYPE = "questions";
    public const string INFO_KEY = "questions.info";

    public string[] first_time_question_ids = [];
}

/// <summary>How often a prowler errs and how hard its questions are.</summary>
public class PROWLER_QUESTION_ODDS_CONTENT : ContentObject
{
    /// <summary>The rows of diff_levels.</summary>
    public enum DIFF_INDEX
    {
        XEASY,
        EASY,
        NORMAL,
        HARD,
        XHARD,
        DEFAULT = NORMAL,
    }

    public class DIFF_LEVEL
    {
        public List<int> prowler_min_mistakes = [];
        public List<int> difficulty_sequence = [];
    }

    public class DIFF_SEQUENCE
    {
        public List<int> difficulty_sequence = [];
    }

    /// <summary>Exponent by how strong the prowler is in the question's category.</summary>
    public List<float> category_level_power_curve = [0, 1, 2, 4];

    /// <summary>Added to the prowler's chance in the final round, by the player's steps.</summary>
    public List<float> final_prowle_modifier =
    [
        -0.03f, -0.03f, -0.03f, -0.03f, -0.03f, -0.03f, -0.03f, -0.03f, -0.03f, -0.03f, -0.03f, -0.02f, -0.01f, 0, 0,
        0.01f, 0.02f, 0.03f, 0.04f, 0.05f, 0.06f, 0.07f, 0.08f, 0.09f, 0.1f, 0.12f, 0.14f, 0.16f, 0.18f,
    ];

    public float final_prowle_last_sprint_success_probability = 0.9f;
    public float min_question_difficulty_prowler_can_get_wrong = 0.5f;
    public int max_wrong_streak = 3;

    /// <summary>The player's steps that the first entry of prowler_min_mistakes stands for.</summary>
    public int prowler_table_starting_min_player_steps = 6;

    public List<DIFF_LEVEL> diff_levels = [];

    /// <summary>One row for each INDIVIDUAL_PROWLE_OFFER_TYPE.</summary>
    public List<DIFF_SEQUENCE> difficulty_by_offer_type = [];
}

/// <summary>How a mode's difficulty follows the player's recent results.</summary>
public class DIFFICULTY_ADJUSTMENT_CONTENT : ContentObject
{
    public float target_win_rate_fraction = 0.8f;
    public int num_games_in_recent_history = 40;
    public int num_games_between_difficulty_adjustment = 1;
    public int num_games_before_first_adjustment = 1;
    public float target_win_rate_tolerance = 0.025f;
    public float difficulty_change_per_adjustment = 1;
    public float default_difficulty = 2;
}
