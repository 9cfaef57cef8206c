/*
 * Takes the place of the system's speech: it offers two fixed voices, notes each request and
 * leaves the answer to the test's delegate. The queue is a concurrent one because requests are
 * added while the test polls it through WaitFor.
 */
using System.Collections.Concurrent;
using Kelvo.Engine.Sound;
using Kelvo.Engine.Speech;

namespace Kelvo.Tests.Sound;

/// <summary>Voices that speak as the test wants them to.</summary>
sealed class ScriptedVoices(Func<string, CancellationToken, Task<SoundClip?>> speak) : SystemSpeech
{
    readonly ConcurrentQueue<(string Text, string Voice, CancellationToken Stop)> spoken = new();

    /// <summary>
    /// Throws while nothing has been spoken, so wait first.
    /// </summary>
    public (string Text, string Voice, CancellationToken Stop) Last => spoken.Last();

    public int Count => spoken.Count;

    public override Task<IReadOnlyList<SystemVoice>> FindVoices() =>
        Task.FromResult<IReadOnlyList<SystemVoice>>([new("one", IsMale: false), new("two", IsMale: true)]);

    public override Task<SoundClip?> Speak(string text, SystemVoice voice, float speed, CancellationToken stop)
    {
        // Noted before the delegate runs, so a request counts even if the delegate throws or its
        // task never completes.
        spoken.Enqueue((text, voice.Id, stop));
        return speak(text, stop);
    }

    /// <summary>They do so on another thread than the game's.</summary>
    public void WaitFor(int texts) => Assert.True(WaitUntil(() => Count >= texts), $"{Count} texts were read, not {texts}");

    public void WaitFor(string text) => Assert.True(WaitUntil(() => spoken.Any(each => each.Text == text)), $"Not read: {text}");

    static bool WaitUntil(Func<bool> condition) => SpinWait.SpinUntil(condition, TimeSpan.FromMinutes(1));
}
