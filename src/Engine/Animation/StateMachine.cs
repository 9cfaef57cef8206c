using Kelvo.Engine.Files;

namespace Kelvo.Engine.Animation;

/// <summary>What one file under Assets/Animations says. All animators that play it share it.</summary>
/// <param name="Layers">Play side by side; each starts in its first state.</param>
sealed record StateMachine(string File, IReadOnlyList<StateLayer> Layers)
{
    public static StateMachine Empty { get; } = new("", [StateLayer.Empty]);

    public FilePlace Place => new(File);
}

sealed record StateLayer(IReadOnlyList<State> States)
{
    public static StateLayer Empty { get; } = new([new State("")]);

    public State? Find(string name)
    {
        foreach (var state in States)
        {
            if (state.Name == name)
                return state;
        }

        return null;
    }
}

/// <summary>One state of a layer: what it moves and what it calls while it is the current one.</summary>
sealed record State(string Name)
{
    /// <summary>None: as long as its moves take.</summary>
    public float? Seconds { get; init; }

    /// <summary>How long one run takes, nodes that move later than others left aside.</summary>
    public float RunSeconds => Seconds ?? Moves.Select(move => move.Start + move.Seconds).Concat(Calls.Select(call => call.At ?? 0)).Append(0).Max();

    public bool Loops { get; init; }

    /// <summary>The state that follows by itself; without one the last picture stays.</summary>
    public string? Next { get; init; }

    /// <summary>The trigger that leads here from every other state of the layer.</summary>
    public string? Trigger { get; init; }

    /// <summary>The flag that keeps the layer here as long as it is set.</summary>
    public string? Flag { get; init; }

    public IReadOnlyList<Move> Moves { get; init; } = [];

    /// <summary>In the order of their times; those at the end come last.</summary>
    public IReadOnlyList<Call> Calls { get; init; } = [];
}

/// <summary>A call of an operation that the components beside the animator have.</summary>
/// <param name="At">Seconds from the state's start; none: at its end.</param>
/// <param name="Argument">The operation's one argument as text, if it takes one.</param>
/// <param name="Optional">No fault if no component has it.</param>
/// <param name="Place">File and line, for messages.</param>
sealed record Call(string Operation, float? At, string? Argument, bool Optional, FilePlace Place)
{
    public void Invoke(Component component, Operation operation)
    {
        if (Argument == null)
            operation.Call(component);
        else
            operation.Call(component, TextValues.Read(operation.ArgumentType!, Argument));
    }
}
