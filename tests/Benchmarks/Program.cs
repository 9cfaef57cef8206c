using System.Globalization;
using Kelvo.Benchmarks;
using Kelvo.Tests.Service.Kills;

var startedIn = Environment.CurrentDirectory;

// What the measured games save stays beside the program, wherever it was started.
Environment.CurrentDirectory = AppContext.BaseDirectory;

// Started again by the kills, to be killed.
if (args is [Dealer.Command, var folder, var name])
    Dealer.Run(folder, name);

if (args is ["kills", var number])
{
    ServiceKills.Run(int.Parse(number, CultureInfo.InvariantCulture));
    return 0;
}

if (args is [FirstPicture.Command, var what])
{
    FirstPicture.Show(what);
    return 0;
}

if (args is [NinetyDays.Command])
{
    NinetyDays.Run();
    return Measure.AllWithinLimits ? 0 : 1;
}

if (args is [NinetyDays.Command, var kind, var dataFolder])
{
    NinetyDays.Leave(Path.Combine(startedIn, dataFolder), kind);
    return 0;
}

Action[] benchmarks =
[
    DataBenchmarks.Run,
    FrameBenchmarks.Run,
    SaveBenchmarks.Run,
    QuestionBenchmarks.Run,
    SceneBenchmarks.Run,
    ServiceBenchmarks.Run,
    SoundBenchmarks.Run,
    LoudnessBenchmarks.Run,
    DrawingBenchmarks.Run,
    ListBenchmarks.Run,
    CollectionBenchmarks.Run,
    ShopBenchmarks.Run,
    LeagueBenchmarks.Run,
    EventBenchmarks.Run,
    RoundBenchmarks.Run,
    CelebrationBenchmarks.Run,
    MenusBenchmarks.Run,
    KnowledgeBenchmarks.Run,
    WinBenchmarks.Run,
];

// All of them, or those that are named: "Event" is enough.
foreach (var run in benchmarks)
{
    if (args.Length == 0 || args.Any(name => run.Method.DeclaringType!.Name.StartsWith(name, StringComparison.OrdinalIgnoreCase)))
        run();
}

return Measure.AllWithinLimits ? 0 : 1;
