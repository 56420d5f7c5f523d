namespace Framework.Core;

/// <summary>Opens a page over the whole game. There is one at a time.</summary>
public class PromotionScreenSystem<T> where T : Component, ICrossPromoScreen
{
    private readonly IFileClient _fileClient;
    private readonly PrefabProvider _prefabProvider;
    private readonly CrossPromoConfigTracker _tracker;
    private T? _instance;
    private Task? _showView;
    private bool _isUnwanted; // while its template is being loaded

    public PromotionScreenSystem(IFileClient fileClient, PrefabProvider? prefabProvider, CrossPromoConfigTracker tracker)
    {
        ArgumentNullException.ThrowIfNull(fileClient);
        ArgumentNullException.ThrowIfNull(prefabProvider);
        ArgumentNullException.ThrowIfNull(tracker);
        _fileClient = fileClient;
        _prefabProvider = prefabProvider;
        _tracker = tracker;
    }

    /// <summary>Before the page is filled.</summary>
    public event Action<T>? Loaded;

    public bool IsVisible => _showView is { IsCompleted: false };

    /// <summary>Ends when the page is closed. Whoever asks while it is open waits for the same.</summary>
    public async Task ShowAsync()
    {
        if (!IsVisible) _showView = ShowInternalAsync();
        try
        {
            await _showView!;
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            throw;
        }
    }

    public void Close()
    {
        _isUnwanted = true;
        _instance.OrNone()?.Close();
    }

    private async Task ShowInternalAsync()
    {
        if (_instance != null) return;
        _isUnwanted = false;
        try
        {
            GameObject? template = await _prefabProvider.LoadPrefabAsync(_fileClient, CancellationToken.None);
            if (template == null) Debug.LogError("Could not load integrated view prefab!");
            if (template == null || _isUnwanted) return;
            Debug.LogInfo($"Loaded from bundle {_prefabProvider.LoadedFromBundle}");
            if (ViewLoader.Create<T>(template) is not { } view) return;
            _instance = view;
            Loaded?.Invoke(view);
            view.Show(_fileClient, _tracker.Configuration);
            await MainThread.Until(() => view == null);
        }
        finally
        {
            _prefabProvider.Unload();
        }
    }
}
