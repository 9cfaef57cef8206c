using System.Diagnostics;
using Kelvo.Tests.Service.Kills;

namespace Kelvo.Benchmarks;

/// <summary>The test that kills the service, as often as one likes and on all processors.</summary>
static class ServiceKills
{
    // A new saved game now and then, so that starting the first time is killed too.
    const int KillsOfOneGame = 40;
    const int MostDeals = 400;

    public static void Run(int kills)
    {
        var start = Stopwatch.GetTimestamp();
        var games = Enumerable.Range(1, (kills + KillsOfOneGame - 1) / KillsOfOneGame);
        var runs = games.AsParallel().Select(seed =>
        {
            using var run = new KillRun(seed);
            for (var kill = 0; kill < KillsOfOneGame; kill++)
                run.KillOnce(MostDeals);
            return (run.Acknowledged, run.Found);
        }).ToList();

        var acknowledged = runs.Sum(run => run.Acknowledged);
        Console.WriteLine(
            $"{runs.Count * KillsOfOneGame:N0} kills in {Stopwatch.GetElapsedTime(start).TotalMinutes:F1} minutes: all {acknowledged:N0} "
            + $"acknowledged calls are there, and {runs.Sum(run => run.Found) - acknowledged:N0} others, each of them whole");
    }
}
