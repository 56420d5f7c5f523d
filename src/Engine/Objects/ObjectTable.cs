namespace Engine;

/// <summary>Hands out instance ids and finds live objects by them.</summary>
internal static class ObjectTable
{
    private static readonly Dictionary<int, Object> _owned = [];

    // Textures, sprites and the like made at run time belong to whoever refers to them, and go when nobody does.
    private static readonly Dictionary<int, WeakReference<Object>> _loose = [];

    private static int _lastRunTimeId;

    public static int Add(Object made)
    {
        int id = Authoring.Current?.Asset?.Adopt(made) ?? --_lastRunTimeId;
        if (id > 0 || made is GameObject or Component) _owned[id] = made;
        else _loose[id] = new WeakReference<Object>(made);
        return id;
    }

    public static void Remove(Object destroyed)
    {
        if (!_owned.Remove(destroyed.InstanceId)) _loose.Remove(destroyed.InstanceId);
    }

    public static Object? Find(int id)
    {
        if (_owned.TryGetValue(id, out Object? found)) return found;
        return _loose.TryGetValue(id, out WeakReference<Object>? weak) && weak.TryGetTarget(out found) ? found : null;
    }

    /// <summary>Every live object, oldest first.</summary>
    public static List<Object> All() =>
        [.. _owned.Keys.Concat(_loose.Keys).OrderBy(Math.Abs).Select(Find).OfType<Object>()];

    public static void ForgetCollected()
    {
        foreach ((int id, WeakReference<Object> weak) in _loose)
        {
            if (!weak.TryGetTarget(out _)) _loose.Remove(id);
        }
    }
}
