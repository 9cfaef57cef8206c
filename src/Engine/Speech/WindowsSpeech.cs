using System.Reflection;
using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using Kelvo.Engine.Sound;

namespace Kelvo.Engine.Speech;

/// <summary>The voices of Windows, which are reached by name, so that the game needs no package for them.</summary>
[SupportedOSPlatform("windows")]
sealed class WindowsSpeech : SystemSpeech
{
    const int Rate = 22_050;

    /// <summary>One channel of 16 bits at that rate.</summary>
    const int Format = 22;

    /// <summary>The text is no markup.</summary>
    const int IsPlainText = 16;

    /// <summary>The system counts in steps, of which so many make a voice three times as fast.</summary>
    const float StepsToTriple = 10;

    /// <summary>British and American English, as the system asks for them.</summary>
    static readonly string[] languages = ["Language=809", "Language=409"];

    public override Task<IReadOnlyList<SystemVoice>> FindVoices() => Task.FromResult<IReadOnlyList<SystemVoice>>(
        [.. VoicesOf(Make("SAPI.SpVoice")).Select(Describe).OfType<SystemVoice>().Take(MostVoices)]);

    public override async Task<SoundClip?> Speak(string text, SystemVoice voice, float speed, CancellationToken stop) =>
        await Task.Run(() => Speak(text, voice, speed), stop).WaitAsync(LongestWait, stop);

    /// <summary>None for a voice that doesn't say whether it is a man's or a woman's.</summary>
    static SystemVoice? Describe(object voice)
    {
        try
        {
            return new SystemVoice((string)Get(voice, "Id"), IsMale: (string)Call(voice, "GetAttribute", "Gender") == "Male");
        }
        catch (Exception error) when (error is COMException or TargetInvocationException)
        {
            return null;
        }
    }

    static SoundClip Speak(string text, SystemVoice voice, float speed)
    {
        var speaker = Make("SAPI.SpVoice");
        var memory = Make("SAPI.SpMemoryStream");
        Set(Get(memory, "Format"), "Type", Format);
        Set(speaker, "AllowAudioOutputFormatChangesOnNextSet", false);
        Set(speaker, "AudioOutputStream", memory);
        Set(speaker, "Voice", VoicesOf(speaker).First(each => (string)Get(each, "Id") == voice.Id));
        Set(speaker, "Rate", (int)MathF.Round(StepsToTriple * MathF.Log(speed, 3)));
        Call(speaker, "Speak", text, IsPlainText);
        return new SoundClip("speech", MemoryMarshal.Cast<byte, short>((byte[])Call(memory, "GetData")), Rate);
    }

    static IEnumerable<object> VoicesOf(object speaker)
    {
        foreach (var language in languages)
        {
            var voices = Call(speaker, "GetVoices", language, "");
            for (var i = 0; i < (int)Get(voices, "Count"); i++)
                yield return Call(voices, "Item", i);
        }
    }

    static object Make(string name) =>
        Activator.CreateInstance(Type.GetTypeFromProgID(name) ?? throw new IOException($"Windows has no {name}"))!;

    static object Get(object target, string name) => Invoke(target, name, BindingFlags.GetProperty);

    static void Set(object target, string name, object value) => Invoke(target, name, BindingFlags.SetProperty, value);

    static object Call(object target, string name, params object[] arguments) => Invoke(target, name, BindingFlags.InvokeMethod, arguments);

    static object Invoke(object target, string name, BindingFlags how, params object[] arguments) =>
        target.GetType().InvokeMember(name, how, null, target, arguments)!;
}
