using System.Diagnostics;
using System.Linq.Expressions;
using BenchmarkDotNet.Running;

namespace Bench;

/// <summary>
/// Counts the bytes that a benchmark allocates, on all threads, in a run of its own. BenchmarkDotNet's count of a brief run
/// includes some kilobytes of its own, so that nothing never reads as 0.
/// </summary>
internal sealed class AllocationCounter(Descriptor benchmark, object scene)
{
    // For ticks, five minutes and two of the game's time. Slow rows stop earlier.
    private const int WARMING_CALLS = 9000;
    private const int COUNTED_CALLS = 3600;

    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(5);

    // Reflection would box what it returns.
    private readonly Action _work =
        Expression.Lambda<Action>(Expression.Call(Expression.Constant(scene), benchmark.WorkloadMethod)).Compile();

    /// <summary>Rounded up: 0 means not one byte in all the calls.</summary>
    public static long BytesPerCall(BenchmarkCase row)
    {
        object scene = Activator.CreateInstance(row.Descriptor.Type)!;
        foreach (var parameter in row.Parameters.Items)
            row.Descriptor.Type.GetProperty(parameter.Name)!.SetValue(scene, parameter.Value);

        row.Descriptor.GlobalSetupMethod?.Invoke(scene, null);
        var garbage = new AllocationCounter(row.Descriptor, scene);
        garbage.Average(WARMING_CALLS);
        double bytes = garbage.Average(COUNTED_CALLS);
        row.Descriptor.GlobalCleanupMethod?.Invoke(scene, null);
        return (long)Math.Ceiling(bytes);
    }

    private double Average(int mostCalls)
    {
        long began = Stopwatch.GetTimestamp();
        long bytes = 0;
        long calls = 0;
        for (; calls < mostCalls && Stopwatch.GetElapsedTime(began) < _patience; calls++)
        {
            benchmark.IterationSetupMethod?.Invoke(scene, null);
            long before = GC.GetTotalAllocatedBytes(precise: true);
            _work();
            bytes += GC.GetTotalAllocatedBytes(precise: true) - before;
        }
        return (double)bytes / calls;
    }
}
