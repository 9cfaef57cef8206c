/*
 * Links the requests manager to the login, the friends list and the game. login_complete creates
 * the manager if requests_manager_enabled says so; until then requests_manager is null, and
 * inviting or reading requests does nothing. The virtual methods are the game's hooks, and their
 * defaults leave the feature off or do nothing. What happens is told through the static signals.
 */
namespace Kelvo.Game;

/// <param name="title">Whether it has worked.</param>
public delegate void FACEBOOK_REQUEST_COMPLETE(string title, string body);

/// <remarks>
/// What friends ask and give each other. A game that wants it switches it on, sets the manager up and says what becomes of gifts
/// and invitations.
/// </remarks>
public partial class OUR_FACEBOOK_MANAGER
{
    const string FACEBOOK_REQUEST_SEND_FAILURE = "Something went wrong. Please try again.";
    const string FACEBOOK_REQUEST_SUCCESS_TITLE = "SUCCESS!";
    const string FACEBOOK_REQUEST_ERROR_TITLE = "ERROR!";

    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> facebook_gifts_processed = new() { may_go_unheard = true };

    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> facebook_all_requests_processed = new() { may_go_unheard = true };

    public static readonly SIGNAL<FACEBOOK_REQUEST_COMPLETE> facebook_request_complete = new() { may_go_unheard = true };

    public FACEBOOK_REQUESTS_MANAGER? requests_manager { get; private set; }

    public void show_invitable_friends_popup() => requests_manager?.show_invitable_friends_popup(result =>
    {
        process_request_complete(result, get_invite_send_success_message());

        // A good answer may still lack a request id; success has then been told, but there is no
        // invitation to hand on.
        if (process_result(result) && FACEBOOK_REQUESTS_MANAGER.get_invite(result) is { } invite)
            send_invites_callback(invite);
    });

    /// <summary>Tells how it went, unless the player has changed their mind.</summary>
    public static void process_request_complete(I_SOCIAL_NETWORK.RESULT result, string success_text)
    {
        // Must be asked first, because process_result is false for a cancelled request too and
        // would have it told as an error.
        if (result_was_cancelled(result))
            return;

        if (process_result(result))
            facebook_request_complete.raise?.Invoke(FACEBOOK_REQUEST_SUCCESS_TITLE, success_text);
        else
            facebook_request_complete.raise?.Invoke(FACEBOOK_REQUEST_ERROR_TITLE, FACEBOOK_REQUEST_SEND_FAILURE);
    }

    /// <summary>Reads what friends have sent.</summary>
    public void get_all_facebook_requests()
    {
        if (requests_manager is not { } manager)
            return;

        // If the old lists stayed, a second reading would find the same senders in them and mark
        // requests that are still wanted for deletion.
        manager.reset();
        get_pages(
            FACEBOOK_REQUESTS_MANAGER.FACEBOOK_API_APP_REQUESTS,
            page => manager.process_facebook_requests_page(page, facebook_gift_already_collected, facebook_gift_already_sent),
            () => get_all_facebook_requests_finished(manager));
    }

    /// <summary>
    /// Decides both whether login_complete creates the manager and whether invitations are checked
    /// for rewards.
    /// </summary>
    protected virtual bool requests_manager_enabled() => false;

    protected virtual void remove_old_gift_requests()
    {
    }

    /// <summary>
    /// True sends the gift to requests_to_delete instead of gifts_received;
    /// facebook_gift_already_sent does the same for asks.
    /// </summary>
    protected virtual bool facebook_gift_already_collected(string request_id) => false;

    protected virtual bool facebook_gift_already_sent(string request_id) => false;

    protected virtual void send_invites_callback(FACEBOOK_REQUESTS_MANAGER.INVITE invite)
    {
    }

    /// <summary>
    /// Null skips the check for rewards. A list that is returned gets changed in place, so it must
    /// be one that may be written to.
    /// </summary>
    protected virtual List<FACEBOOK_REQUESTS_MANAGER.INVITE>? get_invites_sent() => null;

    protected virtual string get_invite_send_success_message() => "";

    /// <param name="invites_sent">Those that nobody has been rewarded for yet.</param>
    protected virtual void update_fb_invites_data(List<FACEBOOK_REQUESTS_MANAGER.INVITE> invites_sent, IReadOnlyList<string> friends_who_accepted)
    {
    }

    /// <summary>
    /// A later login keeps the manager, and with it the texts and limits that were set; log_out
    /// empties just its lists of received requests.
    /// </summary>
    void create_requests_manager() => requests_manager ??= new(network);

    void get_all_facebook_requests_finished(FACEBOOK_REQUESTS_MANAGER manager)
    {
        // Pictures come from friends_using_app, so facebook_gifts_processed isn't raised while
        // that list is empty. The signal for all requests follows in either case.
        if (manager.init_gift_requests_received(friends_using_app))
        {
            facebook_gifts_processed.raise?.Invoke();
            remove_old_gift_requests();
        }

        facebook_all_requests_processed.raise?.Invoke();
    }

    void check_for_invite_rewards()
    {
        // The check runs before update_fb_invites_data is entered, which therefore gets the
        // shortened list. If an invitation went to A and B and A plays now, the list keeps it with
        // B alone, and A is among those who accepted.
        if (requests_manager_enabled() && get_invites_sent() is { } invites_sent)
            update_fb_invites_data(invites_sent, FACEBOOK_REQUESTS_MANAGER.check_for_invite_rewards(invites_sent, friends_using_app));
    }
}
