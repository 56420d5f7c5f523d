using System.Diagnostics;
using System.Linq.Expressions;
using BenchmarkDotNet.Running;

namespace Bench;

/// <summary>
/// Counts how many bytes a benchmark allocates on all threads. BenchmarkDotNet counts that too, but in a brief run its own allocations are
/// included, so a benchmark without any would never show 0. So the benchmark is run once more here.
/// </summary>
/// <param name="instance">The object of the benchmark's class, already set up.</param>
internal sealed class AllocationCounter(Descriptor benchmark, object instance)
{
    // Five minutes of the game's time, in which everything happens once, and then two minutes. Slow benchmarks end after _timeLimit.
    private const int WARM_UP_CALLS = 9000;
    private const int COUNTED_CALLS = 3600;
    private static readonly TimeSpan _timeLimit = TimeSpan.FromSeconds(5);

    // Compiled code, because a call by reflection would allocate memory for what the method returns.
    private readonly Action _callBenchmark =
        Expression.Lambda<Action>(Expression.Call(Expression.Constant(instance), benchmark.WorkloadMethod)).Compile();

    /// <summary>Returns the average of a call, rounded up. So 0 means that no call has allocated a single byte.</summary>
    public static long BytesPerCall(BenchmarkCase benchmark)
    {
        Descriptor descriptor = benchmark.Descriptor;
        object instance = Activator.CreateInstance(descriptor.Type)!;
        foreach (var parameter in benchmark.Parameters.Items)
            descriptor.Type.GetProperty(parameter.Name)!.SetValue(instance, parameter.Value);

        descriptor.GlobalSetupMethod?.Invoke(instance, null);
        var counter = new AllocationCounter(descriptor, instance);
        counter.AverageBytes(WARM_UP_CALLS);
        double bytes = counter.AverageBytes(COUNTED_CALLS);
        descriptor.GlobalCleanupMethod?.Invoke(instance, null);
        return (long)Math.Ceiling(bytes);
    }

    private double AverageBytes(int mostCalls)
    {
        long start = Stopwatch.GetTimestamp();
        long bytes = 0;
        long calls = 0;
        for (; calls < mostCalls && Stopwatch.GetElapsedTime(start) < _timeLimit; calls++)
        {
            benchmark.IterationSetupMethod?.Invoke(instance, null);
            long bytesBefore = GC.GetTotalAllocatedBytes(precise: true);
            _callBenchmark();
            bytes += GC.GetTotalAllocatedBytes(precise: true) - bytesBefore;
        }
        return (double)bytes / calls;
    }
}
