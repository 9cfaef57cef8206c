namespace Kelvo.Game;

public delegate void GAMEPLAY_SCREEN_SHOW_TUTORIAL_POPUP_DELEGATE(
    TUTORIAL_POPUP popup, Action? finished_callback, Action? ignore_callback, int body_value);

/// <remarks>Who plays a round for the first time is told how it goes. Meanwhile the round waits.</remarks>
public abstract partial class GAMEPLAY_SCREEN
{
    public static readonly SIGNAL<GAMEPLAY_SCREEN_SHOW_TUTORIAL_POPUP_DELEGATE> show_tutorial_popup_delegate = new();

    /// <returns>False for players who know it already: then nothing is called.</returns>
    protected static bool explain(TUTORIAL_POPUP popup, Action? finished = null)
    {
        if (!TUTORIAL_DATA.can_show_tutorial(popup.tutorial_id))
            return false;

        show_tutorial_popup_delegate.raise?.Invoke(popup, finished, finished, GLOBAL.INVALID_INT);
        return true;
    }
}
