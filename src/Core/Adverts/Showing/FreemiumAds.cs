using Framework.Ads;

namespace Framework.Extensions.Freemium;

/// <summary>
/// Shows adverts: at most one banner and one full-screen advert (interstitial) at a time. While a full-screen advert is on the screen, the
/// game is silent. Its sound comes back whatever the advert network does.
/// </summary>
public static class FreemiumAds
{
    private static readonly TimeSpan _longestWaitForAdvert = TimeSpan.FromSeconds(10);

    private static IBannerAd? _bannerAd; // the one that was shown last; null after it was hidden
    private static bool _isShowingInterstitialAd;

    public static bool IsAdSystemReady => AdSystem.Instance.InitState == AdSystem.InitializeState.Initialized;

    public static bool IsBannerReady => AdSystem.Instance.TryGetLoadedBannerAd(out _);

    public static bool IsInterstitialReady => !_isShowingInterstitialAd && AdSystem.Instance.TryGetLoadedInterstitial(out _);

    public static void Initialize() => AdSystem.Install();

    /// <summary>Shows a banner. Returns false if none is loaded, or if one is on the screen already.</summary>
    public static bool ShowBannerAd()
    {
        if (!IsAdSystemReady) return Refuse("AdSystem not yet ready!");
        if (!AdSystem.Instance.TryGetLoadedBannerAd(out IBannerAd? banner)) return Refuse("Banner ad not yet ready");
        if (_bannerAd is { IsVisible: true }) return false;
        _bannerAd = banner;
        try
        {
            return banner.Show();
        }
        catch (Exception failure)
        {
            return Refuse($"Could not show banner ad. Exception: {failure}");
        }
    }

    public static void HideBannerAd()
    {
        _bannerAd?.Hide();
        _bannerAd = null;
    }

    /// <summary>Silences the game, shows a full-screen advert, and waits until the advert has left the screen.</summary>
    /// <returns>Whether an advert was shown.</returns>
    public static async Task<bool> WatchInterstitialAd()
    {
        if (_isShowingInterstitialAd) return false;
        if (!IsAdSystemReady) return Refuse("AdSystem not yet ready!");
        if (!AdSystem.Instance.TryGetLoadedInterstitial(out IInterstitialAd? interstitial))
            return Refuse("Interstitial ad not yet ready!");

        // The game doesn't notice when a finger leaves the screen during the advert. So fingers let go of everything now.
        ManagerRunner.Find<InputManager>()?.DropAllInputsNow();
        Audio.MasterVolume = 0;
        _isShowingInterstitialAd = true;
        try
        {
            if (!await ShowAsync(interstitial)) return Refuse("Interstitial ad canceled.");
            Debug.Log("Successfully watched interstitial ad.");
            return true;
        }
        catch (Exception failure)
        {
            return Refuse($"Could not show interstitial ad. Exception: {failure}");
        }
        finally
        {
            Audio.MasterVolume = 1;
            _isShowingInterstitialAd = false;
        }
    }

    /// <summary>
    /// Shows a full-screen advert, and waits until it has left the screen. Networks don't always report that, so this also watches the
    /// screen itself. Unlike <see cref="WatchInterstitialAd"/>, this doesn't silence the game.
    /// </summary>
    /// <returns>Whether the network says that the advert was shown.</returns>
    public static async Task<bool> ShowAsync(IInterstitialAd interstitial)
    {
        Task<bool> show = interstitial.ShowAsync();
        double latestStart = Time.RealNow + _longestWaitForAdvert.TotalSeconds;
        bool hasAppeared = false;
        await MainThread.Until(IsOver);
        if (!show.IsCompleted) interstitial.GiveUpShow();
        return await show;

        // Is asked in every frame.
        bool IsOver()
        {
            if (Platform.Current.Ads.IsCovering)
            {
                hasAppeared = true;
                return false;
            }
            bool isClosed = hasAppeared;
            bool isTooLate = Time.RealNow >= latestStart; // the network shows nothing, and doesn't report that either
            return isClosed || show.IsCompleted || isTooLate;
        }
    }

    /// <summary>Logs why no advert is shown, and returns false.</summary>
    private static bool Refuse(string reason)
    {
        Log.Warning(reason);
        return false;
    }

    [WhenGameEnds]
    private static void Reset()
    {
        _bannerAd = null;
        _isShowingInterstitialAd = false;
    }
}
