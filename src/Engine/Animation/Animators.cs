namespace Kelvo.Engine.Animation;

/// <summary>All running animators of a world, and the state machines that they share.</summary>
sealed class Animators
{
    const string Folder = "Animations/";

    readonly World world;
    readonly Dictionary<string, StateMachine> machines = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<(StateMachine, string), State> missing = [];
    readonly StepList<Animator> running = new();

    public Animators(World world)
    {
        this.world = world;
        world.Files.Assets.Add(Load);
        world.Files.Readers.Add(Folder, ".xml", address => Load(address[Folder.Length..]));
    }

    public void Add(Animator animator) => running.Add(animator);

    public void Remove(Animator animator) => running.Remove(animator);

    public void Step() => running.ForEach(static animator => animator.Step());

    /// <summary>The machine at an address below Assets/Animations; an empty one if there is none that can be read.</summary>
    public StateMachine Load(string address)
    {
        if (machines.TryGetValue(address, out var machine))
            return machine;

        // A file that takes a layer from itself finds nothing there.
        machines[address] = StateMachine.Empty;
        return machines[address] = Read(address);
    }

    StateMachine Read(string address)
    {
        if (address == "")
            return StateMachine.Empty;

        var file = Folder + address;
        if (!world.Files.Documents.Exists(file))
            world.Files.Assets.Report<StateMachine>(address, $"there is no animation \"{address}\"", "nothing is animated");
        return world.Files.Documents.Find(file) is { } document ? StateMachineReader.Read(document, world.Files.Faults, Load) : StateMachine.Empty;
    }

    public State MakeMissing(StateMachine machine, string name, string endOperation)
    {
        if (missing.TryGetValue((machine, name), out var state))
            return state;

        // The file as a whole was reported when it was loaded.
        if (machine != StateMachine.Empty)
            world.Files.Faults.Report(machine.Place, $"there is no state \"{name}\"", "it ends at once");
        return missing[(machine, name)] = new State(name) { Calls = [new Call(endOperation, null, null, Optional: true, machine.Place)] };
    }
}
