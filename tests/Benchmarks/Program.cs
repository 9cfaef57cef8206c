using Kelvo.Benchmarks;

DataBenchmarks.Run();
FrameBenchmarks.Run();
SaveBenchmarks.Run();
SceneBenchmarks.Run();
return Measure.AllWithinLimits ? 0 : 1;
