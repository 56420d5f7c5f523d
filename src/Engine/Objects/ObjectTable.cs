namespace Engine;

/// <summary>Hands out instance ids and finds live objects by them.</summary>
internal static class ObjectTable
{
    // Ids above 0, and below.
    private static readonly ObjectPages _storedObjects = new();
    private static readonly ObjectPages _runTimeObjects = new();

    // Textures, sprites and the like made at run time belong to whoever refers to them, and go when nobody does.
    private static readonly Dictionary<int, WeakReference<Object>> _weaklyHeld = [];

    private static int _lastRunTimeId;

    public static int Add(Object made)
    {
        int id = Authoring.Current?.Asset?.Adopt(made) ?? --_lastRunTimeId;
        if (id > 0 || made is GameObject or Component) PagesOf(id).Add(NumberOf(id), made);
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

    /// <summary>Every live object, oldest first.</summary>
    public static List<Object> All() =>
        [.. _storedObjects.All.Concat(_runTimeObjects.All).Concat(_weaklyHeld.Keys.Select(Find).OfType<Object>()).OrderBy(it => NumberOf(it.InstanceId))];

    public static void ForgetCollected()
    {
        foreach ((int id, WeakReference<Object> weak) in _weaklyHeld)
        {
            if (!weak.TryGetTarget(out _)) _weaklyHeld.Remove(id);
        }
    }

    private static ObjectPages PagesOf(int id) => id > 0 ? _storedObjects : _runTimeObjects;

    private static uint NumberOf(int id) => (uint)Math.Abs((long)id);
}
