using Benchmarks;

BoardBenchmark.Run();
