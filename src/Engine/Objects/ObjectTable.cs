namespace Engine;

/// <summary>
/// Gives each object its instance id, and finds live objects by it. Assets that are stored under a path, and all objects inside them,
/// have ids above 0; everything that is created while the game runs has an id below 0.
/// </summary>
internal static class ObjectTable
{
    private static readonly ObjectPages _storedObjects = new();
    private static readonly ObjectPages _runTimeObjects = new();

    // Textures, sprites and other assets that are created while the game runs. Nobody has to destroy them: the garbage collector takes
    // them when nothing refers to them any more. All other objects stay in the table until they are destroyed.
    private static readonly Dictionary<int, WeakReference<Object>> _weaklyHeld = [];

    private static int _lastRunTimeId;

    /// <returns>The object's id.</returns>
    public static int Add(Object made)
    {
        StoredAsset? assetBeingLoaded = Authoring.Current?.Asset;
        int id = assetBeingLoaded is null ? --_lastRunTimeId : assetBeingLoaded.AddPart(made);
        bool isWeaklyHeld = id < 0 && made is not (GameObject or Component);
        if (isWeaklyHeld) _weaklyHeld[id] = new WeakReference<Object>(made);
        else PagesOf(id).Add(NumberOf(id), made);
        return id;
    }

    public static void Remove(Object destroyed)
    {
        int id = destroyed.InstanceId;
        bool wasInPages = PagesOf(id).Remove(NumberOf(id));
        if (!wasInPages) _weaklyHeld.Remove(id);
    }

    public static Object? Find(int id)
    {
        if (PagesOf(id)[NumberOf(id)] is { } found) return found;
        return _weaklyHeld.TryGetValue(id, out WeakReference<Object>? weak) && weak.TryGetTarget(out found) ? found : null;
    }

    /// <summary>Returns every live object in a fixed order: by the ids without their signs.</summary>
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
            if (!weak.TryGetTarget(out _)) _weaklyHeld.Remove(id); // unlike an addition, this doesn't disturb the loop
        }
    }

    private static ObjectPages PagesOf(int id) => id > 0 ? _storedObjects : _runTimeObjects;

    /// <summary>Returns the id without its sign, as <see cref="ObjectPages"/> needs it.</summary>
    private static uint NumberOf(int id) => (uint)Math.Abs((long)id); // long, because the lowest int has no positive counterpart
}
