/*
 * Splits the text, matches each call against a pattern and settles its component and operation
 * while the file is planned, so that a wrong call throws a FormatException before its objects are
 * made. Each call becomes a function that takes a Making, looks up the component made there and
 * gives a BoundCall. The member's plan runs these functions for each object being made and binds
 * the results to the list that the member holds.
 */
using System.Text.RegularExpressions;

namespace Kelvo.Engine.Files.Plans;

/// <summary>Plans what a control calls: <c>#menu.close</c>, <c>#tabs.show(2)</c>; several are separated by ";".</summary>
sealed partial class CallPlanner(DesignFiles files, ValuePlanner values)
{
    public MemberPlan Plan(Member member, Written written)
    {
        var raised = member.Type.GetGenericArguments().FirstOrDefault();
        var calls = written.Text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(text => PlanCall(written with { Text = text }, raised))
            .ToArray();
        return new MemberPlan(member.Path, (target, making) =>
        {
            if (member.Read(target) is not BoundCalls list)
                member.Write(target, list = (BoundCalls)Activator.CreateInstance(member.Type)!);
            foreach (var call in calls)
                list.Bind(call(making));
        });
    }

    Func<Making, BoundCall> PlanCall(Written written, Type? raised)
    {
        if (Call().Match(written.Text) is not { Success: true } call)
            throw new FormatException($"\"{written.Text}\" is no call such as \"#menu.close\"");

        var target = ValuePlanner.Resolve(written, call.Groups["object"].Value);
        var name = call.Groups["operation"].Value;
        var fixedArgument = call.Groups["argument"] is { Success: true, Value: not "" } group ? group.Value : null;
        // Without a fixed argument, an operation that can take the raised value goes first, then
        // one that can be called with none. "#tabs.show(2)" has the fixed argument "2" and passes
        // on nothing raised; "#menu.close()" counts as having no argument.
        var takesRaised = fixedArgument == null && raised != null && Find(target, name, 1, raised) != null;
        var component = Find(target, name, fixedArgument != null || takesRaised ? 1 : 0, takesRaised ? raised : null)
            ?? throw new FormatException($"nothing on \"#{call.Groups["object"].Value}\" or below it has an operation \"{name}\" that fits");

        var operation = files.Members.FindOperation(component.Type, name, fixedArgument != null || takesRaised ? 1 : 0)!;
        ValuePlan[] arguments = fixedArgument == null ? [] : [values.Plan(operation.ArgumentType!, written with { Text = fixedArgument })];
        return making => new BoundCall(making[component], operation, [.. arguments.Select(argument => argument(making))], takesRaised);
    }

    ObjectPlan? Find(NodePlan target, string name, int arguments, Type? raised) => target.FindComponent(type =>
        files.Members.FindOperation(type, name, arguments) is { } operation
        && (raised == null || raised.IsAssignableTo(operation.ArgumentType)));

    /// <summary>
    /// Plan has split at ";" before, so no argument can contain one. Brackets inside an argument
    /// are kept: "#a.b(f(1))" gives "f(1)".
    /// </summary>
    [GeneratedRegex(@"^#(?<object>[^.()]+)\.(?<operation>\w+)(\((?<argument>.*)\))?$")]
    private static partial Regex Call();
}
