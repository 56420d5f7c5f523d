namespace Quorrel;

/// <summary>A growing array of pairs, kept in two buffers side by side.</summary>
public sealed class SimpleList<T1, T2>(uint capacity)
{
    private const uint DEFAULT_CAPACITY = 64;

    private readonly SimpleList<T1> _first = new(capacity == 0 ? DEFAULT_CAPACITY : capacity);
    private readonly SimpleList<T2> _second = new(capacity == 0 ? DEFAULT_CAPACITY : capacity);

    public T1[] FirstBuffer => _first.Instances;
    public T2[] SecondBuffer => _second.Instances;
    public uint Count => _first.Count;
    public uint Capacity => _first.Capacity;

    public uint GetCount() => Count;
    public T1 GetFirstAtIndex(uint index) => _first.GetAtIndex(index);
    public T2 GetSecondAtIndex(uint index) => _second.GetAtIndex(index);
    public void SetFirstAtIndex(uint index, T1 first) => _first.SetAtIndex(index, first);
    public void SetSecondAtIndex(uint index, T2 second) => _second.SetAtIndex(index, second);

    public void SetAtIndex(uint index, T1 first, T2 second)
    {
        _first.SetAtIndex(index, first);
        _second.SetAtIndex(index, second);
    }

    public void Add(T1 first, T2 second)
    {
        _first.Add(first);
        _second.Add(second);
    }

    /// <summary>Adds first items; their seconds stay at the default.</summary>
    public void AddArray(T1[] array)
    {
        _first.AddArray(array);
        _second.Extend((uint)array.Length);
    }

    public void AddArray(T1[] array, uint length)
    {
        _first.AddArray(array, length);
        _second.Extend(length);
    }

    public void AddList(SimpleList<T1, T2> other)
    {
        _first.AddList(other._first);
        _second.AddList(other._second);
    }

    public void RemoveAt(uint index)
    {
        _first.RemoveAt(index);
        _second.RemoveAt(index);
    }

    public void Clear()
    {
        _first.Clear();
        _second.Clear();
    }

    public void ExpandToCapacity()
    {
        _first.ExpandToCapacity();
        _second.ExpandToCapacity();
    }
}
