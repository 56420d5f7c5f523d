namespace Framework.Utility;

/// <summary>The top-most objects of a scene, in a pooled list that <see cref="Dispose"/> gives back.</summary>
[NotSaved]
public struct SceneRootsIterator : IDisposable
{
    private List<object>? _internalList;

    public SceneRootsIterator(Scene scene) => Search(scene);

    public readonly GameObject this[int i] => (GameObject)_internalList![i];

    public readonly int GetCount() => _internalList?.Count ?? 0;

    public void Search(Scene scene)
    {
        if (!scene.IsValid) throw new ArgumentException("scene is not valid!");
        (_internalList ??= ObjectListPool.Rent()).Clear();
        using var roots = new Scratch<GameObject>();
        foreach (GameObject root in scene.GetRoots(roots.List)) _internalList.Add(root);
    }

    public void Dispose()
    {
        if (_internalList is not null) ObjectListPool.Return(_internalList);
        _internalList = null;
    }
}
