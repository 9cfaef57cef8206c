namespace Kelvo.Game;

/// <remarks>How hard the next question of a round is, and how often the prowler must err: the designers' tables.</remarks>
public partial class PROWLER
{
    const int DEFAULT_QUESTION_DIFFICULTY = 2;

    static readonly SHARED<PROWLER_QUESTION_ODDS_CONTENT> odds = new(() => new());

    int question_difficulty_index;
    int game_difficulty_index;

    public static bool prowler_question_odds_content_inited => prowler_question_odds_content_inited_now.value;
    static readonly SHARED<bool> prowler_question_odds_content_inited_now = new();

    /// <summary>For all prowlers.</summary>
    public static void init_prowler_question_odds_content(PROWLER_QUESTION_ODDS_CONTENT content) =>
        (odds.value, prowler_question_odds_content_inited_now.value) = (content, true);

    public float get_min_question_difficulty_prowler_can_get_wrong() => odds.value.min_question_difficulty_prowler_can_get_wrong;

    public int get_max_wrong_streaks_allowed() => odds.value.max_wrong_streak;

    public void set_final_prowle_game_difficulty(int new_game_difficulty) => game_difficulty_index = new_game_difficulty;

    /// <summary>Whoever goes over to other questions starts their sequence anew.</summary>
    public void reset_question_difficulty_sequence() => question_difficulty_index = 0;

    public int get_individual_prowle_question_difficulty(INDIVIDUAL_PROWLE_OFFER_TYPE chosen_offer_type) =>
        get_next_difficulty(odds.value.difficulty_by_offer_type.ElementAtOrDefault((int)chosen_offer_type)?.difficulty_sequence);

    /// <summary>The easier the player's questions, the harder the prowler's.</summary>
    public int get_final_prowle_question_difficulty(bool is_prowler) =>
        get_next_difficulty(get_diff_level(is_prowler ? odds.value.diff_levels.Count - 1 - game_difficulty_index : game_difficulty_index)?.difficulty_sequence);

    /// <summary>How often the prowler errs at least, by the steps that the player has made.</summary>
    public int get_min_mistakes(int player_steps) => get_diff_level(game_difficulty_index)?.prowler_min_mistakes is { Count: > 0 } mistakes
        ? mistakes[Math.Clamp(player_steps - odds.value.prowler_table_starting_min_player_steps, 0, mistakes.Count - 1)]
        : 0;

    static PROWLER_QUESTION_ODDS_CONTENT.DIFF_LEVEL? get_diff_level(int index) =>
        odds.value.diff_levels is { Count: > 0 } levels ? levels[Math.Clamp(index, 0, levels.Count - 1)] : null;

    int get_next_difficulty(List<int>? sequence) =>
        sequence is { Count: > 0 } ? sequence[question_difficulty_index++ % sequence.Count] : DEFAULT_QUESTION_DIFFICULTY;
}
