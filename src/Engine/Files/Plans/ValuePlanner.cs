/*
 * Turns written text into a plan: a function that yields the value later, when objects are being
 * made. Plan picks the case by type and calls itself for list entries and wrapped types. Names are
 * looked up and plain values parsed while planning, so most mistakes surface as FormatException
 * before anything is made. Assets, prototypes, data files and made objects are fetched only when
 * the plan runs.
 */
using System.Reflection;
using Kelvo.Engine.Text;

namespace Kelvo.Engine.Files.Plans;

/// <summary>
/// Finds out what a text means for a field of a given type: "#name" is an object or component, "@KEY" a localised text,
/// a name an asset, template or data object, and anything else a plain value.
/// </summary>
sealed class ValuePlanner(DesignFiles files)
{
    /// <exception cref="FormatException">The text means nothing for that type.</exception>
    public ValuePlan Plan(Type type, Written written)
    {
        var text = written.Text;
        if (type == typeof(string) && text.StartsWith('@') && PlanAsset(typeof(LocalisedText), written) is { } localised)
            return making => localised(making)?.ToString();
        if (PlanAsset(type, written) is { } asset)
            return asset;
        if (IsObject(type))
            return text.StartsWith('#') ? PlanReference(type, written) : PlanTemplate(type, text);
        // Must come before Knows, which also accepts lists of plain values: here each entry goes
        // through Plan, so entries may be references or assets too.
        if (TextValues.ElementType(type) is { } element)
            return PlanList(type, element, written);
        // Parsed once, here; each run of the plan hands out that same value.
        if (TextValues.Knows(type))
            return Always(TextValues.Read(type, text));
        if (FindWrapper(type) is { } wrap)
            return PlanWrapped(wrap, written);
        if (type.IsClass)
            return PlanRecord(type, written);

        throw new FormatException($"a {type.Name} cannot be written as text");
    }

    static ValuePlan Always(object? value) => _ => value;

    static bool IsObject(Type type) =>
        type == typeof(Node) || type == typeof(Placement) || type.IsInterface || type.IsAssignableTo(typeof(Component));

    ValuePlan? PlanAsset(Type kind, Written written)
    {
        if (!files.Assets.TryFind(kind, out var get))
            return null;

        var name = written.Text.TrimStart('@');
        // Noted at planning time together with its place in the file, whereas the asset itself is
        // fetched when the plan runs.
        files.Assets.Remember(kind, name, written.Place);
        return _ => get(name);
    }

    static ValuePlan PlanReference(Type type, Written written)
    {
        // The target is a plan, not a made object; "making" maps it to its made counterpart once
        // that is needed.
        var target = Resolve(written, written.Text[1..]);
        if (type == typeof(Node))
            return making => making[target];
        if (type == typeof(Placement))
            return making => making[target].Placement;

        var component = target.FindComponent(type.IsAssignableFrom)
            ?? throw new FormatException($"there is no {type.Name} on \"{written.Text}\" or below it");
        return making => making[component];
    }

    /// <summary>The object that "name" means; "name/inner" is one inside the template that was used for it.</summary>
    internal static NodePlan Resolve(Written written, string path)
    {
        var names = path.Split('/');
        var found = written.From.Resolve(written.Scope, names[0]);
        // The node itself is excluded, so "door/door" means a door inside the door. A name that
        // isn't found leaves null, which the remaining names pass on to the throw below.
        foreach (var name in names.Skip(1))
            found = found?.Find(node => node != found && node.Name == name);
        return found ?? throw new FormatException($"there is no object \"#{path}\"");
    }

    ValuePlan PlanTemplate(Type type, string name)
    {
        if (type == typeof(Placement) || files.Documents.FindTemplate(name) == null)
            throw new FormatException($"there is no template \"{name}\", and an object starts with #");

        // A component type takes the prototype's first component that fits, or null if it has
        // none.
        return type == typeof(Node)
            ? _ => files.Prototype(name)
            : _ => files.Prototype(name).Components.FirstOrDefault(type.IsInstanceOfType);
    }

    ValuePlan PlanList(Type type, Type element, Written written)
    {
        // ToArray plans the entries now, so a bad one fails here and not when the list is made.
        // "#a, #b" gives two plans with the same scope and place.
        var entries = TextValues.SplitList(element, written.Text)
            .Select(entry => Plan(element, written with { Text = entry }))
            .ToArray();
        return making => TextValues.MakeList(type, element, [.. entries.Select(entry => entry(making))]);
    }

    // A value type that wraps another, such as a checked reference, is written like what it wraps.
    static MethodInfo? FindWrapper(Type type) => Array.Find(
        type.GetMethods(BindingFlags.Public | BindingFlags.Static),
        method => method.Name == "op_Implicit" && method.ReturnType == type);

    ValuePlan PlanWrapped(MethodInfo wrap, Written written)
    {
        // The text is planned as the operator's parameter type, then converted by the static
        // operator, hence no target for Invoke.
        var inner = Plan(wrap.GetParameters()[0].ParameterType, written);
        return making => wrap.Invoke(null, [inner(making)]);
    }

    ValuePlan PlanRecord(Type type, Written written)
    {
        var address = "Data/" + written.Text;
        if (!files.Documents.Exists(address))
            throw new FormatException($"there is no data file \"{written.Text}\"");

        return _ => files.Read(type, address);
    }
}
