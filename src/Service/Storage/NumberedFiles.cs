namespace Kelvo.Service.Storage;

/// <summary>Files of one name that follow each other: "service.backup.7.db". The newest has the highest number.</summary>
sealed class NumberedFiles(string folder, string name)
{
    // Not ".*.db": the system is asked in the words of old Windows, and Wine finds nothing by those for a dot before an asterisk.
    public IEnumerable<string> NewestFirst => Directory.GetFiles(folder, name + "*.db").OrderByDescending(NumberOf);

    public string Next => Path.Combine(folder, $"{name}.{NewestFirst.Select(NumberOf).FirstOrDefault() + 1}.db");

    static int NumberOf(string path) => int.TryParse(path.Split('.')[^2], out var number) ? number : 0;
}
