using Kelvo.Benchmarks;

DataBenchmarks.Run();
return Measure.AllWithinLimits ? 0 : 1;
