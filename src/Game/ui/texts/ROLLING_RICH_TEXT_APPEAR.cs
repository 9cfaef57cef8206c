using System.Collections;
using Kelvo.Engine.Text;
using SkiaSharp;

namespace Kelvo.Game;

public delegate void ROLLING_RICH_TEXT_APPEAR_FINISHED();

/// <summary>Lets the text of its label roll in, letter by letter with a soft edge, as somebody would say it.</summary>
public partial class ROLLING_RICH_TEXT_APPEAR : Component
{
    const float SLOWEST_STEP_SECONDS = .25f;
    const float FASTEST_STEP_SECONDS = .001f;

    public float FadeSpeed = 20;

    /// <summary>So many letters are on their way at once.</summary>
    public int RolloverCharacterSpread = 10;

    /// <summary>Multiplies the colour of a letter with each step of its way.</summary>
    public SKColor ColorTint = SKColors.White;

    /// <summary>Each word waits until the one before it has been said.</summary>
    public bool word_by_word;

    /// <summary>Seconds for each letter of a word, when nobody reads it out.</summary>
    public float WORD_DELAY = .1f;

    Label m_TextComponent = null!;
    Routine? reveal;
    Action? word_bubble_sfx_action;
    bool appearing;
    int current_word;
    int current_character;
    int first_fading_character;

    public static readonly SIGNAL<ROLLING_RICH_TEXT_APPEAR_FINISHED> question_appear_finished = new() { may_go_unheard = true };

    int character_count => m_TextComponent.CharacterCount;

    int last_word => Math.Max(GLOBAL.FIRST_INDEX, m_TextComponent.Words.Count - 1);

    float step_seconds => Math.Max(FASTEST_STEP_SECONDS, SLOWEST_STEP_SECONDS - FadeSpeed / 100);

    int alpha_step => Math.Max(1, byte.MaxValue / Math.Max(1, RolloverCharacterSpread));

    /// <param name="is_spoken">The device reads it out meanwhile.</param>
    /// <param name="word_callback">Called with the first letter, between words and with the last letter.</param>
    public void start_appearing(string new_text, bool is_spoken = false, Action? word_callback = null)
    {
        stop();
        m_TextComponent.Text = new_text;
        word_bubble_sfx_action = word_callback;
        start_following_speech(is_spoken);
        appearing = true;
        reveal = StartRoutine(appear());

        if (!is_spoken && word_by_word)
            schedule_next_word();
    }

    public void start_appearing_with_delay(string new_text, float delay_seconds, bool is_spoken = false)
    {
        stop();
        m_TextComponent.Text = "";
        CallLater(() => start_appearing(new_text, is_spoken), delay_seconds);
    }

    /// <summary>Nobody has to wait any longer.</summary>
    public void show_all()
    {
        stop();
        m_TextComponent.ResetCharacterColours();
    }

    /// <summary>What has not appeared yet stays hidden.</summary>
    public void pause_appearing() => appearing = false;

    protected override void OnCreated() => m_TextComponent = Node.Get<Label>()!;

    protected override void OnStarted()
    {
        if (reveal == null)
            hide_text();
    }

    // Nothing would go on with a text that is half there.
    protected override void OnDisabled()
    {
        if (appearing)
            show_all();
    }

    protected override void OnStep()
    {
        if (appearing)
            follow_speech();
    }

    void stop()
    {
        CancelCalls();
        StopRoutine(reveal);
        appearing = false;
    }

    IEnumerator appear()
    {
        hide_text();
        current_word = word_by_word ? GLOBAL.FIRST_INDEX : last_word;
        first_fading_character = GLOBAL.FIRST_INDEX;
        move_to(GLOBAL.FIRST_INDEX);

        while (appearing)
        {
            fade_characters();
            appearing = first_fading_character < character_count;

            // Behind the last letter there is one more place, so that its word is over too.
            if (current_character < (current_word == last_word ? character_count : m_TextComponent.Words[current_word].Last))
                move_to(current_character + 1);

            yield return new WaitSeconds(step_seconds);
        }

        question_appear_finished.raise?.Invoke();
    }

    void move_to(int character)
    {
        current_character = character;
        var is_between_words = character < character_count && m_TextComponent.ShownText[character] is ' ' or '\n';
        if (character == GLOBAL.FIRST_INDEX || character == character_count - 1 || is_between_words)
            word_bubble_sfx_action?.Invoke();
    }

    void fade_characters()
    {
        for (var i = first_fading_character; i <= current_character && i < character_count; i++)
        {
            var colour = m_TextComponent.GetCharacterColour(i);
            var alpha = Math.Min(colour.Alpha + alpha_step, byte.MaxValue);
            m_TextComponent.SetCharacterColour(i, tint(colour.WithAlpha((byte)alpha)));

            if (i == first_fading_character && alpha == byte.MaxValue)
                first_fading_character++;
        }
    }

    SKColor tint(SKColor colour)
    {
        static byte multiply(byte a, byte b) => (byte)(a * b / byte.MaxValue);
        return new SKColor(
            multiply(colour.Red, ColorTint.Red), multiply(colour.Green, ColorTint.Green),
            multiply(colour.Blue, ColorTint.Blue), multiply(colour.Alpha, ColorTint.Alpha));
    }

    void hide_text()
    {
        for (var i = 0; i < character_count; i++)
            m_TextComponent.SetCharacterColour(i, m_TextComponent.GetCharacterColour(i).WithAlpha(0));
    }
}
