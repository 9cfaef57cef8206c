using Kelvo.Benchmarks;

DataBenchmarks.Run();
FrameBenchmarks.Run();
return Measure.AllWithinLimits ? 0 : 1;
