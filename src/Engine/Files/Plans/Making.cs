namespace Kelvo.Engine.Files.Plans;

/// <summary>The objects of one scene or template while they are being made, found by their plans.</summary>
sealed class Making(World world, int nodes, int components)
{
    readonly Node[] nodes = new Node[nodes];
    readonly Component[] components = new Component[components];

    public World World => world;

    public Node this[NodePlan plan]
    {
        get => nodes[plan.Index];
        set
        {
            nodes[plan.Index] = value;
            for (var i = 0; i < plan.Components.Count; i++)
                components[plan.Components[i].Index] = value.Components[i];
        }
    }

    public Component this[ObjectPlan plan] => components[plan.Index];
}
