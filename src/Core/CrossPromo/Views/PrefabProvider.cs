namespace Framework.Core;

/// <summary>
/// Loads the template of a view that promotes other games, such as a banner. The web host can publish a view in a bundle, which is a file
/// with a template and its pictures. If the host has none, or is too slow, the view that came with the game is used.
/// </summary>
/// <remarks>
/// <see cref="LoadPrefabAsync"/> waits for the bundle for two seconds at most. If the bundle comes later, it isn't opened any more. But the
/// download goes on, so that the next call finds the file on the device.
/// </remarks>
public class PrefabProvider : DataAsset
{
    private static readonly TimeSpan _longestWaitForHost = TimeSpan.FromSeconds(2); // somebody is waiting for the view

    [Saved] private PlatformEntryData[] _platformSetup = [];
    [Saved] private EntryData _fallbackSetup = new();

    // All three are set from a call of LoadPrefabAsync until Unload. The bundle stays null for a view that came with the game.
    private Task<GameObject?>? _loading;
    private CancellationTokenSource? _cancellationTokenSource;
    private AssetBundle? _bundle; // from which the template was loaded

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

        bundleCancellation.Cancel(); // the bundle must not be opened any more
        return await LoadPrefabFromResourcesAsync(cancellation);
    }

    /// <returns>Null if the host has no usable bundle.</returns>
    private async Task<GameObject?> LoadPrefabFromBundleAsync(IFileClient fileClient, CancellationToken cancellation)
    {
        try
        {
            bool isPublished = await FetchRequiredDependenciesAsync(fileClient, CancellationToken.None); // a download is never stopped
            if (!isPublished) return null;
            AssetBundle? bundle = await fileClient.LoadBundleFromKeyAsync(Data.BundleFileKey, cancellation);
            return bundle is null ? null : await TakeTemplateAsync(bundle, cancellation);
        }
        catch (InternetNotReachableException)
        {
            // The view that came with the game is used.
        }
        catch (Exception failure) when (failure is FormatException || failure.IsDiskTrouble())
        {
            Debug.LogError($"{Data.BundleFileKey} cannot be used: {failure.Message}");
        }
        return null;
    }

    /// <summary>Loads the template from an open bundle. If that fails or isn't wanted any more, the bundle is destroyed.</summary>
    private async Task<GameObject?> TakeTemplateAsync(AssetBundle bundle, CancellationToken cancellation)
    {
        bool isUsed = false;
        try
        {
            AssetOperation<GameObject> loading = bundle.LoadAsync(Data.NameInBundle);
            await loading;
            cancellation.ThrowIfCancellationRequested();
            if (loading.Asset == null)
            {
                Debug.LogError($"Could not find object {Data.NameInBundle} in bundle! " +
                    "Make sure the generic type is a root one and the object name is correct!");
                return null;
            }
            _bundle = bundle;
            isUsed = true;
            return loading.Asset;
        }
        finally
        {
            if (!isUsed) DestroyNow(bundle);
        }
    }

    private async Task<GameObject?> LoadPrefabFromResourcesAsync(CancellationToken cancellation)
    {
        AssetOperation<GameObject> loading = Resources.LoadAsync<GameObject>(Data.ResourcesKey);
        await loading;
        cancellation.ThrowIfCancellationRequested();
        if (loading.Asset == null) Debug.LogError($"Could not load {Data.ResourcesKey} from resources!");
        return loading.Asset;
    }

    /// <summary>Where a template is. Set all three fields, because the values here are only examples.</summary>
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
