namespace Framework.Utility;

/// <summary>
/// Finds components in whole scenes. They come in the order of the scenes, then of their root objects, and below these each object before
/// its children.
/// </summary>
public static class SceneExtensions
{
    /// <summary>Finds all components of a type in a scene. Dispose of the result, which then leaves no garbage.</summary>
    public static ComponentsIterator<T> FindComponentsIterator<T>(this Scene scene, bool includeInactive) where T : class =>
        Collect<T>([scene], includeInactive);

    /// <summary>Finds all components of a type in all scenes. Dispose of the result, which then leaves no garbage.</summary>
    public static ComponentsIterator<T> FindComponentsIterator<T>(bool includeInactive) where T : class =>
        Collect<T>(Scenes.Loaded, includeInactive);

    /// <summary>Finds all components of a type in a scene. Inactive objects count too.</summary>
    public static SimpleList<T> FindComponents<T>(this Scene scene) where T : class
    {
        T[] found = [.. scene.GetComponents<T>(includeInactive: true)];
        var list = new SimpleList<T>((uint)found.Length);
        list.AddArray(found);
        return list;
    }

    /// <summary>Finds all components in a scene that are accepted.</summary>
    public static List<T> FindComponents<T>(this Scene scene, Predicate<T> predicate, bool includeInactive) where T : class =>
        scene.GetComponents<T>(includeInactive: includeInactive).FindAll(predicate);

    /// <summary>Finds the first component of a type in a scene. Inactive objects count too.</summary>
    public static T? FindComponent<T>(this Scene scene) where T : class => scene.GetComponent<T>(includeInactive: true);

    /// <summary>Finds the first component of a type in all scenes. Inactive objects don't count.</summary>
    public static T? FindComponent<T>() where T : class => Scenes.FindComponent<T>();

    /// <summary>Finds the first component in all scenes that is accepted. Inactive objects count too.</summary>
    public static T? FindComponent<T>(Predicate<T> isAccepted) where T : class
    {
        ArgumentNullException.ThrowIfNull(isAccepted);
        using var all = new PooledList<T>();
        return Scenes.FindComponents(all.List, includeInactive: true).Find(isAccepted);
    }

    /// <summary>
    /// Calls a method for each component of a type. Below each root object, the order is the reverse of the usual one, so that the method
    /// may destroy what it is given: children come before their parents.
    /// </summary>
    public static void DoForeachOfType<T>(this Scene scene, Action<T> action, bool includeInactive) where T : class
    {
        using var roots = new SceneRootsIterator(scene);
        using var found = new PooledList<T>();
        for (int root = 0; root < roots.GetCount(); root++)
        {
            roots[root].GetComponentsBelow(found.List, includeInactive);
            for (int i = found.List.Count - 1; i >= 0; i--) action(found.List[i]);
        }
    }

    /// <summary>Returns the scene whose objects stay when another room is loaded.</summary>
    public static Scene GetDontDestroyOnLoad() => Scenes.Persistent;

    private static ComponentsIterator<T> Collect<T>(IEnumerable<Scene> scenes, bool includeInactive) where T : class
    {
        var iterator = new ComponentsIterator<T>();
        ComponentsIterator<T>.Inserter inserter = iterator.GetInserter();
        foreach (GameObject root in scenes.SelectMany(scene => scene.GetRoots()))
            inserter.Insert(root, recursive: true, includeInactive);
        return iterator;
    }
}
