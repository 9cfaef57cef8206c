/*
 * Both methods take a fraction from the shared field and compare it with a chance or stretch it
 * over a range.
 */
namespace Kelvo.Game;

public partial class UTILITIES
{
    static readonly SHARED<RANDOM> random = new(() => new());

    /// <summary>
    /// With 0.25, a drawn 0.2 gives true and 0.3 gives false.
    /// </summary>
    public static bool get_random_bool(float true_fraction) => random.value.get_random_fraction() <= true_fraction;

    /// <summary>Between the two values, both included.</summary>
    public static float get_random_in_range(float min_value, float max_value) =>
        min_value + (max_value - min_value) * random.value.get_random_fraction();
}
