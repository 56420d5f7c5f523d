namespace Framework.Utility;

/// <summary>Searches through whole scenes: scenes in load order, roots in order, depth-first.</summary>
public static class SceneExtensions
{
    public static ComponentsIterator<T> FindComponentsIterator<T>(this Scene scene, bool includeInactive) where T : class =>
        Collect<T>([scene], includeInactive);

    public static ComponentsIterator<T> FindComponentsIterator<T>(bool includeInactive) where T : class =>
        Collect<T>(Scenes.Loaded, includeInactive);

    /// <summary>All of them, inactive objects included.</summary>
    public static SimpleList<T> FindComponents<T>(this Scene scene) where T : class
    {
        T[] found = [.. scene.GetComponents<T>(includeInactive: true)];
        var list = new SimpleList<T>((uint)found.Length);
        list.AddArray(found);
        return list;
    }

    public static List<T> FindComponents<T>(this Scene scene, Predicate<T> predicate, bool includeInactive) where T : class =>
        scene.GetComponents<T>(includeInactive: includeInactive).FindAll(predicate);

    /// <summary>The first in the scene, inactive objects included.</summary>
    public static T? FindComponent<T>(this Scene scene) where T : class => scene.GetComponent<T>(includeInactive: true);

    /// <summary>The first on an active object of any scene.</summary>
    public static T? FindComponent<T>() where T : class => Scenes.FindComponent<T>();

    /// <summary>The first accepted one in any scene, inactive objects included.</summary>
    public static T? FindComponent<T>(Predicate<T> isOk) where T : class
    {
        ArgumentNullException.ThrowIfNull(isOk);
        using var all = new Scratch<T>();
        return Scenes.FindComponents(all.List, includeInactive: true).Find(isOk);
    }

    /// <summary>Root by root in order, but within one root the last found first, so that children come before parents.</summary>
    public static void DoForeachOfType<T>(this Scene scene, Action<T> action, bool includeInactive) where T : class
    {
        using var roots = new SceneRootsIterator(scene);
        using var found = new Scratch<T>();
        for (int root = 0; root < roots.GetCount(); root++)
        {
            roots[root].GetComponentsBelow(found.List, includeInactive);
            for (int i = found.List.Count - 1; i >= 0; i--) action(found.List[i]);
        }
    }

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
