namespace Kelvo.Engine.Files;

/// <summary>A line of a file, as messages name it.</summary>
public readonly record struct FilePlace(string File, int Line = 0)
{
    public override string ToString() => Line > 0 ? $"{File}({Line})" : File;
}

/// <param name="What">What is wrong.</param>
/// <param name="Now">What happens in its place, since the game goes on.</param>
public sealed record FileFault(FilePlace Place, string What, string Now)
{
    public override string ToString() => $"{Place}: {What}; {Now}";
}

/// <summary>What is wrong in the files that designers write: one error line for each fault.</summary>
public sealed class FileFaults(Log log)
{
    public event Action<FileFault>? Found;

    public void Report(FilePlace place, string what, string now)
    {
        var fault = new FileFault(place, what, now);
        log.Error(fault.ToString());
        Found?.Invoke(fault);
    }
}
