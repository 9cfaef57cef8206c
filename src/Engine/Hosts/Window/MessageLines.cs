namespace Kelvo.Engine.Hosts.Window;

/// <summary>Breaks a message into lines. Some systems' boxes are as wide as the longest one, however small the screen is.</summary>
public static class MessageLines
{
    public const int MostCharacters = 64;

    public static string Wrap(string message) => string.Join('\n', message.Split('\n').SelectMany(Break));

    static IEnumerable<string> Break(string paragraph)
    {
        while (paragraph.Length > MostCharacters)
        {
            // The name of a folder can be longer than a line, and has no place to break.
            var space = paragraph.LastIndexOf(' ', MostCharacters);
            var end = space > 0 ? space : MostCharacters;
            yield return paragraph[..end];
            paragraph = paragraph[end..].TrimStart();
        }
        yield return paragraph;
    }
}
