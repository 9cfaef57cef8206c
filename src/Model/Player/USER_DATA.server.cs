using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using Kelvo.Model.Cloud;

namespace Kelvo.Model.Player;

/// <summary>Marks a member of the document that only the service may change.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ServerOnly : Attribute;

// The service answers each save with the members that it owns: a JSON object of their names, each with its value
// as JSON text.
public partial class USER_DATA
{
    static readonly FieldInfo[] server_controlled_fields =
        [.. typeof(USER_DATA).GetFields().Where(field => field.IsDefined(typeof(ServerOnly)))];

    public string get_serialised_server_controlled_fields() =>
        WireJson.Write(server_controlled_fields.ToDictionary(
            field => field.Name,
            field => JsonSerializer.Serialize(field.GetValue(this), field.FieldType, WireJson.Options)));

    /// <summary>
    /// The values by member name, to be applied with <see cref="update_server_controlled_fields(IReadOnlyDictionary{string, object}?)"/>.
    /// Nothing, after one line to the log, when the text or one of its values is missing.
    /// </summary>
    /// <exception cref="JsonException">The text is damaged.</exception>
    public static Dictionary<string, object>? deserialise_server_controlled_fields(string text, Action<string> log_error)
    {
        if (WireJson.Read<Dictionary<string, string>>(text) is not { } value_texts)
        {
            log_error($"Error deserialising server_controlled_fields_json: '{text}'");
            return null;
        }

        var values = new Dictionary<string, object>(value_texts.Count);
        foreach (var field in server_controlled_fields)
        {
            if (!value_texts.TryGetValue(field.Name, out var value_text))
                continue;

            if (WireJson.Read<JsonNode>(value_text)?.Deserialize(field.FieldType, WireJson.Options) is not { } value)
            {
                log_error($"Error deserialising field {field.Name} type {field.FieldType} from '{value_text}'");
                return null;
            }

            values[field.Name] = value;
        }

        return values;
    }

    public void update_server_controlled_fields(IReadOnlyDictionary<string, object>? name_to_value)
    {
        foreach (var field in server_controlled_fields)
        {
            if (name_to_value?.TryGetValue(field.Name, out var value) == true)
                field.SetValue(this, value);
        }
    }

    public void update_server_controlled_fields(USER_DATA other_document)
    {
        foreach (var field in server_controlled_fields)
            field.SetValue(this, field.GetValue(other_document));
    }
}
