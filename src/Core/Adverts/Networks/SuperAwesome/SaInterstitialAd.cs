namespace Framework.Ads;

/// <summary>The full-screen advert of the second network for children.</summary>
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

    protected override string AlreadyLoading => $"{GetType().Name} Interstitial already loading.";

    protected override void StartLoading() => Slot.Load(_request);

    private void Slot_Noticed(AdNotice notice)
    {
        if (notice.Placement != PlacementId) return;
        switch (notice.Event)
        {
            case AdEvent.Loaded:
                Say("AdReady");
                LoadState = AdLoadState.Loaded;
                break;
            case AdEvent.NoOffer:
                Say("AdEmpty");
                LoadState = AdLoadState.None;
                break;
            case AdEvent.FailedToLoad:
                Say("AdFailedToLoad");
                LoadState = AdLoadState.FailedToLoad;
                break;
            case AdEvent.AlreadyLoaded:
                LoadState = AdLoadState.Loaded;
                break;
            case AdEvent.Shown:
                Say("AdShown");
                break;
            case AdEvent.FailedToShow:
                UseUp();
                break;
            case AdEvent.Clicked:
                break;
            case AdEvent.Closed:
                Say("AdClosed");
                UseUp();
                break;
            default:
                Log.Error($"Value unhandled {notice.Event}");
                break;
        }
    }
}
