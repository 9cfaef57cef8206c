/*
 * Pairs a climb through the parents, which finds the nearest node with an active component of the
 * asked kind, with a delivery to such components of one living node.
 */
namespace Kelvo.Engine.Input;

/// <summary>Finds who handles an event and tells them, keeping a failing component from the rest.</summary>
static class Dispatch
{
    public static Node? FindHandler<T>(Node? from) where T : class
    {
        for (var node = from; node != null; node = node.Parent)
        {
            if (Handles<T>(node))
                return node;
        }

        return null;
    }

    public static void Send<T>(Node? node, Action<T> tell) where T : class
    {
        if (node is not { IsAlive: true })
            return;

        // A copy, because a handler may add or remove components while the loop runs; whether each
        // is active is asked only at its turn.
        foreach (var component in node.Components.ToArray())
        {
            if (component is T handler && component.IsActiveAndEnabled)
                Lifecycle.Guard(component, () => tell(handler));
        }
    }

    static bool Handles<T>(Node node) where T : class
    {
        foreach (var component in node.Components)
        {
            if (component is T && component.IsActiveAndEnabled)
                return true;
        }

        return false;
    }
}
