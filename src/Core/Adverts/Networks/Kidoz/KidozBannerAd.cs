namespace Framework.Ads;

/// <summary>
/// The banner of a network that only has adverts for children. This class tells the network where the banner lies, and turns the network's
/// reports into load states.
/// </summary>
public sealed class KidozBannerAd : BannerAdBase
{
    private readonly KidozBannerPosition _bannerPosition;

    public KidozBannerAd(IAdNetwork network, KidozBannerPosition position) : base(network.Banner)
    {
        _bannerPosition = position;
        Slot.Noticed += Slot_Noticed;
    }

    protected override void StartLoading()
    {
        bool isAtTop = _bannerPosition == KidozBannerPosition.Top;
        Slot.Load(new AdRequest(IsAtTop: isAtTop)); // without a size, the network chooses one
    }

    /// <summary>
    /// Is called for each report of the network. All states but <see cref="AdLoadState.Loaded"/> have the same effect:
    /// <see cref="LoadAdSystem"/> asks for an advert again a minute later.
    /// </summary>
    private void Slot_Noticed(AdNotice notice)
    {
        switch (notice.Event)
        {
            case AdEvent.Loaded:
                LogWithClass("AdReady");
                TakeLoadedBanner();
                break;
            case AdEvent.FailedToLoad:
                LogWithClass("AdError");
                LoadState = AdLoadState.FailedToLoad;
                break;
            case AdEvent.NoOffer:
                LogWithClass("NoOffer");
                LoadState = AdLoadState.None;
                break;
            case AdEvent.ContentFailed:
                LogWithClass("ContentLoadFail");
                LoadState = AdLoadState.None;
                break;
        }
    }
}
