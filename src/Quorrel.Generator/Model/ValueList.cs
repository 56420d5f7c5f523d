using System.Collections;

namespace Quorrel.Generator;

/// <summary>
/// A list that equals any other list with equal elements. By this the compiler sees that nothing has changed since the last build, and
/// skips the steps that would follow.
/// </summary>
internal sealed class ValueList<T>(IEnumerable<T> items) : IReadOnlyList<T>, IEquatable<ValueList<T>>
{
    private readonly T[] _items = [.. items];

    public static ValueList<T> Empty { get; } = new([]);

    public int Count => _items.Length;

    public T this[int index] => _items[index];

    public bool Equals(ValueList<T>? other) => other is not null && _items.SequenceEqual(other._items);

    public override bool Equals(object? other) => Equals(other as ValueList<T>);

    public override int GetHashCode() => _items.Length; // quick, and lists are rarely compared with others than their former selves

    public IEnumerator<T> GetEnumerator() => ((IEnumerable<T>)_items).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
