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
    Task reading = Task.CompletedTask;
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
        World.MainThread.Forget(reading = read(phrase, text));
    }

    public void stop()
    {
        if (text == null)
            return;

        cut_off();
        receiver.SpeechFinished();
    }

    protected override void OnCreated()
    {
        source = Node.Add<SoundSource>();
        World.Application.BeforeLeaving(fall_silent);
    }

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

    async Task read(string phrase, CancellationTokenSource ended)
    {
        SoundClip? spoken = null;

        try
        {
            var (speaker, speed) = (voices[voice], rate);
            spoken = await Task.Run(() => speech!.Speak(phrase, speaker, speed, ended.Token));
        }
        catch (Exception error)
        {
            if (!ended.IsCancellationRequested)
                GLOBAL.WARN_PRINT($"A text is not read aloud: {error.Message}");
        }

        if (ended.IsCancellationRequested)
            return;

        if (spoken != null)
            source.PlayOnce(spoken, VOLUME);

        is_heard = true;
    }

    /// <summary>Some systems speak by themselves, and would go on when the game has been closed.</summary>
    Task fall_silent()
    {
        if (!World.Application.IsClosing)
            return Task.CompletedTask;

        cut_off();
        return reading;
    }

    void cut_off()
    {
        text?.Cancel();
        text = null;
        is_heard = false;
        source.Stop();
    }
}
