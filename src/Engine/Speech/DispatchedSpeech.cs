using Kelvo.Engine.Hosts;
using Kelvo.Engine.Sound;

namespace Kelvo.Engine.Speech;

/// <summary>Linux systems where only a service may speak. It gives no samples, but plays them itself.</summary>
sealed class DispatchedSpeech : SystemSpeech
{
    public const string Program = "spd-say";

    static readonly TimeSpan longestText = TimeSpan.FromMinutes(1);

    /// <summary>Whoever stops one text must be done before the next one begins: it stops all that there are.</summary>
    readonly SemaphoreSlim turn = new(1);

    public override Task<IReadOnlyList<SystemVoice>> FindVoices() =>
        Task.FromResult<IReadOnlyList<SystemVoice>>([new("male1", IsMale: true), new("female1", IsMale: false)]);

    public override async Task<SoundClip?> Speak(string text, SystemVoice voice, float speed, CancellationToken stop)
    {
        // From -100 to 100, which is half and twice as fast.
        var rate = Math.Clamp((int)(MathF.Log2(speed) * 100), -100, 100);
        string[] arguments = ["--wait", "--pipe-mode", "--language", "en", "--voice-type", voice.Id, "--rate", $"{rate}"];
        await turn.WaitAsync(stop);
        try
        {
            // A line that begins with an exclamation mark could be taken for a command.
            await SystemProgram.Run(Program, arguments, $" {text.ReplaceLineEndings(" ")}\n", longestText, stop);
        }
        catch (OperationCanceledException)
        {
            // The service goes on without the program that asked for it.
            await SystemProgram.Run(Program, ["-C"], "", LongestWait);
        }
        finally
        {
            turn.Release();
        }

        return null;
    }
}
