/*
 * Loads named text styles once, in the constructor, and hands them out by name regardless of case.
 * Read makes a style of each XML element, and ReadStyle writes its attributes into a fresh
 * TextStyle through Members. Mistakes in the XML or in an attribute go to the log, and defaults
 * fill the gaps.
 */
using System.Xml;
using System.Xml.Linq;
using Kelvo.Engine.Files;

namespace Kelvo.Engine.Text;

/// <summary>The looks of texts by name, from Assets/Data/TextStyles.xml.</summary>
public sealed class TextStyles
{
    const string Address = "Data/TextStyles";

    readonly Log log;
    /// <summary>
    /// The empty name stands for the plain look; an element without a name replaces it for
    /// Find(""), but not TextStyle.Default.
    /// </summary>
    readonly Dictionary<string, TextStyle> styles = new(StringComparer.OrdinalIgnoreCase) { [""] = TextStyle.Default };

    public TextStyles(AssetFolder assets, Members members, Log log)
    {
        this.log = log;
        if (assets.Find(Address, ".xml") is { } file)
            Read(file, members);
    }

    public IEnumerable<string> Names => styles.Keys.Where(name => name != "");

    /// <summary>An unknown name gives one error line and the plain look.</summary>
    public TextStyle Find(string name)
    {
        if (styles.TryGetValue(name, out var style))
            return style;

        log.Error($"There is no text style \"{name}\" in Assets/{Address}.xml; the plain look is used");
        // Storing the fallback keeps later calls from logging again; the name then also appears in
        // Names.
        return styles[name] = TextStyle.Default;
    }

    void Read(string file, Members members)
    {
        try
        {
            // The whole file is parsed before the first style is stored, so broken XML adds none.
            // Of two equal names the later wins.
            foreach (var element in XDocument.Load(file, LoadOptions.SetLineInfo).Root!.Elements())
                styles[element.Attribute("name")?.Value ?? ""] = ReadStyle(element, members, file);
        }
        catch (XmlException error)
        {
            log.Error($"{file}({error.LineNumber}): {error.Message}; texts have their plain look");
        }
    }

    TextStyle ReadStyle(XElement element, Members members, string file)
    {
        var style = new TextStyle();
        foreach (var attribute in element.Attributes().Where(attribute => attribute.Name != "name"))
        {
            try
            {
                // An unknown attribute throws into the catch below, as an unreadable value does,
                // so the other attributes still count.
                if (members.Find(typeof(TextStyle), attribute.Name.LocalName) is not { } member)
                    throw new FormatException($"a text style has no \"{attribute.Name}\"");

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
