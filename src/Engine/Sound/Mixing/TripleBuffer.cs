namespace Engine;

/// <summary>
/// Hands the newest state from one writing thread to one reading thread, without either ever waiting. Of three slots, the writer owns one,
/// the reader owns one, and the spare one changes hands: each side swaps its own slot for it.
/// </summary>
internal sealed class TripleBuffer<T> where T : new()
{
    // What _spare consists of: the number of the spare slot, and whether the writer has put something new there.
    private const int INDEX_BITS = 3;
    private const int IS_NEW_BIT = 4;

    private readonly T[] _slots = [new(), new(), new()];
    private int _writerSlot = 0;
    private int _spare = 1;
    private int _readerSlot = 2;

    /// <summary>The state that the writer prepares. At first it still holds some older state.</summary>
    public T Draft => _slots[_writerSlot];

    /// <summary>Makes the draft the newest state.</summary>
    public void Publish() => _writerSlot = Interlocked.Exchange(ref _spare, _writerSlot | IS_NEW_BIT) & INDEX_BITS;

    /// <summary>Gets the newest state.</summary>
    /// <returns>Whether anything was published since the last call.</returns>
    public bool TryTake(out T newest)
    {
        bool isNew = (Volatile.Read(ref _spare) & IS_NEW_BIT) != 0;
        if (isNew) _readerSlot = Interlocked.Exchange(ref _spare, _readerSlot) & INDEX_BITS;
        newest = _slots[_readerSlot];
        return isNew;
    }
}
