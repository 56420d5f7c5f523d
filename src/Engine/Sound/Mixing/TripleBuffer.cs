namespace Engine;

/// <summary>Hands the newest state from one writing thread to one reading thread; neither ever waits.</summary>
internal sealed class TripleBuffer<T> where T : new()
{
    private const int INDEX = 3;
    private const int FRESH = 4;

    private readonly T[] _slots = [new(), new(), new()];
    private int _writing;
    private int _spare = 1;
    private int _reading = 2;

    /// <summary>The writer's own slot, still holding some older state.</summary>
    public T Draft => _slots[_writing];

    public void Publish() => _writing = Interlocked.Exchange(ref _spare, _writing | FRESH) & INDEX;

    /// <summary>The newest state, and whether it is another than at the last call.</summary>
    public bool TryTake(out T newest)
    {
        var isFresh = (Volatile.Read(ref _spare) & FRESH) != 0;
        if (isFresh) _reading = Interlocked.Exchange(ref _spare, _reading) & INDEX;
        newest = _slots[_reading];
        return isFresh;
    }
}
