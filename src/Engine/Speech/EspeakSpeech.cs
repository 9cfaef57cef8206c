using Kelvo.Engine.Hosts;
using Kelvo.Engine.Sound;

namespace Kelvo.Engine.Speech;

/// <summary>What most Linux systems have.</summary>
sealed class EspeakSpeech : SystemSpeech
{
    public const string Program = "espeak-ng";

    // "en" is British too. By its longer name, the program forgets that a woman is to speak.
    public override Task<IReadOnlyList<SystemVoice>> FindVoices() => Task.FromResult<IReadOnlyList<SystemVoice>>(
    [
        new("en-gb", IsMale: true),
        new("en+f3", IsMale: false),
        new("en-us", IsMale: true),
        new("en-us+f2", IsMale: false),
    ]);

    public override async Task<SoundClip?> Speak(string text, SystemVoice voice, float speed, CancellationToken stop)
    {
        string[] arguments = ["-v", voice.Id, "-s", $"{(int)(WordsPerMinute * speed)}", "--stdin", "--stdout"];
        return WaveFile.Read(await SystemProgram.Run(Program, arguments, text, LongestWait, stop));
    }
}
