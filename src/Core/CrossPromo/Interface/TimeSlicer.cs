namespace Framework.Core;

/// <summary>
/// Spreads work that many objects want to do at once, such as loading pictures. Each of them waits for its turn, and the turns follow each
/// other at a fixed interval.
/// </summary>
/// <param name="milliseconds">The time between two turns.</param>
public sealed class TimeSlicer(int milliseconds)
{
    private readonly double _start = Time.RealNow; // seconds
    private readonly Lock _lock = new();
    private long _lastTurn; // milliseconds since the start

    /// <summary>The time since this object was created.</summary>
    public long ElapsedMilliseconds => (long)((Time.RealNow - _start) * 1000);

    /// <summary>Forgets all turns that were given away.</summary>
    public void Reset()
    {
        lock (_lock) _lastTurn = 0;
    }

    /// <summary>Waits for the caller's turn with a single delay, which may end a little late.</summary>
    public async Task WaitDrifting(CancellationToken cancellation)
    {
        long delay = TakeTurn() - ElapsedMilliseconds;
        if (delay >= 1) await MainThread.Delay(TimeSpan.FromMilliseconds(delay), cancellation);
        cancellation.ThrowIfCancellationRequested();
    }

    /// <summary>Waits for the caller's turn by looking at the clock in every frame.</summary>
    public async Task WaitPerfect(CancellationToken cancellation)
    {
        long turn = TakeTurn();
        await MainThread.Until(() => ElapsedMilliseconds >= turn, cancellation);
        cancellation.ThrowIfCancellationRequested();
    }

    /// <returns>When the caller's turn comes, in milliseconds since the start. If the last turn is long past, this is now.</returns>
    private long TakeTurn()
    {
        lock (_lock)
        {
            _lastTurn = Math.Max(_lastTurn + milliseconds, ElapsedMilliseconds);
            return _lastTurn;
        }
    }
}
