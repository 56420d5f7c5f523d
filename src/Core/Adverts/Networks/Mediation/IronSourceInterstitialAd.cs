namespace Framework.Ads;

/// <summary>The full-screen advert of the network that passes on other networks' adverts. It loads the next one by itself.</summary>
public sealed class IronSourceInterstitialAd : InterstitialAdBase
{
    private AdShowState _showState = AdShowState.Waiting;

    public IronSourceInterstitialAd(IAdNetwork network) : base(network.FullScreen)
    {
        Slot.Noticed += Slot_Noticed;
        network.Seen += seen => OnAdImpressionDataReceived?.Invoke(AdImpressionData.Of(seen));
    }

    public event Action<AdImpressionData>? OnAdImpressionDataReceived;

    protected override string AlreadyLoading => "Interstitial already loading!";

    protected override string NotReady => "Interstitial ad not yet ready!";

    private bool IsShowing => _showState is AdShowState.Opening or AdShowState.Showing;

    public override Task<bool> ShowAsync() => _showState == AdShowState.Waiting
        ? base.ShowAsync()
        : Task.FromException<bool>(new InvalidOperationException("Already showing a interstitial!"));

    protected override void StartLoading() => Slot.Load(default);

    protected override void WhenRequestEnds() => Log.Information($"Interstitial ad state {LoadState}");

    protected override void BeginShow() => _showState = AdShowState.Opening;

    protected override bool IsShowOver() => !IsShowing;

    // It still counts as loaded: without a new one, it would be offered for ever.
    protected override void FailShow()
    {
        _showState = AdShowState.FailedToShow;
        Slot.Load(default);
    }

    protected override bool EndShow()
    {
        bool wasShown = _showState == AdShowState.Shown;
        _showState = AdShowState.Waiting;
        return wasShown;
    }

    // What is told of a show that is over changes nothing: the next one would never end.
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
                _showState = AdShowState.FailedToShow;
                break;
            case AdEvent.Closed:
                Log.Information("Interstitial ad: closed");
                Slot.Load(default);
                if (IsShowing) _showState = AdShowState.Shown;
                break;
        }
    }
}
