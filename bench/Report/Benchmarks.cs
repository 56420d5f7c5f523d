using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Reports;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Perfolizer.Horology;

namespace Bench;

/// <summary>Runs the rows that are repeated many times, with BenchmarkDotNet.</summary>
internal static class Benchmarks
{
    private static readonly Job _quick = Job.Default.WithToolchain(InProcessEmitToolchain.Instance).WithEvaluateOverhead(false)
        .WithIterationTime(TimeInterval.FromMilliseconds(100)).WithUnrollFactor(1).WithWarmupCount(8).WithIterationCount(7);

    public static Figures Run(string[] arguments, bool isQuick)
    {
        IConfig config = DefaultConfig.Instance;
        var summaries = BenchmarkSwitcher.FromAssembly(typeof(Benchmarks).Assembly)
            .Run(arguments, isQuick ? config.AddJob(_quick) : config);

        Figures figures = [];
        foreach (BenchmarkReport report in summaries.SelectMany(summary => summary.Reports))
            figures[NameOf(report.BenchmarkCase)] = FigureOf(report);
        return figures;
    }

    private static string NameOf(BenchmarkCase benchmark) =>
        $"{benchmark.Descriptor.Type.Name}.{benchmark.Descriptor.WorkloadMethod.Name}{benchmark.Parameters.DisplayInfo}";

    private static string FigureOf(BenchmarkReport report)
    {
        if (report.ResultStatistics?.Median is not { } nanoseconds) return "failed";
        long bytes = AllocationCounter.BytesPerCall(report.BenchmarkCase);
        string time = nanoseconds < 1e6 ? $"{nanoseconds / 1e3:0.#} µs" : $"{nanoseconds / 1e6:0.#} ms";
        return bytes < 10_000 ? $"{time}, {bytes} B" : $"{time}, {bytes >> 10} KB";
    }
}
