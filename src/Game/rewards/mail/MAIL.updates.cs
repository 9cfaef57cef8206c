/*
 * Carries out what the open message asks of the backend, behind the popup for the connection. Both
 * requests run through update_mail, which raises SHOW, waits, and then raises ERROR or HIDE before
 * it tells the callback how it went.
 */
using static Kelvo.Game.NO_CONNECTION_POPUP;

namespace Kelvo.Game;

/// <remarks>What the open message asks for. It is carried out to the end, also when the player has left meanwhile.</remarks>
public partial class MAIL
{
    const string STORE = "mail";

    void mark_mail_as_read(IMAIL_MESSAGE message) => World.MainThread.Forget(update_mail(message.mark_as_read));

    void claim_mail_rewards(IMAIL_MESSAGE message, Action<bool> completed_callback)
    {
        var gold = message.rewards.currencies.Where(currency => currency.symbol == CURRENCIES.GOLD_ID).Sum(currency => currency.amount);
        BACKEND_MANAGER.log_next_gold_change(STORE, message.id, message.subject, gold);
        World.MainThread.Forget(update_mail(message.claim_rewards, completed_callback));
    }

    async Task update_mail(Func<Task> update, Action<bool>? completed_callback = null)
    {
        show_or_hide_delegate.raise?.Invoke(SHOW_TYPE.SHOW, DEFAULT_WAIT_BEFORE_BUSY);

        try
        {
            // Stands inside the try, so whatever it throws ends like a failed request.
            await CHEAT_MANAGER.check_fake_internet_cheat();
            await update();
        }
        catch (Exception error)
        {
            GLOBAL.DEBUG_ERROR($"Error updating mail: {error.Message}");
            show_or_hide_delegate.raise?.Invoke(SHOW_TYPE.ERROR, DEFAULT_SHOW_ERROR_SECONDS);
            completed_callback?.Invoke(false);
            return;
        }

        show_or_hide_delegate.raise?.Invoke(SHOW_TYPE.HIDE, 0);
        // After a claim this callback starts a second update_mail, which marks the message as
        // read. The list is rebuilt afterwards, and only if the screen is still enabled.
        completed_callback?.Invoke(true);
        update_mail_items();
    }
}
