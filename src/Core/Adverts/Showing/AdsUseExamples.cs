using Framework.Ads;

namespace Framework.Extensions.Freemium;

/// <summary>Three buttons to try the adverts by hand. One that has no advert to show is dull.</summary>
public class AdsUseExamples : Behaviour
{
    [Saved] private Button _showBannerButton = null!;
    [Saved] private Button _hideBannerButton = null!;
    [Saved] private Button _showInterstitialButton = null!;

    private IBannerAd? _bannerAd;

    public void SetParts(Button showBanner, Button hideBanner, Button showInterstitial)
    {
        _showBannerButton = showBanner;
        _hideBannerButton = hideBanner;
        _showInterstitialButton = showInterstitial;
    }

    protected override void Start()
    {
        foreach (Button button in (ReadOnlySpan<Button>)[_showBannerButton, _hideBannerButton, _showInterstitialButton])
        {
            button.GameObject.IsActiveSelf = false;
            button.GameObject.IsActiveSelf = true;
        }
        _showBannerButton.Clicked.AddListener(ShowBanner);
        _hideBannerButton.Clicked.AddListener(HideBanner);
        _showInterstitialButton.Clicked.AddListener(ShowInterstitial);

        AdSystem ads = AdSystem.Instance;
        ads.AvailBannerChanged += AdSystem_AvailBannerChanged;
        ads.AvailInterstitialChanged += AdSystem_AvailInterstitialChanged;
        _showBannerButton.IsInteractable = ads.TryGetLoadedBannerAd(out _);
        _showInterstitialButton.IsInteractable = ads.TryGetLoadedInterstitial(out _);
        Offer(showing: true);
    }

    protected override void WhenDestroyed()
    {
        _showBannerButton.OrNone()?.Clicked.RemoveListener(ShowBanner);
        _hideBannerButton.OrNone()?.Clicked.RemoveListener(HideBanner);
        _showInterstitialButton.OrNone()?.Clicked.RemoveListener(ShowInterstitial);
        AdSystem.Instance.AvailBannerChanged -= AdSystem_AvailBannerChanged;
        AdSystem.Instance.AvailInterstitialChanged -= AdSystem_AvailInterstitialChanged;
    }

    private void AdSystem_AvailBannerChanged(IBannerAd? banner) => _showBannerButton.IsInteractable = banner is not null;

    private void AdSystem_AvailInterstitialChanged(IInterstitialAd? interstitial) =>
        _showInterstitialButton.IsInteractable = interstitial is not null;

    private void ShowBanner()
    {
        HideBanner();
        if (!AdSystem.Instance.TryGetLoadedBannerAd(out IBannerAd? banner))
        {
            Log.Error("WTF!");
            return;
        }
        _bannerAd = banner;
        if (banner.Show()) Offer(showing: false);
    }

    private void HideBanner()
    {
        _bannerAd?.Hide();
        _bannerAd = null;
        Offer(showing: true);
    }

    private void ShowInterstitial() => ShowInterstitialAsync().Forget();

    private async Task ShowInterstitialAsync()
    {
        _showInterstitialButton.GameObject.IsActiveSelf = false;
        try
        {
            if (AdSystem.Instance.TryGetLoadedInterstitial(out IInterstitialAd? interstitial)) await FreemiumAds.ShowAsync(interstitial);
            else Log.Error("WTF!");
        }
        finally
        {
            if (this != null) _showInterstitialButton.GameObject.IsActiveSelf = true;
        }
    }

    private void Offer(bool showing)
    {
        _showBannerButton.GameObject.IsActiveSelf = showing;
        _hideBannerButton.GameObject.IsActiveSelf = !showing;
    }
}
