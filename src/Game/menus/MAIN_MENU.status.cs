namespace Kelvo.Game;

/// <remarks>
/// Each time that the player comes home, the game asks how its server is: closed for a while, too new for this version, or in
/// possession of new content.
/// </remarks>
public partial class MAIN_MENU
{
    public UPDATE_REQUIRED_SO update_required_so = null!;

    static readonly SHARED<long> content_changed_epoch_now = new();

    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> content_updated_delegate = new();

    /// <summary>The server's mark of its last change of content, as it was last seen.</summary>
    public static long content_changed_epoch => content_changed_epoch_now.value;

    /// <summary>What the player has to be told; nothing if all is well.</summary>
    public static GENERIC_POPUP_PARAMS? get_options(F2P_UTILITIES.SERVER_STATUS status, UPDATE_REQUIRED_SO update_texts)
    {
        if (!game_version_high_enough(status))
            return new()
            {
                title = $"{update_texts.update_needed_title_ls}",
                body = $"{update_texts.update_needed_body_ls}",
                ok_text = $"{update_texts.update_needed_ok_text_ls}",
                ok_callback = KELVO_UTILITIES.open_store_page,
                not_dismissible = true,
            };

        return string.IsNullOrEmpty(status.maintenance_reason) ? null : new()
        {
            title = status.maintenance_title ?? "",
            body = status.maintenance_reason,
            ok_text = status.maintenance_ok ?? "",

            // A message without any button would keep the player for ever.
            has_x_button = status.has_close_button || string.IsNullOrEmpty(status.maintenance_ok),
            poll_seconds = status.maintenance_retry,
            callbacks_on_disappear = true,
        };
    }

    /// <summary>Nobody is asked for a version that they can't get anywhere.</summary>
    public static bool game_version_high_enough(F2P_UTILITIES.SERVER_STATUS status)
    {
        if (KELVO_UTILITIES.store_page.value == "")
            return true;

        var is_too_old = int.TryParse(UTILITIES.get_build_version(), out var build) && build < status.minimum_android_build;
        return !is_too_old && F2P_UTILITIES.game_version_at_least(status.minimum_android_version);
    }

    [Cheat("Toggle Fake Maintenance")]
    public void toggle_fake_maintenance_status()
    {
        F2P_UTILITIES.is_maintenance_faked.value = !F2P_UTILITIES.is_maintenance_faked.value;
        KELVO_UTILITIES.check_info(on_received_info);
    }

    void on_received_info(F2P_UTILITIES.SERVER_STATUS? status)
    {
        // The player may have gone on before the answer came.
        if (status == null || !IsAlive)
            return;

        if (status.content_changed_epoch != content_changed_epoch)
        {
            content_changed_epoch_now.value = status.content_changed_epoch;
            content_updated_delegate.raise?.Invoke();
        }

        if (Node.IsActive && get_options(status, update_required_so) is { } options)
            show_or_hide_generic_popup.raise?.Invoke(options, go_on_after_message, go_on_after_message, answer => check_again(options, answer));
    }

    // It has kept back whatever else waits here.
    void go_on_after_message()
    {
        if (current_state == STATE.IDLE)
            check_popups();
    }

    /// <summary>Closes the message as soon as it no longer holds. Without an answer nothing is known, so it stays.</summary>
    void check_again(GENERIC_POPUP_PARAMS options, Action<float> answer) => KELVO_UTILITIES.check_info(status =>
        answer(status != null && options.is_finished(get_options(status, update_required_so)) ? 0 : options.poll_seconds));
}
