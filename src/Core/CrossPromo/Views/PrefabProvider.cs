namespace Framework.Core;

/// <summary>
/// Loads the template of a view that promotes other games, such as a banner. The web host can publish a view in a bundle. If it has none,
/// or is too slow, the view that came with the game is used.
/// </summary>
public class PrefabProvider : DataAsset
{
    private static readonly TimeSpan _longestWaitForHost = TimeSpan.FromSeconds(2); // somebody is waiting for the view

    [Saved] private PlatformEntryData[] _platformSetup = [];
    [Saved] private EntryData _fallbackSetup = new();

    private AssetBundle? _bundle; // from which the template was loaded
    private CancellationTokenSource? _cancellationTokenSource;
    private Task<GameObject?>? _loading; // kept until Unload is called

    /// <summary>Where the templates for some kinds of device are.</summary>
    public PlatformEntryData[] PlatformSetup { init => _platformSetup = value; }

    /// <summary>Where the template for all other kinds of device is.</summary>
    public EntryData FallbackSetup { init => _fallbackSetup = value; }

    /// <summary>Whether the loaded template came from the web host.</summary>
    public bool LoadedFromBundle => _bundle != null;

    private EntryData Data => GetData(Platform.Current.Kind);

    private GetFileParameters BundleFile => new(Data.BundleFileKey) { Preprocess = Decompress, OnlyIfPublished = true };

    /// <summary>Writes an uncompressed copy of a bundle, which opens faster.</summary>
    /// <returns>The path of the copy, or that of the bundle if the copy could not be written.</returns>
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

    /// <summary>Loads the template. Until <see cref="Unload"/> is called, further calls return the same task.</summary>
    /// <returns>Null if neither the host nor the game has the template.</returns>
    public Task<GameObject?> LoadPrefabAsync(IFileClient fileClient, CancellationToken cancellation)
    {
        if (_loading is not null) return _loading;
        _cancellationTokenSource = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        _loading = LoadAsync(fileClient, _cancellationTokenSource.Token);
        return _loading;
    }

    /// <summary>Downloads the bundle before the view is needed.</summary>
    /// <returns>False if the host publishes none.</returns>
    public async Task<bool> FetchRequiredDependenciesAsync(IFileClient fileClient, CancellationToken cancellation)
    {
        string? path = await fileClient.GetFileAsync(BundleFile, cancellation);
        return !string.IsNullOrEmpty(path);
    }

    /// <summary>Stops loading, or destroys the template with its pictures if it came from the web host.</summary>
    public void Unload()
    {
        _cancellationTokenSource?.Cancel();
        bool isLoaded = _loading is { IsCompleted: true };
        if (isLoaded && _bundle != null) DestroyNow(_bundle); // a load that was stopped destroys its bundle itself
        _cancellationTokenSource = null;
        _loading = null;
        _bundle = null;
    }

    private async Task<GameObject?> LoadAsync(IFileClient fileClient, CancellationToken cancellation)
    {
        using var bundleCancellation = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        Task<GameObject?> loadingFromBundle = LoadPrefabFromBundleAsync(fileClient, bundleCancellation.Token);
        await Task.WhenAny(loadingFromBundle, MainThread.Delay(_longestWaitForHost, cancellation));
        cancellation.ThrowIfCancellationRequested();
        if (loadingFromBundle.IsCompleted && await loadingFromBundle is { } template) return template;

        bundleCancellation.Cancel();
        return await LoadPrefabFromResourcesAsync(cancellation);
    }

    private async Task<GameObject?> LoadPrefabFromBundleAsync(IFileClient fileClient, CancellationToken cancellation)
    {
        AssetBundle? bundle = null;
        try
        {
            // The download always goes on to its end, so that a slow host's view is there the next time.
            bool isPublished = await FetchRequiredDependenciesAsync(fileClient, CancellationToken.None);
            if (!isPublished) return null;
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
            // The view that came with the game is used.
        }
        catch (Exception failure) when (failure is FormatException || failure.IsDiskTrouble())
        {
            Debug.LogError($"{Data.BundleFileKey} cannot be used: {failure.Message}");
        }
        finally
        {
            bool isUsed = bundle == _bundle;
            if (bundle != null && !isUsed) DestroyNow(bundle);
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

    /// <summary>Where a template is.</summary>
    public class EntryData
    {
        public string BundleFileKey = "Assets/bundle/platform/bundle"; // the web host's key for the bundle
        public string NameInBundle = "ExampleName";
        public string ResourcesKey = "ExampleName"; // the path of the template that came with the game
    }

    /// <summary>Where the template for one kind of device is.</summary>
    public class PlatformEntryData : EntryData
    {
        public PlatformKind Platform;
    }
}
