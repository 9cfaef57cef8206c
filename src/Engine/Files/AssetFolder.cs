using System.Collections.Concurrent;

namespace Kelvo.Engine.Files;

/// <summary>
/// The folder of everything that is not code. Files are found by address: the path below the folder, without its
/// ending, in capitals or small letters alike. An address may start with the folder's own name: "Assets/Scenes/Menus".
/// </summary>
public sealed class AssetFolder
{
    const string Name = "Assets/";

    static readonly Lazy<AssetFolder> ofProgram = new(() => new(Path.Combine(AppContext.BaseDirectory, "Assets")));

    readonly Dictionary<string, string> files = new(StringComparer.OrdinalIgnoreCase);
    readonly ConcurrentDictionary<string, object> read = [];

    public AssetFolder(string root)
    {
        Root = root;
        if (!Directory.Exists(root))
            return;

        foreach (var file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            files.TryAdd(PathOf(file), file);
    }

    /// <summary>The folder that is shipped beside the program.</summary>
    public static AssetFolder OfProgram() => ofProgram.Value;

    public string Root { get; }

    public IEnumerable<string> Files => files.Values;

    /// <summary>The file at an address such as "Sprites/icon-gold"; none if there is no such file.</summary>
    public string? Find(string address, string ending) =>
        files.GetValueOrDefault((address.StartsWith(Name, StringComparison.OrdinalIgnoreCase) ? address[Name.Length..] : address) + ending);

    /// <summary>The addresses of all files of one kind in a folder and below it.</summary>
    public IEnumerable<string> AddressesIn(string folder, string ending) => files.Keys
        .Where(path => path.StartsWith(folder + "/", StringComparison.OrdinalIgnoreCase) && path.EndsWith(ending, StringComparison.OrdinalIgnoreCase))
        .Select(path => path[..^ending.Length]);

    /// <summary>What messages call a file: "Assets/Scenes/Menus.xml".</summary>
    public string NameOf(string file) => Name + PathOf(file);

    /// <summary>What a file says, read once for all worlds that use this folder. None of them may change it.</summary>
    internal T ReadOnce<T>(string file, Func<string, T> readNow) where T : class => (T)read.GetOrAdd(file, readNow);

    string PathOf(string file) => Path.GetRelativePath(Root, file).Replace('\\', '/');
}
