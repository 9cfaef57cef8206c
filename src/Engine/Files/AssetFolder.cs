namespace Kelvo.Engine.Files;

/// <summary>
/// The folder of everything that is not code. Files are found by address: the path below the folder, without its
/// ending, in capitals or small letters alike.
/// </summary>
public sealed class AssetFolder
{
    readonly Dictionary<string, string> files = new(StringComparer.OrdinalIgnoreCase);

    public AssetFolder(string root)
    {
        Root = root;
        if (!Directory.Exists(root))
            return;

        foreach (var file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            files.TryAdd(AddressOf(file), file);
    }

    /// <summary>The folder that is shipped beside the program.</summary>
    public static AssetFolder OfProgram() => new(Path.Combine(AppContext.BaseDirectory, "Assets"));

    public string Root { get; }

    public IEnumerable<string> Files => files.Values;

    /// <summary>The file at an address such as "Sprites/icon-gold"; none if there is no such file.</summary>
    public string? Find(string address, string ending) => files.GetValueOrDefault(address + ending);

    string AddressOf(string file) => Path.GetRelativePath(Root, file).Replace('\\', '/');
}
