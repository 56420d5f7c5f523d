namespace Engine;

/// <summary>The shape of the tree of all loaded objects, for whoever keeps something sorted by it.</summary>
public static class Hierarchy
{
    private static int _numberedVersion = -1;

    /// <summary>Changes whenever an object is made, destroyed or moved to another place in the tree.</summary>
    public static int Version { get; private set; }

    internal static void Changed() => Version++;

    internal static void Renumber()
    {
        if (_numberedVersion == Version) return;
        _numberedVersion = Version;
        int next = 0;
        foreach (SceneState scene in Scenes.States) Number(scene.Roots, ref next);
    }

    private static void Number(List<Transform> siblings, ref int next)
    {
        foreach (Transform sibling in siblings)
        {
            sibling.GameObject.HierarchyOrder = next++;
            Number(sibling.ChildList, ref next);
        }
    }
}
