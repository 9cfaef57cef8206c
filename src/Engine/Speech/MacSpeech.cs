using System.Text;
using Kelvo.Engine.Hosts;
using Kelvo.Engine.Sound;

namespace Kelvo.Engine.Speech;

/// <summary>The voices of macOS.</summary>
sealed class MacSpeech : SystemSpeech
{
    const string Program = "say";

    /// <summary>The system has many more, among them bells and whispers. Which of these are there depends on its version.</summary>
    static readonly SystemVoice[] known =
    [
        new("Daniel", IsMale: true),
        new("Samantha", IsMale: false),
        new("Rishi", IsMale: true),
        new("Karen", IsMale: false),
        new("Alex", IsMale: true),
        new("Moira", IsMale: false),
    ];

    public override async Task<IReadOnlyList<SystemVoice>> FindVoices()
    {
        var list = Encoding.UTF8.GetString(await SystemProgram.Run(Program, ["-v", "?"], "", LongestWait));
        return [.. known.Where(voice => list.Split('\n').Any(line => line.StartsWith(voice.Id + " ", StringComparison.Ordinal))).Take(MostVoices)];
    }

    // It has to go back to the start of what it writes, so that must be a file.
    public override async Task<SoundClip?> Speak(string text, SystemVoice voice, float speed, CancellationToken stop)
    {
        var folder = Directory.CreateTempSubdirectory("speech-");
        try
        {
            var file = Path.Combine(folder.FullName, "spoken.wav");
            string[] arguments =
            [
                "-v", voice.Id, "-r", $"{(int)(WordsPerMinute * speed)}", "-o", file, "--file-format=WAVE", "--data-format=LEI16@22050", "-f", "-",
            ];
            await SystemProgram.Run(Program, arguments, text, LongestWait, stop);
            return WaveFile.Read(await File.ReadAllBytesAsync(file, stop));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
