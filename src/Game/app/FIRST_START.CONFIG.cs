using System.Text.Json;

namespace Kelvo.Game;

public partial class FIRST_START
{
    public const string JSON_FILE_PATH = "config-defaults";

    /// <summary>The backend that this build was made for, and where it is published.</summary>
    public record CONFIG
    {
        /// <summary>The customer.</summary>
        public string cid = "";

        /// <summary>The realm.</summary>
        public string pid = "";

        /// <summary>Players rate the game there. Empty as long as it is in no store.</summary>
        public string store_page = "";

        /// <summary>Where the files lie that close the game for a while, or ask for a newer one. Empty: the backend has them.</summary>
        public string info_url = "";

        /// <summary>The e-mail address of the support desk. Empty: players can only copy their messages.</summary>
        public string support_address = "";

        public OUR_MAILCHIMP_MANAGER.SETTINGS newsletter = new();

        /// <summary>Where the list of the publisher's other games lies, up to the time at its end.</summary>
        public string more_games_url = "";

        /// <summary>A small service of the publisher that answers questions.</summary>
        public string query_url = "";

        public APPSFLYER_MANAGER.SETTINGS attribution = new();
    }

    /// <summary>Nothing when the file can't be read; then the game starts all the same.</summary>
    public static CONFIG? load_config()
    {
        GLOBAL.INFO_PRINT($"Getting realm from {JSON_FILE_PATH}");

        try
        {
            if (ENGINE.world.Assets.Find(JSON_FILE_PATH, ".json") is { } file && WireJson.Read<CONFIG>(File.ReadAllText(file)) is { } config)
                return config;
        }
        catch (JsonException error)
        {
            GLOBAL.DEBUG_ERROR(error.Message);
        }

        GLOBAL.DEBUG_ERROR($"The backend configuration file \"{JSON_FILE_PATH}\" could not be read");
        return null;
    }
}
