/*
 * Extends the base manager with a signal for logins that fail and a query for the player's name
 * and picture, and keeps the one shared instance. The base's try_to_log_in ends in the override
 * here, which either completes the login or raises the error signal. retrieve_profile sends its
 * query, and the answer goes out through facebook_retrieved_profile_delegate.
 */
using static Kelvo.Game.I_SOCIAL_NETWORK;

namespace Kelvo.Game;

public delegate void F2P_FACEBOOK_MANAGER_LOGIN_ERROR_DELEGATE();

public delegate void F2P_FACEBOOK_MANAGER_RETRIEVED_PROFILE_DELEGATE(string name, string profile_picture_url);

/// <summary>Tells also when nobody was logged in, and who the player is there.</summary>
public class F2P_FACEBOOK_MANAGER(I_SOCIAL_NETWORK network) : OUR_FACEBOOK_MANAGER(network)
{
    const string FACEBOOK_API_MY_NAME_AND_PICTURE = "/me?fields=first_name,last_name,picture";

    static readonly SHARED<F2P_FACEBOOK_MANAGER?> instance = new();

    public static readonly SIGNAL<F2P_FACEBOOK_MANAGER_LOGIN_ERROR_DELEGATE> facebook_login_error_delegate = new() { may_go_unheard = true };

    /// <summary>Both are empty when the network doesn't tell.</summary>
    public static readonly SIGNAL<F2P_FACEBOOK_MANAGER_RETRIEVED_PROFILE_DELEGATE> facebook_retrieved_profile_delegate = new() { may_go_unheard = true };

    /// <summary>
    /// Null as long as no network is set. The instance is made at the first call that finds one and
    /// keeps that network, even if another is set later.
    /// </summary>
    public static F2P_FACEBOOK_MANAGER? get() => platform.value is { } network ? instance.value ??= new(network) : null;

    public void retrieve_profile() => network.get(FACEBOOK_API_MY_NAME_AND_PICTURE, retrieve_profile_callback);

    protected override void try_to_log_in_callback(RESULT result)
    {
        // A cancelled login counts as an error here, and so does a good answer that leaves nobody
        // logged in.
        if (process_result(result) && is_logged_in)
            login_complete();
        else
            facebook_login_error_delegate.raise?.Invoke();
    }

    static void retrieve_profile_callback(RESULT result) =>
        facebook_retrieved_profile_delegate.raise?.Invoke(get_name(result), get_profile_picture(result));

    /// <summary>The first name and one letter of the last.</summary>
    static string get_name(RESULT result)
    {
        if (!process_result(result))
            return "";

        var last_name = result.read("last_name").Trim();
        // "Ann" and "Lee" give "Ann L". Without a last name the range is empty, and the outer trim
        // removes the blank that is left: "Ann".
        return $"{result.read("first_name").Trim()} {last_name[..Math.Min(1, last_name.Length)]}".Trim();
    }

    static string get_profile_picture(RESULT result) => process_result(result) ? result.read("picture", "data", "url") : "";
}
