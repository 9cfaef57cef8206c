/*
 * Parses the game's sources into one Roslyn compilation, from which tests learn where things are
 * declared and what they refer to. The compilation is made on first use and shared from then on.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Kelvo.Tests.Sources;

/// <summary>The game's source files as the compiler understands them, to see how they are laid out.</summary>
static class GameSources
{
    static readonly string root = Path.Combine(Repository.Root, "src", "Game");

    static readonly Lazy<CSharpCompilation> compilation = new(Compile);

    public static CSharpCompilation Compilation => compilation.Value;

    /// <summary>Below "src/Game".</summary>
    public static string PathOf(SyntaxTree tree) => Path.GetRelativePath(root, tree.FilePath).Replace('\\', '/');

    /// <summary>The folder below "src/Game".</summary>
    public static string FolderOf(SyntaxTree tree) => PathOf(tree).Split('/')[0];

    /// <summary>
    /// Throws for a type the sources do not declare; of one spread over several files, only the
    /// first declaration counts.
    /// </summary>
    public static string FolderOf(Type type) =>
        FolderOf(Compilation.GetTypeByMetadataName(type.FullName!)!.DeclaringSyntaxReferences[0].SyntaxTree);

    static CSharpCompilation Compile()
    {
        // With this symbol, code under #if DEVELOPMENT_BUILD is parsed too.
        var options = new CSharpParseOptions(preprocessorSymbols: ["DEVELOPMENT_BUILD"]);
        // Build output is skipped except for one generated file of global usings, without which
        // many names would not resolve. The game must therefore have been built before.
        var trees = Directory.EnumerateFiles(root, "*.cs", SearchOption.AllDirectories)
            .Where(file => Path.GetRelativePath(root, file).Split(Path.DirectorySeparatorChar)[0] is not ("bin" or "obj"))
            .Append(Directory.EnumerateFiles(Path.Combine(root, "obj"), "*.GlobalUsings.g.cs", SearchOption.AllDirectories).First())
            .AsParallel()
            .Select(file => CSharpSyntaxTree.ParseText(File.ReadAllText(file), options, file));
        // The built game is left out of the references, since it would declare the same types as
        // the sources.
        var libraries = $"{AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")}".Split(Path.PathSeparator)
            .Where(file => Path.GetFileName(file) != "Kelvo.Game.dll")
            .Select(file => MetadataReference.CreateFromFile(file));
        return CSharpCompilation.Create("Kelvo.Game", trees, libraries, new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
    }
}
