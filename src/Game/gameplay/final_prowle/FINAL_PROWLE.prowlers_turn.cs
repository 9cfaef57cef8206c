using Kelvo.Engine.Animation;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Text;
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <remarks>The prowler steps out of the dark, hears how far it has to run, and runs.</remarks>
public partial class FINAL_PROWLE
{
    const string PLAYERS_PLACES_ANIM_NAME = "PlayersPlaces";
    const string PROWLERS_PLACES_ANIM_NAME = "ProwlersPlaces";

    /// <summary>With less on its clock, a wrong answer of the prowler is not worth stopping it.</summary>
    const float LEAST_SECONDS_FOR_REBOUND = 1;

    public Animator animator = null!;
    public Label title_label = null!;
    public Label title_amount_label = null!;
    public Button skip_button = null!;

    // On the prowler's desk.
    public Label prowler_name_label = null!;
    public Label steps_behind_label = null!;
    public TUTORIAL_POPUP tut37_final_prowle_part_2 = null!;

    float prowler_answer_select_num_seconds;

    bool is_about_to_be_caught => final_prowle_bar.get_num_steps_between() == 1;

    public void skip_button_pressed()
    {
        if (clockwork.next_state == STATE.PROWLER_TURN_INTRO_FINISHED)
            finish_introduction();
    }

    // An answer of the last moment could be seen until now.
    void clear_stage()
    {
        if (question_shown)
            hide_question();

        show_streak(0);
        clock_box.disappear();
        player.hide_player_name_box();
        background?.stop_overlay_anims();
        background?.set_house_light(0);
    }

    void introduce_prowler()
    {
        is_prowler_turn = true;
        reset_question_flags();
        reset_time_left();
        background?.set_house_light(0);
        KELVO_QUESTION_MANAGER.get().final_prowle_prowler_turn_starts();
        prepare_prowler();

        SOUND_MANAGER.get().play_music(MUSIC_ID.PROWLE_IS_ON_THEME);
        prowler_name_label.Text = prowler.nickname;
        final_prowle_bar.red_marker.show(prowler.get_face(EXPRESSION_FADER.EXPRESSION_TYPE.IDLE), prowler.get_light());
        gameplay_question_answers_group.seconds_before_answers_open = 0;
        set_title(final_prowle_so.prowler_needs_localised_string, final_prowle_bar.get_num_blue_steps() + get_suffix(final_prowle_bar.get_num_blue_steps()));
        animator.Play(PROWLERS_PLACES_ANIM_NAME);
        animator.Play(final_prowle_so.show_prowler_turn_intro_title_anim_name);
        UTILITIES.show_object(skip_button);
    }

    /// <summary>On the chord of its music.</summary>
    [CalledByAnimation]
    public void prowler_reveal_flash()
    {
        background?.play_anim(BG.ANIMATION.OVERLAY_TRANSITION);
        background?.set_house_light(1);
        stage.light_up();
    }

    [CalledByAnimation]
    public void count_steps() => final_prowle_bar.count_blue_steps();

    void finish_introduction()
    {
        UTILITIES.hide_object(skip_button);
        animator.Play(final_prowle_so.hide_prowler_turn_intro_title_anim_name);

        if (explain(tut37_final_prowle_part_2, () => clockwork.set_state(STATE.STARTING_PROWLER_TURN)))
            clockwork.set_state(STATE.SHOWING_TUT37_FINAL_PROWLE_PART2);
        else
            clockwork.make_a_pause(STATE.STARTING_PROWLER_TURN, final_prowle_so.delay_before_starting_prowler_turn);
    }

    void start_prowlers_turn()
    {
        clock_box.appear();
        player.show_player_name_box(immediately: false);
        show_steps_behind();
    }

    void show_prowler()
    {
        reset_question_flags();
        animator.Play(PROWLERS_PLACES_ANIM_NAME);
        prowler.set_default_texture();
        gameplay_question_answers_group.set_scene_state(get_gameplay_state(), new_prowler_turn: true);
        set_next_question(use_prowler_category: false);
    }

    void wait_for_prowler()
    {
        if (!is_prowler_turn)
            return;

        if (prowler.unsure && prowler_answer_select_num_seconds <= prowler.num_seconds_after_unsure_action)
            prowler.set_unsure();

        if (UTILITIES.timer_done(ref prowler_answer_select_num_seconds))
            prowler_answer_selected();
    }

    void prowler_answer_selected()
    {
        prowler.set_answer_action();
        gameplay_question_answers_group.set_prowler_answer(choose_prowlers_answer());
        gameplay_question_answers_group.select_prowler_answer();
        SOUND_MANAGER.get().play_sfx(SFX_ID.ANSWER_SELECTED);

        if (is_about_to_be_caught)
            stage.hold_breath();

        clockwork.make_a_pause(STATE.PROWLER_TURN_REVEAL_ANSWER, final_prowle_so.prowler_answer_suspense_num_seconds);
    }

    void prowlers_answer_revealed(bool answer_correct)
    {
        Vantrel_TTS_Singleton.StopSpeech();
        stage.breathe_on();
        SOUND_MANAGER.get().play_sfx(answer_correct ? SFX_ID.CORRECT_ANSWER_SELECTED : SFX_ID.INCORRECT_ANSWER_SELECTED);

        if (answer_correct)
        {
            let_prowler_step();
            return;
        }

        stage.prowler_light.go_out();
        prowler.set_sad_action(should_disable_auto_idle: true);

        if (time_left_seconds > LEAST_SECONDS_FOR_REBOUND)
            give_question_back();
        else
            clockwork.make_a_pause(STATE.HIDING_QUESTION, final_prowle_so.delay_for_incorrect_answer);
    }

    void let_prowler_step()
    {
        stage.prowler_light.flare();
        final_prowle_bar.add_red_step();
        show_steps_behind();

        if (prowler_has_won())
        {
            end_round();
            return;
        }

        prowler.set_happy_action(should_disable_auto_idle: false);
        clockwork.make_a_pause(STATE.HIDING_QUESTION, final_prowle_so.delay_for_correct_answer);
    }

    void give_question_back()
    {
        stop_clock();
        clockwork.make_a_pause(STATE.REBOUND_TO_PLAYERS_SHOW_ANSWERS, final_prowle_so.delay_for_incorrect_prowler_answer);
    }

    void show_steps_behind()
    {
        var num_steps = final_prowle_bar.get_num_steps_between();
        steps_behind_label.Text = string.Format(final_prowle_so.steps_behind_localised_string.Text, num_steps, get_suffix(num_steps));
        final_prowle_bar.show_danger(is_about_to_be_caught);
    }

    void show_tension()
    {
        var tension = TENSION.of_final(final_prowle_bar.get_num_steps_between());
        stage.set_tension(tension);
        stage.light_up();
        player.set_worried(tension.player_is_worried);
    }

    void set_title(LocalisedText title, string amount) => (title_label.Text, title_amount_label.Text) = (title.Text, amount);

    string get_suffix(int num_steps) =>
        num_steps == 1 ? final_prowle_so.prowler_needs_step_suffix : final_prowle_so.prowler_needs_steps_suffix;
}
