using System.Diagnostics;

namespace Kelvo.Benchmarks;

/// <summary>Times one piece of work as often as needed and says whether it keeps within its limit.</summary>
static class Measure
{
    const int WarmUps = 500;
    const int Runs = 500;

    public static bool AllWithinLimits { get; private set; } = true;

    /// <returns>The median in milliseconds.</returns>
    public static double Run(string what, double limitMilliseconds, Action work)
    {
        for (var i = 0; i < WarmUps; i++)
            work();

        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var times = new double[Runs];

        for (var i = 0; i < Runs; i++)
        {
            var start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        allocated = (GC.GetAllocatedBytesForCurrentThread() - allocated) / Runs;
        Array.Sort(times);
        var median = times[Runs / 2];
        AllWithinLimits &= median <= limitMilliseconds;
        Console.WriteLine($"{what}: {median:F3} ms (at most {limitMilliseconds}), 99 of 100 below {times[Runs * 99 / 100]:F3} ms, {allocated / 1024.0:F1} KB");
        return median;
    }

    /// <summary>Says how many times longer something takes than something else.</summary>
    public static void CompareTime(string what, double milliseconds, string with, double baseMilliseconds, double limit)
    {
        var ratio = milliseconds / baseMilliseconds;
        AllWithinLimits &= ratio <= limit;
        Console.WriteLine($"{what}: {ratio:F2} times {with} (at most {limit})");
    }

    /// <summary>Judges something that was measured otherwise.</summary>
    public static void Within(string what, double value, double limit, string unit)
    {
        AllWithinLimits &= value <= limit;
        Console.WriteLine($"{what}: {value:F1} {unit} (at most {limit})");
    }

    /// <summary>Says how quick something is beside the same work done with nothing around it.</summary>
    public static void Compare(string what, double perSecond, double barePerSecond, double leastShare)
    {
        var share = perSecond / barePerSecond;
        AllWithinLimits &= share >= leastShare;
        Console.WriteLine($"{what}: {perSecond:N0} a second, {share:P0} of {barePerSecond:N0} bare ones (at least {leastShare:P0})");
    }
}
