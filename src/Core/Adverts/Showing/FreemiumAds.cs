using Framework.Ads;

namespace Framework.Extensions.Freemium;

/// <summary>Shows one banner and one full-screen advert at a time. Whatever a network does, the game gets its sound back.</summary>
public static class FreemiumAds
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(10);

    private static IBannerAd? _bannerAd;
    private static bool _isShowingInterstitialAd;

    public static bool IsAdSystemReady => AdSystem.Instance.InitState == AdSystem.InitializeState.Initialized;

    public static bool IsBannerReady => AdSystem.Instance.TryGetLoadedBannerAd(out _);

    public static bool IsInterstitialReady => !_isShowingInterstitialAd && AdSystem.Instance.TryGetLoadedInterstitial(out _);

    public static void Initialize() => AdSystem.Install();

    /// <summary>False if there is none to show, or one is shown already.</summary>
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

    /// <summary>Covers the game with an advert, in silence, until that has gone. False if it was not seen.</summary>
    public static async Task<bool> WatchInterstitialAd()
    {
        if (_isShowingInterstitialAd) return false;
        if (!IsAdSystemReady) return Refuse("AdSystem not yet ready!");
        if (!AdSystem.Instance.TryGetLoadedInterstitial(out IInterstitialAd? interstitial))
            return Refuse("Interstitial ad not yet ready!");

        // What a finger holds would hang in the air, for the advert gets the finger's release.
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

    /// <summary>Goes by what is on the screen, and not by the network's word alone, which may never come.</summary>
    public static async Task<bool> ShowAsync(IInterstitialAd interstitial)
    {
        Task<bool> show = interstitial.ShowAsync();
        double due = Time.RealNow + _patience.TotalSeconds;
        bool wasSeen = false;
        await MainThread.Until(IsOver);
        if (!show.IsCompleted) interstitial.GiveUpShow();
        return await show;

        bool IsOver()
        {
            bool isSeen = Platform.Current.Ads.IsCovering;
            wasSeen |= isSeen;
            return !isSeen && (wasSeen || show.IsCompleted || Time.RealNow >= due);
        }
    }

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
