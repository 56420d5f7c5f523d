namespace Quorrel;

/// <summary>A dictionary from ints to ints for a single piece of work. When it is disposed, it frees its memory.</summary>
public sealed class NativeIntIntDictionary(int capacity) : IntDictionary<int>(capacity), IDisposable
{
    public void Dispose() => Initialize(1);
}
