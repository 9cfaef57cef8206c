using System.Globalization;
using System.Text.Json;
using Kelvo.Engine.Files;

namespace Kelvo.Engine.Text;

/// <summary>
/// What the player reads, by key and in the chosen language. All JSON files in Assets/Texts/en-GB make up the table
/// "General" of that language, those in a folder below it the table of the folder's name.
/// </summary>
public sealed class Texts
{
    public const string General = "General";

    /// <summary>The language of the first start; what another one lacks is read in this.</summary>
    public const string FirstLocale = "en-GB";

    static readonly JsonDocumentOptions json = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    readonly Dictionary<string, Dictionary<(string Table, string Key), string>> locales = new(StringComparer.OrdinalIgnoreCase);
    readonly HashSet<string> reported = [];
    readonly AssetFolder assets;
    readonly NamedAssets names;
    readonly Log log;
    string locale = FirstLocale;

    public Texts(AssetFolder assets, DesignFiles files, Log log)
    {
        this.assets = assets;
        this.log = log;
        names = files.Assets;
        names.Add(Refer);
        files.Readers.Add("Texts/", ".json", address => TablesOf(address.Split('/')[1]));
    }

    public event Action? LocaleChanged;

    /// <summary>Name of the language and region, such as "en-GB".</summary>
    public string Locale
    {
        get => locale;
        set
        {
            if (locale == value)
                return;

            Culture = CultureInfo.GetCultureInfo(value);
            locale = value;
            LocaleChanged?.Invoke();
        }
    }

    /// <summary>How numbers and dates among the arguments are written.</summary>
    public CultureInfo Culture { get; private set; } = CultureInfo.GetCultureInfo(FirstLocale);

    public bool Has(string key, string table = General) => Find(key, table) != null;

    /// <summary>
    /// The text of a key; with arguments, these take the places of {0}, {1:N0} and so on. A missing text gives one error
    /// line and the key in readable form; no key gives no text.
    /// </summary>
    public string Get(string? key, IReadOnlyList<object?>? arguments = null, string table = General)
    {
        if (string.IsNullOrEmpty(key))
            return "";
        if (Find(key, table) is not { } text)
        {
            ReportMissing(key, table);
            return Readable(key);
        }

        return arguments is { Count: > 0 } ? Format(text, key, arguments) : text;
    }

    /// <summary>What files mean by "@PLAY".</summary>
    LocalisedText Refer(string key)
    {
        if (!Has(key))
            ReportMissing(key, General);
        return new LocalisedText(this, key);
    }

    string? Find(string key, string table) =>
        TablesOf(locale).GetValueOrDefault((table, key)) ?? TablesOf(FirstLocale).GetValueOrDefault((table, key));

    string Format(string text, string key, IReadOnlyList<object?> arguments)
    {
        try
        {
            return string.Format(Culture, text, [.. arguments]);
        }
        catch (FormatException)
        {
            Report($"Assets/Texts/{locale}: \"{key}\" does not fit its {arguments.Count} arguments; it is shown without them");
            return text;
        }
    }

    static string Readable(string key)
    {
        var words = key[(key.TrimEnd('.').LastIndexOf('.') + 1)..].Replace('_', ' ').ToLowerInvariant();
        return char.ToUpperInvariant(words[0]) + words[1..];
    }

    void ReportMissing(string key, string table)
    {
        if (reported.Add($"{table}/{key}"))
            names.Report<LocalisedText>(key, $"there is no text \"{key}\" in the table \"{table}\"", "the key is shown");
    }

    void Report(string message)
    {
        if (reported.Add(message))
            log.Error(message);
    }

    Dictionary<(string Table, string Key), string> TablesOf(string name)
    {
        if (locales.TryGetValue(name, out var tables))
            return tables;

        locales[name] = tables = [];
        var folder = Path.Combine(assets.Root, "Texts", name);
        foreach (var file in assets.Files.Where(IsTable))
        {
            var below = Path.GetDirectoryName(Path.GetRelativePath(folder, file))!;
            Read(file, below == "" ? General : below, tables);
        }

        return tables;

        bool IsTable(string file) =>
            file.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal) && file.EndsWith(".json", StringComparison.Ordinal);
    }

    void Read(string file, string table, Dictionary<(string, string), string> tables)
    {
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(file), json);
            foreach (var entry in document.RootElement.EnumerateObject())
            {
                if (entry.Value.ValueKind != JsonValueKind.String)
                    log.Error($"{file}: \"{entry.Name}\" is no text; it is left out");
                else if (!tables.TryAdd((table, entry.Name), entry.Value.GetString()!))
                    log.Error($"{file}: the table \"{table}\" has a text \"{entry.Name}\" already; that one stays");
            }
        }
        catch (JsonException error)
        {
            log.Error($"{file}({error.LineNumber + 1}): {error.Message}; its texts are missing");
        }
        catch (InvalidOperationException)
        {
            log.Error($"{file}: texts are written as one object of keys and texts; these are missing");
        }
    }
}
