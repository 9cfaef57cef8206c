using Kelvo.Engine.Files;

namespace Kelvo.Engine;

/// <summary>The calls that designers bound in a file, in their order: <c>click="#menu.close"</c>.</summary>
public abstract class BoundCalls
{
    readonly List<BoundCall> calls = [];

    internal IReadOnlyList<BoundCall> Calls => calls;

    internal void Bind(BoundCall call) => calls.Add(call);

    private protected void RaiseBound(params object?[] raised)
    {
        foreach (var call in calls.ToArray())
            call.Raise(raised);
    }
}

/// <summary>An operation of one component, with the fixed argument that a designer gave it, if any.</summary>
/// <param name="TakesRaised">Whether it is called with what the event tells in place of a fixed argument.</param>
sealed record BoundCall(Component Target, Operation Operation, object?[] Arguments, bool TakesRaised)
{
    public void Raise(object?[] raised)
    {
        if (Target.IsAlive)
            Operation.Call(Target, TakesRaised ? raised : Arguments);
    }
}
