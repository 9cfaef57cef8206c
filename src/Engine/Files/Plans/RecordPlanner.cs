using System.Xml.Linq;

namespace Kelvo.Engine.Files.Plans;

/// <summary>
/// Plans the fields of components and records. Simple values are attributes; a record is a child element named after
/// its field, and a list has one such element for each entry.
/// </summary>
/// <param name="label">An attribute that is no field.</param>
sealed class RecordPlanner(DesignFiles files, XAttribute? label = null)
{
    readonly ValuePlanner values = new(files);
    readonly Queue<Action> waiting = new();

    /// <summary>Its fields are filled in by <see cref="FillIn"/>, since they may refer to objects further down.</summary>
    public ObjectPlan Plan(Type type, XElement element, NodePlan node, FileScope scope)
    {
        var plan = new ObjectPlan(type, scope.PlaceOf(element));
        Plan(plan, element, node, scope);
        return plan;
    }

    /// <summary>Plans further fields of something that has been planned already.</summary>
    public void Plan(ObjectPlan plan, XElement element, NodePlan node, FileScope scope) =>
        waiting.Enqueue(() =>
        {
            foreach (var attribute in element.Attributes().Where(attribute => attribute != label))
                AddMember(plan, attribute.Name.LocalName, attribute, scope, member => PlanAttribute(plan, member, attribute, node, scope));
            foreach (var entries in element.Elements().GroupBy(child => child.Name.LocalName))
                AddMember(plan, entries.Key, entries.First(), scope, member => PlanElements(member, [.. entries], node, scope));
        });

    public void FillIn()
    {
        while (waiting.TryDequeue(out var fill))
            fill();
    }

    void AddMember(ObjectPlan plan, string name, XObject at, FileScope scope, Func<Member, MemberPlan?> make)
    {
        // One entry may be named in the singular: <state> in the list "states".
        var member = files.Members.Find(plan.Type, name) ?? (at is XElement ? files.Members.Find(plan.Type, name + "s") : null);
        if (member == null)
        {
            files.Faults.Report(scope.PlaceOf(at), $"{plan.Type.Name} has no \"{name}\"", "it is ignored");
            return;
        }

        if (Try(plan, name, scope.PlaceOf(at), () => make(member)) is { } planned)
            plan.Members.Add(planned);
    }

    MemberPlan? Try(ObjectPlan plan, string name, FilePlace place, Func<MemberPlan?> make)
    {
        try
        {
            return make();
        }
        catch (FormatException error)
        {
            files.Faults.Report(place, $"{plan.Type.Name}.{name}: {error.Message}", "it stays as it is");
            return null;
        }
    }

    MemberPlan? PlanAttribute(ObjectPlan plan, Member member, XAttribute attribute, NodePlan node, FileScope scope)
    {
        var written = scope.Write(attribute.Value, attribute, node);
        if (written.State != WrittenState.Given)
        {
            plan.LeftToUsers[member.Path] = written.State == WrittenState.LeftOpen ? null : scope.UsedAt;
            return null;
        }

        if (member.Names is { } named)
        {
            // "@PLAY" names the text here and does not stand for it.
            var name = written.Text.TrimStart('@');
            files.Assets.Remember(named, name, written.Place);
            return Write(member, _ => name);
        }

        // A value that came through a template's parameter is wrong where it was written, not here.
        return Try(plan, attribute.Name.LocalName, written.Place, () => member.Type.IsSubclassOf(typeof(BoundCalls))
            ? new CallPlanner(files, values).Plan(member, written)
            : Write(member, values.Plan(member.Type, written)));
    }

    MemberPlan PlanElements(Member member, XElement[] elements, NodePlan node, FileScope scope)
    {
        if (TextValues.ElementType(member.Type) is not { } entryType)
        {
            return elements is [var only]
                ? PlanRecord(member, only, node, scope)
                : throw new FormatException("it is no list and can stand only once");
        }

        var entries = elements.Select(element => PlanEntry(entryType, element, node, scope)).ToArray();
        return Write(member, making => TextValues.MakeList(member.Type, entryType, [.. entries.Select(entry => entry(making))]));
    }

    MemberPlan PlanRecord(Member member, XElement element, NodePlan node, FileScope scope)
    {
        var record = PlanEntry(member.Type, element, node, scope);
        return Write(member, record);
    }

    ValuePlan PlanEntry(Type type, XElement element, NodePlan node, FileScope scope)
    {
        // <texts>@ONE</texts>: an entry that is no record is written as the element's text.
        if (!element.HasAttributes && !element.HasElements && element.Value != "")
            return values.Plan(type, scope.Write(element.Value, element, node));
        if (type.IsAbstract || (type.IsClass && type.GetConstructor([]) == null))
            throw new FormatException($"a {type.Name} cannot be made by a file");

        return Plan(type, element, node, scope).Create;
    }

    static MemberPlan Write(Member member, ValuePlan value) => member.CanWrite
        ? new MemberPlan(member.Path, (target, making) => member.Write(target, value(making)))
        : throw new FormatException("it can only be read");
}
