using System.Numerics;

namespace Kelvo.Engine.Files.Plans;

/// <summary>An object as its file describes it.</summary>
sealed class NodePlan
{
    readonly List<(FileScope Scope, string Name)> names = [];

    public NodePlan? Parent { get; set; }

    public List<NodePlan> Children { get; } = [];

    public List<ObjectPlan> Components { get; } = [];

    /// <summary>Its place among all objects of the plan.</summary>
    public int Index { get; set; }

    public string Name { get; set; } = "";

    public bool Active { get; set; } = true;

    /// <summary>Without one it covers its parent.</summary>
    public RectText? Rect { get; set; }

    public Vector2 Scale { get; set; } = Vector2.One;

    public Vector2 Pivot { get; set; } = new(.5f);

    public float Rotation { get; set; }

    /// <summary>A template's topmost object has one name inside the template and another where it is used.</summary>
    public void NameIn(FileScope scope, string name)
    {
        names.Add((scope, name));
        Name = name;
    }

    public Node Make(World world, Node? parent)
    {
        var node = new Node(world, Name, parent);
        node.Placement.Pivot = Pivot;
        (Rect ?? RectText.Fill).Place(node.Placement);
        node.Placement.Scale = Scale;
        node.Placement.Rotation = Rotation;
        foreach (var component in Components)
            node.Add((Component)component.Create());
        return node;
    }

    /// <summary>The nearest object that a file calls so: below this one, else below the one above it, and so on.</summary>
    public NodePlan? Resolve(FileScope scope, string name)
    {
        for (var at = this; at != null; at = at.Parent)
        {
            if (at.Find(node => node.names.Contains((scope, name))) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>This object or the first below it, depth first.</summary>
    public NodePlan? Find(Func<NodePlan, bool> fits)
    {
        if (fits(this))
            return this;

        foreach (var child in Children)
        {
            if (child.Find(fits) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>In the order in which they are made.</summary>
    public IEnumerable<NodePlan> WithAllBelow() => Children.SelectMany(child => child.WithAllBelow()).Prepend(this);

    /// <summary>The first component that fits, on this object or below it.</summary>
    public ObjectPlan? FindComponent(Func<Type, bool> fits) =>
        Find(node => node.Components.Exists(component => fits(component.Type)))?.Components.Find(component => fits(component.Type));
}
