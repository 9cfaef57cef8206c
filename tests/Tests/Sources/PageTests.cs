/*
 * Finds links in the repository's Markdown pages that lead to no file, each taken relative to the
 * folder of its page; pages below a folder named bin are left out.
 */
using System.Text.RegularExpressions;

namespace Kelvo.Tests.Sources;

public partial class PageTests
{
    [Fact]
    public void Links_lead_to_files_that_exist()
    {
        var broken =
            from page in Directory.EnumerateFiles(Repository.Root, "*.md", SearchOption.AllDirectories)
            let name = Path.GetRelativePath(Repository.Root, page)
            where !name.Split(Path.DirectorySeparatorChar).Contains("bin")
            from Match link in Link().Matches(File.ReadAllText(page))
            where !File.Exists(Path.Combine(Path.GetDirectoryName(page)!, link.Groups["file"].Value))
            select $"{name}: {link.Value}";

        Assert.Equal([], broken);
    }

    /// <summary>
    /// The group stops at ")" or "#", so "](a.md#top)" gives "a.md", while "](#top)" does not match
    /// because the group needs a character.
    /// </summary>
    [GeneratedRegex(@"\]\((?!https?:)(?<file>[^)#]+)")]
    private static partial Regex Link();
}
