using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Kelvo.Tests.LongestFirst", "Kelvo.Tests")]

namespace Kelvo.Tests;

/// <summary>Whole games are played first, since they last longest and nothing shall wait for them at the end.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] first = [".Play.", ".Service.RulesLongRun", ".Service.RulesCase", ".Gameplay.", ".Menus."];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections.OrderBy(collection => Array.FindIndex(first, collection.DisplayName.Contains) is var i and >= 0 ? i : first.Length);
}
