using System.Reflection;
using System.Text.RegularExpressions;
using Kelvo.Engine.Animation;
using Kelvo.Engine.Files.Plans;

namespace Kelvo.Engine.Files;

/// <summary>
/// Reads every file below the asset folder and collects all that is wrong: whatever the readers report, required fields
/// that no file sets, and files that nobody reads.
/// </summary>
/// <param name="world">One of its own: nothing may have been read in it before.</param>
public sealed partial class AssetCheck(World world)
{
    readonly List<string> faults = [];
    readonly HashSet<Type> placed = [];

    /// <summary>The components that some scene or template places, once the faults have been looked for.</summary>
    public IReadOnlySet<Type> Placed => placed;

    /// <summary>One line for each fault, with file and line.</summary>
    public IReadOnlyList<string> FindFaults()
    {
        world.Log.Written += Collect;
        ReadAll();
        world.Log.Written -= Collect;
        return [.. faults.Distinct()];
    }

    void Collect(LogLevel level, string line)
    {
        if (level == LogLevel.Error)
            faults.Add(line);
    }

    void ReadAll()
    {
        world.Files.Required = new RequiredFields(world);
        world.Files.Readers.Add("Scenes/", DesignDocuments.Ending, address => CheckTree(address, isTemplate: false));
        world.Files.Readers.Add("Templates/", DesignDocuments.Ending, address => CheckTree(address, isTemplate: true));
        world.Files.Readers.Add("", ".md", _ => { });
        foreach (var file in world.Assets.Files)
            world.Files.Readers.Read(world.Assets.NameOf(file));
        world.Files.Assets.GetAll();
    }

    void CheckTree(string address, bool isTemplate)
    {
        var plan = world.Files.Plan(address, isTemplate);
        var making = plan.Make(world, _ => { });
        placed.UnionWith(plan.Components.Select(component => component.Type));
        var animators = plan.Components.Select(component => making[component]).OfType<Animator>().ToArray();
        foreach (var component in plan.Components)
            CheckStates(component, making[component], animators);

        if (isTemplate)
        {
            CheckName(address);
            return;
        }

        // In a template these may miss what its users put inside.
        foreach (var animator in animators)
            animator.Check();
        foreach (var component in plan.Components)
            CheckCalls(component, making[component]);
    }

    void CheckName(string address)
    {
        var place = new FilePlace($"Assets/{address}{DesignDocuments.Ending}");
        var name = address[(address.LastIndexOf('/') + 1)..];
        if (world.Files.Classes.FindComponent(name) != null)
            world.Files.Faults.Report(place, "a component class has this name", "no scene can use the template");
        if (world.Files.Documents.FindTemplate(name) != address)
            world.Files.Faults.Report(place, "another template has this name", "no scene can use this one");
    }

    // A field such as "appear_anim" holds a state that code will play on one of the scene's animators.
    void CheckStates(ObjectPlan plan, Component component, Animator[] animators)
    {
        foreach (var member in plan.Members.Where(member => StateField().IsMatch(member.Name)))
        {
            var value = world.Members.Find(plan.Type, member.Name)!.Read(component);
            foreach (var state in value as IEnumerable<string> ?? (value is string one ? [one] : []))
            {
                if (state != "" && !animators.Any(animator => animator.HasState(state)))
                    world.Files.Faults.Report(plan.Place, $"no animator here has the state \"{state}\" of {plan.Type.Name}.{member.Name}", "it would end at once");
            }
        }
    }

    void CheckCalls(ObjectPlan plan, Component component)
    {
        foreach (var operation in plan.Type.GetMethods())
        {
            if (operation.GetCustomAttribute<CalledByAnimationAttribute>() is not { } awaited)
                continue;

            var callers = component.Node.Get<Animator>()?.FindCallers(operation.Name).ToArray() ?? [];
            var silent = awaited.States.Count > 0 ? awaited.States.Except(callers).Select(state => $"the state \"{state}\"") : callers.Length > 0 ? [] : ["any state"];
            foreach (var state in silent)
                world.Files.Faults.Report(plan.Place, $"{plan.Type.Name}.{operation.Name} is not called by {state} beside it", "whoever waits for that waits for ever");
        }
    }

    [GeneratedRegex("_anims?(_name)?$")]
    private static partial Regex StateField();
}
