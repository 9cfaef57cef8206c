namespace Kelvo.Game;

/// <summary>
/// How long the opponent of a head-to-head takes for a question. It reads like anybody, thinks, and no longer lets a player wait
/// who has answered.
/// </summary>
public sealed class PROWLER_THINKING(PROWLER prowler)
{
    const float SECONDS_BEFORE_GLANCE = 1.2f;
    const float SECONDS_BETWEEN_GLANCES = 3;

    const float PROWLER_SAFETY_ANSWER_MIN_NUM_SECONDS = 1;
    const float PROWLER_SAFETY_ANSWER_MAX_NUM_SECONDS = 4.9f;
    const float PROWLER_FIRST_QUESTION_OF_FIRST_PROWLE_ANSWER_TIME = 10;

    // What it still has to do, one after the other.
    float prowler_reading_question_seconds;
    float prowler_reading_answers_seconds;
    float prowler_answer_select_num_seconds;
    float thinking_seconds;

    /// <summary>It has seen that the player is done.</summary>
    bool hurries;

    static PROWLE_PACE pace => PROWLE_PACE.current;

    // Who plays fast doesn't wait for somebody who reads.
    bool is_reading(bool player_is_done) =>
        (prowler_reading_question_seconds > 0 || prowler_reading_answers_seconds > 0) && !(player_is_done && INDIVIDUAL_PROWLE.fast_mode_enabled);

    /// <param name="has_all_the_time">Somebody who has never played is to be first.</param>
    public void begin(bool has_all_the_time)
    {
        var seconds = prowler.unsure
            ? prowler.num_seconds_before_unsure_action + prowler.num_seconds_after_unsure_action
            : prowler.num_seconds_before_answer_action;

        prowler_answer_select_num_seconds = has_all_the_time
            ? PROWLER_FIRST_QUESTION_OF_FIRST_PROWLE_ANSWER_TIME
            : Math.Clamp(seconds, PROWLER_SAFETY_ANSWER_MIN_NUM_SECONDS, PROWLER_SAFETY_ANSWER_MAX_NUM_SECONDS);
        thinking_seconds = 0;
        hurries = false;
    }

    public void read_question(string text) => prowler_reading_question_seconds = GAMEPLAY_QUESTIONS_SCREEN.seconds_to_read(text);

    public void read_answers(string text) => prowler_reading_answers_seconds = GAMEPLAY_QUESTIONS_SCREEN.seconds_to_read(text);

    /// <summary>To be called in each frame: it begins with the question, before there is anything to choose.</summary>
    public void read_on()
    {
        UTILITIES.timer_done(ref prowler_reading_question_seconds);
        UTILITIES.timer_done(ref prowler_reading_answers_seconds);
    }

    /// <summary>To be called in each frame until it has.</summary>
    public bool has_decided(bool player_is_done)
    {
        if (is_reading(player_is_done))
            return false;

        show_thoughts(player_is_done);

        if (player_is_done && !hurries)
        {
            hurries = true;
            prowler_answer_select_num_seconds = Math.Min(prowler_answer_select_num_seconds, pace.longest_prowlers_answer);
        }

        return UTILITIES.timer_done(ref prowler_answer_select_num_seconds);
    }

    // It looks round now and then, until it turns out that it doesn't know: at once when the player has been faster.
    void show_thoughts(bool player_is_done)
    {
        var looked_round = looks_round(thinking_seconds);
        thinking_seconds += ENGINE.world.Clock.FrameSeconds;

        if (prowler.unsure && (player_is_done || thinking_seconds >= prowler.num_seconds_before_unsure_action))
            prowler.set_unsure();
        else if (!looked_round && looks_round(thinking_seconds))
            prowler.set_extra_idle_action();
        else if (looked_round && !looks_round(thinking_seconds))
            prowler.set_idle_action(instantly: false);
    }

    static bool looks_round(float seconds) => seconds % SECONDS_BETWEEN_GLANCES > SECONDS_BEFORE_GLANCE;
}
