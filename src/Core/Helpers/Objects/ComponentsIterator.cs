namespace Framework.Utility;

/// <summary>
/// The components that one or more searches have found, to be read by their indexes. They are in a list from a pool, to which
/// <see cref="Dispose"/> gives the list back. Don't copy this value: the list would be given back twice.
/// </summary>
[NotSaved]
public struct ComponentsIterator<T> : IDisposable where T : class
{
    private List<object>? _internalList; // null before the first search

    /// <inheritdoc cref="Search"/>
    public ComponentsIterator(SceneObject from, bool recursive, bool includeInactive, bool reverse = false) =>
        Search(from, recursive, includeInactive, reverse);

    public readonly T? this[int i] => _internalList?[i] as T;

    public readonly int GetCount() => _internalList?.Count ?? 0;

    /// <summary>Finds components, which replace those of earlier searches.</summary>
    /// <param name="recursive">Whether to search the descendants of the object too, or its ancestors.</param>
    /// <param name="reverse">With <paramref name="recursive"/>: whether to search its ancestors instead of its descendants.</param>
    public void Search(SceneObject from, bool recursive, bool includeInactive, bool reverse = false)
    {
        Clear();
        GetInserter().Insert(from, recursive, includeInactive, reverse);
    }

    /// <summary>Returns what adds the results of further searches.</summary>
    public Inserter GetInserter() => new(_internalList ??= ObjectListPool.Rent());

    public readonly void Clear() => _internalList?.Clear();

    public void Dispose()
    {
        if (_internalList is not null) ObjectListPool.Return(_internalList);
        _internalList = null;
    }

    /// <summary>Adds what further searches find.</summary>
    public readonly struct Inserter(List<object> found)
    {
        /// <inheritdoc cref="Search" path="/param"/>
        public void Insert(SceneObject from, bool recursive, bool includeInactive, bool reverse = false)
        {
            // A destroyed object counts as null too, but still is a component or not.
            if (from == null) throw new ArgumentNullException(from is Component ? "component" : "gameObject");

            using var buffer = new PooledList<T>(); // the searches below fill only lists of their own type
            if (!recursive) from.GetComponents(buffer.List);
            else if (reverse) from.GetComponentsAbove(buffer.List, includeInactive);
            else from.GetComponentsBelow(buffer.List, includeInactive);
            foreach (T component in buffer.List) found.Add(component);
        }
    }
}
