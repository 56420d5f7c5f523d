namespace Framework.Ads;

/// <summary>The banner of the second network for children.</summary>
public sealed class SaBannerAd : BannerAdBase, IPlacementId
{
    private readonly AdRequest _request;

    public SaBannerAd(IAdNetwork network, int placementId, SaBannerAdsConfig settings) : base(network.Banner)
    {
        PlacementId = placementId;
        _request = settings.Apply(new AdRequest(placementId));
        Slot.Noticed += Slot_Noticed;
    }

    public int PlacementId { get; }

    protected override string AlreadyLoading => $"{GetType().Name} Banner already loading!";

    protected override void StartLoading() => Slot.Load(_request);

    protected override void SayNotReady() => Say("Banner ad not yet ready");

    private void Slot_Noticed(AdNotice notice)
    {
        if (notice.Placement != PlacementId) return;
        switch (notice.Event)
        {
            case AdEvent.Loaded:
                Say("AdReady");
                TakeLoaded();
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
                RaiseOpened();
                break;
            case AdEvent.FailedToShow:
                LoadState = AdLoadState.None;
                break;
            case AdEvent.Clicked:
                break;
            default:
                Log.Error($"Value unhandled {notice.Event}");
                break;
        }
    }
}
