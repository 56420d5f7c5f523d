namespace Quorrel;

/// <summary>A large dictionary from ints to ints that is needed only for a moment. It frees its memory when it is disposed.</summary>
public sealed class NativeIntIntDictionary(int capacity) : IntDictionary<int>(capacity), IDisposable
{
    public void Dispose() => Initialize(capacity: 1); // replaces the table by the smallest one
}
