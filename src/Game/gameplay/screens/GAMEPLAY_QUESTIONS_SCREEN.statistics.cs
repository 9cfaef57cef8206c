namespace Kelvo.Game;

/// <remarks>What a round counts, for the player's document and for the reports of its start and end.</remarks>
public abstract partial class GAMEPLAY_QUESTIONS_SCREEN
{
    const string ROUND_START_EVENT = "roundStart";
    const string ROUND_END_EVENT = "roundEnd";

    protected int total_questions_asked;
    protected int total_correct_answers;
    protected int total_incorrect_answers;
    protected int total_passed_answers;

    // By category. They go on through all rounds of one game.
    protected readonly int[] num_questions_asked_to_player = new int[QUESTIONS_STYLE.NUM_QUESTION_CATEGORIES];
    protected readonly int[] num_player_correct_answers = new int[QUESTIONS_STYLE.NUM_QUESTION_CATEGORIES];

    double start_game_time;
    double end_game_time;

    // How long the player has thought about answers, by the clock that no setting slows down.
    double questions_start_time;
    double questions_total_time;

    public void log_round_start()
    {
        F2P_ANALYTICS_MANAGER.log_event(ROUND_START_EVENT, get_round_start_parameters());
        set_start_log_values();
    }

    /// <summary>From here on the round is measured.</summary>
    public void set_start_log_values()
    {
        start_game_time = World.Clock.UnscaledSeconds;
        total_questions_asked = total_correct_answers = total_incorrect_answers = total_passed_answers = 0;
        questions_total_time = 0;
        GAMEPLAY_DATA.headstarts_purchased.value = GAMEPLAY_DATA.total_gold_spent.value = 0;
        GAMEPLAY_DATA.player_won.value = false;
    }

    public void log_round_end() => log_round_end(get_round_end_parameters);

    public void log_round_end_quit() => log_round_end(get_round_end_quit_parameters);

    /// <summary>In whole seconds.</summary>
    public int get_total_game_time() => (int)(end_game_time - start_game_time);

    /// <summary>In whole seconds, from the moment in which the answers can be read.</summary>
    public virtual int get_avg_time_per_question() => total_questions_asked > 0 ? (int)(questions_total_time / total_questions_asked) : 0;

    // A round whose reports somebody else writes has none of its own.

    protected virtual Dictionary<string, object> get_round_start_parameters() => [];

    protected virtual Dictionary<string, object> get_round_end_parameters() => [];

    protected virtual Dictionary<string, object> get_round_end_quit_parameters() => [];

    protected void start_question_timer() => questions_start_time = World.Clock.UnscaledSeconds;

    /// <summary>The player has answered, or may no longer.</summary>
    protected void stop_question_time()
    {
        total_questions_asked++;
        questions_total_time += World.Clock.UnscaledSeconds - questions_start_time;
    }

    /// <summary>For the player's own figures, this round's report and the goals.</summary>
    /// <param name="answer_correct">Nothing if the player has let the question go.</param>
    protected void count_players_answer(bool? answer_correct)
    {
        var category = (int)QUESTIONS_STYLE.get_category_index(current_question);
        F2P_SAVE_MANAGER.get().user_data.count_answer(category, answer_correct == true);
        num_questions_asked_to_player[category]++;

        if (answer_correct is not { } is_correct)
        {
            total_passed_answers++;
            return;
        }

        if (!is_correct)
        {
            total_incorrect_answers++;
            return;
        }

        num_player_correct_answers[category]++;
        total_correct_answers++;
        ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH4_ANSWER_QUESTIONS_CORRECTLY).increment_progress();
    }

    void log_round_end(Func<Dictionary<string, object>> get_parameters)
    {
        end_game_time = World.Clock.UnscaledSeconds;
        F2P_ANALYTICS_MANAGER.log_event(ROUND_END_EVENT, get_parameters());
    }
}
