namespace Quorrel;

/// <summary>A list whose array can be used directly, so that loops over it are fast and allocate nothing.</summary>
public sealed class SimpleList<T>
{
    private const int GROWTH_FACTOR = 2; // by which the array grows when it is full
    private const uint DEFAULT_CAPACITY = 32;

    public SimpleList(uint capacity)
    {
        Capacity = capacity == 0 ? DEFAULT_CAPACITY : capacity;
        Instances = new T[Capacity];
    }

    /// <summary>
    /// The array of the items. Only its first <see cref="Count"/> elements are items. When the list grows, it gets a new array.
    /// </summary>
    public T[] Instances { get; private set; }

    public uint Count { get; private set; }

    public uint Capacity { get; private set; }

    /// <summary>Returns the same as <see cref="Count"/>.</summary>
    public uint GetCount() => Count;

    /// <summary>Returns the same as <see cref="Instances"/>.</summary>
    public T[] GetBuffer() => Instances;

    /// <summary>Returns the items for a <c>foreach</c> loop. Don't add items within this loop.</summary>
    public Span<T> AsSpan() => Instances.AsSpan(0, (int)Count);

    /// <summary>Returns an item. The index has to be less than <see cref="Count"/>, which is not checked.</summary>
    public T GetAtIndex(uint index) => Instances[index];

    /// <summary>Replaces an item. The index has to be less than <see cref="Count"/>, which is not checked.</summary>
    public void SetAtIndex(uint index, T data) => Instances[index] = data;

    public void Add(T data)
    {
        if (Count == Capacity) ExpandCapacity(Capacity * GROWTH_FACTOR);
        Instances[Count++] = data;
    }

    public void AddArray(T[] array) => array.CopyTo(Extend((uint)array.Length));

    /// <summary>Adds the first items of an array.</summary>
    /// <param name="length">How many items: at least one.</param>
    public void AddArray(T[] array, uint length)
    {
        if (length == 0 || length > array.Length) throw new ArgumentOutOfRangeException(nameof(length));
        array.AsSpan(0, (int)length).CopyTo(Extend(length));
    }

    public void AddList(SimpleList<T> other) => other.AsSpan().CopyTo(Extend(other.Count));

    /// <summary>Removes an item. The others keep their order.</summary>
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

    /// <summary>Makes room for this many items, so that the list need not grow before it has more.</summary>
    public void ExpandCapacity(uint capacity)
    {
        if (capacity <= Capacity) return;
        Capacity = capacity;
        ExpandToCapacity();
    }

    /// <summary>
    /// Copies the items into a new array, whose length is <see cref="Capacity"/>. To make room, call ExpandCapacity instead.
    /// </summary>
    public void ExpandToCapacity()
    {
        var buffer = new T[Capacity];
        AsSpan().CopyTo(buffer);
        Instances = buffer;
    }

    /// <summary>Adds this many empty items at the end, and returns them to be filled.</summary>
    internal Span<T> Extend(uint count)
    {
        if (Count + count >= Capacity) ExpandCapacity(Math.Max(Capacity * GROWTH_FACTOR, Count + count));
        Count += count;
        return AsSpan()[^(int)count..];
    }
}
