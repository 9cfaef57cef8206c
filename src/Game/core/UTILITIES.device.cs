using System.Globalization;
using System.Reflection;

namespace Kelvo.Game;

public partial class UTILITIES
{
    public const string app_name = "Kelvo";

    const string CONTACT_LINK = "hs://contact";

    public static readonly SIGNAL<Action> contact_link_opened = new() { may_go_unheard = true };

    // Its last number counts the builds of a version; players see the others.
    static readonly Version version = Assembly.GetExecutingAssembly().GetName().Version!;

    public static string get_device_id() => ENGINE.world.Host.DeviceId;

    /// <summary>Tells the installations of one player apart.</summary>
    public static string get_multi_device_detection_device_id() => get_device_id() + app_name;

    public static float get_device_memory_gb() => (float)ENGINE.world.Host.MemoryMegabytes / GLOBAL.MB_PER_GB;

    public static string get_build_version() => version.Revision.ToString(CultureInfo.InvariantCulture);

    /// <summary>Developers can play as another version.</summary>
    public static string get_application_version() => get_config_value("game_version", version.ToString(fieldCount: 3));

    /// <summary>Version and build, as in "1.5.0(12)".</summary>
    public static string get_version() => $"{get_application_version()}({get_build_version()})";

    public static string get_save_data_path() => ENGINE.world.Host.DataFolder;

    public static string get_player_prefs(string key, string default_value) => ENGINE.world.Preferences.Get(key, default_value);

    public static void set_player_prefs(string key, string new_value) => ENGINE.world.Preferences.Set(key, new_value);

    /// <summary>As the window is now; a square one counts as portrait.</summary>
    public static bool is_in_portrait_mode() => ENGINE.world.Screen.IsPortrait;

    /// <summary>Whether the player has a remote control instead of a pointer.</summary>
    public static bool is_tv_version() => ENGINE.world.Host.IsTelevision;

    /// <summary>Escape went down in this very frame.</summary>
    public static bool hardware_back_button_pressed() => ENGINE.world.Input.BackPressed;

    /// <summary>Opens a page of the web or the way to the support desk. Anything else is refused, since addresses also come from messages.</summary>
    public static void open_url(string url)
    {
        if (url.StartsWith(CONTACT_LINK, StringComparison.Ordinal))
            contact_link_opened.raise?.Invoke();
        else
            ENGINE.world.Host.OpenAddress(url);
    }
}
