namespace Kelvo.Engine.Files;

/// <summary>
/// Who reads which files, so that all of them can be checked. Scenes and templates are known already; every other kind of
/// file is added by whoever reads it.
/// </summary>
public sealed class AssetReaders(FileFaults faults)
{
    readonly List<(string Start, string Ending, Action<string> Read)> readers = [];

    /// <param name="start">The start of the addresses, such as "Animations/".</param>
    /// <param name="read">Reads the file at an address (with the start, without the ending) and logs what is wrong in it.</param>
    public void Add(string start, string ending, Action<string> read) => readers.Add((start, ending, read));

    internal void Read(string file)
    {
        var path = file["Assets/".Length..];
        var reader = readers
            .Where(reader => path.StartsWith(reader.Start, StringComparison.Ordinal) && path.EndsWith(reader.Ending, StringComparison.Ordinal))
            .OrderBy(reader => reader.Start.Length)
            .LastOrDefault();
        if (reader.Read != null)
            reader.Read(path[..^reader.Ending.Length]);
        else
            faults.Report(new FilePlace(file), "nobody reads this file", "it is shipped for nothing");
    }
}
