namespace Framework.Ads;

/// <summary>
/// The full-screen advert of a network that only has adverts for children. This class turns the network's reports into load states.
/// </summary>
public sealed class SaInterstitialAd : KidsInterstitialAd, IPlacementId
{
    private readonly AdRequest _request;

    public SaInterstitialAd(IAdNetwork network, int placementId, SaInterstitialAdsConfig settings) : base(network.FullScreen)
    {
        PlacementId = placementId;
        _request = settings.Apply(new AdRequest(placementId));
        Slot.Noticed += Slot_Noticed;
    }

    public int PlacementId { get; }

    protected override string AlreadyLoadingMessage => $"{GetType().Name} Interstitial already loading.";

    protected override void StartLoading() => Slot.Load(_request);

    /// <summary>Is called for each report of the network.</summary>
    private void Slot_Noticed(AdNotice notice)
    {
        if (notice.Placement != PlacementId) return; // the report is about another advert
        switch (notice.Event)
        {
            case AdEvent.Loaded:
                LogWithClass("AdReady");
                LoadState = AdLoadState.Loaded;
                break;
            case AdEvent.NoOffer:
                LogWithClass("AdEmpty");
                LoadState = AdLoadState.None;
                break;
            case AdEvent.FailedToLoad:
                LogWithClass("AdFailedToLoad");
                LoadState = AdLoadState.FailedToLoad;
                break;
            case AdEvent.AlreadyLoaded:
                LoadState = AdLoadState.Loaded; // from an earlier request
                break;
            case AdEvent.Shown:
                LogWithClass("AdShown");
                break;
            case AdEvent.FailedToShow:
                UseUp(); // ends the show, which counts as a successful one all the same
                break;
            case AdEvent.Clicked:
                break; // the network deals with this itself
            case AdEvent.Closed:
                LogWithClass("AdClosed");
                UseUp();
                break;
            default:
                Log.Error($"Value unhandled {notice.Event}");
                break;
        }
    }
}
