namespace Kelvo.Engine.Files.Plans;

/// <summary>A whole scene or template, ready to be made as often as it is needed.</summary>
sealed class TreePlan
{
    readonly List<NodePlan> nodes = [];
    readonly NodePlan top;

    /// <param name="top">Stands above the topmost objects and is no object itself.</param>
    public TreePlan(NodePlan top)
    {
        this.top = top;
        Number(top);
        Components = [.. nodes.SelectMany(node => node.Components)];
        for (var i = 0; i < Components.Count; i++)
            Components[i].Index = i;
    }

    public List<ObjectPlan> Components { get; }

    /// <summary>
    /// Makes all objects and sets all fields before the first hook runs; <paramref name="place"/> then puts each
    /// topmost object where it belongs.
    /// </summary>
    public Making Make(World world, Action<Node> place)
    {
        var making = new Making(world, nodes.Count, Components.Count);
        foreach (var plan in nodes)
        {
            var isRoot = plan.Parent == top;
            var node = plan.Make(world, isRoot ? null : making[plan.Parent!]);
            node.SetActive(plan.Active && !isRoot);
            making[plan] = node;
            if (isRoot)
                place(node);
        }

        foreach (var component in Components)
            component.Fill(making[component], making);
        foreach (var root in top.Children)
            making[root].SetActive(root.Active);
        return making;
    }

    void Number(NodePlan parent)
    {
        foreach (var node in parent.Children)
        {
            node.Index = nodes.Count;
            nodes.Add(node);
            Number(node);
        }
    }
}
