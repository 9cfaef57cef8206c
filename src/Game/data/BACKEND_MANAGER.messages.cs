namespace Kelvo.Game;

public delegate void BACKEND_MANAGER_MAIL_UPDATED();
public delegate void BACKEND_MANAGER_ANNOUNCEMENT_SUBSCRIPTION(AnnouncementQueryResponse response);

/// <remarks>The player's mail and the announcements to everybody, as they are now.</remarks>
public partial class BACKEND_MANAGER
{
    const int MAIL_BACKOFF_MILLISECONDS = 1_000;
    const int MAX_MAIL_BACKOFF_MILLISECONDS = 30_000;

    /// <summary>After each change of the mail. New listeners are called at once when it is known.</summary>
    public static readonly SIGNAL<BACKEND_MANAGER_MAIL_UPDATED> mail_updated_delegate = new()
    {
        may_go_unheard = true,
        catch_up = listener =>
        {
            if (instance.value is { received_first_mail_update: true })
                listener();
        },
    };

    /// <summary>After each change of the announcements. New listeners get them at once when they are known.</summary>
    public static readonly SIGNAL<BACKEND_MANAGER_ANNOUNCEMENT_SUBSCRIPTION> announcement_updated_delegate = new()
    {
        may_go_unheard = true,
        catch_up = listener =>
        {
            if (instance.value?.announcement_query_response is { } response)
                listener(response);
        },
    };

    bool updating_mail_items;
    bool received_mail_updated_event;
    bool received_first_mail_update;

    /// <summary>All messages but the deleted ones.</summary>
    public IReadOnlyList<MailMessage> mail_messages { get; private set; } = [];

    /// <summary>Nothing until the backend has told them.</summary>
    public AnnouncementQueryResponse? announcement_query_response { get; private set; }

    public static void subscribe_to_mail_change(BACKEND_MANAGER_MAIL_UPDATED listener) => mail_updated_delegate.add(listener);

    public static void unsubscribe_to_mail_change(BACKEND_MANAGER_MAIL_UPDATED listener) => mail_updated_delegate.remove(listener);

    public static void subscribe_to_announcement_change(BACKEND_MANAGER_ANNOUNCEMENT_SUBSCRIPTION listener) => announcement_updated_delegate.add(listener);

    public static void unsubscribe_to_announcement_change(BACKEND_MANAGER_ANNOUNCEMENT_SUBSCRIPTION listener) => announcement_updated_delegate.remove(listener);

    public void force_mail_download() => mail_subscription_handler();

    void announcement_subscription_handler(AnnouncementQueryResponse response)
    {
        announcement_query_response = response;
        announcement_updated_delegate.raise?.Invoke(response);
    }

    void mail_subscription_handler()
    {
        received_mail_updated_event = true;

        // A download that is running begins again.
        if (!updating_mail_items)
            ENGINE.world.MainThread.Forget(update_mail_items());
    }

    async Task update_mail_items()
    {
        updating_mail_items = true;
        IReadOnlyList<MailMessage> downloaded = [];

        while (received_mail_updated_event)
        {
            received_mail_updated_event = false;
            downloaded = await download_mail_messages();
        }

        mail_messages = [.. downloaded.Where(message => message.State != nameof(MailState.Deleted))];
        received_first_mail_update = true;
        updating_mail_items = false;
        mail_updated_delegate.raise?.Invoke();
    }

    // Tries until it works: there is no mailbox without the mail.
    static async Task<IReadOnlyList<MailMessage>> download_mail_messages()
    {
        for (var back_off = MAIL_BACKOFF_MILLISECONDS; ; back_off = Math.Min(2 * back_off, MAX_MAIL_BACKOFF_MILLISECONDS))
        {
            try
            {
                return await BACKEND.api.Mail.Search();
            }
            catch (Exception error)
            {
                GLOBAL.DEBUG_ERROR($"Error downloading mail: {error.Message}");
            }

            await ENGINE.world.Clock.Delay(back_off);
        }
    }
}
