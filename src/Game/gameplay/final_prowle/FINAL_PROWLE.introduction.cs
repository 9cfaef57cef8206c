/*
 * Bridges the player's turn and the prowler's turn. The clockwork first runs clear_stage, which
 * takes down what the player's turn has left up, then introduce_prowler, which hands the round to
 * the prowler and starts the titles. finish_introduction ends it, when its pause has run out or
 * when the skip button is pressed, and catches up on the reveal if prowler_is_revealed is still
 * false. From there the round goes to STARTING_PROWLER_TURN, by way of a tutorial popup if explain
 * returns true.
 */
using Kelvo.Engine.Animation;
using Kelvo.Engine.Controls;
using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;
using static Kelvo.Game.SOUND_STYLE;

namespace Kelvo.Game;

/// <remarks>The change of turns: the prowler steps out of the dark and hears how far it has to run.</remarks>
public partial class FINAL_PROWLE
{
    const string PLAYERS_PLACES_ANIM_NAME = "PlayersPlaces";
    const string PROWLERS_PLACES_ANIM_NAME = "ProwlersPlaces";
    const string JACKPOT_ANIM_NAME = "ShowJackpot";

    const string UNKNOWN_NAME = "?";

    /// <summary>The prowler has stepped out of the dark.</summary>
    bool prowler_is_revealed;

    public Animator animator = null!;
    public Label title_label = null!;
    public Label title_amount_label = null!;
    public Label prowler_name_label = null!;
    public Button skip_button = null!;

    /// <summary>Gone while the prowler is introduced.</summary>
    public CanvasGroup pause_button_canvas_group = null!;
    public TUTORIAL_POPUP tut37_final_prowle_part_2 = null!;

    // A remote control means the button that skips.
    public override void pause_button_pressed()
    {
        if (!UTILITIES.is_tv_version() || !skip_button.Node.IsActive)
            base.pause_button_pressed();
    }

    public void skip_button_pressed()
    {
        // Counts only while the end of the introduction is the next state. In the pause that
        // follows it STARTING_PROWLER_TURN is next, so a second press does not end it twice.
        if (clockwork.next_state == STATE.PROWLER_TURN_INTRO_FINISHED)
            finish_introduction();
    }

    // An answer of the last moment could be seen until now.
    void clear_stage()
    {
        if (gameplay_question_answers_group.is_question_shown)
            hide_question();

        streak.end();
        clock_box.disappear();
        fade_pause_button(GLOBAL.NO_ALPHA);
        player.hide_player_name_box();
        background?.stop_overlay_anims();
        background?.set_house_light(0);
    }

    void introduce_prowler()
    {
        // From here on the states that both turns share act for the prowler: wait_for_prowler lets
        // it answer, and show_new_question shows the tension.
        is_prowler_turn = true;
        reset_question_flags();
        reset_time_left();
        KELVO_QUESTION_MANAGER.get().final_prowle_prowler_turn_starts();
        prowler.set_in_final_prowle_mode();
        prowler.reset_question_difficulty_sequence();

        // The blue steps made so far are the distance. The run is built with this number, and the
        // title names the same one.
        var num_steps = final_prowle_bar.get_num_blue_steps();
        run = new PROWLER_RUN(prowler, final_prowle_so, num_steps);
        // Starts as true and is and-ed with knows_the_answer at each of its questions, so a single
        // one it does not know makes it false for the rest of the run.
        user_data.final_prowle_prowler_had_perfect_run_last_game = true;

        SOUND_MANAGER.get().play_music(MUSIC_ID.PROWLE_IS_ON_THEME);
        background?.set_house_light(0);
        // With more than one prowler in the collection the name stays a question mark until
        // reveal_prowler_during_flash writes the nickname.
        prowler_name_label.Text = PROWLER_COLLECTION_MANAGER.get().has_only_one ? prowler.nickname : UNKNOWN_NAME;
        final_prowle_bar.red_marker.show(prowler.get_face(EXPRESSION_FADER.EXPRESSION_TYPE.IDLE), prowler.get_light());

        // It says its answer when it likes, and nobody hurries with a question that was asked before.
        gameplay_question_answers_group.set_speed(GLOBAL.ANIMATOR_DEFAULT_SPEED);
        gameplay_question_answers_group.seconds_before_answers_open = 0;

        set_title(final_prowle_so.prowler_needs_localised_string, num_steps + get_suffix(num_steps));
        animator.Play(PROWLERS_PLACES_ANIM_NAME);
        animator.Play(final_prowle_so.show_prowler_turn_intro_title_anim_name);
        UTILITIES.show_object(skip_button);
    }

    [CalledByAnimation]
    public void count_steps() => final_prowle_bar.count_blue_steps();

    void reveal_prowler_during_flash()
    {
        prowler_is_revealed = true;
        background?.play_anim(BG.ANIMATION.OVERLAY_TRANSITION);
        prowler.set_id(prowler.prowler_id);
        prowler_name_label.Text = prowler.nickname;
        // Undoes the zero that clear_stage and introduce_prowler have set.
        background?.set_house_light(1);
        stage.light_up();
    }

    void prowler_revealed_end() => prowler.set_idle_action(instantly: true);

    void finish_introduction()
    {
        // Who skips it sees the flash now.
        if (!prowler_is_revealed)
            reveal_prowler_during_flash();

        UTILITIES.hide_object(skip_button);
        animator.Play(final_prowle_so.hide_prowler_turn_intro_title_anim_name);

        // With the popup up, the clockwork is parked in a state that has no action, and the
        // callback starts the turn. Without it, a short pause leads to the same state.
        if (explain(tut37_final_prowle_part_2, () => clockwork.set_state(STATE.STARTING_PROWLER_TURN)))
            clockwork.set_state(STATE.SHOWING_TUT37_FINAL_PROWLE_PART2);
        else
            clockwork.make_a_pause(STATE.STARTING_PROWLER_TURN, final_prowle_so.delay_before_starting_prowler_turn);
    }

    // A remote control has no use for it.
    void fade_pause_button(float alpha)
    {
        if (UTILITIES.is_tv_version())
            return;

        // Switches at once, before the fade has run, so a button that is still fading out no
        // longer takes a press.
        pause_button_canvas_group.CatchesPointer = alpha > GLOBAL.NO_ALPHA;
        StartRoutine(UTILITIES.fade_canvas_group(pause_button_canvas_group, alpha, CANVAS_GROUP_FADE_NUM_SECONDS));
    }

    void set_title(LocalisedText title, string amount) => (title_label.Text, title_amount_label.Text) = (title.Text, amount);
}
