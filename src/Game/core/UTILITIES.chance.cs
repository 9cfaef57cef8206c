namespace Kelvo.Game;

public partial class UTILITIES
{
    static readonly RANDOM random = new();

    public static bool get_random_bool(float true_fraction) => random.get_random_fraction() <= true_fraction;

    /// <summary>Between the two values, both included.</summary>
    public static float get_random_in_range(float min_value, float max_value) =>
        min_value + (max_value - min_value) * random.get_random_fraction();
}
