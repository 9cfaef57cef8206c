namespace Kelvo.Service.Storage;

/// <summary>The names of the database's files.</summary>
sealed class DataFolder(string path)
{
    public string Path { get; } = path;

    public string Current { get; } = System.IO.Path.Combine(path, "service.db");

    /// <summary>A copy goes by this name until it is whole.</summary>
    public string Unfinished { get; } = System.IO.Path.Combine(path, "service.unfinished");

    public NumberedFiles Backups { get; } = new(path, "service.backup");

    public NumberedFiles Damaged { get; } = new(path, "service.damaged");

    /// <summary>What was written last lies in a log beside the database. Beside another one it would do damage.</summary>
    public static string LogOf(string database) => database + "-wal";

    /// <summary>Deletes a database with its log.</summary>
    public static void Delete(string database)
    {
        OwnFile.Delete(database);
        OwnFile.Delete(LogOf(database));
    }
}
