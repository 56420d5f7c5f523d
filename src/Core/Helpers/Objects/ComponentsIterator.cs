namespace Framework.Utility;

/// <summary>The components that searches found, in a pooled list that <see cref="Dispose"/> gives back.</summary>
[NotSaved]
public struct ComponentsIterator<T> : IDisposable where T : class
{
    private List<object>? _internalList;

    /// <inheritdoc cref="Search"/>
    public ComponentsIterator(SceneObject from, bool recursive, bool includeInactive, bool reverse = false) =>
        Search(from, recursive, includeInactive, reverse);

    public readonly T? this[int i] => _internalList?[i] as T;

    public readonly int GetCount() => _internalList?.Count ?? 0;

    /// <summary>Finds them on the object; if recursive also below it or, in reverse, above it.</summary>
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

    /// <summary>Appends what further searches find to its iterator.</summary>
    public readonly struct Inserter(List<object> iterator)
    {
        public void Insert(SceneObject from, bool recursive, bool includeInactive, bool reverse = false)
        {
            if (from == null) throw new ArgumentNullException(from is Component ? "component" : "gameObject");
            using var buffer = new Scratch<T>();
            if (!recursive) from.GetComponents(buffer.List);
            else if (reverse) from.GetComponentsAbove(buffer.List, includeInactive);
            else from.GetComponentsBelow(buffer.List, includeInactive);
            foreach (T found in buffer.List) iterator.Add(found);
        }
    }
}
