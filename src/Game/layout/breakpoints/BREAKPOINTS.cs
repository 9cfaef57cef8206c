namespace Kelvo.Game;

/// <summary>A table with a value for each of some measures. Between two of them it changes evenly, beyond the last ones not at all.</summary>
static class BREAKPOINTS
{
    const int FEWEST = 3;

    /// <param name="breakpoints">From the smallest to the largest.</param>
    /// <returns>None if the table is too short, or its columns are not equally long.</returns>
    public static float? get_value(List<float>? breakpoints, List<float>? values, float measure)
    {
        if (breakpoints == null || breakpoints.Count < FEWEST || values?.Count != breakpoints.Count)
            return null;

        if (measure < breakpoints[0])
            return values[0];

        var next = breakpoints.FindIndex(1, breakpoint => measure <= breakpoint);

        if (next < 0)
            return values[^1];

        var (from, to) = (breakpoints[next - 1], breakpoints[next]);
        return from == to ? values[next] : float.Lerp(values[next - 1], values[next], (measure - from) / (to - from));
    }
}
