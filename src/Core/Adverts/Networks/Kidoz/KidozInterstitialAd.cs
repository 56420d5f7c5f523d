namespace Framework.Ads;

/// <summary>
/// The full-screen advert of a network that only has adverts for children. This class turns the network's reports into load states.
/// </summary>
public sealed class KidozInterstitialAd : KidsInterstitialAd
{
    private static readonly AdRequest _anyAdvert = default; // this network offers no choice

    public KidozInterstitialAd(IAdNetwork network) : base(network.FullScreen) => Slot.Noticed += Slot_Noticed;

    public event Action? AdOpened;
    public event Action? AdClosed;

    protected override void StartLoading() => Slot.Load(_anyAdvert);

    protected override void WhenRequestEnds() => LogWithClass($"Interstitial ad state {LoadState}");

    /// <summary>Is called for each report of the network.</summary>
    private void Slot_Noticed(AdNotice notice)
    {
        switch (notice.Event)
        {
            case AdEvent.Loaded:
                LogWithClass($"AdReady ({notice.Text})");
                LoadState = AdLoadState.Loaded;
                break;
            case AdEvent.Shown:
                LogWithClass($"AdOpen ({notice.Text})");
                AdOpened?.Invoke();
                break;
            case AdEvent.Closed:
                LogWithClass($"AdClose ({notice.Text})");
                AdClosed?.Invoke();
                UseUp();
                Slot.Load(_anyAdvert); // the next one; LoadAdSystem asks again in the next frame if this hasn't loaded by then
                break;
            case AdEvent.FailedToLoad:
                LogWithClass($"AdLoadFail ({notice.Text})");
                LoadState = AdLoadState.FailedToLoad;
                break;
            case AdEvent.NoOffer:
                LogWithClass($"AdNoOffer ({notice.Text})");
                LoadState = AdLoadState.FailedToLoad;
                break;
        }
    }
}
