namespace Framework.Ads;

/// <summary>What the adverts of all networks have in common: whether they are wanted, and how far loading has come.</summary>
public abstract class AdBase(IAdSlot slot) : IAd
{
    public event Action<bool>? EnabledStateChanged;

    public event Action<AdLoadState>? LoadStateChanged;

    /// <summary>The network's own settings say whether it is.</summary>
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

    protected abstract string AlreadyLoading { get; }

    public async Task<AdLoadState> RequestAsync(CancellationToken cancellation)
    {
        if (LoadState == AdLoadState.Loading) throw new InvalidOperationException(AlreadyLoading);
        if (HasOneAlready) return LoadState = AdLoadState.Loaded; // or it would be asked for in every frame, and never shown
        LoadState = AdLoadState.Loading;
        try
        {
            StartLoading();
            await MainThread.Until(IsLoadingOver, cancellation);
        }
        catch (OperationCanceledException)
        {
            LoadState = AdLoadState.LoadCanceled;
            throw;
        }
        catch
        {
            LoadState = AdLoadState.FailedToLoad; // or nobody would ask again
            throw;
        }
        WhenRequestEnds();
        return LoadState;
    }

    /// <summary>The network holds an advert that nobody has seen.</summary>
    protected virtual bool HasOneAlready => false;

    protected abstract void StartLoading();

    /// <summary>Asked once a frame.</summary>
    protected virtual bool IsLoadingOver() => LoadState != AdLoadState.Loading;

    protected virtual void WhenRequestEnds() { }

    protected virtual void WhenDisabled() { }

    /// <summary>Writes a line that begins with the kind of advert.</summary>
    protected void Say(string message) => Log.Information($"{GetType().Name} {message}");
}
