namespace Framework.Core;

/// <summary>Opens a page that promotes other games over the whole game. Only one page of each kind is open at a time.</summary>
/// <typeparam name="T">The component that runs the page.</typeparam>
public class PromotionScreenSystem<T> where T : Component, ICrossPromoScreen
{
    private readonly IFileClient _fileClient;
    private readonly PrefabProvider _prefabProvider;
    private readonly CrossPromoConfigTracker _tracker;
    private T? _page; // the last that was opened. It may have been closed, which destroys it
    private Task? _showing; // ends when the page is closed
    private bool _wasCloseAsked; // since the page began to open. It may still have no template then

    /// <param name="prefabProvider">Where the page's template comes from. It must not be null, though settings may lack it.</param>
    public PromotionScreenSystem(IFileClient fileClient, PrefabProvider? prefabProvider, CrossPromoConfigTracker tracker)
    {
        ArgumentNullException.ThrowIfNull(fileClient);
        ArgumentNullException.ThrowIfNull(prefabProvider);
        ArgumentNullException.ThrowIfNull(tracker);
        _fileClient = fileClient;
        _prefabProvider = prefabProvider;
        _tracker = tracker;
    }

    /// <summary>A page was created, but is still empty. <see cref="ICrossPromoScreen.Show"/> fills it next.</summary>
    public event Action<T>? Loaded;

    /// <summary>Whether a page is open or being loaded.</summary>
    public bool IsVisible => _showing is { IsCompleted: false };

    /// <summary>Opens the page, unless it is open already, and waits until it is closed.</summary>
    public async Task ShowAsync()
    {
        if (!IsVisible) _showing = OpenPageAsync();
        try
        {
            await _showing!;
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            throw;
        }
    }

    /// <summary>Closes the page if it is open, or keeps it from opening if its template is still being loaded.</summary>
    public void Close()
    {
        _wasCloseAsked = true;
        _page.OrNone()?.Close();
    }

    private async Task OpenPageAsync()
    {
        if (_page != null) return;
        _wasCloseAsked = false;
        try
        {
            GameObject? template = await _prefabProvider.LoadPrefabAsync(_fileClient, CancellationToken.None);
            if (template == null)
            {
                Debug.LogError("Could not load integrated view prefab!");
                return;
            }
            if (_wasCloseAsked) return;

            Debug.LogInfo($"Loaded from bundle {_prefabProvider.LoadedFromBundle}");
            if (ViewLoader.Create<T>(template) is not { } page) return;
            _page = page;
            Loaded?.Invoke(page);
            page.Show(_fileClient, _tracker.Configuration);
            await MainThread.Until(() => page == null); // until it is destroyed
        }
        finally
        {
            _prefabProvider.Unload();
        }
    }
}
