using Kelvo.Engine.Files.Plans;
using Kelvo.Engine.Layout;
using Kelvo.Engine.Scenes;

namespace Kelvo.Engine;

/// <summary>An object of a scene: a name, a place, children in order, and the components that make it do something.</summary>
public sealed class Node : EngineObject
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool activeSelf = true;

    public Node(World world, string name = "", Node? parent = null)
    {
        World = world;
        Name = name;
        Placement = new Placement(this);
        if (parent != null)
            SetParent(parent);
    }

    public World World { get; }

    public string Name { get; set; }

    public Placement Placement { get; }

    public Node? Parent { get; private set; }

    public IReadOnlyList<Node> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The scene that the topmost node above belongs to; none while a tree is being built.</summary>
    public Scene? Scene => Root.OwnScene;

    public Node Root => Parent?.Root ?? this;

    /// <summary>The node's own switch.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>Whether the node and all above it are active and belong to a scene.</summary>
    public bool IsActive => IsAlive && activeSelf && (Parent?.IsActive ?? OwnScene != null);

    internal Scene? OwnScene { get; private set; }

    /// <summary>None for what was made in code.</summary>
    internal NodeOrigin? Origin { get; set; }

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings)
                return;

            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            LayoutGroup.MarkAbove(this);
            World.MarkChanged();
        }
    }

    List<Node>? Siblings => Parent?.children ?? OwnScene?.RootList;

    /// <summary>Names from the root down, for messages.</summary>
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    public void SetActive(bool active)
    {
        if (activeSelf == active || !IsAlive)
            return;

        var was = IsActive;
        activeSelf = active;
        LayoutGroup.MarkAbove(this);
        World.MarkChanged();
        if (IsActive != was)
            Lifecycle.Update(this);
    }

    /// <param name="keepScenePosition">Stay where it is on the screen; otherwise the local values are kept.</param>
    public void SetParent(Node? parent, bool keepScenePosition = false)
    {
        if (parent == Parent && parent != null)
            return;
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"{Path} cannot become a child of its own descendant {parent!.Path}");
        }

        var scene = Scene;
        Move(() =>
        {
            parent?.children.Add(this);
            Parent = parent;
            if (parent == null)
                scene?.RootList.Add(this);
            OwnScene = parent == null ? scene : null;
        }, keepScenePosition);
    }

    /// <summary>Makes the node a root object of a scene.</summary>
    public void MoveTo(Scene scene) => Move(() =>
    {
        Parent = null;
        OwnScene = scene;
        scene.RootList.Add(this);
    }, keepScenePosition: false);

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        component.Node = this;
        components.Add(component);
        World.MarkChanged();
        if (IsActive)
            Lifecycle.Update(component);
        return component;
    }

    /// <summary>The first component of a class or interface on this very node.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found)
                return found;
        }

        return null;
    }

    /// <summary>The nearest one on this node or above it, inactive ones included.</summary>
    public T? GetAbove<T>() where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>The first one on this node or below it, depth first.</summary>
    public T? GetBelow<T>(bool alsoInactive = false) where T : class
    {
        if (!alsoInactive && !activeSelf)
            return null;

        var found = Get<T>();
        for (var i = 0; i < children.Count && found == null; i++)
            found = children[i].GetBelow<T>(alsoInactive);
        return found;
    }

    /// <summary>All on this node and below it, depth first in the order of children.</summary>
    public IEnumerable<T> GetAllBelow<T>(bool alsoInactive = false) where T : class
    {
        var next = new Stack<Node>([this]);
        while (next.TryPop(out var node))
        {
            if (!alsoInactive && !node.activeSelf)
                continue;

            foreach (var component in node.components)
            {
                if (component is T found)
                    yield return found;
            }

            for (var i = node.children.Count - 1; i >= 0; i--)
                next.Push(node.children[i]);
        }
    }

    public bool IsAtOrBelow(Node top) => this == top || (Parent?.IsAtOrBelow(top) ?? false);

    /// <summary>The first descendant of that exact name, depth first.</summary>
    public Node? Find(string name)
    {
        foreach (var child in children)
        {
            if (child.Name == name)
                return child;
            if (child.Find(name) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Leaves the tree and is not alive from now on; its components are disposed of at the end of the frame.</summary>
    public override void Destroy()
    {
        if (IsAlive)
            Lifecycle.Remove(this);
    }

    public override string ToString() => Path;

    internal void MarkDestroyed() => IsAlive = false;

    internal void Detach(Component component) => components.Remove(component);

    internal void Leave()
    {
        LayoutGroup.MarkAbove(this);
        Siblings?.Remove(this);
        Parent = null;
        OwnScene = null;
        World.MarkChanged();
    }

    void Move(Action attach, bool keepScenePosition)
    {
        var scenePosition = keepScenePosition ? Placement.ScenePosition : default;
        LayoutGroup.MarkAbove(this);
        Siblings?.Remove(this);
        attach();
        LayoutGroup.MarkAbove(this);
        Placement.ParentChanged();
        if (keepScenePosition)
            Placement.ScenePosition = scenePosition;
        World.MarkChanged();

        // Also when it is as active as before: a hook may move it before its own components have heard of that.
        Lifecycle.Update(this);
    }
}
