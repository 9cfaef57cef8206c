using System.Reflection;
using Kelvo.Engine.Files.Plans;

namespace Kelvo.Engine.Files;

/// <summary>Finds fields that may not be empty and that no file has set.</summary>
sealed class RequiredFields(World world)
{
    readonly NullabilityInfoContext nullability = new();
    readonly Dictionary<Type, Member[]> required = [];

    public void Check(ObjectPlan plan, object made)
    {
        foreach (var member in Of(plan.Type))
        {
            var place = plan.LeftToUsers.GetValueOrDefault(member.Path, plan.Place);
            if (place != null && IsEmpty(member, made))
                world.Files.Faults.Report(place.Value, $"{plan.Type.Name}.{member.Path} is not set", "whoever needs it will fail");
        }
    }

    static bool IsEmpty(Member member, object made)
    {
        try
        {
            return member.Read(made) == null;
        }
        catch (TargetInvocationException)
        {
            // A property that can only be read while its component is in use.
            return false;
        }
    }

    Member[] Of(Type type)
    {
        if (!required.TryGetValue(type, out var members))
            required[type] = members = [.. world.Members.Of(type).Where(IsRequired)];
        return members;
    }

    bool IsRequired(Member member) =>
        !member.Type.IsValueType
        && !member.Info.IsDefined(typeof(SetByCodeAttribute))
        && (member.Info is FieldInfo field ? nullability.Create(field) : nullability.Create((PropertyInfo)member.Info)).ReadState == NullabilityState.NotNull;
}

/// <summary>Code sets this field while the game runs, so no file needs to.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SetByCodeAttribute : Attribute;
