namespace Kelvo.Engine;

/// <summary>
/// Brings components from one state of their life to the next, synchronously and in tree order, and keeps an
/// exception in one of them from reaching the others.
/// </summary>
static class Lifecycle
{
    /// <summary>Activates or deactivates everything below a node after its place in the tree or its flag has changed.</summary>
    public static void Update(Node top)
    {
        if (top.IsActive)
        {
            // All are created before the first is enabled, so that an enabled hook finds its neighbours ready.
            ForEachComponent(top, Create);
            ForEachComponent(top, Update);
        }
        else
        {
            ForEachComponent(top, DisableInactive, alsoInactive: true);
            top.World.Routines.StopBelowInactive(top);
        }
    }

    public static void Update(Component component)
    {
        if (component.IsActiveAndEnabled)
        {
            Create(component);
            Enable(component);
        }
        else
        {
            Disable(component);
        }
    }

    public static void Remove(Component component)
    {
        // Marked first, so that its disabled hook can't switch it on again.
        component.MarkDestroyed();
        Disable(component);
        component.StopAllRoutines();
        component.Node.Detach(component);
        component.World.Graveyard.Add(component);
        component.World.MarkChanged();
    }

    /// <summary>Takes the node out of the tree at once; its components hear of it at the end of the frame.</summary>
    public static void Remove(Node node)
    {
        // Marked first, so that no disabled hook can switch anything below it on again: nobody would ever switch that off.
        node.MarkDestroyed();
        ForEachComponent(node, DisableInactive, alsoInactive: true);
        node.World.Routines.StopBelowInactive(node);
        node.Leave();
        Bury(node);
    }

    public static void Dispose(Component component)
    {
        if (component.State.Created)
        {
            component.World.Components.RemoveDestroyed(component);
            Guard(component, component.OnDestroyed);
        }

        Guard(component, component.EndWithDestroying);
    }

    public static void Guard(Component component, Action hook)
    {
        try
        {
            hook();
        }
        catch (Exception error)
        {
            component.World.Log.Error($"{component.Node.Path}: {component.GetType().Name} failed: {error}");
        }
    }

    static void Bury(Node node)
    {
        foreach (var child in node.Children)
            Bury(child);

        foreach (var component in node.Components)
        {
            // One that is being destroyed by itself just now is buried by whoever does that.
            if (!component.IsAlive)
                continue;

            component.MarkDestroyed();
            component.World.Graveyard.Add(component);
        }

        node.MarkDestroyed();
    }

    static void Create(Component component)
    {
        if (component.State.Created || !component.IsAlive)
            return;

        component.State.Created = true;
        component.World.Components.AddCreated(component);
        Guard(component, component.OnCreated);
    }

    static void Enable(Component component)
    {
        // A created hook may have switched its own node off again.
        if (component.State.Enabled || !component.IsActiveAndEnabled)
            return;

        component.State.Enabled = true;
        component.World.Components.Add(component);
        Guard(component, component.OnEnabled);
    }

    // A disabled hook may have switched a part on again, or moved it to where it is active.
    static void DisableInactive(Component component)
    {
        if (component.State.Enabled && !component.IsActiveAndEnabled)
            Disable(component);
    }

    static void Disable(Component component)
    {
        if (!component.State.Enabled)
            return;

        component.State.Enabled = false;
        component.World.Components.Remove(component);
        Guard(component, component.OnDisabled);
        Guard(component, component.EndWithDisabling);
    }

    static void ForEachComponent(Node node, Action<Component> act, bool alsoInactive = false)
    {
        if (!alsoInactive && !node.IsActive)
            return;

        // Hooks add, move and destroy nodes and components, so each list is walked as it was.
        foreach (var component in node.Components.ToArray())
        {
            if (component.IsAlive)
                act(component);
        }

        foreach (var child in node.Children.ToArray())
            ForEachComponent(child, act, alsoInactive);
    }
}
