/*
 * Collects both answers to a question and closes it when both are in or the player's time is up.
 * answer_selected takes the player's choice, while wait_for_answers runs each frame in
 * WAITING_FOR_ANSWERS and lets the opponent choose. Whoever chooses first starts the countdown for
 * the other. Either way close_answers follows, then a pause, then hide_answered_boxes, which leads
 * on to the reveal.
 */
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <remarks>Both choose. As soon as one of them has, the other has five seconds.</remarks>
public partial class INDIVIDUAL_PROWLE
{
    const float TIMES_UP_NUM_SECONDS = 5;

    /// <summary>The opponent is never too late.</summary>
    const float MAX_SECONDS_LEFT_BEFORE_TIMEOUT_PROWLER_FORCED_TO_ANSWER = 0.1f;

    const float DELAY_BEFORE_HIDING_ANSWERED_BOXES = 1;

    // Signs that somebody has chosen, each on the desk of the one it speaks of.
    public CANVAS_GROUP_BOX player_answered_box = null!;
    public CANVAS_GROUP_BOX prowler_answered_box = null!;

    /// <summary>The player has not answered in time.</summary>
    public CANVAS_GROUP_BOX times_up_box = null!;
    public COUNTDOWN_CLOCK countdown = null!;

    /// <summary>
    /// Null while that side has not chosen. The pair decides who starts the countdown, whether it
    /// is seen and when the answers close.
    /// </summary>
    ANSWER_BUTTON? player_answer_button;
    ANSWER_BUTTON? prowler_answer_button;

    protected override void answer_selected(ANSWER_BUTTON sender)
    {
        base.answer_selected(sender);
        player_answer_button = sender;
        stop_question_time();
        sender.mark_player(player.get_face(EXPRESSION_FADER.EXPRESSION_TYPE.IDLE));
        // The digits are for the player only. If the opponent is still to choose, the countdown
        // below runs unseen, because is_seen is false without an opponent's button.
        countdown.hide();
        player_answered_box.appear_immediately(CANVAS_GROUP_BOX.CALLING_REASON.PLAYER);
        SOUND_MANAGER.get().play_sfx(SFX_ID.PLAYER_LOCKS_ANSWER);

        if (prowler_answer_button == null)
            start_countdown(BG.ANIMATION.OVERLAY_PLAYER_SWEEP);
    }

    void wait_for_answers()
    {
        // The opponent goes first, so an answer given in this frame can close the question before
        // the countdown is stepped.
        if (prowler_answer_button == null && prowler_should_answer())
            prowler_answer_selected(choose_prowler_answer());

        if (player_answer_button != null && prowler_answer_button != null)
            close_answers();
        else if (countdown.count_down(is_seen: prowler_answer_button != null))
            end_players_time();
    }

    /// <summary>
    /// seconds_left is 0 while no countdown runs, so the lower bound keeps the opponent from being
    /// forced then. With 0.08 seconds left it answers, whatever thinking says.
    /// </summary>
    bool prowler_should_answer() =>
        countdown.seconds_left is > 0 and < MAX_SECONDS_LEFT_BEFORE_TIMEOUT_PROWLER_FORCED_TO_ANSWER
        || thinking.has_decided(player_is_done: player_answer_button != null);

    ANSWER_BUTTON choose_prowler_answer() => prowler.knows_the_answer
        ? gameplay_question_answers_group.get_correct_answer_button()
        : gameplay_question_answers_group.get_random_answer_button(prowler.forcing_wrong_answer);

    void prowler_answer_selected(ANSWER_BUTTON answer_button)
    {
        prowler_answer_button = answer_button;
        prowler.set_answer_closed_action();
        prowler_answered_box.appear_immediately(CANVAS_GROUP_BOX.CALLING_REASON.PROWLER);
        SOUND_MANAGER.get().play_sfx(SFX_ID.PROWLER_LOCKS_ANSWER);

        // The player is already done, so there is nobody left to hurry.
        if (player_answer_button != null)
            return;

        player.set_worried(true);
        start_countdown(BG.ANIMATION.OVERLAY_PROWLER_SWEEP);
    }

    void start_countdown(BG.ANIMATION sweep)
    {
        countdown.start(TIMES_UP_NUM_SECONDS);
        background?.play_anim(sweep);
    }

    void end_players_time()
    {
        stop_question_time();
        Vantrel_TTS_Singleton.StopSpeech();
        times_up_box.appear_immediately(CANVAS_GROUP_BOX.CALLING_REASON.TIMES_UP);
        close_answers();
    }

    void close_answers()
    {
        background?.stop_overlay_anims();
        countdown.stop();
        gameplay_question_answers_group.disable_all_answers();
        let_skip();
        // Leaves the signs on show for a second before hide_answered_boxes takes them away.
        clockwork.make_a_pause(STATE.HIDING_ANSWERED_BOXES, DELAY_BEFORE_HIDING_ANSWERED_BOXES);
    }

    void hide_answered_boxes()
    {
        foreach (var box in new[] { player_answered_box, prowler_answered_box, times_up_box })
            box.disappear();

        background?.set_house_light(LIGHT_BEFORE_REVEAL);
        stage.cross_beams();
        clockwork.make_a_pause(STATE.WAIT_BEFORE_ANNOUNCING_ANSWER, pace.before_announcing_answer);
    }
}
