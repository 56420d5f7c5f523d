namespace Framework.Core;

/// <summary>Loads one kind of banner once it is wanted, and keeps it from then on, whether it is on the screen or not.</summary>
public class BannerSystem<T> where T : BaseBanner
{
    private readonly IFileClient _fileClient;
    private readonly CrossPromoConfigTracker _tracker;
    private PrefabProvider? _prefabProvider;
    private CancellationTokenSource? _loadBannerCancellationTokenSource;

    public BannerSystem(IFileClient fileClient, CrossPromoConfigTracker tracker, PrefabProvider? prefabProvider)
    {
        ArgumentNullException.ThrowIfNull(fileClient);
        ArgumentNullException.ThrowIfNull(tracker);
        _fileClient = fileClient;
        _tracker = tracker;
        _prefabProvider = prefabProvider;
    }

    public event Action<T>? Loaded;

    /// <summary>The banner was to appear, and has games to show or not.</summary>
    public event Action<bool>? Display;

    public T? Screen { get; private set; }

    public bool Show
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) LoadBanner = true;
            Screen?.CanShow = value;
        }
    }

    public bool LoadBanner
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (!value) UnloadBanner(_prefabProvider);
            else if (_prefabProvider != null) LoadBannerAsync(_prefabProvider, _fileClient).Forget();
        }
    }

    /// <summary>Has another template take the present one's place.</summary>
    public void SetProvider(PrefabProvider? prefabProvider)
    {
        if (_prefabProvider == prefabProvider) return;
        if (_prefabProvider != null) UnloadBanner(_prefabProvider);
        _prefabProvider = prefabProvider;
        if ((Show || LoadBanner) && prefabProvider != null) LoadBannerAsync(prefabProvider, _fileClient).Forget();
    }

    protected virtual void UnloadBanner(PrefabProvider? provider)
    {
        _loadBannerCancellationTokenSource?.Cancel();
        _loadBannerCancellationTokenSource = null;
        if (Screen != null) Object.Destroy(Screen.Transform.Root.GameObject);
        Screen = null;
        provider?.Unload();
    }

    protected virtual async Task LoadBannerAsync(PrefabProvider provider, IFileClient fileClient)
    {
        CancellationToken cancellation = (_loadBannerCancellationTokenSource = new CancellationTokenSource()).Token;
        try
        {
            GameObject? template = await provider.LoadPrefabAsync(fileClient, cancellation);
            cancellation.ThrowIfCancellationRequested();
            if (template == null) Debug.LogError("Could not load corner banner prefab!");
            Screen = template == null ? null : ViewLoader.Create<T>(template);
            if (Screen == null)
            {
                provider.Unload();
                return;
            }
            (Screen.CrossPromoConfigTracker, Screen.FileClient, Screen.CanShow) = (_tracker, fileClient, Show);
            Screen.Display += ScreenDisplay;
            Loaded?.Invoke(Screen);
        }
        catch (OperationCanceledException)
        {
            // It is not wanted any more.
        }
    }

    private void ScreenDisplay(bool shown) => Display?.Invoke(shown);
}
