namespace Engine;

/// <summary>
/// Gives each object its instance id, and finds live objects by it. Assets that are stored under a path, and all objects inside them,
/// have ids above 0; everything that is created while the game runs has an id below 0.
/// </summary>
internal static class ObjectTable
{
    private static readonly ObjectPages _storedObjects = new();
    private static readonly ObjectPages _runTimeObjects = new();

    // Textures, sprites and other assets that are created while the game runs. They are only kept in memory by what refers to them.
    private static readonly Dictionary<int, WeakReference<Object>> _weaklyHeld = [];

    private static int _lastRunTimeId;

    /// <returns>The object's id.</returns>
    public static int Add(Object made)
    {
        int id = Authoring.Current?.Asset?.AddPart(made) ?? --_lastRunTimeId;
        bool isHeld = id > 0 || made is GameObject or Component;
        if (isHeld) PagesOf(id).Add(NumberOf(id), made);
        else _weaklyHeld[id] = new WeakReference<Object>(made);
        return id;
    }

    public static void Remove(Object destroyed)
    {
        int id = destroyed.InstanceId;
        if (!PagesOf(id).Remove(NumberOf(id))) _weaklyHeld.Remove(id);
    }

    public static Object? Find(int id)
    {
        if (PagesOf(id)[NumberOf(id)] is { } found) return found;
        return _weaklyHeld.TryGetValue(id, out WeakReference<Object>? weak) && weak.TryGetTarget(out found) ? found : null;
    }

    /// <summary>Returns every live object. Of those with ids above 0, the oldest comes first, and so does it of those below.</summary>
    public static List<Object> All()
    {
        IEnumerable<Object> weaklyHeld = _weaklyHeld.Keys.Select(Find).OfType<Object>();
        IEnumerable<Object> all = _storedObjects.All.Concat(_runTimeObjects.All).Concat(weaklyHeld);
        return [.. all.OrderBy(found => NumberOf(found.InstanceId))];
    }

    /// <summary>Removes the ids of assets that the garbage collector has taken.</summary>
    public static void ForgetCollected()
    {
        foreach ((int id, WeakReference<Object> weak) in _weaklyHeld)
        {
            if (!weak.TryGetTarget(out _)) _weaklyHeld.Remove(id);
        }
    }

    private static ObjectPages PagesOf(int id) => id > 0 ? _storedObjects : _runTimeObjects;

    /// <summary>Returns the id without its sign: 1 for the first object of its kind, 2 for the second …</summary>
    private static uint NumberOf(int id) => (uint)Math.Abs((long)id);
}
