namespace Quorrel;

/// <summary>A list of pairs. It has one array for the first values and one for the second, and both can be used directly.</summary>
/// <param name="capacity">For how many pairs there is room at first; 0 for the usual number.</param>
public sealed class SimpleList<T1, T2>(uint capacity)
{
    private const uint DEFAULT_CAPACITY = 64;

    private readonly SimpleList<T1> _first = new(capacity == 0 ? DEFAULT_CAPACITY : capacity);
    private readonly SimpleList<T2> _second = new(capacity == 0 ? DEFAULT_CAPACITY : capacity);

    // The values of pair i are at index i of both arrays. When the list grows, it gets new arrays.
    public T1[] FirstBuffer => _first.Instances;
    public T2[] SecondBuffer => _second.Instances;

    public uint Count => _first.Count;
    public uint Capacity => _first.Capacity;

    /// <summary>Returns the same as <see cref="Count"/>.</summary>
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

    /// <summary>Adds a pair for each first value. The second values are default ones.</summary>
    public void AddArray(T1[] array)
    {
        _first.AddArray(array);
        _second.Extend((uint)array.Length);
    }

    /// <summary>Adds a pair for each of the first elements of an array. The second values are default ones.</summary>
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

    /// <summary>Removes a pair. The others keep their order.</summary>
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

    /// <summary>Copies the pairs into new arrays, whose length is <see cref="Capacity"/>.</summary>
    public void ExpandToCapacity()
    {
        _first.ExpandToCapacity();
        _second.ExpandToCapacity();
    }
}
