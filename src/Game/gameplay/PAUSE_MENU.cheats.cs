/*
 * Sets shared flags of the question manager and the gameplay screen, then leaves through
 * resume_button_pressed, so that the round goes on with them.
 */
namespace Kelvo.Game;

/// <remarks>For developers, who have some more buttons here. Each also closes the menu.</remarks>
public partial class PAUSE_MENU
{
    public Node cheat_buttons_group = null!;

    public void cheat_first_answer_pressed()
    {
        // Flips the flag, so a second press takes the cheat back.
        QUESTION_MANAGER.cheat_non_shuffled_answers.value = !QUESTION_MANAGER.cheat_non_shuffled_answers.value;
        resume_button_pressed();
    }

    public void cheat_all_questions_pressed()
    {
        QUESTION_MANAGER.cheat_all_questions.value = !QUESTION_MANAGER.cheat_all_questions.value;
        resume_button_pressed();
    }

    public void cheat_skip_section_pressed()
    {
        // Only raised here and not flipped, so pressing again does not take it back.
        GAMEPLAY_SCREEN.cheat_post_screen_finished.value = true;
        resume_button_pressed();
    }

    public void cheat_add_time_pressed()
    {
        GAMEPLAY_SCREEN.cheat_add_time.value = true;
        resume_button_pressed();
    }
}
