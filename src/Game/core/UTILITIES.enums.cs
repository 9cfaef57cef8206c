namespace Kelvo.Game;

public partial class UTILITIES
{
    const string NUMBER_OF_MEMBERS_PREFIX = "NUM_";

    /// <summary>Steps to the next member, and from the last one back to the first. Those that only count the others are passed over.</summary>
    /// <param name="first_non_valid_value">Where the round ends; the first member for all of them.</param>
    public static void next_enum<T>(
        ref T value, T first_non_valid_value, IReadOnlyCollection<T>? values_to_skip = null, bool backwards = false) where T : struct, Enum
    {
        var members = Enum.GetValues<T>().Distinct().ToArray();
        var last = Array.IndexOf(members, first_non_valid_value) is > 0 and var end ? end : members.Length - 1;
        var index = Array.IndexOf(members, value);

        do
        {
            index = backwards ? decrement_and_wrap(index, last) : increment_and_wrap(index, last);
            value = members[index];
        }
        while (value.ToString().StartsWith(NUMBER_OF_MEMBERS_PREFIX, StringComparison.Ordinal) || values_to_skip?.Contains(value) == true);
    }

    public static R UNHANDLED<T, R>(STABLE_ENUM<T> stable_enum, R @default) where T : struct, Enum =>
        BASE_UTILITIES.UNHANDLED(stable_enum.as_enum, @default);
}
