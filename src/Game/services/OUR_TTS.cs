using Kelvo.Engine.Sound;
using Kelvo.Engine.Speech;

namespace Kelvo.Game;

/// <summary>
/// Reads one text at a time with the voices of the player's system, and tells its receiver how far it is. Whatever happens to
/// that system, each text ends.
/// </summary>
public class OUR_TTS : Component
{
    /// <summary>Above the music that has stepped back, and no louder than the effects.</summary>
    const float VOLUME = .4f;

    Vantrel_TTS_Singleton receiver = null!;
    SystemSpeech? speech;
    IReadOnlyList<SystemVoice> voices = [];
    int voice;
    float rate = 1;
    SoundSource source = null!;

    /// <summary>The text that is being read; none in between.</summary>
    CancellationTokenSource? text;
    bool is_heard;

    /// <summary>The receiver hears of it when there is a voice.</summary>
    public void start(Vantrel_TTS_Singleton speech_receiver)
    {
        receiver = speech_receiver;
        World.MainThread.Forget(find_voices());
    }

    public int getVoiceCount() => voices.Count;

    public string getVoiceName(int index) => voices[index].Id + (voices[index].IsMale ? "#male" : "#female");

    public void setVoice(int index) => voice = index;

    public void setRate(float new_rate) => rate = new_rate;

    /// <summary>What was being read is cut off, and nobody hears of its end.</summary>
    public void speak(string phrase)
    {
        cut_off();
        text = new CancellationTokenSource();
        World.MainThread.Forget(read(phrase, text));
    }

    public void stop()
    {
        if (text == null)
            return;

        cut_off();
        receiver.SpeechFinished();
    }

    protected override void OnCreated() => source = Node.Add<SoundSource>();

    protected override void OnStep()
    {
        if (is_heard && !source.IsPlaying)
            stop();
    }

    protected override void OnDestroyed() => cut_off();

    async Task find_voices()
    {
        try
        {
            speech = await Task.Run(World.Host.FindSpeech);
            voices = speech == null ? [] : await Task.Run(speech.FindVoices);
        }
        catch (Exception error)
        {
            GLOBAL.WARN_PRINT($"The voices of this system can't be used; nothing is read aloud: {error.Message}");
        }

        if (voices.Count > 0)
            receiver.SpeechInitialised();
    }

    async Task read(string phrase, CancellationTokenSource reading)
    {
        SoundClip? spoken = null;

        try
        {
            var (speaker, speed) = (voices[voice], rate);
            spoken = await Task.Run(() => speech!.Speak(phrase, speaker, speed, reading.Token));
        }
        catch (Exception error) when (!reading.IsCancellationRequested)
        {
            GLOBAL.WARN_PRINT($"A text is not read aloud: {error.Message}");
        }

        if (reading.IsCancellationRequested)
            return;

        if (spoken != null)
            source.PlayOnce(spoken, VOLUME);

        is_heard = true;
    }

    void cut_off()
    {
        text?.Cancel();
        text = null;
        is_heard = false;
        source.Stop();
    }
}
