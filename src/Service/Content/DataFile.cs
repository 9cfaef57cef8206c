using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kelvo.Service.Content;

/// <summary>Reads the data files, which are built into the program.</summary>
static class DataFile
{
    // A misspelt member would silently become a default, and of two rows with one name the first would be lost: both are errors.
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        AllowDuplicateProperties = false,
        RespectRequiredConstructorParameters = true,
        Converters = { new JsonStringEnumConverter() },
    };

    public static T Read<T>(string name)
    {
        var file = $"{name}.json";
        using var stream = typeof(DataFile).Assembly.GetManifestResourceStream(file)
            ?? throw new ContentException($"{file} is not among the data files");

        try
        {
            return JsonSerializer.Deserialize<T>(stream, options) ?? throw new ContentException($"{file} is empty");
        }
        catch (JsonException fault)
        {
            throw new ContentException($"{file}({fault.LineNumber + 1}): {fault.Message}");
        }
    }

    /// <summary>Reads one record whose class is only known by name.</summary>
    public static object Read(string file, string id, JsonElement record, Type type)
    {
        try
        {
            return record.Deserialize(type, options)!;
        }
        catch (JsonException fault)
        {
            throw new ContentException($"{file}.json, {id}: {fault.Message}");
        }
    }
}
