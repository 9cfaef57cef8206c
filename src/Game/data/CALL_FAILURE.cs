using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Tells the player why something can't be done. A missing connection is no such reason: that is waited for.</summary>
public static class CALL_FAILURE
{
    // Calls that fail together are told once.
    static readonly SHARED<Task> telling = new(() => Task.CompletedTask);

    public delegate void TELL_DELEGATE(string title, string body, string ok_text, Action answered);

    /// <summary>How it goes on after the player has read it.</summary>
    public enum WAY_ON
    {
        /// <summary>Back to where the player was, as if nothing had been pressed.</summary>
        BACK,

        /// <summary>The game can't go on without it.</summary>
        TRY_AGAIN,
        RESULT_KEPT,
        RESULT_LOST,
    }

    public static readonly SIGNAL<TELL_DELEGATE> tell_delegate = new();

    public static bool is_of_connection(Exception error) => error is NoConnectivityException or TimeoutException;

    /// <summary>Ends with the player's answer.</summary>
    public static Task tell(Exception error, WAY_ON way_on)
    {
        if (telling.value.IsCompleted && tell_delegate.raise is { } tell)
            telling.value = ask(tell, error is BackendException { Error: BackendException.CannotSave } ? "NO_ROOM" : "FAILED", way_on);

        return telling.value;
    }

    static Task ask(TELL_DELEGATE tell, string reason, WAY_ON way_on)
    {
        var answer = new TaskCompletionSource();
        var ok_text = way_on == WAY_ON.TRY_AGAIN ? "FAILED_TRY_AGAIN_OK" : "FAILED_OK";
        tell(text($"{reason}_TITLE"), $"{text($"{reason}_TEXT")} {text($"FAILED_{way_on}")}", text(ok_text), () => answer.TrySetResult());
        return answer.Task;
    }

    static string text(string key) => new LocalisedText(ENGINE.world.Texts, key).Text;
}
