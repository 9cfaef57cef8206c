using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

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
            // The texts never stand in a web page, and documents nest JSON in JSON: escape only what must be.
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutComputed, PutBaseFirst } },
        };
        options.MakeReadOnly();
        return options;
    }

    /// <summary>What a record computes from its other members is not written, unless it asks for it by an attribute.</summary>
    static void LeaveOutComputed(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            if (type.Properties[i].AttributeProvider is PropertyInfo { CanWrite: false } property
                && !property.IsDefined(typeof(JsonIncludeAttribute)))
                type.Properties.RemoveAt(i);
        }
    }

    static void PutBaseFirst(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            for (var owner = (member.AttributeProvider as MemberInfo)?.DeclaringType?.BaseType; owner != null; owner = owner.BaseType)
                member.Order++;
        }
    }
}
