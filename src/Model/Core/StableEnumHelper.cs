using System.Diagnostics.CodeAnalysis;

namespace Kelvo.Model;

/// <summary>Enum members by name, and by nothing but their name: a number in a text is no member.</summary>
public static class StableEnumHelper
{
    public static string? ToName<T>(T element) where T : struct, Enum => Enum.GetName(element);

    public static bool TryParse<T>([NotNullWhen(true)] string? value, bool ignoreCase, out T ret) where T : struct, Enum
    {
        var comparison = ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        var name = value?.Trim();
        ret = default;
        return Array.Exists(Enum.GetNames<T>(), member => member.Equals(name, comparison))
            && Enum.TryParse(name, ignoreCase, out ret);
    }
}
