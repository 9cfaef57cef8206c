/*
 * Asks the player to confirm the end of the account, has the backend delete it and tells how that
 * went. delete_data_pressed raises the question in the generic popup and hands over a callback,
 * which starts delete_confirmed. That one waits for the backend with input blocked. If it fails, a
 * notice appears and the local save isn't reset; if it succeeds, the save is reset and the last
 * popup closes the game.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <remarks>The end of an account. After it there is nothing left to do but to close the game.</remarks>
public partial class SETTINGS_POPUP
{
    public STABLE_ENUM<SOUND_STYLE.SFX_ID> delete_account_button_sfx;
    public LocalisedText delete_account_title = null!;

    /// <summary>Names what goes: {0} is the level, {1} the days played, {2} the number of prowlers.</summary>
    public LocalisedText delete_account_body = null!;
    public LocalisedText delete_account_confirm = null!;
    public LocalisedText delete_account_cancel = null!;
    public LocalisedText account_deleted_title = null!;
    public LocalisedText account_deleted_body = null!;
    public LocalisedText account_deleted_ok = null!;
    public LocalisedText account_not_deleted_title = null!;
    public LocalisedText account_not_deleted_body = null!;
    public LocalisedText account_not_deleted_ok = null!;

    public void delete_data_pressed()
    {
        // INVALID stands for no sound, and then nothing is played.
        if (delete_account_button_sfx != SOUND_STYLE.SFX_ID.INVALID)
            SOUND_MANAGER.get().play_sfx(delete_account_button_sfx);

        // Nothing is deleted yet, as that only starts from the callback at the end. The days
        // played are shown as at least 1: a progress of 0 reads as 1, one of 5 as 5.
        show_or_hide_generic_popup.raise?.Invoke(
            new()
            {
                title = $"{delete_account_title}",
                body = string.Format(
                    $"{delete_account_body}",
                    KELVO_SAVE_MANAGER.get().player_level,
                    Math.Max(1, ACHIEVEMENT_MANAGER.get().get_achievement(ACHIEVEMENT_ID.ACH5_PLAY_FOR_DAYS).get_progress()),
                    PROWLER_COLLECTION_MANAGER.get().get_collected_prowlers().Count),
                ok_text = $"{delete_account_confirm}",
                cancel_text = $"{delete_account_cancel}",
                red_confirm = true,
                must_be_held = true,
            },
            () => World.MainThread.Forget(delete_confirmed()));
    }

    async Task delete_confirmed()
    {
        // Input stays blocked until the backend has answered, so nothing else can be pressed while
        // the deletion is under way.
        ONE_SECOND_TIMER.block_input();
        var is_deleted = await BACKEND_MANAGER.get().delete_user(F2P_SIGNIN_MANAGER.get().leave_outside_services);
        ONE_SECOND_TIMER.unblock_input();

        if (!is_deleted)
        {
            show_or_hide_generic_popup.raise?.Invoke(new()
            {
                title = $"{account_not_deleted_title}",
                body = $"{account_not_deleted_body}",
                ok_text = $"{account_not_deleted_ok}",
            });
            // Leaves before the reset, so the player keeps the local progress of an account that
            // still exists.
            return;
        }

        // The order matters: the local data may only go once the backend has reported the
        // deletion.
        F2P_SAVE_MANAGER.get().reset_for_deleted_account();
        show_or_hide_generic_popup.raise?.Invoke(
            new()
            {
                title = $"{account_deleted_title}",
                body = $"{account_deleted_body}",
                ok_text = $"{account_deleted_ok}",

                // Behind it lies the home of a player who is no more.
                not_dismissible = true,
            },
            World.Application.Close);
    }
}
