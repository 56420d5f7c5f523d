namespace Quorrel;

/// <summary>A map between ints that lives for one operation and lets go of its storage after it.</summary>
public sealed class NativeIntIntDictionary(int capacity) : IntDictionary<int>(capacity), IDisposable
{
    public void Dispose() => Initialize(1);
}
