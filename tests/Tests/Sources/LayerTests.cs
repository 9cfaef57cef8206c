using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Kelvo.Tests.Sources;

public class LayerTests
{
    /// <summary>The folders of the game from bottom to top. Those of one line may know each other.</summary>
    static readonly string[][] layers =
    [
        ["core"],
        ["cheats"],
        ["services"],
        ["data"],
        ["layout"],
        ["ui"],
        ["accounts", "collection", "economy", "gameplay", "liveops", "rewards"],
        ["menus"],
        ["app"],
        ["devtools"],
    ];

    [Fact]
    public void Nothing_refers_to_what_lies_above_it()
    {
        var compilation = GameSources.Compilation;
        var upwards = compilation.SyntaxTrees
            .Where(tree => GameSources.FolderOf(tree) != "obj")
            .AsParallel()
            .SelectMany(tree => FindUpwards(compilation.GetSemanticModel(tree)))
            .Distinct()
            .Order()
            .ToArray();

        Assert.DoesNotContain(compilation.GetDeclarationDiagnostics(), diagnostic => diagnostic.Severity == DiagnosticSeverity.Error);
        Assert.True(upwards.Length == 0, string.Join('\n', upwards));
    }

    static IEnumerable<string> FindUpwards(SemanticModel model)
    {
        foreach (var name in model.SyntaxTree.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>())
        {
            // A class may be written in several folders: then it lies in the lowest, and each member where it stands.
            var target = model.GetSymbolInfo(name).Symbol?.OriginalDefinition.DeclaringSyntaxReferences.Select(reference => reference.SyntaxTree).MinBy(LayerOf);
            if (target != null && LayerOf(target) > LayerOf(model.SyntaxTree))
                yield return $"{GameSources.PathOf(model.SyntaxTree)}({name.GetLocation().GetLineSpan().StartLinePosition.Line + 1}): {name} lies above, in {GameSources.FolderOf(target)}";
        }
    }

    static int LayerOf(SyntaxTree tree) => Array.FindIndex(layers, layer => layer.Contains(GameSources.FolderOf(tree)));
}
