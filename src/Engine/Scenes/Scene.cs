namespace Kelvo.Engine.Scenes;

/// <summary>A loaded scene: its root objects in order.</summary>
public sealed class Scene(string address)
{
    public string Address => address;

    /// <summary>The last word of the address.</summary>
    public string Name { get; } = address[(address.LastIndexOf('/') + 1)..];

    public IReadOnlyList<Node> Roots => RootList;

    public bool IsLoaded { get; internal set; }

    internal List<Node> RootList { get; } = [];
}
