namespace Framework.Ads;

/// <summary>
/// The base of all adverts. It keeps track of whether the advert is wanted and how far it is loaded. A subclass for each network starts the
/// loading, and sets <see cref="LoadState"/> when the network reports the result.
/// </summary>
/// <param name="slot">The network's own code, which fetches and draws the advert.</param>
public abstract class AdBase(IAdSlot slot) : IAd
{
    public event Action<bool>? EnabledStateChanged;

    public event Action<AdLoadState>? LoadStateChanged;

    public bool Enabled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            EnabledStateChanged?.Invoke(value);
            if (!value) WhenDisabled();
        }
    }

    public AdLoadState LoadState
    {
        get;
        protected set
        {
            field = value;
            LoadStateChanged?.Invoke(value);
        }
    }

    public bool CanBeDisplayed => LoadState == AdLoadState.Loaded && Enabled;

    public string NetworkName { get; set; } = "";

    protected IAdSlot Slot => slot;

    /// <summary>The text of the exception when an advert is requested while the last request is still running.</summary>
    protected abstract string AlreadyLoadingMessage { get; }

    public async Task<AdLoadState> RequestAsync(CancellationToken cancellation)
    {
        if (LoadState == AdLoadState.Loading) throw new InvalidOperationException(AlreadyLoadingMessage);
        if (HasUnseenAdvert)
        {
            // Requesting another one would go on in every frame, and this one would never be shown.
            LoadState = AdLoadState.Loaded;
            return LoadState;
        }

        LoadState = AdLoadState.Loading;
        try
        {
            StartLoading();
            await MainThread.Until(ContinueLoading, cancellation);
        }
        catch (OperationCanceledException)
        {
            LoadState = AdLoadState.LoadCanceled;
            throw;
        }
        catch
        {
            LoadState = AdLoadState.FailedToLoad; // in the state Loading, no advert could be requested ever again
            throw;
        }
        WhenRequestEnds();
        return LoadState;
    }

    /// <summary>Whether the network already has an advert that wasn't shown yet.</summary>
    protected virtual bool HasUnseenAdvert => false;

    /// <summary>Asks the network for an advert.</summary>
    protected abstract void StartLoading();

    /// <summary>Is called in every frame while the network is loading an advert.</summary>
    protected virtual void WhileLoading() { }

    /// <summary>Is called when the network has answered, whether it sent an advert or not.</summary>
    protected virtual void WhenRequestEnds() { }

    /// <summary>Is called when the game no longer wants this advert.</summary>
    protected virtual void WhenDisabled() { }

    /// <summary>Logs a message, with the name of the advert's class before it.</summary>
    protected void LogWithClass(string message) => Log.Information($"{GetType().Name} {message}");

    /// <summary>Is called in every frame of a request. Returns true when the network has answered.</summary>
    private bool ContinueLoading()
    {
        if (LoadState != AdLoadState.Loading) return true;
        WhileLoading();
        return false;
    }
}
