namespace Framework.Utility;

/// <summary>
/// The objects of a scene that have no parent, to be read by their indexes. They are in a list from a pool, to which <see cref="Dispose"/>
/// gives the list back. Don't copy this value: the list would be given back twice.
/// </summary>
[NotSaved]
public struct SceneRootsIterator : IDisposable
{
    private List<object>? _internalList; // of game objects; null before the first search, and after Dispose

    /// <inheritdoc cref="Search"/>
    public SceneRootsIterator(Scene scene) => Search(scene);

    public readonly GameObject this[int i] => (GameObject)_internalList![i];

    public readonly int GetCount() => _internalList?.Count ?? 0;

    /// <summary>Finds the root objects of a scene, which replace those of an earlier search.</summary>
    public void Search(Scene scene)
    {
        if (!scene.IsValid) throw new ArgumentException("scene is not valid!");
        (_internalList ??= ObjectListPool.Rent()).Clear();
        using var roots = new PooledList<GameObject>();
        foreach (GameObject root in scene.GetRoots(roots.List)) _internalList.Add(root);
    }

    public void Dispose()
    {
        if (_internalList is not null) ObjectListPool.Return(_internalList);
        _internalList = null;
    }
}
