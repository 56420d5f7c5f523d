namespace Framework.Ads;

/// <summary>The full-screen advert of the first network for children.</summary>
public sealed class KidozInterstitialAd : KidsInterstitialAd
{
    public KidozInterstitialAd(IAdNetwork network) : base(network.FullScreen) => Slot.Noticed += Slot_Noticed;

    public event Action? AdOpened;
    public event Action? AdClosed;

    protected override void StartLoading() => Slot.Load(default);

    protected override void WhenRequestEnds() => Say($"Interstitial ad state {LoadState}");

    private void Slot_Noticed(AdNotice notice)
    {
        switch (notice.Event)
        {
            case AdEvent.Loaded:
                Say($"AdReady ({notice.Text})");
                LoadState = AdLoadState.Loaded;
                break;
            case AdEvent.Shown:
                Say($"AdOpen ({notice.Text})");
                AdOpened?.Invoke();
                break;
            case AdEvent.Closed:
                Say($"AdClose ({notice.Text})");
                AdClosed?.Invoke();
                UseUp();
                Slot.Load(default);
                break;
            case AdEvent.FailedToLoad:
                Say($"AdLoadFail ({notice.Text})");
                LoadState = AdLoadState.FailedToLoad;
                break;
            case AdEvent.NoOffer:
                Say($"AdNoOffer ({notice.Text})");
                LoadState = AdLoadState.FailedToLoad;
                break;
        }
    }
}
