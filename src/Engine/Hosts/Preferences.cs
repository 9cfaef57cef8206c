/*
 * Keeps texts by key in memory and in one JSON file in the host's data folder. The file is read at
 * the first use, and each real change writes the whole dictionary again. Failures to read or write
 * are logged, not thrown.
 */
using System.Text.Json;
using Kelvo.Engine.Files;

namespace Kelvo.Engine.Hosts;

/// <summary>Small texts that outlive the program, by key.</summary>
public sealed class Preferences(Host host, Log log)
{
    SortedDictionary<string, string>? values;

    string FilePath => Path.Combine(host.DataFolder, "preferences.json");

    SortedDictionary<string, string> Values => values ??= Read();

    /// <summary>
    /// A key that is missing and one whose value is null in the file both give the fallback.
    /// </summary>
    public string Get(string key, string otherwise = "") => Values.GetValueOrDefault(key) ?? otherwise;

    public void Set(string key, string value)
    {
        // An equal value ends here, so setting the same text repeatedly costs no writing.
        if (Values.TryGetValue(key, out var old) && old == value)
            return;

        Values[key] = value;
        Write();
    }

    public void Remove(string key)
    {
        if (Values.Remove(key))
            Write();
    }

    SortedDictionary<string, string> Read()
    {
        try
        {
            if (File.Exists(FilePath))
                return JsonSerializer.Deserialize<SortedDictionary<string, string>>(File.ReadAllBytes(FilePath)) ?? [];
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            log.Error($"{FilePath} cannot be read: {error.Message}; all preferences are new");
        }

        return [];
    }

    void Write()
    {
        try
        {
            // Uses the field, not the property: Set and Remove have gone through Values before, so
            // it is loaded by now.
            SafeFile.Write(FilePath, JsonSerializer.SerializeToUtf8Bytes(values), durable: false);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Error($"{FilePath} cannot be written: {error.Message}; the preferences hold until the program ends");
        }
    }
}
