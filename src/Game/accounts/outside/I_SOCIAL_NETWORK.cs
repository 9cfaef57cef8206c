using System.Text.Json.Nodes;

namespace Kelvo.Game;

/// <summary>
/// A social network as its own library offers it. Its answers come on the main thread; they may come late, or never.
/// </summary>
public interface I_SOCIAL_NETWORK
{
    bool is_initialised { get; }

    bool is_logged_in { get; }

    /// <summary>Proves who is logged in. Never to be logged or kept.</summary>
    string access_token { get; }

    string user_id { get; }

    /// <param name="hide_app">Told whether the game is shown: the network may cover it.</param>
    void init(Action init_complete, Action<bool> hide_app);

    void activate_app();

    void log_in_with_read_permissions(IReadOnlyList<string> permissions, Action<RESULT> answer);

    void log_out();

    void get(string query, Action<RESULT> answer);

    void delete(string path, Action<RESULT> answer);

    /// <summary>Has the network ask others for the player.</summary>
    /// <param name="to">Whom; without anybody the player chooses among those who don't play yet.</param>
    void send_app_request(string title, string message, IReadOnlyList<string> to, Action<RESULT> answer);

    /// <summary>Has the player tell others of a page. Nothing is heard of it.</summary>
    void share_link(string page, string title, string description, string picture);

    /// <summary>Whether it may know the player again in other programs.</summary>
    void set_tracking(bool is_allowed);

    /// <summary>This game, as the network knows it.</summary>
    string application_id { get; }

    /// <param name="content">What the raw text says, where it is an object.</param>
    record RESULT(string error, bool cancelled, string raw_result, JsonObject? content = null)
    {
        public string read(params ReadOnlySpan<string> path) => I_SOCIAL_NETWORK.read(content, path);
    }

    /// <summary>The text at this place. Empty when there is none, whatever else stands there.</summary>
    static string read(JsonNode? node, params ReadOnlySpan<string> path)
    {
        foreach (var key in path)
            node = (node as JsonObject)?[key];

        return node is JsonValue value ? value.ToString() : "";
    }
}
