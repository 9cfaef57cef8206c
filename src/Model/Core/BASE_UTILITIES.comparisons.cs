using Semver;

namespace Kelvo.Model;

public partial class BASE_UTILITIES
{
    const int LONGEST_VERSION = 1024;

    /// <summary>Whether two numbers differ by less than a share of their size, or by less than that share of 1 when one is 0.</summary>
    public static bool effectively_equals(float a, float b, float epsilon = DEFAULT_EPSILON)
    {
        if (a == b)
            return true;

        var difference = Math.Abs(a - b);
        return a == 0 || b == 0 ? difference < epsilon : difference / (Math.Abs(a) + Math.Abs(b)) < epsilon;
    }

    public static bool is_even(float number) => effectively_equals(number % 2, 0);

    public static T in_range<T>(T value, T min, T max) where T : IComparable<T> =>
        value.CompareTo(min) < 0 ? min : value.CompareTo(max) > 0 ? max : value;

    public static bool is_in_range<T>(T value, T min, T max) where T : IComparable<T> =>
        value.CompareTo(min) >= 0 && value.CompareTo(max) <= 0;

    public static int increment_and_wrap(int value, int max_value) => value + 1 > max_value ? 0 : value + 1;

    public static int decrement_and_wrap(int value, int max_value) => value - 1 < 0 ? max_value : value - 1;

    /// <summary>Counts down by one; true in the one call that reaches 0.</summary>
    public static bool countdown_triggered(ref int counter) => counter > 0 && --counter == 0;

    public static bool add_and_check_if_crosses_threshold(ref float variable, float to_add, float threshold)
    {
        var was_below = variable < threshold;
        variable += to_add;
        return was_below && variable >= threshold;
    }

    /// <summary>A minimum that can't be read demands nothing; a version that can't be read satisfies no other minimum.</summary>
    public static bool version_at_least(string? version, string? minimum_version)
    {
        if (!SemVersion.TryParse(minimum_version, SemVersionStyles.Any, out var minimum, LONGEST_VERSION))
            return true;

        return SemVersion.TryParse(version, SemVersionStyles.Any, out var actual, LONGEST_VERSION)
            && actual.ComparePrecedenceTo(minimum) >= 0;
    }
}
