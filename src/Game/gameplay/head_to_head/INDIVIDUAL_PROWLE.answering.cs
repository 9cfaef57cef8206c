namespace Kelvo.Game;

/// <remarks>Both choose. As soon as one of them has, the other has five seconds.</remarks>
public partial class INDIVIDUAL_PROWLE
{
    const float TIMES_UP_NUM_SECONDS = 5;

    const float SECONDS_BEFORE_GLANCE = 1.2f;
    const float SECONDS_BETWEEN_GLANCES = 3;

    /// <summary>The opponent is never too late.</summary>
    const float MAX_SECONDS_LEFT_BEFORE_TIMEOUT_PROWLER_FORCED_TO_ANSWER = 0.1f;

    const float PROWLER_SAFETY_ANSWER_MIN_NUM_SECONDS = 1;
    const float PROWLER_SAFETY_ANSWER_MAX_NUM_SECONDS = 4.9f;
    const float PROWLER_FIRST_QUESTION_OF_FIRST_PROWLE_ANSWER_TIME = 10;

    // Signs that somebody has chosen, each on the desk of the one it speaks of.
    public CANVAS_GROUP_BOX player_answered_box = null!;
    public CANVAS_GROUP_BOX prowler_answered_box = null!;

    /// <summary>The player has not answered in time.</summary>
    public CANVAS_GROUP_BOX times_up_box = null!;
    public COUNTDOWN_CLOCK countdown = null!;

    ANSWER_BUTTON? player_answer_button;
    ANSWER_BUTTON? prowler_answer_button;
    float time_up_seconds;

    // What the opponent still has to do, one after the other.
    float prowler_reading_question_seconds;
    float prowler_reading_answers_seconds;
    float prowler_answer_select_num_seconds;
    float prowler_thinking_seconds;

    /// <summary>The opponent has seen that the player is done.</summary>
    bool prowler_hurries;

    protected override void answer_selected(ANSWER_BUTTON sender)
    {
        base.answer_selected(sender);
        player_answer_button = sender;
        stop_question_time();
        sender.mark_player(player.get_face(EXPRESSION_FADER.EXPRESSION_TYPE.IDLE));
        countdown.hide();
        player_answered_box.appear_immediately(CANVAS_GROUP_BOX.CALLING_REASON.PLAYER);
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.PLAYER_LOCKS_ANSWER);

        if (prowler_answer_button == null)
            start_countdown(BG.ANIMATION.OVERLAY_PLAYER_SWEEP);
    }

    void decide_prowlers_time()
    {
        var seconds = prowler.unsure
            ? prowler.num_seconds_before_unsure_action + prowler.num_seconds_after_unsure_action
            : prowler.num_seconds_before_answer_action;

        prowler_answer_select_num_seconds = playing_first_game && question_number == 0
            ? PROWLER_FIRST_QUESTION_OF_FIRST_PROWLE_ANSWER_TIME
            : Math.Clamp(seconds, PROWLER_SAFETY_ANSWER_MIN_NUM_SECONDS, PROWLER_SAFETY_ANSWER_MAX_NUM_SECONDS);
        prowler_thinking_seconds = 0;
        prowler_hurries = false;
    }

    void wait_for_answers()
    {
        if (prowler_answer_button == null && prowler_should_answer())
            prowler_answer_selected(choose_prowler_answer());

        if (player_answer_button != null && prowler_answer_button != null)
            close_answers();
        else if (UTILITIES.timer_done(ref time_up_seconds))
            end_players_time();
        else if (prowler_answer_button != null)
            countdown.show(time_up_seconds);
    }

    bool prowler_should_answer()
    {
        if (time_up_seconds is > 0 and < MAX_SECONDS_LEFT_BEFORE_TIMEOUT_PROWLER_FORCED_TO_ANSWER)
            return true;

        if (prowler_is_reading())
            return false;

        show_prowler_thinking();

        if (player_answer_button != null && !prowler_hurries)
        {
            prowler_hurries = true;
            prowler_answer_select_num_seconds = Math.Min(prowler_answer_select_num_seconds, pace.longest_prowlers_answer);
        }

        return UTILITIES.timer_done(ref prowler_answer_select_num_seconds);
    }

    // It looks round now and then, until it turns out that it doesn't know: at once when the player has been faster.
    void show_prowler_thinking()
    {
        var looked_round = looks_round(prowler_thinking_seconds);
        prowler_thinking_seconds += World.Clock.FrameSeconds;

        if (prowler.unsure && (player_answer_button != null || prowler_thinking_seconds >= prowler.num_seconds_before_unsure_action))
            prowler.set_unsure();
        else if (!looked_round && looks_round(prowler_thinking_seconds))
            prowler.set_extra_idle_action();
        else if (looked_round && !looks_round(prowler_thinking_seconds))
            prowler.set_idle_action(instantly: false);
    }

    static bool looks_round(float thinking_seconds) => thinking_seconds % SECONDS_BETWEEN_GLANCES > SECONDS_BEFORE_GLANCE;

    /// <summary>It begins with the question, before the answers are there.</summary>
    void update_prowlers_reading()
    {
        UTILITIES.timer_done(ref prowler_reading_question_seconds);
        UTILITIES.timer_done(ref prowler_reading_answers_seconds);
    }

    // Who plays fast doesn't wait for somebody who reads.
    bool prowler_is_reading() =>
        (prowler_reading_question_seconds > 0 || prowler_reading_answers_seconds > 0) && !(player_answer_button != null && fast_mode_enabled);

    ANSWER_BUTTON choose_prowler_answer() => prowler.knows_the_answer
        ? gameplay_question_answers_group.get_correct_answer_button()
        : gameplay_question_answers_group.get_random_answer_button(prowler.forcing_wrong_answer);

    void prowler_answer_selected(ANSWER_BUTTON answer_button)
    {
        prowler_answer_button = answer_button;
        prowler.set_answer_closed_action();
        prowler_answered_box.appear_immediately(CANVAS_GROUP_BOX.CALLING_REASON.PROWLER);
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.PROWLER_LOCKS_ANSWER);

        if (player_answer_button != null)
            return;

        player.set_worried(true);
        start_countdown(BG.ANIMATION.OVERLAY_PROWLER_SWEEP);
    }

    void start_countdown(BG.ANIMATION sweep)
    {
        time_up_seconds = TIMES_UP_NUM_SECONDS;
        background?.play_anim(sweep);
        SOUND_MANAGER.get().play_stoppable_sfx(SOUND_STYLE.SFX_ID.IC_COUNTDOWN);
    }

    void end_players_time()
    {
        stop_question_time();
        Vantrel_TTS_Singleton.StopSpeech();
        times_up_box.appear_immediately(CANVAS_GROUP_BOX.CALLING_REASON.TIMES_UP);
        close_answers();
        SOUND_MANAGER.get().play_sfx(SOUND_STYLE.SFX_ID.IC_COUNTDOWN_FINISHED);
    }
}
