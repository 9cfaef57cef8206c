using static Kelvo.Game.I_SOCIAL_NETWORK;

namespace Kelvo.Game;

public delegate void FACEBOOK_LOGIN_COMPLETE();

public delegate void FACEBOOK_LOGOUT_COMPLETE();

/// <summary>Leads the player into the social network. There is none where nobody has set <see cref="platform"/>.</summary>
public partial class OUR_FACEBOOK_MANAGER(I_SOCIAL_NETWORK network)
{
    /// <summary>Set before the game starts.</summary>
    public static readonly SHARED<I_SOCIAL_NETWORK?> platform = new();

    public static readonly SIGNAL<GLOBAL.ZERO_ARGS_DELEGATE> facebook_init_complete = new() { may_go_unheard = true };

    /// <summary>Also for a player who is still logged in from an earlier run.</summary>
    public static readonly SIGNAL<FACEBOOK_LOGIN_COMPLETE> facebook_login_complete = new() { may_go_unheard = true };

    public static readonly SIGNAL<FACEBOOK_LOGOUT_COMPLETE> facebook_logout_complete = new() { may_go_unheard = true };

    protected I_SOCIAL_NETWORK network { get; } = network;

    public static bool is_initialised => platform.value is { is_initialised: true };

    /// <summary>There is a network, and the player is old enough for it.</summary>
    public static bool can_be_offered => is_initialised && F2P_SAVE_MANAGER.is_valid && F2P_SAVE_MANAGER.get_app_data().get_player_is_16_or_over();

    public bool is_logged_in => network is { is_initialised: true, is_logged_in: true };

    public string access_token => network.access_token;

    public void init()
    {
        if (network.is_initialised)
            network.activate_app();
        else
            network.init(on_init_complete, on_move_to_bg);
    }

    public void try_to_log_in() => network.log_in_with_read_permissions(get_log_in_permissions(), try_to_log_in_callback);

    public void log_out()
    {
        if (!is_logged_in)
            return;

        network.log_out();
        friends_using_app.Clear();
        requests_manager?.reset();
        facebook_logout_complete.raise?.Invoke();
    }

    /// <param name="picture">Where it lies in the web.</param>
    public void share_image(string page, string title, string body, string picture) => network.share_link(page, title, body, picture);

    /// <summary>The player has been asked whether others may follow them.</summary>
    public void on_att_complete(bool allow_tracking) => network.set_tracking(allow_tracking);

    protected virtual IReadOnlyList<string> get_log_in_permissions() => ["public_profile", "email"];

    protected virtual void try_to_log_in_callback(RESULT result)
    {
        if (process_result(result) && is_logged_in)
            login_complete();
    }

    protected void login_complete()
    {
        facebook_login_complete.raise?.Invoke();
        init_fb_friends();

        if (requests_manager_enabled())
            create_requests_manager();
    }

    protected static bool process_result(RESULT result) => result is { error: "", raw_result: not "" } && !result_was_cancelled(result);

    protected static bool result_was_cancelled(RESULT result) => result.cancelled || result.read("completionGesture") == "cancel";

    void on_init_complete()
    {
        if (!network.is_initialised)
            return;

        if (is_logged_in)
            login_complete();

        network.activate_app();
        facebook_init_complete.raise?.Invoke();
    }

    /// <summary>Nothing goes on behind the network's own pages.</summary>
    static void on_move_to_bg(bool is_game_shown) => ENGINE.world.Clock.TimeScale = is_game_shown ? 1 : 0;
}
