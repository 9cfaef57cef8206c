namespace Kelvo.Game;

/// <remarks>What happens to whoever asked, once the player has answered or the message no longer holds.</remarks>
public partial class MESSAGE_POPUP<T>
{
    Action? ok_callback;
    Action? cancel_callback;
    Action? disappear_callback;
    bool callbacks_on_disappear;
    bool force_not_dismissible;
    bool must_choose;
    bool button_used;
    float poll_timer;
    int message_number;
    GENERIC_POPUP_CANCEL_CHECK_ACTION? generic_popup_cancel_check_action;

    /// <summary>Closes it as its cancel button does.</summary>
    public void dismiss() => cancel_button_pressed();

    public void ok_button_pressed() => common_button_pressed(ok_callback);

    public void cancel_button_pressed() => common_button_pressed(cancel_callback);

    public void close_button_pressed()
    {
        if (close_button is { Node.ActiveSelf: true })
            cancel_button_pressed();
    }

    /// <summary>Closes what has a close button, declines where that is an answer, and takes an answer that is the only one.</summary>
    public void back_key_pressed()
    {
        if (close_button is { Node.ActiveSelf: true })
            cancel_button_pressed();
        else if (force_not_dismissible || must_choose)
            return;
        else if (right_button is { Node.ActiveSelf: true })
            cancel_button_pressed();
        else
            ok_button_pressed();
    }

    /// <summary>Holds for the message that is showing.</summary>
    public void set_force_not_dismissible(bool new_force_not_dismissible) => force_not_dismissible = new_force_not_dismissible;

    protected override void OnStep()
    {
        button_used = false;

        if (get_running_body != null && body_text != null)
            body_text.Text = get_running_body();

        if (UTILITIES.timer_done(ref poll_timer))
            ask_whether_message_holds();
    }

    void take_callbacks(
        GENERIC_POPUP_PARAMS options, Action? new_ok_callback, Action? new_cancel_callback, GENERIC_POPUP_CANCEL_CHECK_ACTION? check)
    {
        ok_callback = options.ok_callback ?? new_ok_callback;
        cancel_callback = new_cancel_callback;
        disappear_callback = null;
        message_number++;
        callbacks_on_disappear = options.callbacks_on_disappear;
        generic_popup_cancel_check_action = check;
        poll_timer = options.poll_seconds;
        button_used = false;
        force_not_dismissible = options.not_dismissible;
        must_choose = options.must_choose;
    }

    void common_button_pressed(Action? callback)
    {
        if (force_not_dismissible)
        {
            // One press a frame is enough for a popup that stays, also where the callback dismisses it once more.
            if (button_used)
                return;

            button_used = true;
            callback?.Invoke();
            return;
        }

        // The first answer counts.
        if (!Node.IsActive || UTILITIES.is_anim_playing(animator, generic_popup_so.hide_anim_name))
            return;

        poll_timer = UTILITIES.TIMER_OFF;
        message_number++;
        hide();

        if (callbacks_on_disappear)
        {
            disappear_callback = callback;
            return;
        }

        clear_callbacks();
        callback?.Invoke();
    }

    void run_disappear_callback()
    {
        if (!callbacks_on_disappear)
            return;

        var callback = disappear_callback;
        clear_callbacks();
        callback?.Invoke();
    }

    void clear_callbacks() => ok_callback = cancel_callback = disappear_callback = null;

    void ask_whether_message_holds()
    {
        var asked_about = message_number;

        generic_popup_cancel_check_action?.Invoke(seconds_before_retrying =>
        {
            // A late answer has nothing to do with the message that came since.
            if (asked_about != message_number)
                return;

            if (seconds_before_retrying > 0)
                poll_timer = seconds_before_retrying;
            else
                dismiss();
        });
    }
}
