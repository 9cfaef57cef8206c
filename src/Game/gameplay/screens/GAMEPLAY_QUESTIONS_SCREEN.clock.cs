using Kelvo.Engine.Drawing;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>The clock of a round that has one. It runs on behind the pause menu, or answers could be looked up meanwhile.</remarks>
public abstract partial class GAMEPLAY_QUESTIONS_SCREEN
{
    public Label? time_left_label;
    public ROUND_CLOCK? clock;

    /// <summary>Lies in front of the pause menu's dark, since the time goes on.</summary>
    public Canvas? clock_canvas;

    protected float time_left_seconds;

    /// <summary>It runs from the first question on.</summary>
    protected bool first_question_shown;

    bool in_last_seconds;

    /// <summary>A round without a clock has none.</summary>
    protected virtual int get_initial_num_seconds() => 0;

    protected bool time_expired() => time_left_seconds <= 0;

    protected void reset_time_left()
    {
        first_question_shown = false;
        time_left_seconds = get_initial_num_seconds();
        update_time_left_label();
    }

    /// <returns>The time has run out in this frame.</returns>
    protected bool update_time_left()
    {
        if (!first_question_shown || time_expired() || (CHEAT_MANAGER.cheats_enabled && QUESTION_MANAGER.cheat_all_questions.value))
            return false;

        time_left_seconds -= World.Clock.FrameSeconds;
        update_time_left_label();
        return time_expired();
    }

    /// <summary>The house light goes out for the last seconds. Clock and question stay lit.</summary>
    protected virtual void last_seconds_changed(bool are_running) => background?.set_house_light(are_running ? 0 : 1);

    protected override void pause_game_body() => lift_clock(true);

    protected override void resume_game_body() => lift_clock(false);

    /// <summary>A question that nobody has answered in time goes away.</summary>
    protected void time_up_hide_ui()
    {
        if (!question_shown || any_answer_selected)
            return;

        question_shown = false;
        gameplay_question_answers_group.disable_all_answers();
        gameplay_question_answers_group.hide_question(play_sfx: true);
        time_up_hide_ui_boxes();
    }

    protected virtual void time_up_hide_ui_boxes()
    {
    }

    protected string get_time_left_text() => get_time_text(time_left_seconds);

    /// <summary>A second that has begun counts: 59.01 is "1:00".</summary>
    public static string get_time_text(float time_seconds)
    {
        var seconds = Math.Max(0, (int)MathF.Ceiling(time_seconds));
        return $"{seconds / GLOBAL.SECONDS_PER_MINUTE}:{seconds % GLOBAL.SECONDS_PER_MINUTE:00}";
    }

    void update_time_left_label()
    {
        if (time_left_label != null)
            time_left_label.Text = get_time_left_text();

        clock?.show(time_left_seconds, get_initial_num_seconds());

        if (in_last_seconds != time_left_seconds is > 0 and <= ROUND_CLOCK.NUM_LAST_SECONDS)
            last_seconds_changed(in_last_seconds = !in_last_seconds);
    }

    void lift_clock(bool is_lifted)
    {
        if (clock_canvas != null)
            clock_canvas.OverridesSorting = is_lifted;
    }
}
