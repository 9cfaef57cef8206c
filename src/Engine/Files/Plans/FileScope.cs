using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Kelvo.Engine.Files.Plans;

/// <summary>One use of a file: what "#name" and "{parameter}" mean in its texts.</summary>
/// <param name="user">The file that uses it as a template, if any, and the element that does so.</param>
sealed partial class FileScope(string file, FileScope? user = null, XElement? element = null)
{
    public Dictionary<string, Written> Parameters { get; } = [];

    /// <summary>Where the template marks the place of its user's children.</summary>
    public ChildPlace? Children { get; set; }

    public FilePlace PlaceOf(XObject at) => new(file, ((IXmlLineInfo)at).LineNumber);

    /// <summary>The line of the scene that, perhaps through other templates, uses this one.</summary>
    public FilePlace? UsedAt => user == null ? null : user.UsedAt ?? user.PlaceOf(element!);

    /// <summary>Whether this is a use of the file or lies inside one.</summary>
    public bool IsWithin(string other) => file == other || (user?.IsWithin(other) ?? false);

    /// <summary>A text of this file with its parameters filled in.</summary>
    /// <param name="from">The object from which "#name" is looked up.</param>
    public Written Write(string text, XObject at, NodePlan from)
    {
        var written = new Written(text, PlaceOf(at), from, this);
        if (!text.Contains('{'))
            return written;
        if (Parameter().Match(text) is { Success: true } whole && whole.Length == text.Length)
            return Find(whole);

        var isOpen = false;
        var filled = Parameter().Replace(text, match =>
        {
            var parameter = Find(match);
            isOpen |= parameter.State == WrittenState.LeftOpen;
            return parameter.Text;
        });
        return written with { Text = filled, State = isOpen ? WrittenState.LeftOpen : WrittenState.Given };
    }

    Written Find(Match match) => Parameters.GetValueOrDefault(match.Groups[1].Value)
        ?? throw new FormatException($"there is no parameter {match.Value}");

    [GeneratedRegex(@"\{([A-Za-z_]\w*)\}")]
    private static partial Regex Parameter();
}

/// <summary>A text as it stands in a file, with what is needed to understand it.</summary>
sealed record Written(string Text, FilePlace Place, NodePlan From, FileScope Scope)
{
    public WrittenState State { get; init; }
}

enum WrittenState
{
    Given,

    /// <summary>A template's parameter without a default that its user did not set: the field keeps its own value.</summary>
    NotGiven,

    /// <summary>The same, where the template is read by itself and nobody uses it.</summary>
    LeftOpen,
}

/// <summary>A place among the children of an object, where others can be put in.</summary>
sealed class ChildPlace(NodePlan parent, int index)
{
    int index = index;

    public static ChildPlace AtEndOf(NodePlan parent) => new(parent, parent.Children.Count);

    public ChildPlace Mark() => new(parent, index);

    public NodePlan Parent => parent;

    public void Add(NodePlan child)
    {
        child.Parent = parent;
        parent.Children.Insert(index++, child);
    }
}
