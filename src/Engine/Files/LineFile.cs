namespace Kelvo.Engine.Files;

/// <summary>A text file that grows by whole lines. When it has become too long, its older half goes.</summary>
public sealed class LineFile(string path, int mostBytes)
{
    public void Add(string line)
    {
        try
        {
            File.AppendAllText(path, line + "\n");
        }
        catch (UnauthorizedAccessException) when (File.Exists(path))
        {
            // Another user has written it, or it came back from a disc. A copy can still grow.
            SafeFile.Write(path, File.ReadAllText(path) + line + "\n");
        }

        if (new FileInfo(path).Length > mostBytes)
            Halve();
    }

    public void Delete() => File.Delete(path);

    void Halve()
    {
        var all = File.ReadAllBytes(path);
        var start = all.Length / 2;
        start += all.AsSpan(start).IndexOf((byte)'\n') + 1;
        SafeFile.Write(path, all[start..], durable: false);
    }
}
