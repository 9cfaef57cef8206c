using System.Text.Json;

namespace Kelvo.Game;

public partial class F2P_UTILITIES
{
    /// <summary>For developers: the server says that it is closed, until this is taken back.</summary>
    public static readonly SHARED<bool> is_maintenance_faked = new();

    static readonly SERVER_STATUS faked_maintenance = new()
    {
        maintenance_title = "Fake maintenance",
        maintenance_reason = "A developer has closed the server.",
        maintenance_ok = "OK",
        maintenance_retry = 5,
    };

    /// <summary>Reads the server's status. Without one, for whatever reason, there is nothing to tell: no status.</summary>
    /// <param name="url">An address in the web, or the name of a file that the backend has.</param>
    public static void check_or_recheck_info(string url, Action<SERVER_STATUS?> on_received_info)
    {
        ENGINE.world.MainThread.Forget(tell());

        async Task tell() => on_received_info(await read_status(url));
    }

    /// <summary>A minimum that is missing or no version keeps nobody out.</summary>
    public static bool game_version_at_least(string? minimum_version) => version_at_least(get_application_version(), minimum_version);

    static async Task<SERVER_STATUS?> read_status(string url)
    {
        if (CHEAT_MANAGER.cheats_enabled && is_maintenance_faked.value)
            return faked_maintenance;

        try
        {
            return WireJson.Read<SERVER_STATUS>(await (Uri.IsWellFormedUriString(url, UriKind.Absolute) ? read_from_web(url) : BACKEND.api.GetFile(url)));
        }
        catch (Exception error) when (error is BackendException or JsonException)
        {
            return null;
        }
    }

    static async Task<string> read_from_web(string url) => await WEB.ask(HttpMethod.Get, url) is { is_error: false } answer ? answer.text : "";

    /// <summary>Who may play at present, and what is new. A status file may leave out any of it.</summary>
    public class SERVER_STATUS
    {
        public string? minimum_android_version;
        public int minimum_android_build;

        /// <summary>The server is closed for as long as there is a reason.</summary>
        public string? maintenance_reason;
        public string? maintenance_title;
        public string? maintenance_ok;

        /// <summary>Seconds until the next look at the status while the server is closed.</summary>
        public int maintenance_retry;
        public bool has_close_button;

        public string? question_version;
        public long content_changed_epoch;
    }
}
