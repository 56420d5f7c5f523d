namespace Framework.Core;

/// <summary>
/// Loads what a host publishes, and again when the host can tell of news only later: because it was slow and an old copy had to
/// do, or because the device was offline.
/// </summary>
internal sealed class HostDocuments : IDisposable
{
    private readonly IPlatform _device = Platform.Current;
    private readonly IFileClient _host;
    private readonly Func<Task> _load;
    private readonly string _offlineWarning;
    private bool _isLoading;
    private bool _isOver;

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
        _isOver = true;
        _host.InitStateChanged -= Host_InitStateChanged;
        _device.ReachabilityChanged -= Device_ReachabilityChanged;
    }

    private void Host_InitStateChanged(InitializationState state)
    {
        if (state == InitializationState.Initialized && !_isLoading) MainThread.Post(Load);
    }

    private void Device_ReachabilityChanged()
    {
        bool knowsNews = _host.InitState == InitializationState.Initialized;
        if (!knowsNews && _device.Reachability != Reachability.None) MainThread.Post(Load);
    }

    private async void Load()
    {
        if (_isLoading || _isOver) return;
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
