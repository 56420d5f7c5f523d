namespace Framework.Core;

/// <summary>Hands out slots of time, so that work which many begin at once is spread.</summary>
public sealed class TimeSlicer(int milliseconds)
{
    private readonly int _milliseconds = milliseconds;
    private readonly double _start = Time.RealNow;
    private readonly Lock _lock = new();
    private long _topStack; // where the last slot ends

    public long ElapsedMilliseconds => (long)((Time.RealNow - _start) * 1000);

    public void Reset()
    {
        lock (_lock) _topStack = 0;
    }

    /// <summary>Waits for the beginning of the next free slot.</summary>
    public async Task WaitDrifting(CancellationToken cancellation)
    {
        long delay = TakeSlot() - ElapsedMilliseconds;
        if (delay >= 1) await MainThread.Delay(TimeSpan.FromMilliseconds(delay), cancellation);
        cancellation.ThrowIfCancellationRequested();
    }

    /// <summary>Waits for the end of a slot, frame by frame.</summary>
    public async Task WaitPerfect(CancellationToken cancellation)
    {
        long end = TakeSlot();
        await MainThread.Until(() => ElapsedMilliseconds >= end, cancellation);
        cancellation.ThrowIfCancellationRequested();
    }

    private long TakeSlot()
    {
        lock (_lock) return _topStack = Math.Max(_topStack + _milliseconds, ElapsedMilliseconds);
    }
}
