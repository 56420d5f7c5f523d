namespace Framework.Ads;

/// <summary>The banner of the first network for children.</summary>
public sealed class KidozBannerAd : BannerAdBase
{
    private readonly KidozBannerPosition _bannerPosition;

    public KidozBannerAd(IAdNetwork network, KidozBannerPosition position) : base(network.Banner)
    {
        _bannerPosition = position;
        Slot.Noticed += Slot_Noticed;
    }

    protected override void StartLoading() => Slot.Load(new AdRequest(IsAtTop: _bannerPosition == KidozBannerPosition.Top));

    private void Slot_Noticed(AdNotice notice)
    {
        switch (notice.Event)
        {
            case AdEvent.Loaded:
                Say("AdReady");
                TakeLoaded();
                break;
            case AdEvent.FailedToLoad:
                Say("AdError");
                LoadState = AdLoadState.FailedToLoad;
                break;
            case AdEvent.NoOffer:
                Say("NoOffer");
                LoadState = AdLoadState.None;
                break;
            case AdEvent.ContentFailed:
                Say("ContentLoadFail");
                LoadState = AdLoadState.None;
                break;
        }
    }
}
