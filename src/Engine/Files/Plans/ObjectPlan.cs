namespace Kelvo.Engine.Files.Plans;

/// <summary>A component or record as its file describes it, with every value ready to be written.</summary>
sealed class ObjectPlan(Type type, FilePlace place)
{
    public Type Type { get; private set; } = type;

    public FilePlace Place => place;

    /// <summary>Its place among all components of the plan.</summary>
    public int Index { get; set; }

    public List<MemberPlan> Members { get; } = [];

    /// <summary>Members that a template's user could have set and did not, with the line of the use if there is one.</summary>
    public Dictionary<string, FilePlace?> LeftToUsers { get; } = [];

    /// <summary>Makes it of a class that derives from its own; what has been planned for it stays.</summary>
    public void Become(Type derived) => Type = derived;

    public object Create() => Activator.CreateInstance(Type)!;

    public object Create(Making making)
    {
        var made = Create();
        Fill(made, making);
        return made;
    }

    public void Fill(object target, Making making)
    {
        foreach (var member in Members)
        {
            try
            {
                member.Apply(target, making);
            }
            catch (Exception error)
            {
                making.World.Files.Faults.Report(place, $"{Type.Name}.{member.Name} failed: {error.Message}", "it stays as it is");
            }
        }

        making.World.Files.Required?.Check(this, target);
    }
}

/// <summary>Writes one member of a component or record.</summary>
sealed record MemberPlan(string Name, Action<object, Making> Apply);

/// <summary>A value that is ready to be written: always the same, or one that depends on the objects being made.</summary>
delegate object? ValuePlan(Making making);
