namespace Kelvo.Game;

/// <summary>A popup that tells whoever showed it which way it was left. It does so at the press, and only the first one counts.</summary>
public class F2P_POPUP_WITH_OK_AND_CANCEL_CALLBACKS : F2P_POPUP
{
    protected Action? ok_callback { get; private set; }

    protected Action? cancel_callback { get; private set; }

    public void show_popup_with_callback(Action? new_ok_callback, Action? new_cancel_callback = null)
    {
        ok_callback = new_ok_callback;
        cancel_callback = new_cancel_callback;
        show();
    }

    public void hide_popup() => hide();

    public override void ok_button_pressed()
    {
        base.ok_button_pressed();
        answer(ok_callback);
    }

    public override void ok_button_pressed_no_hide()
    {
        base.ok_button_pressed_no_hide();
        ok_callback?.Invoke();
    }

    public override void cancel_button_pressed()
    {
        base.cancel_button_pressed();
        answer(cancel_callback);
    }

    protected void answer(Action? callback)
    {
        ok_callback = cancel_callback = null;
        callback?.Invoke();
    }
}
