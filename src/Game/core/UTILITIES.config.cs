using System.Globalization;
using System.Text.Json.Nodes;

namespace Kelvo.Game;

/// <remarks>
/// Developers can steer their builds with a file Assets/local_config.json, without building anew. Players' builds never
/// look for it.
/// </remarks>
public partial class UTILITIES
{
    public const string CONFIG_JSON_FILE = "local_config";

    public static bool has_config_value(string var_name) => find_config_value(var_name) != null;

    /// <summary>Numbers may also be written as texts.</summary>
    public static T get_config_value<T>(string var_name, T default_value) =>
        find_config_value(var_name) is { } value ? (T)Convert.ChangeType($"{value}", typeof(T), CultureInfo.InvariantCulture) : default_value;

    /// <summary>A table of further values; an empty one if there is none.</summary>
    public static JsonObject get_config_value(string var_name) => find_config_value(var_name)?.AsObject() ?? [];

    static JsonNode? find_config_value(string var_name) =>
        GLOBAL.IS_DEVELOPMENT_BUILD ? read_config()[var_name] : null;

    static JsonObject read_config()
    {
        try
        {
            if (ENGINE.world.Assets.Find(CONFIG_JSON_FILE, ".json") is { } file)
                return JsonNode.Parse(File.ReadAllText(file))?.AsObject() ?? [];
        }
        catch (Exception error)
        {
            GLOBAL.ASSERT_MESSAGE($"Check config file {CONFIG_JSON_FILE} got ERROR:{error.Message}");
        }

        return [];
    }
}
