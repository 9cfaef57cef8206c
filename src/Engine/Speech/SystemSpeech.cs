using Kelvo.Engine.Hosts;
using Kelvo.Engine.Sound;

namespace Kelvo.Engine.Speech;

/// <summary>One of the voices that the player's system brings along.</summary>
/// <param name="Id">What the system calls it.</param>
public sealed record SystemVoice(string Id, bool IsMale);

/// <summary>What the player's system has for reading texts aloud. All of it may fail or take its time: to be called beside the game.</summary>
public abstract class SystemSpeech
{
    protected const int MostVoices = 4;

    /// <summary>How fast most voices speak by themselves.</summary>
    protected const float WordsPerMinute = 175;

    /// <summary>So long may a system think about a text.</summary>
    protected static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(10);

    /// <summary>A few English ones, which the player can tell apart.</summary>
    public abstract Task<IReadOnlyList<SystemVoice>> FindVoices();

    /// <param name="speed">1 is how fast the voice speaks by itself.</param>
    /// <returns>What is to be played; none if the system has played it by now.</returns>
    public abstract Task<SoundClip?> Speak(string text, SystemVoice voice, float speed, CancellationToken stop);

    /// <summary>What this system has; none where the player would have to install something first.</summary>
    public static SystemSpeech? Find()
    {
        if (OperatingSystem.IsWindows())
            return new WindowsSpeech();
        if (OperatingSystem.IsMacOS())
            return new MacSpeech();
        if (SystemProgram.IsInstalled(EspeakSpeech.Program))
            return new EspeakSpeech();
        return SystemProgram.IsInstalled(DispatchedSpeech.Program) ? new DispatchedSpeech() : null;
    }
}
