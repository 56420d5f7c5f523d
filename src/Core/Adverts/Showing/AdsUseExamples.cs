using Framework.Ads;

namespace Framework.Extensions.Freemium;

/// <summary>
/// Three buttons on a developer's page that show a banner, hide it, and show a full-screen advert. The buttons to show and to hide the
/// banner take turns in the same place. A button can't be pressed while no advert is loaded for it.
/// </summary>
public class AdsUseExamples : Behaviour
{
    [Saved] private Button _showBannerButton = null!;
    [Saved] private Button _hideBannerButton = null!;
    [Saved] private Button _showInterstitialButton = null!;

    private IBannerAd? _bannerAd; // the banner that these buttons have shown

    public void SetParts(Button showBanner, Button hideBanner, Button showInterstitial)
    {
        _showBannerButton = showBanner;
        _hideBannerButton = hideBanner;
        _showInterstitialButton = showInterstitial;
    }

    protected override void Start()
    {
        _showBannerButton.Clicked.AddListener(ShowBanner);
        _hideBannerButton.Clicked.AddListener(HideBanner);
        _showInterstitialButton.Clicked.AddListener(ShowInterstitial);

        AdSystem ads = AdSystem.Instance;
        ads.AvailBannerChanged += AdSystem_AvailBannerChanged;
        ads.AvailInterstitialChanged += AdSystem_AvailInterstitialChanged;
        _showBannerButton.IsInteractable = ads.TryGetLoadedBannerAd(out _);
        _showInterstitialButton.IsInteractable = ads.TryGetLoadedInterstitial(out _);
        SwitchBannerButtons(isBannerShown: false);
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
            Log.Error("No banner is loaded, so the button should have been off.");
            return;
        }
        _bannerAd = banner;
        if (banner.Show()) SwitchBannerButtons(isBannerShown: true);
    }

    private void HideBanner()
    {
        _bannerAd?.Hide();
        _bannerAd = null;
        SwitchBannerButtons(isBannerShown: false);
    }

    private void ShowInterstitial() => ShowInterstitialAsync().Forget();

    private async Task ShowInterstitialAsync()
    {
        _showInterstitialButton.GameObject.IsActiveSelf = false;
        try
        {
            if (AdSystem.Instance.TryGetLoadedInterstitial(out IInterstitialAd? interstitial))
                await FreemiumAds.ShowAsync(interstitial);
            else
                Log.Error("No full-screen advert is loaded, so the button should have been off.");
        }
        finally
        {
            bool isPageStillOpen = this != null;
            if (isPageStillOpen) _showInterstitialButton.GameObject.IsActiveSelf = true;
        }
    }

    /// <summary>Offers to hide the banner if it is shown, and to show it otherwise.</summary>
    private void SwitchBannerButtons(bool isBannerShown)
    {
        _showBannerButton.GameObject.IsActiveSelf = !isBannerShown;
        _hideBannerButton.GameObject.IsActiveSelf = isBannerShown;
    }
}
