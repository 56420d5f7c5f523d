namespace Framework.Ads;

/// <summary>
/// The banner of a network that only has adverts for children. This class tells the network which banner the game wants, and turns the
/// network's reports into load states.
/// </summary>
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

    protected override string AlreadyLoadingMessage => $"{GetType().Name} Banner already loading!";

    protected override void StartLoading() => Slot.Load(_request);

    protected override void LogNotReady() => LogWithClass("Banner ad not yet ready");

    /// <summary>
    /// Is called for each report of the network. All states but <see cref="AdLoadState.Loaded"/> have the same effect:
    /// <see cref="LoadAdSystem"/> asks for an advert again a minute later.
    /// </summary>
    private void Slot_Noticed(AdNotice notice)
    {
        if (notice.Placement != PlacementId) return; // the report is about another advert
        switch (notice.Event)
        {
            case AdEvent.Loaded:
                LogWithClass("AdReady");
                TakeLoadedBanner();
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
                LoadState = AdLoadState.Loaded; // by an earlier request, and hidden then
                break;
            case AdEvent.Shown:
                LogWithClass("AdShown");
                RaiseOpened(); // for the second time, as Show has raised it already
                break;
            case AdEvent.FailedToShow:
                LoadState = AdLoadState.None;
                break;
            case AdEvent.Clicked:
                break; // the network deals with this itself
            default:
                Log.Error($"Value unhandled {notice.Event}");
                break;
        }
    }
}
