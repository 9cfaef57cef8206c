using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kelvo.Model.Cloud;

/// <summary>
/// The one JSON form of everything that game and service exchange or keep: members by their exact names, in
/// the order of declaration, nulls included; enums as numbers; a missing member keeps its default, an unknown
/// one is ignored, a list that is read replaces the one that was there.
/// </summary>
public static class WireJson
{
    public static readonly JsonSerializerOptions Options = MakeOptions();

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <summary>Nothing when the text is empty or the JSON null.</summary>
    public static T? Read<T>(string json) =>
        string.IsNullOrEmpty(json) ? default : JsonSerializer.Deserialize<T>(json, Options);

    static JsonSerializerOptions MakeOptions()
    {
        var options = new JsonSerializerOptions
        {
            IncludeFields = true,
            // What is computed from other members is not written. A member that must be, says so itself.
            IgnoreReadOnlyProperties = true,
            // The texts never stand in a web page, and documents nest JSON in JSON: escape only what must be.
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            TypeInfoResolver = new System.Text.Json.Serialization.Metadata.DefaultJsonTypeInfoResolver(),
        };
        options.MakeReadOnly();
        return options;
    }
}
