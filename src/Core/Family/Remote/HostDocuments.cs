namespace Framework.Core;

/// <summary>
/// Loads documents of a web host at the start of the game, and again when newer ones may be there: when a slow host has answered at last,
/// or when the device comes online.
/// </summary>
internal sealed class HostDocuments : IDisposable
{
    private readonly IPlatform _device = Platform.Current;
    private readonly IFileClient _host;
    private readonly Func<Task> _load;
    private readonly string _offlineWarning;
    private bool _isLoading;
    private bool _isDisposed;

    /// <summary>Begins to load at once.</summary>
    /// <param name="load">Loads all documents. It is called on the main thread, and never twice at the same time.</param>
    /// <param name="offlineWarning">Is logged if the documents can't be loaded because the device is offline.</param>
    public HostDocuments(IFileClient host, Func<Task> load, string offlineWarning)
    {
        _host = host;
        _load = load;
        _offlineWarning = offlineWarning;
        _host.InitStateChanged += Host_InitStateChanged;
        _device.ReachabilityChanged += Device_ReachabilityChanged;
        Load();
    }

    public void Dispose()
    {
        _isDisposed = true;
        _host.InitStateChanged -= Host_InitStateChanged;
        _device.ReachabilityChanged -= Device_ReachabilityChanged;
    }

    private void Host_InitStateChanged(InitializationState state)
    {
        // While documents are being loaded, the host's answer is no news: the loading itself has asked for it.
        if (state == InitializationState.Initialized && !_isLoading) MainThread.Post(Load);
    }

    private void Device_ReachabilityChanged()
    {
        bool hasHostAnswered = _host.InitState == InitializationState.Initialized;
        bool isOnline = _device.Reachability != Reachability.None;
        if (!hasHostAnswered && isOnline) MainThread.Post(Load);
    }

    private async void Load()
    {
        if (_isLoading || _isDisposed) return;
        _isLoading = true;
        try
        {
            await _load();
        }
        catch (InternetNotReachableException)
        {
            Debug.LogFrameworkWarning(_offlineWarning);
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
        _isLoading = false;
    }
}
