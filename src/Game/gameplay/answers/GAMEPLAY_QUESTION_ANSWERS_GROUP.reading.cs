using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <remarks>
/// Reading takes its time, before an answer and after a wrong one. Without that, who hammers a key would earn more than who
/// knows the answers.
/// </remarks>
public partial class GAMEPLAY_QUESTION_ANSWERS_GROUP
{
    /// <summary>First the player sees that it was wrong.</summary>
    const float SECONDS_BEFORE_LESSON = 0.8f;

    /// <summary>They go on one after the other until the next question comes.</summary>
    public Bulbs? waiting_bulbs;

    /// <summary>So long after its question has come, an answer can't be pressed yet.</summary>
    public float seconds_before_answers_open { get; set; }

    float seconds_left_to_read;
    bool answers_wait;

    // Nobody has to press twice: what was pressed while the answers came counts as soon as they can be pressed.
    bool can_choose_early;
    ANSWER_BUTTON? early_choice;
    float waiting_seconds;

    /// <summary>After a wrong answer the right one stays for the player to read, while something moves towards the next question.</summary>
    /// <param name="seconds">Until that comes.</param>
    public void teach_correct_answer(float seconds) =>
        CallLater(() => leave_only_correct_answer(seconds - SECONDS_BEFORE_LESSON), SECONDS_BEFORE_LESSON);

    void leave_only_correct_answer(float seconds)
    {
        var correct_button = get_correct_answer_button();
        for_all_buttons(button => button.play_lesson_anim(is_correct: button == correct_button));
        waiting_seconds = seconds;
        show_waiting_bulbs(true);
    }

    void begin_reading()
    {
        seconds_left_to_read = seconds_before_answers_open;
        answers_wait = false;
        forget_early_choice();
        show_waiting_bulbs(false);
    }

    void open_answers_when_read()
    {
        answers_wait = seconds_left_to_read > 0;

        if (!answers_wait)
            enable_all_answers();
    }

    void update_reading()
    {
        if (UTILITIES.timer_done(ref seconds_left_to_read) && answers_wait)
        {
            answers_wait = false;
            for_all_buttons(button => button.play_open_anim());
            enable_all_answers();
        }

        if (waiting_bulbs is { IsActiveAndEnabled: true })
            waiting_bulbs.Lit = Math.Min(1, waiting_bulbs.Lit + World.Clock.FrameSeconds / waiting_seconds);
    }

    void update_early_choice()
    {
        if (early_choice is { Enabled: true } choice)
        {
            forget_early_choice();
            choice.choose();
        }
        else if (World.Input.Pointer.State is { WentDown: true, IsHammered: false, Target: { } target }
            && Array.Find(answer_buttons, button => target.IsAtOrBelow(button.Node)) is { } pressed)
        {
            choose_early(pressed);
        }
    }

    void choose_early(ANSWER_BUTTON button)
    {
        if (!can_choose_early || button.Enabled)
            return;

        early_choice?.play_closed_anim();
        early_choice = button;
        button.play_open_anim();
    }

    void forget_early_choice()
    {
        can_choose_early = false;
        early_choice = null;
    }

    void show_waiting_bulbs(bool visible)
    {
        if (waiting_bulbs == null)
            return;

        waiting_bulbs.Lit = 0;
        waiting_bulbs.Node.SetActive(visible);
    }
}
