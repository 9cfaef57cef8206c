using System.Diagnostics.CodeAnalysis;

namespace Kelvo.Engine.Files;

/// <summary>
/// What files can name besides objects and plain values: pictures, sounds, texts. Whoever keeps such assets adds their
/// class here, and every field of that class can then be set by name.
/// </summary>
public sealed class AssetKinds
{
    readonly Dictionary<Type, AssetKind> kinds = [];

    /// <param name="word">What messages call it: "picture".</param>
    /// <param name="find">The asset of that name; none if there is none.</param>
    /// <param name="placeholder">What stands in for a missing one; without it the field stays as it is.</param>
    public void Add<T>(string word, Func<string, T?> find, Func<string, T?>? placeholder = null) where T : class =>
        kinds[typeof(T)] = new AssetKind(word, find, placeholder ?? (_ => null));

    internal bool TryFind(Type type, [NotNullWhen(true)] out AssetKind? kind) => kinds.TryGetValue(type, out kind);
}

sealed record AssetKind(string Word, Func<string, object?> Find, Func<string, object?> Placeholder);
