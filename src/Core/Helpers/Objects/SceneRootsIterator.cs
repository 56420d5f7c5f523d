namespace Framework.Utility;

/// <summary>
/// Lists the root objects of a scene, which have no parent. The list is borrowed, so that a search needs no new memory: declare the
/// iterator with <c>using</c>, which returns the list.
/// </summary>
[NotSaved]
public readonly ref struct SceneRootsIterator : IDisposable
{
    private readonly PooledList<GameObject> _roots;

    /// <summary>Makes an empty list, for <see cref="Search"/>.</summary>
    public SceneRootsIterator() => _roots = new PooledList<GameObject>();

    /// <inheritdoc cref="Search"/>
    public SceneRootsIterator(Scene scene) : this() => Search(scene);

    public GameObject this[int index] => _roots.List[index];

    public int GetCount() => _roots.List.Count;

    /// <summary>Finds the root objects of a scene, which replace those of an earlier search.</summary>
    public void Search(Scene scene)
    {
        if (!scene.IsValid) throw new ArgumentException("scene is not valid!");
        scene.GetRoots(_roots.List);
    }

    public void Dispose() => _roots.Dispose();
}
