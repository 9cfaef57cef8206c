using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Kelvo.Tests.Sources;

/// <summary>The game's source files as text, to see how they are laid out.</summary>
static partial class GameSources
{
    static readonly string root = Path.Combine(RepositoryRoot(), "src/Game");

    static readonly ILookup<string, string> foldersByClass = Directory
        .EnumerateFiles(root, "*.cs", SearchOption.AllDirectories)
        .SelectMany(file => Declaration().Matches(File.ReadAllText(file)).Select(match => (Name: match.Groups[1].Value, Folder: FolderOf(file))))
        .ToLookup(found => found.Name, found => found.Folder);

    /// <summary>The folder below "src/Game" in which a class is written.</summary>
    public static string FolderOf(Type type) => foldersByClass[type.Name].First();

    static string FolderOf(string file) => Path.GetRelativePath(root, file).Replace('\\', '/').Split('/')[0];

    static string RepositoryRoot([CallerFilePath] string thisFile = "") =>
        Path.GetFullPath(Path.Combine(Path.GetDirectoryName(thisFile)!, "../../.."));

    // What stands at the left edge lies in no other class.
    [GeneratedRegex(@"^(?:\w+ )*(?:class|struct|interface|enum|record) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declaration();
}
