namespace Quorrel;

/// <summary>A growing array that hands out its buffer.</summary>
public sealed class SimpleList<T>
{
    private const int Multiply = 2;
    private const uint DEFAULT_CAPACITY = 32;

    public SimpleList(uint capacity)
    {
        Capacity = capacity == 0 ? DEFAULT_CAPACITY : capacity;
        Instances = new T[Capacity];
    }

    /// <summary>The live buffer, until the list next grows; its first <see cref="Count"/> slots are the items.</summary>
    public T[] Instances { get; private set; }

    public uint Count { get; private set; }

    public uint Capacity { get; private set; }

    public uint GetCount() => Count;

    public T[] GetBuffer() => Instances;

    /// <summary>The items, to be walked without allocating.</summary>
    public Span<T> AsSpan() => Instances.AsSpan(0, (int)Count);

    public T GetAtIndex(uint index) => Instances[index];

    public void SetAtIndex(uint index, T data) => Instances[index] = data;

    public void Add(T data)
    {
        if (Count == Capacity) ExpandCapacity(Capacity * Multiply);
        Instances[Count++] = data;
    }

    public void AddArray(T[] array) => array.CopyTo(Extend((uint)array.Length));

    public void AddArray(T[] array, uint length)
    {
        if (length == 0 || length > array.Length) throw new ArgumentOutOfRangeException(nameof(length));
        array.AsSpan(0, (int)length).CopyTo(Extend(length));
    }

    public void AddList(SimpleList<T> other) => other.AsSpan().CopyTo(Extend(other.Count));

    /// <summary>Removes one item and keeps the order of the others.</summary>
    public void RemoveAt(uint index)
    {
        if (index >= Count) throw new IndexOutOfRangeException();
        Array.Copy(Instances, index + 1, Instances, index, Count - index - 1);
        Instances[--Count] = default!;
    }

    public void Clear()
    {
        Array.Clear(Instances);
        Count = 0;
    }

    /// <summary>Makes room for at least this many items.</summary>
    public void ExpandCapacity(uint capacity)
    {
        if (capacity <= Capacity) return;
        Capacity = capacity;
        ExpandToCapacity();
    }

    /// <summary>Moves the items into a new buffer of the present capacity.</summary>
    public void ExpandToCapacity()
    {
        var buffer = new T[Capacity];
        AsSpan().CopyTo(buffer);
        Instances = buffer;
    }

    /// <summary>Counts this many more slots as items and returns them.</summary>
    internal Span<T> Extend(uint count)
    {
        if (Count + count >= Capacity) ExpandCapacity(Math.Max(Capacity * Multiply, Count + count));
        Count += count;
        return AsSpan()[^(int)count..];
    }
}
