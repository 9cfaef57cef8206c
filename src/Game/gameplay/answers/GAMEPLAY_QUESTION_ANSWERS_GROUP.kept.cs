namespace Kelvo.Game;

/// <remarks>A head-to-head goes to its ladder and comes back to the same question.</remarks>
public partial class GAMEPLAY_QUESTION_ANSWERS_GROUP
{
    const int QUESTION_APPEAR_ANIM_INDEX = 0;

    /// <summary>Brings the question in without its own animation.</summary>
    public PLAY_SPECIFIC_ANIMS? question_play_specific_anim;

    readonly List<string> answers_animator_states = [];

    public void save_current_question_state() =>
        answers_animator_states.AddRange(answer_buttons.Select(button => button.get_current_animator_state()));

    public void restore_previous_question_state()
    {
        if (answers_animator_states.Count == 0)
            return;

        foreach (var (button, state) in answer_buttons.Zip(answers_animator_states))
            button.restore_animator_state(state);

        answers_animator_states.Clear();
        show_answers(anim_fraction: 1);
        Node.Get<PLAY_SPECIFIC_ANIMS>()?.play_anim(QUESTION_APPEAR_ANIM_INDEX, normalised_time: 1);
        question_play_specific_anim?.play_anim(QUESTION_APPEAR_ANIM_INDEX, normalised_time: 1);
    }
}
