namespace Kelvo.Engine.Files;

/// <summary>A line of a file, as messages name it.</summary>
public readonly record struct FilePlace(string File, int Line = 0)
{
    public override string ToString() => Line > 0 ? $"{File}({Line})" : File;
}

/// <summary>Tells what is wrong in the files that designers write: one error line for each fault.</summary>
public sealed class FileFaults(Log log)
{
    /// <param name="what">What is wrong.</param>
    /// <param name="now">What happens in its place, since the game goes on.</param>
    public void Report(FilePlace place, string what, string now) => log.Error($"{place}: {what}; {now}");
}
