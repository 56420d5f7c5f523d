namespace Framework.Utility;

/// <summary>
/// The objects of a scene that have no parent. They are in a list that is used again, to leave no garbage: <see cref="Dispose"/> gives it
/// back.
/// </summary>
[NotSaved]
public struct SceneRootsIterator : IDisposable
{
    private List<object>? _internalList;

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
