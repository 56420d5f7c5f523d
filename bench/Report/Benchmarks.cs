using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Reports;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Perfolizer.Horology;

namespace Bench;

/// <summary>Runs the methods that are marked <c>[Benchmark]</c>, with BenchmarkDotNet, which repeats each of them many times.</summary>
internal static class Benchmarks
{
    // Runs in this process, with few and short iterations.
    private static readonly Job _quickJob = Job.Default.WithToolchain(InProcessEmitToolchain.Instance).WithEvaluateOverhead(false)
        .WithIterationTime(TimeInterval.FromMilliseconds(100)).WithUnrollFactor(1).WithWarmupCount(8).WithIterationCount(7);

    /// <param name="arguments">The options for BenchmarkDotNet, such as "--filter *Drag*".</param>
    public static Figures Run(string[] arguments, bool isQuick)
    {
        IConfig config = DefaultConfig.Instance;
        var summaries = BenchmarkSwitcher.FromAssembly(typeof(Benchmarks).Assembly)
            .Run(arguments, isQuick ? config.AddJob(_quickJob) : config);

        Figures figures = [];
        foreach (BenchmarkReport report in summaries.SelectMany(summary => summary.Reports))
            figures[NameOf(report.BenchmarkCase)] = FigureOf(report);
        return figures;
    }

    /// <summary>Returns a name such as "FrameBench.Frame[WithDriver=True]". The table of <see cref="Goals"/> uses these names.</summary>
    private static string NameOf(BenchmarkCase benchmark) =>
        $"{benchmark.Descriptor.Type.Name}.{benchmark.Descriptor.WorkloadMethod.Name}{benchmark.Parameters.DisplayInfo}";

    /// <summary>Returns the median time of a call, and the bytes that it allocates.</summary>
    private static string FigureOf(BenchmarkReport report)
    {
        if (report.ResultStatistics?.Median is not { } nanoseconds) return "failed";
        string time = nanoseconds < 1e6 ? $"{nanoseconds / 1e3:0.#} µs" : $"{nanoseconds / 1e6:0.#} ms";
        long bytes = AllocationCounter.BytesPerCall(report.BenchmarkCase);
        return bytes < 10_000 ? $"{time}, {bytes} B" : $"{time}, {bytes / 1024} KB";
    }
}
