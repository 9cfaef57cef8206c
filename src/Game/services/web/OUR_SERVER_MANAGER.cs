using System.Collections;
using System.Globalization;

namespace Kelvo.Game;

/// <summary>Talks with a small service of the publisher: one question, one answer. Without an address nothing is asked.</summary>
public class OUR_SERVER_MANAGER : Component
{
    const string JSON_DATA_PREFIX = "json";
    const string ID_DATA_PREFIX = "id";
    const string FRIEND_ID_DATA_PREFIX = "friend_id";

    public static readonly SHARED<string> server_address = new(() => "");

    /// <param name="callback">Takes the text of the answer, which is empty when there was none.</param>
    public void query_server_with_json(string json, Action<string>? callback = null) => query_server(JSON_DATA_PREFIX, json, callback);

    /// <inheritdoc cref="query_server_with_json"/>
    public void query_server_with_id(string id, Action<string>? callback = null) => query_server(ID_DATA_PREFIX, id, callback);

    /// <inheritdoc cref="query_server_with_json"/>
    public void query_server_with_friend(string friend_id, Action<string>? callback = null) => query_server(FRIEND_ID_DATA_PREFIX, friend_id, callback);

    /// <summary>The fields alone, and numbers no longer than the service reads them.</summary>
    public static string get_own_json_data(object data) =>
        $"{{{string.Join(',', data.GetType().GetFields().Select(field => $"\"{field.Name}\":{get_value_string(field.GetValue(data))}"))}}}";

    protected virtual string get_server_address() => server_address.value;

    void query_server(string field_name, string field_value, Action<string>? callback)
    {
        if (get_server_address() is not "" and var address)
            StartRoutine(query_server_coroutine(address, field_name, field_value, callback));
    }

    static IEnumerator query_server_coroutine(string address, string field_name, string field_value, Action<string>? callback)
    {
        var answer = WEB.ask(HttpMethod.Post, address, new FormUrlEncodedContent([new(field_name, field_value)]));
        yield return answer;
        callback?.Invoke(answer.Result.text);
    }

    static string get_value_string(object? value) =>
        value is float or double ? string.Format(CultureInfo.InvariantCulture, "{0:0.0#######}", value) : WireJson.Write(value);
}
