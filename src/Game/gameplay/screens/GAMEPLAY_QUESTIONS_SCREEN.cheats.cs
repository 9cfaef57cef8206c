namespace Kelvo.Game;

public abstract partial class GAMEPLAY_QUESTIONS_SCREEN
{
    /// <summary>Developers put another question in the place of the one that is shown.</summary>
    void set_new_question(string[] new_question, int new_question_index)
    {
        current_question = new_question;
        gameplay_question_answers_group.set_question(new_question);
    }
}
