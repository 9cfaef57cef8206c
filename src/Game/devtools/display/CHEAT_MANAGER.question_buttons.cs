/*
 * Draws a column of buttons at the right edge that step through the question bank, and puts the
 * chosen question on the screen. A press changes the index in QUESTION_MANAGER, then raises
 * set_new_question with a question and that index.
 */
using SkiaSharp;

namespace Kelvo.Game;

/// <remarks>Goes through the bank while a question is on the screen.</remarks>
public partial class CHEAT_MANAGER
{
    /// <summary>Where otherwise the objects are listed.</summary>
    protected virtual void cheat_show_all_questions_buttons()
    {
        // Counts separately from next_control_y, as this column is independent of the one at the
        // left.
        var question_cheat_button_y = FIRST_CONTROL_Y;
        show_question_button($"Q #{QUESTION_MANAGER.cheat_current_question_index}");

        if (show_question_button("Q +1"))
            go_to(QUESTION_MANAGER.cheat_go_to_next_question);

        if (show_question_button("Q -1"))
            go_to(QUESTION_MANAGER.cheat_go_to_previous_question);

        if (show_question_button("Q +100"))
            go_to(QUESTION_MANAGER.cheat_go_to_next_100_question);

        bool show_question_button(string text)
        {
            var screen = World.Screen.Canvas;
            // On a canvas of 1080 by 1920 a button is 270 by 120, so the four stand at 200, 330,
            // 460 and 590.
            var (width, height) = (screen.X / 4, screen.Y / 16);
            var place = SKRect.Create(screen.X - width - CONTROL_X, question_cheat_button_y, width, height);
            question_cheat_button_y += height + CONTROL_GAP;
            return display.controls.draw_button(place, text, off_colour);
        }
    }

    void go_to(Action change_index)
    {
        // The index has to move first, since it is passed on with the new question.
        change_index();
        cheat_set_new_question();
    }

    static void cheat_set_new_question()
    {
        var questions = KELVO_QUESTION_MANAGER.get();

        // With an empty bank the index still moves, but no question is announced.
        if (questions.has_questions)
            set_new_question.raise?.Invoke(questions.get_next_question(use_prowler_category: false), QUESTION_MANAGER.cheat_current_question_index);
    }
}
