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
        var trees = compilation.SyntaxTrees.Where(tree => GameSources.FolderOf(tree) != "obj").ToArray();
        var heights = FindHeights(trees);
        var upwards = trees
            .AsParallel()
            .SelectMany(tree => FindUpwards(compilation.GetSemanticModel(tree), heights))
            .Distinct()
            .Order()
            .ToArray();

        Assert.DoesNotContain(compilation.GetDeclarationDiagnostics(), diagnostic => diagnostic.Severity == DiagnosticSeverity.Error);
        Assert.True(upwards.Length == 0, string.Join('\n', upwards));
    }

    /// <summary>The highest layer that declares something of each name. The compiler is asked only about names that could lie above: that takes long.</summary>
    static Dictionary<string, int> FindHeights(SyntaxTree[] trees) => trees
        .SelectMany(tree => tree.GetRoot().DescendantNodes().SelectMany(NamesOf).Select(name => (name, layer: LayerOf(tree))))
        .GroupBy(declared => declared.name, declared => declared.layer)
        .ToDictionary(found => found.Key, found => found.Max());

    static IEnumerable<string> NamesOf(SyntaxNode node) => node switch
    {
        BaseTypeDeclarationSyntax type => [type.Identifier.ValueText],
        DelegateDeclarationSyntax type => [type.Identifier.ValueText],
        MethodDeclarationSyntax method when IsReachedWithoutItsClass(method) => [method.Identifier.ValueText],
        PropertyDeclarationSyntax property when IsReachedWithoutItsClass(property) => [property.Identifier.ValueText],
        BaseFieldDeclarationSyntax field when IsReachedWithoutItsClass(field) => field.Declaration.Variables.Select(variable => variable.Identifier.ValueText),
        _ => [],
    };

    // Of a class that is written in several folders, or as an extension of another one.
    static bool IsReachedWithoutItsClass(MemberDeclarationSyntax member) => member.Ancestors().OfType<TypeDeclarationSyntax>()
        .Any(type => type.Modifiers.Any(SyntaxKind.PartialKeyword) || type.Modifiers.Any(SyntaxKind.StaticKeyword));

    static IEnumerable<string> FindUpwards(SemanticModel model, Dictionary<string, int> heights)
    {
        var layer = LayerOf(model.SyntaxTree);
        var names = model.SyntaxTree.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>();
        foreach (var name in names.Where(name => heights.GetValueOrDefault(name.Identifier.ValueText) > layer))
        {
            // A class may be written in several folders: then it lies in the lowest, and each member where it stands.
            var target = model.GetSymbolInfo(name).Symbol?.OriginalDefinition.DeclaringSyntaxReferences.Select(reference => reference.SyntaxTree).MinBy(LayerOf);
            if (target != null && LayerOf(target) > LayerOf(model.SyntaxTree))
                yield return $"{GameSources.PathOf(model.SyntaxTree)}({name.GetLocation().GetLineSpan().StartLinePosition.Line + 1}): {name} lies above, in {GameSources.FolderOf(target)}";
        }
    }

    static int LayerOf(SyntaxTree tree) => Array.FindIndex(layers, layer => layer.Contains(GameSources.FolderOf(tree)));
}
