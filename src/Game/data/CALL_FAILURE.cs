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
        var reason = error is BackendException { Error: BackendException.CannotSave } ? "NO_ROOM" : "FAILED";
        var ok_text = way_on == WAY_ON.TRY_AGAIN ? "FAILED_TRY_AGAIN_OK" : "FAILED_OK";
        return tell(reason, $"{text($"{reason}_TEXT")} {text($"FAILED_{way_on}")}", ok_text);
    }

    /// <summary>The disk takes neither the service's data nor the game's own files.</summary>
    public static Task tell_unsaved_result() => tell("NO_ROOM", $"{text("NO_ROOM_TEXT")} {text("UNSAVED_RESULT")}", "FAILED_OK");

    /// <summary>The service works, and doesn't give what was claimed.</summary>
    public static Task tell_refused_reward() => tell("REFUSED_REWARD", text("REFUSED_REWARD_TEXT"), "FAILED_OK");

    static Task tell(string reason, string body, string ok_text)
    {
        if (telling.value.IsCompleted && tell_delegate.raise is { } tell)
        {
            var answer = new TaskCompletionSource();
            telling.value = answer.Task;
            tell(text($"{reason}_TITLE"), body, text(ok_text), () => answer.TrySetResult());
        }

        return telling.value;
    }

    static string text(string key) => new LocalisedText(ENGINE.world.Texts, key).Text;
}
