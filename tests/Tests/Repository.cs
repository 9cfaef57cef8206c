using System.Runtime.CompilerServices;

namespace Kelvo.Tests;

/// <summary>The files that all this is made from.</summary>
static class Repository
{
    public static string Root { get; } = Path.GetFullPath(Path.Combine(Here(), "../../.."));

    static string Here([CallerFilePath] string thisFile = "") => thisFile;
}
