namespace Kelvo.Tests;

/// <summary>Shared by all tests: to understand the drawings takes a start most of its time.</summary>
static class DrawingCache
{
    public static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "cache");
}
