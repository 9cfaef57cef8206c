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
        Make(nodes, making, place);
        foreach (var root in top.Children)
            making[root].SetActive(root.Active);
        return making;
    }

    /// <summary>
    /// Makes one object and all below it once more. Their references among each other lead to the new ones, those to
    /// other objects stay.
    /// </summary>
    public Node MakeAgain(NodePlan part, Making first, Action<Node> place)
    {
        var making = first.Copy();
        Make([.. part.WithAllBelow()], making, place);
        making[part].SetActive(first[part].ActiveSelf);
        return making[part];
    }

    void Make(List<NodePlan> plans, Making making, Action<Node> place)
    {
        foreach (var plan in plans)
        {
            var isTopmost = plan.Parent == top || plan == plans[0];
            var node = plan.Make(making.World, isTopmost ? null : making[plan.Parent!]);
            node.Origin = new NodeOrigin(this, plan, making);
            node.SetActive(plan.Active && !isTopmost);
            making[plan] = node;
            if (isTopmost)
                place(node);
        }

        foreach (var component in plans.SelectMany(plan => plan.Components))
            component.Fill(making[component], making);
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

/// <summary>From where an object was made, so that it can be made again.</summary>
sealed record NodeOrigin(TreePlan Tree, NodePlan Plan, Making Making)
{
    public Node MakeAgain(Action<Node> place) => Tree.MakeAgain(Plan, Making, place);
}
