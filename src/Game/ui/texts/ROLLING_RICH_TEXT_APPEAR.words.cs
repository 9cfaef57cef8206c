namespace Kelvo.Game;

// Which word the text may have come to: by a clock, or by the voice that reads it out.
public partial class ROLLING_RICH_TEXT_APPEAR
{
    const float TIME_OUT_FOR_TTS = 1.5f;

    bool is_following_speech;
    float time_since_last_word;

    /// <summary>Set where the device's voice says which word it has come to; elsewhere spoken texts roll in at once.</summary>
    public static readonly SHARED<bool> has_range_callback = new();

    public void next_word()
    {
        if (current_word >= last_word)
            return;

        current_word++;
        time_since_last_word = 0;
    }

    /// <summary>The voice has come to the next word, so everything before it is there at once.</summary>
    public void reveal_text_next_word()
    {
        if (!is_following_speech || current_word >= last_word)
            return;

        next_word();
        reveal_text_range(m_TextComponent.Words[current_word].First);
    }

    /// <summary>Everything before that letter is there at once.</summary>
    public void reveal_text_range(int start)
    {
        for (; current_character < Math.Min(start, character_count); current_character++)
            m_TextComponent.SetCharacterColour(current_character, m_TextComponent.GetCharacterColour(current_character).WithAlpha(byte.MaxValue));
    }

    /// <summary>The rest rolls in without waiting for the voice.</summary>
    public void force_normal_tickering()
    {
        is_following_speech = false;
        current_word = last_word;
    }

    void start_following_speech(bool is_spoken)
    {
        is_following_speech = is_spoken;
        time_since_last_word = 0;
    }

    void follow_speech()
    {
        if (!is_following_speech)
            return;

        time_since_last_word += World.Clock.FrameSeconds;
        if (!has_range_callback.value || time_since_last_word > TIME_OUT_FOR_TTS)
            force_normal_tickering();
    }

    void schedule_next_word()
    {
        if (current_word < last_word)
            CallLater(next_word_auto_invoke, WORD_DELAY * m_TextComponent.Words[current_word].Length);
    }

    void next_word_auto_invoke()
    {
        next_word();
        schedule_next_word();
    }
}
