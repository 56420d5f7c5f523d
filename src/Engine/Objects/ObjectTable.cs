namespace Engine;

/// <summary>Hands out instance ids and finds live objects by them.</summary>
internal static class ObjectTable
{
    // Ids above 0, and below.
    private static readonly ObjectPages _stored = new();
    private static readonly ObjectPages _made = new();

    // Textures, sprites and the like made at run time belong to whoever refers to them, and go when nobody does.
    private static readonly Dictionary<int, WeakReference<Object>> _loose = [];

    private static int _lastRunTimeId;

    public static int Add(Object made)
    {
        int id = Authoring.Current?.Asset?.Adopt(made) ?? --_lastRunTimeId;
        if (id > 0 || made is GameObject or Component) PagesOf(id).Add(NumberOf(id), made);
        else _loose[id] = new WeakReference<Object>(made);
        return id;
    }

    public static void Remove(Object destroyed)
    {
        int id = destroyed.InstanceId;
        if (!PagesOf(id).Remove(NumberOf(id))) _loose.Remove(id);
    }

    public static Object? Find(int id)
    {
        if (PagesOf(id)[NumberOf(id)] is { } found) return found;
        return _loose.TryGetValue(id, out WeakReference<Object>? weak) && weak.TryGetTarget(out found) ? found : null;
    }

    /// <summary>Every live object, oldest first.</summary>
    public static List<Object> All() =>
        [.. _stored.All.Concat(_made.All).Concat(_loose.Keys.Select(Find).OfType<Object>()).OrderBy(it => NumberOf(it.InstanceId))];

    public static void ForgetCollected()
    {
        foreach ((int id, WeakReference<Object> weak) in _loose)
        {
            if (!weak.TryGetTarget(out _)) _loose.Remove(id);
        }
    }

    private static ObjectPages PagesOf(int id) => id > 0 ? _stored : _made;

    private static uint NumberOf(int id) => (uint)Math.Abs((long)id);
}
