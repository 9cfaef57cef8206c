namespace Kelvo.Game;

public partial class KELVO_UTILITIES
{
    const string STAGING_INFO = "info-staging.json";
    const string PROD_INFO = "info-prod.json";
    const string LEADERBOARD_INFO = "info-lead.json";
    const string DEV_INFO = "info-dev.json";

    /// <summary>The folder in the web in which the status files lie, with a "/" at its end. Empty: the backend has them.</summary>
    public static readonly SHARED<string> info_url = new(() => "");

    /// <summary>The server's status at the start of the game; none until it has arrived.</summary>
    public static SERVER_STATUS? info_status => info_status_now.value;
    static readonly SHARED<SERVER_STATUS?> info_status_now = new();

    /// <summary>Called once, before any scene needs the server.</summary>
    public static void init() => check_info(status => info_status_now.value = status);

    /// <summary>Reads the present status of the server that this build belongs to.</summary>
    public static void check_info(Action<SERVER_STATUS?> callback) =>
        check_or_recheck_info(info_url.value + get_config_value("maintenance_url", get_info_file_name()), callback);

    static string get_info_file_name() => BACKEND_CONSTANTS.get_realm_name() switch
    {
        BACKEND_CONSTANTS.REALM.STAGING => STAGING_INFO,
        BACKEND_CONSTANTS.REALM.PROD => PROD_INFO,
        BACKEND_CONSTANTS.REALM.LEADERBOARD => LEADERBOARD_INFO,
        _ => DEV_INFO,
    };
}
