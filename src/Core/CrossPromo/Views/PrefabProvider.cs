namespace Framework.Core;

/// <summary>Says where a view's template comes from, and loads it once for all who ask.</summary>
public class PrefabProvider : DataAsset
{
    [Saved] private PlatformEntryData[] _platformSetup = [];
    [Saved] private EntryData _fallbackSetup = new();

    private CancellationTokenSource? _cancellationTokenSource;
    private Task<GameObject?>? _task;

    /// <summary>Places of its own for some kinds of device.</summary>
    public PlatformEntryData[] PlatformSetup { init => _platformSetup = value; }

    public EntryData FallbackSetup { init => _fallbackSetup = value; }

    public bool LoadedFromBundle => false;

    public EntryData GetData(PlatformKind platform) =>
        Array.Find(_platformSetup, entry => entry.Platform == platform) ?? _fallbackSetup;

    /// <summary>None if there is no such template. Until <see cref="Unload"/>, all who ask get the same task.</summary>
    public Task<GameObject?> LoadPrefabAsync(IFileClient fileClient, CancellationToken cancellation)
    {
        if (_task is not null) return _task;
        _cancellationTokenSource = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        return _task = LoadPrefabFromResourcesAsync(_cancellationTokenSource.Token);
    }

    public Task<bool> FetchRequiredDependenciesAsync(IFileClient fileClient, CancellationToken cancellation) => Task.FromResult(false);

    public void Unload()
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = null;
        _task = null;
    }

    private async Task<GameObject?> LoadPrefabFromResourcesAsync(CancellationToken cancellation)
    {
        string key = GetData(Platform.Current.Kind).ResourcesKey;
        AssetOperation<GameObject> loading = Resources.LoadAsync<GameObject>(key);
        await loading;
        cancellation.ThrowIfCancellationRequested();
        if (loading.Asset == null) Debug.LogError($"Could not load {key} from resources!");
        return loading.Asset;
    }

    /// <summary>Where a template lies: in a bundle on the host, or else in the game itself.</summary>
    public class EntryData
    {
        public string BundleFileKey = "Assets/bundle/platform/bundle";
        public string NameInBundle = "ExampleName";
        public string ResourcesKey = "ExampleName";
    }

    public class PlatformEntryData : EntryData
    {
        public PlatformKind Platform;
    }
}
