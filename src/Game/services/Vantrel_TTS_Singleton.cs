using System.Text.RegularExpressions;

namespace Kelvo.Game;

public delegate void SPEECH_FINISHED_DELEGATE();

/// <summary>Reads texts aloud. It is off until the system has a voice for it.</summary>
public partial class Vantrel_TTS_Singleton : Component
{
    public const int MIN_SPEED = 0;
    public const int MAX_SPEED = 100;

    const float RATE_DIVISOR = 80;
    const float SLOWEST_RATE = .5f;

    /// <summary>The point of a number is read out.</summary>
    static readonly Regex ends_of_sentences = new(@"\?|\.(?!\d)");

    static readonly SHARED<Vantrel_TTS_Singleton?> instance = new();
    static readonly SHARED<bool> speechOn_now = new();
    static readonly SHARED<bool> voiceSet_now = new();
    static readonly SHARED<bool> speechIsFinished_now = new(() => true);

    OUR_TTS plug_in = null!;

    public static Vantrel_TTS_Singleton? Instance => instance.value;

    /// <summary>What is to be read out is heard.</summary>
    public static bool speechOn => speechOn_now.value;

    /// <summary>Somebody has chosen since the start of the game.</summary>
    public static bool voiceSet => voiceSet_now.value;

    /// <summary>Nobody speaks.</summary>
    public static bool speechIsFinished => speechIsFinished_now.value;

    public static readonly SIGNAL<SPEECH_FINISHED_DELEGATE> speechFinished = new() { may_go_unheard = true };

    /// <summary>Some voices pause too long at each comma.</summary>
    public static readonly SHARED<bool> removeCommas = new();

    public static void init()
    {
        if (Instance == null)
            instance.value = UTILITIES.create_kept_component<Vantrel_TTS_Singleton>();
    }

    /// <summary>What was being read before is cut off.</summary>
    public static void Speak(string phrase)
    {
        if (!speechOn || Instance == null)
            return;

        speechIsFinished_now.value = false;
        Instance.plug_in.speak(phrase.Replace('\n', ' '));
    }

    public static void StopSpeech()
    {
        if (speechOn)
            Instance?.plug_in.stop();
    }

    /// <summary>How fast, from <see cref="MIN_SPEED"/> to <see cref="MAX_SPEED"/>.</summary>
    public static void SetSpeed(int speed)
    {
        if (speechOn)
            Instance?.plug_in.setRate(speed / RATE_DIVISOR + SLOWEST_RATE);
    }

    /// <summary>The text as a voice reads it best.</summary>
    public static string strip_string_for_tts(string text)
    {
        text = ends_of_sentences.Replace(text, "");
        return removeCommas.value ? text.Replace(",", "") : text;
    }

    /// <summary>The system has voices. Without any, nobody calls this.</summary>
    public void SpeechInitialised()
    {
        GetVoiceNames();

        // A round that has begun meanwhile knows whether anything is to be read.
        if (!voiceSet)
            speechOn_now.value = true;
        SetSpeed((MIN_SPEED + MAX_SPEED) / 2);
    }

    /// <summary>A text has been read to its end, or was stopped. One that the next text cuts off says nothing.</summary>
    public void SpeechFinished()
    {
        speechIsFinished_now.value = true;
        speechFinished.raise?.Invoke();
    }

    protected override void OnCreated() => plug_in = Node.Add<OUR_TTS>();

    protected override void OnStarted() => plug_in.start(this);
}
