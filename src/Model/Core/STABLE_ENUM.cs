using System.Diagnostics.CodeAnalysis;

namespace Kelvo.Model;

/// <summary>
/// An enum value that a designer sets by name, so that it keeps its meaning when members are added or renumbered.
/// One that was never set, or has a name that this version doesn't know, is not valid and reads as 0.
/// </summary>
public readonly struct STABLE_ENUM<T>(T enum_value) : IEquatable<STABLE_ENUM<T>>, IParsable<STABLE_ENUM<T>>
    where T : struct, Enum
{
    public bool is_valid { get; } = true;

    public T as_enum => enum_value;

    public int as_int => Convert.ToInt32(enum_value);

    public static implicit operator STABLE_ENUM<T>(T enum_value) => new(enum_value);

    public static implicit operator T(STABLE_ENUM<T> stable_enum) => stable_enum.as_enum;

    public static bool operator ==(STABLE_ENUM<T> a, STABLE_ENUM<T> b) => a.Equals(b);

    public static bool operator !=(STABLE_ENUM<T> a, STABLE_ENUM<T> b) => !a.Equals(b);

    public static STABLE_ENUM<T> Parse(string name, IFormatProvider? provider = null) =>
        TryParse(name, provider, out var result)
            ? result
            : throw new FormatException($"'{name}' not found in enum '{typeof(T).FullName}'");

    public static bool TryParse([NotNullWhen(true)] string? name, IFormatProvider? provider, out STABLE_ENUM<T> result)
    {
        var found = StableEnumHelper.TryParse<T>(name, ignoreCase: false, out var value);
        result = found ? new(value) : default;
        return found;
    }

    public bool Equals(STABLE_ENUM<T> other) => EqualityComparer<T>.Default.Equals(as_enum, other.as_enum);

    public override bool Equals(object? other) => other is STABLE_ENUM<T> stable_enum && Equals(stable_enum);

    public override int GetHashCode() => as_enum.GetHashCode();

    public override string ToString() => StableEnumHelper.ToName(as_enum) ?? "";
}
