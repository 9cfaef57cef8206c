/*
 * Keeps what is made from one plan in two arrays, at the Index that TreePlan gave each NodePlan
 * and ObjectPlan, so a slot is null until its object is made.
 */
namespace Kelvo.Engine.Files.Plans;

/// <summary>The objects of one scene or template while they are being made, found by their plans.</summary>
sealed class Making
{
    readonly Node[] nodes;
    readonly Component[] components;

    public Making(World world, int nodes, int components) : this(world, new Node[nodes], new Component[components])
    {
    }

    Making(World world, Node[] nodes, Component[] components)
    {
        World = world;
        this.nodes = nodes;
        this.components = components;
    }

    public World World { get; }

    public Node this[NodePlan plan]
    {
        get => nodes[plan.Index];
        set
        {
            // The node must have its components already, in the order of its plan, since they are
            // matched by position.
            nodes[plan.Index] = value;
            for (var i = 0; i < plan.Components.Count; i++)
                components[plan.Components[i].Index] = value.Components[i];
        }
    }

    public Component this[ObjectPlan plan] => components[plan.Index];

    /// <summary>
    /// The arrays are new but hold the same objects, so replacing some in the copy leaves the first
    /// Making as it was.
    /// </summary>
    public Making Copy() => new(World, [.. nodes], [.. components]);
}
