/*
 * Walks the elements of a document from the root down and builds a tree of NodePlans, going into
 * the file of each template where it is used. AddObject, AddTemplate and AddContent call each
 * other for this, with a ChildPlace for where the next object goes and a FileScope for what names
 * and parameters mean. Fields of components are just queued in the RecordPlanner on the way and
 * planned once the tree stands. Faults are reported and passed over, with a placeholder for a
 * template that cannot be used, so the rest is still planned.
 */
using System.Xml.Linq;
using Kelvo.Engine.Drawing;

namespace Kelvo.Engine.Files.Plans;

/// <summary>
/// Turns a scene or template file into a plan, with every template that it uses filled in. An element is an object
/// ("Node" or the name of a template) or a component of the object around it.
/// </summary>
sealed class TreePlanner(DesignFiles files)
{
    readonly RecordPlanner records = new(files);

    /// <param name="isTemplate">Fields that the template leaves to its users are not missing.</param>
    public TreePlan Plan(DesignDocument document, bool isTemplate)
    {
        var top = new NodePlan();
        var scope = new FileScope(document.File);
        // Read by itself, a template has no user who could set its parameters, so those without a
        // default are left open.
        ReadParameters(document.Root, scope, isTemplate ? WrittenState.LeftOpen : WrittenState.NotGiven, top);
        if (document.Root.Name.LocalName == "Scene")
            AddContent(document.Root, top, ChildPlace.AtEndOf(top), scope);
        else
            AddRoot(document, top, scope);

        // Components directly below "Scene" end up on top, which TreePlan does not number, so they
        // are never made.
        foreach (var component in top.Components)
            files.Faults.Report(component.Place, $"{component.Type.Name} has no object around it", "it is left out");
        // Has to wait for the whole tree: "#name" may mean an object further down, and a
        // template's component may have become a derived class, whose members then count.
        records.FillIn();
        return new TreePlan(top);
    }

    /// <summary>What is shown where a file is broken.</summary>
    public static TreePlan Placeholder(string name)
    {
        var top = new NodePlan();
        AddPlaceholder(new FilePlace(name), ChildPlace.AtEndOf(top)).Name = name;
        return new TreePlan(top);
    }

    void AddRoot(DesignDocument document, NodePlan top, FileScope scope)
    {
        var root = AddObject(document.Root, ChildPlace.AtEndOf(top), scope);
        // Set without NameIn, so "#name" does not find the object by its file's name.
        if (document.Root.Attribute("name") == null)
            root.Name = Path.GetFileNameWithoutExtension(document.File);
    }

    static NodePlan AddPlaceholder(FilePlace place, ChildPlace at)
    {
        // By itself it needs a canvas to be seen at all.
        var node = new NodePlan { Components = { new ObjectPlan(typeof(Canvas), place), new ObjectPlan(typeof(Placeholder), place) } };
        at.Add(node);
        return node;
    }

    NodePlan AddObject(XElement element, ChildPlace at, FileScope scope)
    {
        var node = element.Name.LocalName == "Node" ? AddNode(element, at, scope) : AddTemplate(element, at, scope);
        // Comes after the template's own topmost element has been read, so the user's values win:
        // "rotation" 10 in the template and 20 where it is used gives 20.
        ReadOwnAttributes(element, node, scope);
        return node;
    }

    NodePlan AddNode(XElement element, ChildPlace at, FileScope scope)
    {
        var node = new NodePlan { Name = "Node" };
        at.Add(node);
        AddContent(element, node, ChildPlace.AtEndOf(node), scope);
        foreach (var attribute in element.Attributes().Where(attribute => !ObjectAttributes.Has(attribute)))
            files.Faults.Report(scope.PlaceOf(attribute), $"an object has no \"{attribute.Name}\"", "it is ignored");
        return node;
    }

    NodePlan AddTemplate(XElement element, ChildPlace at, FileScope scope)
    {
        var name = element.Name.LocalName;
        if (FindTemplate(element, scope) is not { } template)
        {
            var placeholder = AddPlaceholder(scope.PlaceOf(element), at);
            placeholder.Name = name;
            // What stands inside is still planned, so its faults are reported and its named
            // objects can be found.
            AddContent(element, placeholder, ChildPlace.AtEndOf(placeholder), scope);
            return placeholder;
        }

        var inner = new FileScope(template.File, scope, element);
        // The defaults go in first, since SetParameter accepts just names that are there already.
        ReadParameters(template.Root, inner, WrittenState.NotGiven, at.Parent);
        foreach (var attribute in element.Attributes().Where(attribute => !ObjectAttributes.Has(attribute)))
            SetParameter(attribute, name, inner, scope, at.Parent);

        var node = AddObject(template.Root, at, inner);
        // Stands unless the using element has a "name", which AddObject reads after this. A name
        // given inside the template still works there.
        node.Name = name;
        // With A, the mark and B in the template, the mark has index 1, so the user's X and Y give
        // A, X, Y, B. Components of the user go to the topmost object, wherever the mark is.
        AddContent(element, node, inner.Children ?? ChildPlace.AtEndOf(node), scope);
        return node;
    }

    void AddContent(XElement element, NodePlan node, ChildPlace at, FileScope scope)
    {
        // Taken before the loop, so that components added by this element itself do not count as
        // given by the template.
        var givenByTemplate = node.Components.ToArray();
        foreach (var child in element.Elements())
        {
            if (child.Name.LocalName == "Children")
                scope.Children = at.Mark();
            else if (files.Classes.FindComponent(child.Name.LocalName) is { } type)
                AddComponent(type, child, node, givenByTemplate, scope);
            else if (child.Name.LocalName != "Parameters")
                AddObject(child, at, scope);
        }
    }

    void AddComponent(Type type, XElement element, NodePlan node, ObjectPlan[] givenByTemplate, FileScope scope)
    {
        // An object has one button, not a plain one and a special one: what the template gave becomes what its user names.
        if (Array.Find(givenByTemplate, given => type.IsAssignableTo(given.Type)) is { } given)
        {
            given.Become(type);
            // Queued after the template's own fields, so the user's values are written later and
            // replace them.
            records.Plan(given, element, node, scope);
        }
        else
        {
            node.Components.Add(records.Plan(type, element, node, scope));
        }
    }

    DesignDocument? FindTemplate(XElement element, FileScope scope)
    {
        var name = element.Name.LocalName;
        if (files.Documents.FindTemplate(name) is not { } address)
            files.Faults.Report(scope.PlaceOf(element), $"there is no component or template \"{name}\"", "a placeholder is shown");
        else if (files.Documents.Find(address) is { } template)
        {
            // Looks through the whole chain of users: where A uses B and B uses A, the second A is
            // refused. Without this the planning would never end.
            if (!scope.IsWithin(template.File))
                return template;

            files.Faults.Report(scope.PlaceOf(element), $"the template \"{name}\" contains itself", "a placeholder is shown");
        }

        return null;
    }

    static void ReadParameters(XElement root, FileScope scope, WrittenState withoutDefault, NodePlan from)
    {
        foreach (var parameter in root.Element("Parameters")?.Attributes() ?? [])
        {
            // An empty default counts as none, and its state tells whoever uses the text to leave
            // the value alone.
            scope.Parameters[parameter.Name.LocalName] = new Written(parameter.Value, scope.PlaceOf(parameter), from, scope)
            {
                State = parameter.Value == "" ? withoutDefault : WrittenState.Given,
            };
        }
    }

    void SetParameter(XAttribute attribute, string template, FileScope inner, FileScope scope, NodePlan from)
    {
        var name = attribute.Name.LocalName;
        if (!inner.Parameters.ContainsKey(name))
        {
            var known = inner.Parameters.Count == 0 ? "it has no parameters" : $"it has {string.Join(", ", inner.Parameters.Keys)}";
            files.Faults.Report(scope.PlaceOf(attribute), $"{template} has no \"{name}\" ({known})", "it is ignored");
            return;
        }

        Try(attribute, scope, () =>
        {
            // Written in the user's scope and from the object around the template, so "#name"
            // means what it means in the user's file.
            var written = scope.Write(attribute.Value, attribute, from);
            // Where the text is just "{tint}" and the user's own "tint" was not given, the default
            // of the inner template stays.
            if (written.State != WrittenState.NotGiven)
                inner.Parameters[name] = written;
        });
    }

    void ReadOwnAttributes(XElement element, NodePlan node, FileScope scope)
    {
        foreach (var attribute in element.Attributes().Where(ObjectAttributes.Has))
        {
            Try(attribute, scope, () =>
            {
                var written = scope.Write(attribute.Value, attribute, node);
                if (written.State == WrittenState.Given)
                    ObjectAttributes.Read(attribute.Name.LocalName, written.Text, node, scope);
            });
        }
    }

    void Try(XAttribute attribute, FileScope scope, Action read)
    {
        // One wrong attribute is skipped and the others are still read. Exceptions other than
        // FormatException go through to the caller.
        try
        {
            read();
        }
        catch (FormatException error)
        {
            files.Faults.Report(scope.PlaceOf(attribute), $"{attribute.Name}: {error.Message}", "it is ignored");
        }
    }
}
