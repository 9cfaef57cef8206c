namespace Kelvo.Engine.Animation;

public sealed partial class Animator
{
    /// <summary>Reports whatever its states move or call and its node does not have.</summary>
    internal void Check()
    {
        // Where the game has no component of its own, nobody waits for a call.
        var isUsed = Node.Components.Any(component => component.GetType().Assembly != typeof(Component).Assembly);
        foreach (var state in Layers.SelectMany(player => player.Layer.States))
        {
            binder.Bind(state);
            foreach (var call in state.Calls.Where(call => isUsed && !call.Optional && !HasOperation(call)))
                ReportUnknown(call);
        }
    }

    /// <summary>The states that call an operation.</summary>
    internal IEnumerable<string> FindCallers(string operation) => Layers
        .SelectMany(player => player.Layer.States)
        .Where(state => state.Calls.Any(call => call.Operation.Equals(operation, StringComparison.OrdinalIgnoreCase)))
        .Select(state => state.Name);

    bool HasOperation(Call call) =>
        Node.Components.Any(component => World.Members.FindOperation(component.GetType(), call.Operation, call.Argument == null ? 0 : 1) != null);

    void ReportUnknown(Call call) =>
        World.Files.Faults.Report(call.Place, $"nothing at {Node.Path} has an operation \"{call.Operation}\"", "nothing is called");
}
