using System.Runtime;

namespace Engine;

/// <summary>The game's stored assets, by path and by id.</summary>
public static class Resources
{
    private const double AHEAD_SECONDS_A_FRAME = 0.008;
    private const char PART = '|';

    private static readonly Dictionary<string, StoredAsset> _byPath = [];
    private static readonly Dictionary<int, StoredAsset> _byId = [];

    /// <summary>Unused assets are being released: whoever keeps pixels or samples for them lets go now.</summary>
    public static event Action? ReleasingUnused;

    /// <summary>Makes assets known by their paths; the game's own are from its start.</summary>
    public static void Add(params IEnumerable<Asset> assets)
    {
        foreach (Asset asset in assets) GetStored(asset);
    }

    /// <summary>The asset at the path, or a component on the root of the template there; none if there is no such.</summary>
    public static T? Load<T>(string path) where T : Object => (T?)Load(path, typeof(T));

    /// <inheritdoc cref="Load{T}"/>
    public static Object? Load(string path, Type type)
    {
        if (!_byPath.TryGetValue(path, out StoredAsset? stored)) return null;
        Object asset = stored.Load();
        if (type.IsInstanceOfType(asset)) return asset;
        return type == typeof(GameObject) ? GameObject.Of(asset) : GameObject.Of(asset)?.GetComponent(type);
    }

    /// <summary>The same, done at the end of the next frame.</summary>
    public static AssetOperation<T> LoadAsync<T>(string path) where T : Object
    {
        var operation = new AssetOperation<T>();
        return Operations.Begin(operation, () => operation.Asset = Load<T>(path));
    }

    /// <summary>
    /// Loads every stored asset but those of one type, and lists them with all that is inside them (a sprite's texture, a
    /// template's objects and components), each under a path that is its own for ever.
    /// </summary>
    public static List<(string Path, Object Asset)> LoadAll(Type? except = null) =>
        [.. _byPath.Values.Where(stored => stored.Definition.Type != except).ToList().SelectMany(stored => stored.LoadParts())];

    /// <summary>A routine that loads ahead what <see cref="LoadAll"/> will need, a few milliseconds in each frame.</summary>
    public static IEnumerator LoadAllAhead(Type? except = null)
    {
        double frameEnds = Time.RealNow + AHEAD_SECONDS_A_FRAME;
        foreach (StoredAsset stored in _byPath.Values.Where(stored => stored.Definition.Type != except).ToList())
        {
            stored.Load();
            if (Time.RealNow < frameEnds) continue;
            yield return Wait.NextFrame;
            frameEnds = Time.RealNow + AHEAD_SECONDS_A_FRAME;
        }
    }

    /// <summary>The live object with the id, or the asset that had it, loaded again under the same id; else none.</summary>
    public static Object? ForceLoad(int instanceId)
    {
        if (Object.Find(instanceId) is { } alive) return alive;
        _byId.GetValueOrDefault(instanceId)?.Load();
        return Object.Find(instanceId);
    }

    /// <summary>The path of the stored asset that the object is or lies in; none for what was made at run time.</summary>
    public static string? PathOf(Object asset) => _byId.GetValueOrDefault(asset.InstanceId)?.Definition.Path;

    /// <summary>Every live object of the type: in scenes, in loaded templates and among the loaded assets.</summary>
    public static List<T> FindAll<T>() where T : class => [.. ObjectTable.All().OfType<T>()];

    /// <summary>Unloads an asset: references to it are none from now on. A stored one comes back under its old id.</summary>
    public static void Release(Object? asset)
    {
        if (asset == null) return;
        if (_byId.TryGetValue(asset.InstanceId, out StoredAsset? stored)) stored.Unload();
        else if (asset is not SceneObject) Object.DestroyNow(asset);
    }

    /// <summary>
    /// Frees what was made at run time and is referenced no more, and the pixels that nothing shows. Stored assets
    /// keep their identity: they are small without their pixels, and code may have changed them.
    /// </summary>
    public static Operation ReleaseUnused() => Operations.Begin(new Operation(), ReleaseUnusedNow);

    /// <inheritdoc cref="ReleaseUnused"/>
    public static void ReleaseUnusedNow()
    {
        CollectGarbage();
        Guarded.CallEach(ReleasingUnused);
    }

    /// <summary>
    /// Asks the runtime to collect now, without holding up the frame for the whole of it; unless the host has put collecting off.
    /// </summary>
    public static void CollectGarbage()
    {
        // Even so the caller would do the first part of it, which from a worker mostly falls between two frames.
        if (Game.Current is { Setup.CollectsGarbage: true } && GCSettings.LatencyMode != GCLatencyMode.NoGCRegion)
            Task.Run(static () => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false));
        ObjectTable.ForgetCollected();
    }

    internal static StoredAsset GetStored(Asset asset)
    {
        if (!_byPath.TryGetValue(asset.Path, out StoredAsset? stored)) return _byPath[asset.Path] = new StoredAsset(asset);
        return stored.Definition == asset
            ? stored
            : throw new InvalidOperationException($"Two assets have the path '{asset.Path}'. Give one of them another.");
    }

    /// <summary>A name for what lies in a stored asset, by which <see cref="FindByName"/> finds it in any game.</summary>
    internal static string NameOf(Object asset)
    {
        if (!_byId.TryGetValue(asset.InstanceId, out StoredAsset? stored)) return "";
        string part = stored.LoadParts().First(each => each.Part == asset).Path;
        return $"{stored.Definition.Path}{PART}{part}";
    }

    internal static Object? FindByName(string name) =>
        name.Split(PART) is [var path, var part] && _byPath.TryGetValue(path, out StoredAsset? stored)
            ? stored.LoadParts().FirstOrDefault(each => each.Path == part).Part
            : null;

    internal static void RemoveId(int id) => _byId.Remove(id);

    internal static void AddId(int id, StoredAsset asset) => _byId[id] = asset;

    [WhenGameEnds]
    private static void Reset()
    {
        _byPath.Clear();
        _byId.Clear();
        ReleasingUnused = null;
    }
}
