using System.Runtime;

namespace Engine;

/// <summary>
/// Finds, loads and releases the game's stored assets. Each <see cref="Asset"/> is created when it is first needed, and is then the same
/// object for everybody.
/// </summary>
public static class Resources
{
    private const double PRELOADING_SECONDS_PER_FRAME = 0.008;
    private const char NAME_SEPARATOR = '|'; // between the two paths of which NameOf makes a name

    private static readonly Dictionary<string, StoredAsset> _byPath = [];

    // The asset to which each id belongs. An asset has an id for each of its objects, and keeps them when it is unloaded.
    private static readonly Dictionary<int, StoredAsset> _byId = [];

    /// <summary>Memory is being freed. Subscribe to release pixels, samples and the like of assets that aren't in use.</summary>
    public static event Action? ReleasingUnused;

    /// <summary>Adds assets, so that they can be found by their paths. The game's own are added at its start.</summary>
    public static void Add(params IEnumerable<Asset> assets)
    {
        foreach (Asset asset in assets) GetStored(asset);
    }

    /// <summary>
    /// Returns the asset with that path. If it is a template and the type is a component, returns that component of the template's topmost
    /// object. Returns null if there is no such asset or component.
    /// </summary>
    public static T? Load<T>(string path) where T : Object => (T?)Load(path, typeof(T));

    /// <inheritdoc cref="Load{T}"/>
    public static Object? Load(string path, Type type)
    {
        if (!_byPath.TryGetValue(path, out StoredAsset? stored)) return null;
        Object asset = stored.Load();
        if (type.IsInstanceOfType(asset)) return asset;
        GameObject? template = GameObject.Of(asset);
        return type == typeof(GameObject) ? template : template?.GetComponent(type);
    }

    /// <summary>Loads an asset at the end of the next frame, as <see cref="Load{T}"/> does at once.</summary>
    public static AssetOperation<T> LoadAsync<T>(string path) where T : Object
    {
        var operation = new AssetOperation<T>();
        return Operations.Begin(operation, () => operation.Asset = Load<T>(path));
    }

    /// <summary>
    /// Loads every stored asset. Returns them and everything inside them, such as a sprite's texture or a template's components, each with
    /// a path that no other object has. The paths are the same in every run.
    /// </summary>
    /// <param name="except">Assets of this type are left out.</param>
    public static List<(string Path, Object Asset)> LoadAll(Type? except = null) =>
        [.. AllExcept(except).SelectMany(stored => stored.LoadParts())];

    /// <summary>
    /// A routine that loads every stored asset, for a few milliseconds in each frame. A later call of <see cref="LoadAll"/> is then fast.
    /// </summary>
    /// <param name="except">Assets of this type are left out.</param>
    public static IEnumerator LoadAllAhead(Type? except = null)
    {
        double pauseTime = Time.RealNow + PRELOADING_SECONDS_PER_FRAME;
        foreach (StoredAsset stored in AllExcept(except))
        {
            stored.Load();
            if (Time.RealNow < pauseTime) continue;
            yield return Wait.NextFrame;
            pauseTime = Time.RealNow + PRELOADING_SECONDS_PER_FRAME;
        }
    }

    /// <summary>
    /// Returns the object with that <see cref="Object.InstanceId"/>, or null. If it belongs to an asset that was unloaded, the asset is
    /// loaded again.
    /// </summary>
    public static Object? ForceLoad(int instanceId)
    {
        if (Object.Find(instanceId) is { } alive) return alive;
        _byId.GetValueOrDefault(instanceId)?.Load();
        return Object.Find(instanceId);
    }

    /// <summary>
    /// Returns the path of the stored asset that this object is or belongs to, or null for objects that the running game has created.
    /// </summary>
    public static string? PathOf(Object asset) => _byId.GetValueOrDefault(asset.InstanceId)?.Definition.Path;

    /// <summary>Returns all existing objects of a type: those in scenes, those in loaded templates, and loaded assets.</summary>
    public static List<T> FindAll<T>() where T : class => [.. ObjectTable.All().OfType<T>()];

    /// <summary>
    /// Destroys an asset, so that references to it equal null. A stored asset can be loaded again, and then has the same id as before.
    /// </summary>
    /// <param name="asset">The asset, or anything inside a stored one, which stands for all of it. Objects of scenes stay.</param>
    public static void Release(Object? asset)
    {
        if (asset == null) return;
        if (_byId.TryGetValue(asset.InstanceId, out StoredAsset? stored)) stored.Unload();
        else if (asset is not SceneObject) Object.DestroyNow(asset);
    }

    /// <summary>
    /// Frees memory at the end of the next frame: objects that nothing refers to any more, and pixels and samples that aren't in use. The
    /// stored assets themselves stay loaded. They are small without their pixels, and code may have changed them.
    /// </summary>
    public static Operation ReleaseUnused() => Operations.Begin(new Operation(), ReleaseUnusedNow);

    /// <summary>Frees memory at once, as <see cref="ReleaseUnused"/> does later.</summary>
    public static void ReleaseUnusedNow()
    {
        CollectGarbage();
        Guarded.CallEach(ReleasingUnused);
    }

    /// <summary>Returns the state of an asset in the running game. An asset that was never used before is added.</summary>
    internal static StoredAsset GetStored(Asset asset)
    {
        if (!_byPath.TryGetValue(asset.Path, out StoredAsset? stored))
        {
            stored = new StoredAsset(asset);
            _byPath[asset.Path] = stored;
        }
        return stored.Definition == asset
            ? stored
            : throw new InvalidOperationException($"Two assets have the path '{asset.Path}'. Give one of them another.");
    }

    /// <summary>
    /// Returns a name for a stored asset or something inside one, by which <see cref="FindByName"/> finds it in another run of the game.
    /// Returns an empty text for other objects.
    /// </summary>
    internal static string NameOf(Object asset)
    {
        if (!_byId.TryGetValue(asset.InstanceId, out StoredAsset? stored)) return "";
        string part = stored.LoadParts().First(each => each.Part == asset).Path;
        return $"{stored.Definition.Path}{NAME_SEPARATOR}{part}";
    }

    /// <summary>Returns the object to which <see cref="NameOf"/> gave that name, or null.</summary>
    internal static Object? FindByName(string name)
    {
        if (name.Split(NAME_SEPARATOR) is not [var assetPath, var partPath]) return null;
        return _byPath.TryGetValue(assetPath, out StoredAsset? stored)
            ? stored.LoadParts().FirstOrDefault(each => each.Path == partPath).Part
            : null;
    }

    internal static void AddId(int id, StoredAsset asset) => _byId[id] = asset;

    internal static void RemoveId(int id) => _byId.Remove(id);

    // A copy of the list, because an asset that is loaded may add others.
    private static List<StoredAsset> AllExcept(Type? type) => [.. _byPath.Values.Where(stored => stored.Definition.Type != type)];

    /// <summary>Starts a garbage collection in the background, unless the program has turned collections off.</summary>
    private static void CollectGarbage()
    {
        bool isAllowed = Game.Current is { Setup.CollectsGarbage: true } && GCSettings.LatencyMode != GCLatencyMode.NoGCRegion;

        // Task.Run, because a part of a background collection is done by the thread that starts it. This keeps the game's thread free.
        if (isAllowed) Task.Run(static () => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false));
        ObjectTable.ForgetCollected(); // what earlier collections have taken
    }

    [WhenGameEnds]
    private static void Reset()
    {
        _byPath.Clear();
        _byId.Clear();
        ReleasingUnused = null;
    }
}
