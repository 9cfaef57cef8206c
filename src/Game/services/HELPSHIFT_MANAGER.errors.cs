using System.Text.RegularExpressions;

namespace Kelvo.Game;

/// <remarks>The last errors go with each message, without anything that tells who the player is.</remarks>
public abstract partial class HELPSHIFT_MANAGER
{
    public const int MAX_ERRORS = 10;

    const int LONGEST_ERROR = 200;

    // A name in the middle of a path may have spaces.
    static readonly Regex home_folder = new(@"([A-Za-z]:)?[\\/](home|Users)[\\/]([^\\/'"":]+(?=[\\/])|[^\\/\s'"":]+)", RegexOptions.IgnoreCase);

    static readonly Regex email_address = new(@"[^\s@'""<>()]+@[^\s@'""<>()]+");

    static readonly SHARED<List<string>> errors_now = new(() => []);

    /// <summary>The oldest first.</summary>
    public static IReadOnlyList<string> errors => errors_now.value;

    public static void log_error(string text)
    {
        // What follows the first line is of use to nobody but the one who has the code open.
        var line = without_private_parts(text.Split('\n')[0].TrimEnd());
        var errors = errors_now.value;
        errors.Add(line.Length > LONGEST_ERROR ? line[..LONGEST_ERROR] + "…" : line);

        if (errors.Count > MAX_ERRORS)
            errors.RemoveAt(0);
    }

    static string without_private_parts(string text)
    {
        foreach (var folder in new[] { UTILITIES.get_save_data_path(), Environment.GetFolderPath(Environment.SpecialFolder.UserProfile) })
        {
            if (folder.Length > 1)
                text = text.Replace(folder, "~", StringComparison.OrdinalIgnoreCase);
        }

        return email_address.Replace(home_folder.Replace(text, "~"), "(e-mail)");
    }
}
