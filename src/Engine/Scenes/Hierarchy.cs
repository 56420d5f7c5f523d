namespace Engine;

/// <summary>Watches the tree of all loaded objects, for code that keeps a list in the order of this tree.</summary>
public static class Hierarchy
{
    private static int _numberedVersion = -1; // the version for which the objects' numbers are right

    /// <summary>Changes whenever an object is created, destroyed or moved to another place in the tree.</summary>
    public static int Version { get; private set; }

    internal static void Changed() => Version++;

    /// <summary>Brings <see cref="GameObject.HierarchyOrder"/> of all objects up to date, if the tree has changed.</summary>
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
