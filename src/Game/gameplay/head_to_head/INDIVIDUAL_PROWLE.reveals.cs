/*
 * Reveals the answers in steps that hand over through the clockwork and finished_state.
 * reveal_players_answer ends the held breath; a given answer is then settled in question_revealed,
 * a missing one at once. If the player was right, finished_state becomes PLAYER_MOVES and the
 * state FINISHED follows. If not, player_has_missed sends the search light to the opponent's
 * answer, and reveal_prowlers_answer leads either to PROWLER_MOVES and FINISHED, or to INVALID and
 * HIDING_QUESTION.
 */
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <remarks>Who was right: the player's answer first, and then, when the ladder knows of it, the opponent's.</remarks>
public partial class INDIVIDUAL_PROWLE
{
    const float DELAY_BEFORE_REVEALING_ANSWERS = 1;
    const float DELAY_BEFORE_EXPRESSION = 0.5f;

    /// <summary>The opponent needs so long to get over a wrong answer.</summary>
    const float DELAY_BEFORE_PROWLER_RECOVERS = 2.1f;
    /// <summary>
    /// Longer than DELAY_BEFORE_PROWLER_RECOVERS, 3 against 2.1, so at full length the opponent
    /// begins to recover before the question goes.
    /// </summary>
    const float DELAY_BEFORE_SHOWING_NEXT_QUESTION_PROWLER_WRONG = 3;

    /// <summary>Says beside the right answer why it has not counted for the player.</summary>
    public CANVAS_GROUP_BOX too_late_box = null!;

    /// <summary>
    /// Until set_distances is called, the opponent counts as endlessly far behind.
    /// </summary>
    TENSION tension = TENSION.of_head_to_head(int.MaxValue);
    bool player_is_about_to_win;
    bool prowler_is_about_to_win;

    /// <summary>Also while a question is being asked; without an answer it is not so.</summary>
    public bool player_was_right => player_answer_button == gameplay_question_answers_group.get_correct_answer_button();

    /// <summary>
    /// PROWLER_MOVES already means that the opponent was right, so the same button makes the player
    /// right as well.
    /// </summary>
    public bool get_contestant_and_prowler_answered_correctly() =>
        finished_state == FINISHED_STATE.PROWLER_MOVES && player_answer_button == prowler_answer_button;

    /// <summary>How it stands on the ladder, whenever somebody has moved there.</summary>
    /// <param name="prowler_steps">So many right answers, and the opponent has caught the player.</param>
    /// <param name="player_steps">So many, and the player is home.</param>
    public void set_distances(int prowler_steps, int player_steps)
    {
        // Tension depends on the opponent's steps alone. With 1 and 3, the opponent is about to
        // win and the player is not; the stage hears of it with the next question.
        tension = TENSION.of_head_to_head(prowler_steps);
        (prowler_is_about_to_win, player_is_about_to_win) = (prowler_steps == 1, player_steps == 1);
    }

    // Only the player's answer can still be seen, and nobody plays.
    void hold_breath()
    {
        // Has to be followed by breathe_on, which brings back the music, the light and the
        // buttons.
        SOUND_MANAGER.get().duck_music();
        stage.hold_breath();

        // Without an answer there is no button to spare, and all of them step aside.
        foreach (var button in gameplay_question_answers_group.answer_buttons.Where(button => button != player_answer_button))
            button.play_aside_anim();
    }

    void breathe_on()
    {
        SOUND_MANAGER.get().unduck_music();
        // Still the light of this question, since question_number rises only when the next one is
        // shown.
        background?.set_house_light(house_light);
        stage.breathe_on();
        gameplay_question_answers_group.for_all_buttons(button => button.play_plain_anim());
    }

    void reveal_players_answer()
    {
        breathe_on();

        if (player_answer_button != null)
        {
            gameplay_question_answers_group.reveal_answer_button(player_answer_button);
            return;
        }

        // Null stands for no answer at all, as distinct from false for a wrong one.
        count_players_answer(null);
        gameplay_question_answers_group.reveal_correct_answer();
        too_late_box.appear();
        player_has_missed();
    }

    protected override void question_revealed(QUESTION_ANSWERS_GROUP sender, bool answer_correct)
    {
        // Another group of answers must not count for this round.
        if (sender != gameplay_question_answers_group)
            return;

        count_players_answer(answer_correct);

        if (!answer_correct)
        {
            player.set_sad_action();
            player_answer_button!.mark_player(player.get_face(EXPRESSION_FADER.EXPRESSION_TYPE.SAD));
            player_has_missed();
            return;
        }

        finished_state = FINISHED_STATE.PLAYER_MOVES;
        play_sfx_of_answer(is_right: true);
        stage.player_light.flare();
        player.set_happy_action(should_disable_auto_idle: true);
        player_answer_button!.mark_player(player.get_face(EXPRESSION_FADER.EXPRESSION_TYPE.HAPPY));
        clockwork.make_a_pause(STATE.FINISHED, pace.before_ladder);
    }

    void player_has_missed()
    {
        play_sfx_of_answer(is_right: false);
        stage.player_light.go_out();
        // Wrong and missing answers meet here: either way the opponent's answer decides how it
        // goes on.
        look_for_prowlers_answer(pace.before_prowlers_answer);

        // Starts before it is known whether the opponent was right. prowler_was_wrong goes back to
        // the usual theme, and gloat changes to that of the winner.
        if (prowler_is_about_to_win)
            SOUND_MANAGER.get().play_music(MUSIC_ID.INDIVIDUAL_PROWLE_PROWLER_CAN_CATCH);
    }

    void look_for_prowlers_answer(float seconds)
    {
        // Light and pause share the shortened time, so that the search ends as the state changes.
        // While skipping, 2 seconds become 0.3; otherwise the cap is infinite and changes nothing.
        seconds = Math.Min(seconds, clockwork.longest_wait);
        // The opponent must have chosen by now, as its button is where the search ends.
        stage.search_light.search(
            [.. gameplay_question_answers_group.answer_buttons.Select(button => button.Node)], prowler_answer_button!.Node, seconds);
        clockwork.make_a_pause(STATE.REVEALING_PROWLER_ANSWER, seconds);
    }

    void reveal_prowlers_answer()
    {
        var is_right = prowler_answer_button == gameplay_question_answers_group.get_correct_answer_button();
        var face = is_right ? EXPRESSION_FADER.EXPRESSION_TYPE.HAPPY : EXPRESSION_FADER.EXPRESSION_TYPE.SAD;
        // When both chose the same button, the mark has to share it with the player's. A player
        // without an answer has no button, so this is false then.
        prowler_answer_button!.mark_prowler(prowler.get_face(face), prowler.get_light(), is_beside_player: player_answer_button == prowler_answer_button);
        stage.search_light.switch_off();
        play_sfx_of_answer(is_right);

        if (is_right)
            prowler_was_right();
        else
            prowler_was_wrong();
    }

    void prowler_was_right()
    {
        finished_state = FINISHED_STATE.PROWLER_MOVES;
        stage.prowler_light.flare();
        clockwork.do_later(DELAY_BEFORE_EXPRESSION, gloat);
        clockwork.make_a_pause(STATE.FINISHED, pace.before_ladder);
    }

    void gloat()
    {
        SOUND_MANAGER.get().play_sfx(SFX_ID.FC_RED_STEP_ADDED);

        // When both were right the opponent makes only a small gesture, and the music of a win is
        // not considered.
        if (player_was_right)
        {
            prowler.set_extra_idle_action();
            return;
        }

        prowler.set_happy_action(should_disable_auto_idle: true);

        if (!prowler_is_about_to_win)
            return;

        SOUND_MANAGER.get().play_music(MUSIC_ID.PROWLER_WINS_THEME);
        player.set_sad_action(should_disable_auto_idle: true);
    }

    void prowler_was_wrong()
    {
        // Nobody moves on the ladder, so the round goes to HIDING_QUESTION instead of FINISHED.
        finished_state = FINISHED_STATE.INVALID;
        stage.prowler_light.go_out();
        SOUND_MANAGER.get().play_music(MUSIC_ID.INDIVIDUAL_PROWLE_THEME);
        clockwork.do_later(DELAY_BEFORE_EXPRESSION, () => prowler.set_sad_action(should_disable_auto_idle: true));
        clockwork.do_later(DELAY_BEFORE_PROWLER_RECOVERS, recover);
        clockwork.make_a_pause(STATE.HIDING_QUESTION, DELAY_BEFORE_SHOWING_NEXT_QUESTION_PROWLER_WRONG);

        // Only for a player without an answer: one who answered wrongly keeps the sad action from
        // question_revealed.
        if (player_answer_button == null)
            player.set_happy_action(should_disable_auto_idle: false);
    }

    void recover()
    {
        // Ends the sad action, which had switched off the automatic return to idling.
        prowler.set_idle_action(instantly: false);
        stage.prowler_light.creep_back();
    }

    static void play_sfx_of_answer(bool is_right) =>
        SOUND_MANAGER.get().play_sfx(is_right ? SFX_ID.CORRECT_ANSWER_SELECTED : SFX_ID.INCORRECT_ANSWER_SELECTED);
}
