namespace Framework.Core;

/// <summary>
/// Shows and hides a banner that promotes other games. Set <see cref="Show"/> to true to load the banner and show it, and to false to hide
/// it. A hidden banner stays in memory until <see cref="LoadBanner"/> is set to false.
/// </summary>
/// <typeparam name="T">The component that runs the banner.</typeparam>
public class BannerSystem<T> where T : BaseBanner
{
    private readonly IFileClient _fileClient;
    private readonly CrossPromoConfigTracker _tracker;
    private PrefabProvider? _prefabProvider;
    private CancellationTokenSource? _loading;

    /// <param name="prefabProvider">Where the banner's template comes from. If it is null, no banner appears before one is set.</param>
    public BannerSystem(IFileClient fileClient, CrossPromoConfigTracker tracker, PrefabProvider? prefabProvider)
    {
        ArgumentNullException.ThrowIfNull(fileClient);
        ArgumentNullException.ThrowIfNull(tracker);
        _fileClient = fileClient;
        _tracker = tracker;
        _prefabProvider = prefabProvider;
    }

    /// <summary>The banner is loaded, but doesn't show any games yet.</summary>
    public event Action<T>? Loaded;

    /// <summary>The banner is due to appear. The argument says whether it has any games to show.</summary>
    public event Action<bool>? Display;

    /// <summary>The banner. Null until it is loaded.</summary>
    public T? Screen { get; private set; }

    /// <summary>Whether the banner is shown, or will be as soon as it is loaded.</summary>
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

    /// <summary>
    /// Whether the banner is kept in memory. Changing this loads or destroys the banner. Hide the banner first: if <see cref="Show"/> is
    /// still true, setting it to true again loads nothing.
    /// </summary>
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

    /// <summary>Replaces the banner by one from another template. Null removes it.</summary>
    public void SetProvider(PrefabProvider? prefabProvider)
    {
        if (_prefabProvider == prefabProvider) return;
        if (_prefabProvider != null) UnloadBanner(_prefabProvider);
        _prefabProvider = prefabProvider;
        bool isWanted = Show || LoadBanner;
        if (isWanted && prefabProvider != null) LoadBannerAsync(prefabProvider, _fileClient).Forget();
    }

    /// <summary>Destroys the banner and its template, or stops loading them.</summary>
    protected virtual void UnloadBanner(PrefabProvider? provider)
    {
        _loading?.Cancel();
        _loading = null;
        if (Screen != null) Object.Destroy(Screen.Transform.Root.GameObject);
        Screen = null;
        provider?.Unload();
    }

    protected virtual async Task LoadBannerAsync(PrefabProvider provider, IFileClient fileClient)
    {
        _loading = new CancellationTokenSource();
        CancellationToken cancellation = _loading.Token;
        try
        {
            GameObject? template = await provider.LoadPrefabAsync(fileClient, cancellation);
            cancellation.ThrowIfCancellationRequested();
            if (template == null) Debug.LogError("Could not load corner banner prefab!"); // said of every kind of banner
            Screen = template == null ? null : ViewLoader.Create<T>(template);
            if (Screen == null)
            {
                provider.Unload();
                return;
            }

            Screen.CrossPromoConfigTracker = _tracker;
            Screen.FileClient = fileClient;
            Screen.CanShow = Show;
            Screen.Display += ScreenDisplay;
            Loaded?.Invoke(Screen);
        }
        catch (OperationCanceledException)
        {
            // The banner isn't wanted any more.
        }
    }

    private void ScreenDisplay(bool hasGames) => Display?.Invoke(hasGames);
}
