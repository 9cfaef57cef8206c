using System.Xml.Linq;
using Kelvo.Engine.Files.Plans;
using Kelvo.Engine.Scenes;

namespace Kelvo.Engine.Files;

/// <summary>
/// Scenes, templates and data objects from the files that designers write (Assets/README.md shows how). A file is
/// understood once; after that, making its objects again takes no reading. Faults in files stop nothing.
/// </summary>
public sealed class DesignFiles
{
    readonly World world;
    readonly Dictionary<string, TreePlan> plans = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, Node> prototypes = [];
    readonly Dictionary<string, object> records = new(StringComparer.OrdinalIgnoreCase);

    internal DesignFiles(World world)
    {
        this.world = world;
        Faults = new FileFaults(world.Log);
        Assets = new NamedAssets(Faults);
        Readers = new AssetReaders(Faults);
        Readers.Add("Data/", DesignDocuments.Ending, address => Read(typeof(object), address));
        Documents = new DesignDocuments(world.Assets, Faults);
    }

    /// <summary>The component and data classes that files can name; the game adds its own.</summary>
    public ClassNames Classes { get; } = new();

    /// <summary>Pictures, sounds and whatever else fields can be set to by name.</summary>
    public NamedAssets Assets { get; }

    public FileFaults Faults { get; }

    /// <summary>Who reads which files, for the check of all assets.</summary>
    public AssetReaders Readers { get; }

    /// <summary>Set while all assets are checked.</summary>
    internal RequiredFields? Required { get; set; }

    internal Members Members => world.Members;

    internal DesignDocuments Documents { get; }

    /// <summary>Understands a scene's file beforehand, so that its objects are made quickly when it is loaded.</summary>
    public void Prepare(string address) => PlanOf(address, isTemplate: false);

    /// <summary>Makes the objects of the scene's file.</summary>
    /// <exception cref="FileNotFoundException">There is no such file.</exception>
    public void Build(Scene scene) => PlanOf(scene.Address, isTemplate: false).Make(world, root => root.MoveTo(scene));

    /// <summary>Makes an object from a template, ready for use when the call returns.</summary>
    /// <exception cref="FileNotFoundException">There is no such template.</exception>
    public Node Create(string template, Node? parent = null)
    {
        Node made = null!;
        Create(template, root =>
        {
            made = root;
            root.SetParent(parent);
        });
        return made;
    }

    /// <summary>The one object of a template that fields refer to and that code copies; it belongs to no scene.</summary>
    public Node Prototype(string template)
    {
        // It is known before its fields are set, since one of them may refer to the very same template.
        if (!prototypes.ContainsKey(template))
            Create(template, root => prototypes[template] = root);
        return prototypes[template];
    }

    /// <summary>Keeps a template no longer than those who have something of it; whoever asks next has it read anew.</summary>
    public void Forget(string template)
    {
        prototypes.Remove(template);
        if (Documents.FindTemplate(template) is { } address)
            plans.Remove(address);
    }

    /// <summary>
    /// Makes another object as the file describes this one, with all below it. What code has changed on the old one since
    /// is not copied, but whether it is switched on.
    /// </summary>
    /// <exception cref="InvalidOperationException">It does not come from a file.</exception>
    public Node Copy(Node original, Node? parent) =>
        original.Origin?.MakeAgain(copy => copy.SetParent(parent))
        ?? throw new InvalidOperationException($"{original.Path} was made in code, so there is nothing to copy it from");

    /// <summary>
    /// The record at an address such as "Data/Results/CashBuilder": a plain class whose public fields the file sets.
    /// Everybody shares the one that is read first. Where the file is missing or broken, the class's own values hold.
    /// </summary>
    public T Read<T>(string address) where T : class, new() => (T)Read(typeof(T), address);

    /// <summary>The records of a file by their "name"; none where the file is missing or broken.</summary>
    public Dictionary<string, T> ReadNamed<T>(string address) where T : class, new()
    {
        if (records.TryGetValue(address, out var known))
            return (Dictionary<string, T>)known;

        var read = new Dictionary<string, T>();
        records[address] = read;
        if (Documents.Find(address) is not { } document)
            return read;

        foreach (var element in document.Root.Elements())
        {
            var name = element.Attribute("name");
            read[name?.Value ?? ""] = (T)PlanRecord(typeof(T), element, new FileScope(document.File), name).Create(new Making(world, 0, 0));
        }

        return read;
    }

    internal object Read(Type type, string address)
    {
        if (!records.ContainsKey(address))
            ReadRecord(type, address);
        return records[address];
    }

    void ReadRecord(Type type, string address)
    {
        if (!Documents.Exists(address))
            Faults.Report(new FilePlace(address + DesignDocuments.Ending), "there is no such file", "the values of its class hold");
        if (Documents.Find(address) is not { } document)
        {
            records[address] = Activator.CreateInstance(type)!;
            return;
        }

        var scope = new FileScope(document.File);
        var name = document.Root.Name.LocalName;
        if (name != type.Name)
        {
            if (Classes.FindRecord(name) is { } named && named.IsAssignableTo(type))
                type = named;
            else
                Faults.Report(scope.PlaceOf(document.Root), $"there is no class {name} that fits here", $"it is read as {type.Name}");
        }

        var plan = PlanRecord(type, document.Root, scope);
        records[address] = plan.Create();
        plan.Fill(records[address], new Making(world, 0, 0));
    }

    /// <param name="label">Names the record and is none of its fields.</param>
    ObjectPlan PlanRecord(Type type, XElement element, FileScope scope, XAttribute? label = null)
    {
        var planner = new RecordPlanner(this, label);
        var plan = planner.Plan(type, element, new NodePlan(), scope);
        planner.FillIn();
        return plan;
    }

    void Create(string template, Action<Node> place)
    {
        var address = Documents.FindTemplate(template) ?? throw new FileNotFoundException($"There is no template \"{template}\"");
        PlanOf(address, isTemplate: true).Make(world, place);
    }

    /// <param name="isTemplate">Whether the file is read as a template that nobody uses.</param>
    internal TreePlan Plan(string address, bool isTemplate) => Documents.Find(address) is { } document
        ? new TreePlanner(this).Plan(document, isTemplate)
        : TreePlanner.Placeholder(address);

    TreePlan PlanOf(string address, bool isTemplate)
    {
        if (plans.TryGetValue(address, out var plan))
            return plan;
        if (!Documents.Exists(address))
            throw new FileNotFoundException($"There is no file {address}{DesignDocuments.Ending}");

        return plans[address] = Plan(address, isTemplate);
    }
}
