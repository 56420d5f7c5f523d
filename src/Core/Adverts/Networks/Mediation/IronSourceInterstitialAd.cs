namespace Framework.Ads;

/// <summary>
/// The full-screen advert of the mediation network, which passes on the adverts of other networks. When an advert has been closed, this
/// class asks for the next one at once. <see cref="AdBase.LoadState"/> stays <see cref="AdLoadState.Loaded"/> meanwhile, and changes only
/// if the network reports that it has failed to load the next one.
/// </summary>
public sealed class IronSourceInterstitialAd : InterstitialAdBase
{
    private static readonly AdRequest _anyAdvert = default; // this network offers no choice

    // A show goes from Waiting to Opening, Showing, Shown, and back to Waiting. If it fails, FailedToShow takes the place of Shown.
    private AdShowState _showState = AdShowState.Waiting;

    public IronSourceInterstitialAd(IAdNetwork network) : base(network.FullScreen)
    {
        Slot.Noticed += Slot_Noticed;
        network.Seen += seen => OnAdImpressionDataReceived?.Invoke(AdImpressionData.FromMediation(seen));
    }

    public event Action<AdImpressionData>? OnAdImpressionDataReceived;

    protected override string AlreadyLoadingMessage => "Interstitial already loading!";

    protected override string NotReadyMessage => "Interstitial ad not yet ready!";

    private bool IsShowing => _showState is AdShowState.Opening or AdShowState.Showing;

    /// <inheritdoc/>
    /// <exception cref="InvalidOperationException">The last show isn't over yet.</exception>
    public override Task<bool> ShowAsync() => _showState == AdShowState.Waiting
        ? base.ShowAsync()
        : Task.FromException<bool>(new InvalidOperationException("Already showing a interstitial!"));

    protected override void StartLoading() => LoadNext();

    protected override void WhenRequestEnds() => Log.Information($"Interstitial ad state {LoadState}");

    protected override void BeginShow() => _showState = AdShowState.Opening;

    protected override bool IsShowOver() => !IsShowing;

    protected override void FailShow()
    {
        _showState = AdShowState.FailedToShow;
        LoadNext(); // the failed advert still counts as loaded, so nothing else would ask for another one
    }

    protected override bool EndShow()
    {
        bool wasShown = _showState == AdShowState.Shown;
        _showState = AdShowState.Waiting;
        return wasShown;
    }

    private void LoadNext() => Slot.Load(_anyAdvert);

    /// <summary>
    /// Is called for each report of the network. The next show can start only in the state <see cref="AdShowState.Waiting"/>. So a report
    /// that comes after the end of a show must not change the show state any more.
    /// </summary>
    private void Slot_Noticed(AdNotice notice)
    {
        switch (notice.Event)
        {
            case AdEvent.Loaded:
                LoadState = AdLoadState.Loaded;
                break;
            case AdEvent.FailedToLoad:
                LoadState = AdLoadState.FailedToLoad;
                break;
            case AdEvent.Shown when _showState == AdShowState.Opening:
                _showState = AdShowState.Showing;
                break;
            case AdEvent.FailedToShow when IsShowing:
                _showState = AdShowState.FailedToShow; // the advert still counts as loaded, so the next show tries it again
                break;
            case AdEvent.Closed:
                Log.Information("Interstitial ad: closed");
                LoadNext();
                if (IsShowing) _showState = AdShowState.Shown;
                break;
        }
    }
}
