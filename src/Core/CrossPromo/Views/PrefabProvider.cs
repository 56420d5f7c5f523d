namespace Framework.Core;

/// <summary>Says where a view's template comes from, and loads it once for all who ask.</summary>
public class PrefabProvider : DataAsset
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(2);

    [Saved] private PlatformEntryData[] _platformSetup = [];
    [Saved] private EntryData _fallbackSetup = new();

    private AssetBundle? _bundle;
    private CancellationTokenSource? _cancellationTokenSource;
    private Task<GameObject?>? _task;

    /// <summary>Places of its own for some kinds of device.</summary>
    public PlatformEntryData[] PlatformSetup { init => _platformSetup = value; }

    public EntryData FallbackSetup { init => _fallbackSetup = value; }

    public bool LoadedFromBundle => _bundle != null;

    private EntryData Data => GetData(Platform.Current.Kind);

    /// <summary>Writes a fetched bundle anew, so that it opens faster from then on. If that fails, it stays as it came.</summary>
    public static async Task<string> Decompress(string filePath, CancellationToken cancellation)
    {
        string output = filePath + "-decompressed";
        try
        {
            await AssetBundle.DecompressAsync(filePath, output, cancellation);
            return output;
        }
        catch (Exception failure) when (failure is FormatException || failure.IsDiskTrouble())
        {
            Debug.LogError($"Failed to decompress {filePath}");
            return filePath;
        }
    }

    public EntryData GetData(PlatformKind platform) =>
        Array.Find(_platformSetup, entry => entry.Platform == platform) ?? _fallbackSetup;

    /// <summary>None if there is no such template. Until <see cref="Unload"/>, all who ask get the same task.</summary>
    public Task<GameObject?> LoadPrefabAsync(IFileClient fileClient, CancellationToken cancellation)
    {
        if (_task is not null) return _task;
        _cancellationTokenSource = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        return _task = LoadAsync(fileClient, _cancellationTokenSource.Token);
    }

    /// <summary>Fetches the bundle ahead of time. False if the host has none.</summary>
    public async Task<bool> FetchRequiredDependenciesAsync(IFileClient fileClient, CancellationToken cancellation) =>
        !string.IsNullOrEmpty(await fileClient.GetFileAsync(BundleFile, cancellation));

    /// <summary>Gives up a load, or lets go of what was loaded, with all that the template has brought along.</summary>
    public void Unload()
    {
        _cancellationTokenSource?.Cancel(); // a load that still runs sees to its own bundle
        if (_task is { IsCompleted: true } && _bundle != null) DestroyNow(_bundle);
        _cancellationTokenSource = null;
        _task = null;
        _bundle = null;
    }

    private GetFileParameters BundleFile => new(Data.BundleFileKey) { Preprocess = Decompress, OnlyIfPublished = true };

    // Somebody waits for the view: what a slow host has to offer is there the next time.
    private async Task<GameObject?> LoadAsync(IFileClient fileClient, CancellationToken cancellation)
    {
        using var limited = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        Task<GameObject?> fromBundle = LoadPrefabFromBundleAsync(fileClient, limited.Token);
        await Task.WhenAny(fromBundle, MainThread.Delay(_patience, cancellation));
        cancellation.ThrowIfCancellationRequested();
        if (fromBundle.IsCompleted && await fromBundle is { } template) return template;
        limited.Cancel();
        return await LoadPrefabFromResourcesAsync(cancellation);
    }

    private async Task<GameObject?> LoadPrefabFromBundleAsync(IFileClient fileClient, CancellationToken cancellation)
    {
        AssetBundle? bundle = null;
        try
        {
            // To its end, even if nobody waits any more: given up at each start, a large view would never be there.
            if (!await FetchRequiredDependenciesAsync(fileClient, CancellationToken.None)) return null;
            bundle = await fileClient.LoadBundleFromKeyAsync(Data.BundleFileKey, cancellation);
            if (bundle is null) return null;

            AssetOperation<GameObject> loading = bundle.LoadAsync(Data.NameInBundle);
            await loading;
            cancellation.ThrowIfCancellationRequested();
            if (loading.Asset != null)
            {
                _bundle = bundle;
                return loading.Asset;
            }
            Debug.LogError($"Could not find object {Data.NameInBundle} in bundle! " +
                "Make sure the generic type is a root one and the object name is correct!");
        }
        catch (InternetNotReachableException)
        {
            // The game has a template of its own.
        }
        catch (Exception failure) when (failure is FormatException || failure.IsDiskTrouble())
        {
            Debug.LogError($"{Data.BundleFileKey} cannot be used: {failure.Message}");
        }
        finally
        {
            if (bundle != null && bundle != _bundle) DestroyNow(bundle);
        }
        return null;
    }

    private async Task<GameObject?> LoadPrefabFromResourcesAsync(CancellationToken cancellation)
    {
        AssetOperation<GameObject> loading = Resources.LoadAsync<GameObject>(Data.ResourcesKey);
        await loading;
        cancellation.ThrowIfCancellationRequested();
        if (loading.Asset == null) Debug.LogError($"Could not load {Data.ResourcesKey} from resources!");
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
