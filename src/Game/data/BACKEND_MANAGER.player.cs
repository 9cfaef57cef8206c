using System.Globalization;

namespace Kelvo.Game;

/// <remarks>Who plays, in which realm and with which versions.</remarks>
public partial class BACKEND_MANAGER
{
    const int NUM_ID_DIGITS_IN_GUEST_NAME = 4;

    /// <summary>The cloud service's own version, known once it has answered for the first time.</summary>
    public static readonly SHARED<string> server_version = new(() => "");

    /// <summary>The customer and the realm that the build was made for.</summary>
    public static readonly SHARED<string> config_default_cid = new(() => "");
    public static readonly SHARED<string> config_default_pid = new(() => "");

    public long? get_user_id() => get_api()?.Session.User.Id;

    public string get_user_id_string() => get_user_id()?.ToString(CultureInfo.InvariantCulture) ?? "";

    public string get_guest_name() => get_guest_name(get_user_id_string());

    /// <summary>The name of a player who has not chosen one.</summary>
    public static string get_guest_name(string user_id) =>
        $"Guest{user_id[Math.Max(0, user_id.Length - NUM_ID_DIGITS_IN_GUEST_NAME)..]}";

    public static string get_realm() => BACKEND_CONSTANTS.get_realm_id();

    public static bool is_production_realm()
    {
        if (is_valid)
            return BACKEND_CONSTANTS.is_production_realm();

        GLOBAL.DEBUG_ERROR("Asked for the production realm before the backend session was initialised");
        return true;
    }

    public static string get_build_version() =>
        UTILITIES.get_version() + BACKEND_CONSTANTS.get_realm_char(get_realm()) + server_version.value;

    /// <summary>Reports how long the player stays signed in, to find out why some are not. Never reports the tokens themselves.</summary>
    public static void log_token(string state, bool use_context)
    {
        var session = use_context ? instance.value?.get_api()?.Session : null;
        var preference = $"{session?.CustomerId ?? config_default_cid.value}.{session?.RealmId ?? config_default_pid.value}.expires";

        F2P_ANALYTICS_MANAGER.log_event("userToken", new()
        {
            ["reason"] = state,
            ["prefsExpires"] = to_text(read_expiry(UTILITIES.get_player_prefs(preference, ""))),
            ["contextExpires"] = session == null ? "" : to_text(session.TokenExpires),
        });

        static string to_text(DateTime date) => date.ToString(CultureInfo.InvariantCulture);
    }

    // A backend keeps it as a file time or as a plain date.
    static DateTime read_expiry(string text) =>
        read_file_time(text) ?? (DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? date : DateTime.MinValue);

    /// <summary>Nothing if the text is no such time.</summary>
    public static DateTime? read_file_time(string text) =>
        long.TryParse(text, CultureInfo.InvariantCulture, out var time) && time >= 0 && time <= DateTime.MaxValue.ToFileTimeUtc()
            ? DateTime.FromFileTimeUtc(time)
            : null;
}
