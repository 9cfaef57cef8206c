namespace Kelvo.Game;

/// <summary>Asks whoever showed a message whether it still holds. The answer is when to ask again, or 0 to close it.</summary>
public delegate void GENERIC_POPUP_CANCEL_CHECK_ACTION(Action<float> answer);

/// <summary>
/// The message popup of a scene. Whatever wants to say something has an event of <see cref="SHOW_OR_HIDE_DELEGATE"/>, and
/// the scene hands its requests on to <see cref="MESSAGE_POPUP{T}.show_or_hide"/>.
/// </summary>
public class GENERIC_POPUP : MESSAGE_POPUP<GENERIC_POPUP>
{
    public delegate void SHOW_OR_HIDE_DELEGATE(
        GENERIC_POPUP_PARAMS? options,
        Action? new_ok_callback = null,
        Action? new_cancel_callback = null,
        GENERIC_POPUP_CANCEL_CHECK_ACTION? check = null);

    /// <summary>Ends when the player has answered, or at once where nobody shows it.</summary>
    public static Task show_until_closed(SIGNAL<SHOW_OR_HIDE_DELEGATE> show, GENERIC_POPUP_PARAMS options)
    {
        var closed = new TaskCompletionSource();

        if (show.raise is { } raise)
            raise(options, () => closed.TrySetResult(), () => closed.TrySetResult());
        else
            closed.SetResult();

        return closed.Task;
    }
}

/// <summary>The same for scenes in which messages slide in: the start of the game and the rounds.</summary>
public class GENERIC_POPUP_SLIDE : MESSAGE_POPUP<GENERIC_POPUP_SLIDE>;
