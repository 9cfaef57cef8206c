using System.Xml;
using System.Xml.Linq;

namespace Kelvo.Engine.Files;

/// <summary>Looks by name, each an element of one file of the assets, its attributes the values that differ from the plain look.</summary>
public sealed class NamedStyles<T> where T : class, new()
{
    readonly string address;
    readonly Log log;
    readonly Dictionary<string, T> styles = new(StringComparer.OrdinalIgnoreCase) { [""] = new T() };

    public NamedStyles(string address, AssetFolder assets, Members members, Log log)
    {
        this.address = address;
        this.log = log;
        if (assets.Find(address, ".xml") is { } file)
            Read(file, members);
    }

    public IEnumerable<string> Names => styles.Keys.Where(name => name != "");

    /// <summary>An unknown name gives one error line and the plain look.</summary>
    public T Find(string name)
    {
        if (styles.TryGetValue(name, out var style))
            return style;

        log.Error($"There is no {typeof(T).Name} \"{name}\" in Assets/{address}.xml; the plain look is used");
        return styles[name] = styles[""];
    }

    void Read(string file, Members members)
    {
        try
        {
            foreach (var element in XDocument.Load(file, LoadOptions.SetLineInfo).Root!.Elements())
                styles[element.Attribute("name")?.Value ?? ""] = ReadStyle(element, members, file);
        }
        catch (XmlException error)
        {
            log.Error($"{file}({error.LineNumber}): {error.Message}; all from there on has its plain look");
        }
    }

    T ReadStyle(XElement element, Members members, string file)
    {
        var style = new T();
        foreach (var attribute in element.Attributes().Where(attribute => attribute.Name != "name"))
        {
            try
            {
                if (members.Find(typeof(T), attribute.Name.LocalName) is not { } member)
                    throw new FormatException($"a {typeof(T).Name} has no \"{attribute.Name}\"");

                member.Write(style, TextValues.Read(member.Type, attribute.Value));
            }
            catch (FormatException error)
            {
                log.Error($"{file}({((IXmlLineInfo)attribute).LineNumber}): {error.Message}; it is left out");
            }
        }

        return style;
    }
}
