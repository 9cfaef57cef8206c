namespace Kelvo.Game;

public delegate void PROWLER_LESSONS_SHOW_DELEGATE(TUTORIAL_POPUP tutorial_popup, Action? finished_callback, Action? ignore_callback, int body_value);

public delegate void PROWLER_LESSONS_DISMISS_DELEGATE(TUTORIAL_ID tutorial_id, bool immediate);

/// <summary>The steps of the tutorial that the pages of the prowlers have. One popup serves all that point at the same place.</summary>
public static class PROWLER_LESSONS
{
    public static readonly SIGNAL<PROWLER_LESSONS_SHOW_DELEGATE> show_tutorial_popup_delegate = new();

    public static readonly SIGNAL<PROWLER_LESSONS_DISMISS_DELEGATE> dismiss_tutorial_popup_delegate = new();

    public static void show(TUTORIAL_POPUP popup, TUTORIAL_ID lesson, Action? finished_callback = null)
    {
        popup.tutorial_id = lesson;
        show_tutorial_popup_delegate.raise?.Invoke(popup, finished_callback, null, GLOBAL.INVALID_INT);
    }

    public static void dismiss(TUTORIAL_POPUP popup)
    {
        if (TUTORIAL_MANAGER.is_tutorial_popup_active(popup.tutorial_id))
            dismiss_tutorial_popup_delegate.raise?.Invoke(popup.tutorial_id, immediate: true);
    }
}
