using System.Xml;
using System.Xml.Linq;

namespace Kelvo.Engine.Files;

/// <summary>The XML files of the asset folder, each read once.</summary>
sealed class DesignDocuments(AssetFolder assets, FileFaults faults)
{
    public const string Ending = ".xml";

    readonly Dictionary<string, DesignDocument?> read = new(StringComparer.OrdinalIgnoreCase);
    Dictionary<string, string>? templates;

    /// <summary>The file at an address such as "Scenes/Menus"; none if it is missing or broken.</summary>
    public DesignDocument? Find(string address)
    {
        if (!read.TryGetValue(address, out var document))
            read[address] = document = Read(address);
        return document;
    }

    public bool Exists(string address) => assets.Find(address, Ending) != null;

    /// <summary>Templates are found by the name of their file, in whatever folder below "Templates" it lies.</summary>
    public string? FindTemplate(string name)
    {
        templates ??= assets.AddressesIn("Templates", Ending)
            .GroupBy(address => address[(address.LastIndexOf('/') + 1)..])
            .ToDictionary(group => group.Key, group => group.First());
        return templates.GetValueOrDefault(name[(name.LastIndexOf('/') + 1)..]);
    }

    DesignDocument? Read(string address)
    {
        if (assets.Find(address, Ending) is not { } file)
            return null;

        var name = assets.NameOf(file);
        try
        {
            return new DesignDocument(name, assets.ReadOnce(file, ReadRoot));
        }
        catch (XmlException error)
        {
            faults.Report(new FilePlace(name, error.LineNumber), $"the file is broken: {error.Message}", "a placeholder is shown");
            return null;
        }
    }

    static XElement ReadRoot(string file)
    {
        using var reader = XmlReader.Create(file, new XmlReaderSettings { IgnoreComments = true });
        return XDocument.Load(reader, LoadOptions.SetLineInfo).Root!;
    }
}

sealed record DesignDocument(string File, XElement Root);
