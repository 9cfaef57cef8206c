namespace Kelvo.Game;

/// <summary>How a round with questions begins and ends.</summary>
public abstract class GAMEPLAY_QUESTIONS_SCREEN_SO
{
    public float seconds_before_showing_boxes;
    public float seconds_before_showing_tut2;
    public float seconds_before_first_question;
    public float seconds_before_finished;
    public STABLE_ENUM<SOUND_STYLE.SFX_ID> boxes_appear_sfx;

    /// <summary>So long after its question has come, an answer can't be pressed yet.</summary>
    public float seconds_before_answers_open;
    public float delay_for_correct_answer;
    public float delay_for_incorrect_answer;
    public bool tts_speech_remove_commas;
}
