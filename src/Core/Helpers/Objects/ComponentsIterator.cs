namespace Framework.Utility;

/// <summary>
/// The components that one or more searches have found. They are in a list that is used again, to leave no garbage: <see cref="Dispose"/>
/// gives it back.
/// </summary>
[NotSaved]
public struct ComponentsIterator<T> : IDisposable where T : class
{
    private List<object>? _internalList;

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
            if (from == null) throw new ArgumentNullException(from is Component ? "component" : "gameObject");
            using var buffer = new PooledList<T>();
            if (!recursive) from.GetComponents(buffer.List);
            else if (reverse) from.GetComponentsAbove(buffer.List, includeInactive);
            else from.GetComponentsBelow(buffer.List, includeInactive);
            foreach (T component in buffer.List) found.Add(component);
        }
    }
}
