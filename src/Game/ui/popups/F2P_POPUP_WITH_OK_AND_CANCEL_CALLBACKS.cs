namespace Kelvo.Game;

/// <summary>A popup that tells whoever showed it which way it was left. It does so at the press.</summary>
public class F2P_POPUP_WITH_OK_AND_CANCEL_CALLBACKS : F2P_POPUP
{
    Action? ok_callback;
    Action? cancel_callback;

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
        ok_callback?.Invoke();
    }

    public override void ok_button_pressed_no_hide()
    {
        base.ok_button_pressed_no_hide();
        ok_callback?.Invoke();
    }

    public override void cancel_button_pressed()
    {
        base.cancel_button_pressed();
        cancel_callback?.Invoke();
    }
}
