using Framework.Ads;
using Framework.Extensions.Freemium;

namespace Core.Tests;

/// <summary>
/// Plays with three made-up advert networks, which can fail in many ways. Whatever they do, the game must get its sound back, and the
/// next advert must come.
/// </summary>
public class AdvertTests() : GameTest(new GameSetup
{
    Assemblies = [typeof(AdSystem).Assembly],
    Assets = [_networkSwitches, _ironSource, _kidoz, _superAwesomeKeys, _superAwesome],
})
{
    private const float LOADING_SECONDS = 2; // within this time, an advert has loaded
    private const float LONGEST_SHOW_SECONDS = 40; // after this time, the game has given up waiting for an advert to end

    // The network with the lowest priority number is preferred.
    private static readonly AdNetworkInfo[] _networks =
    [
        new() { network = AdNetworkNames.IRON_SOURCE, priority = 3, enabled = true },
        new() { network = AdNetworkNames.KIDOZ, priority = 2, enabled = true },
        new() { network = AdNetworkNames.SUPER_AWESOME, priority = 1, enabled = true },
    ];

    private static readonly Asset<AdServerConfig> _networkSwitches =
        new(AdServerConfig.ResourcesConfigName, () => new AdServerConfig { BuiltInNetworks = _networks });

    private static readonly Asset<IronSourceAdsConfig> _ironSource =
        new(IronSourceAdsConfig.ResourcesConfigName, () => new IronSourceAdsConfig());
    private static readonly Asset<KidozAdsConfig> _kidoz = new(KidozAdsConfig.ResourcesConfigName, () => new KidozAdsConfig());
    private static readonly Asset<AdKeyConfig> _superAwesomeKeys = new("Keys", () => new AdKeyConfig());
    private static readonly Asset<SaAdsConfig> _superAwesome =
        new(SaAdsConfig.ResourcesConfigName, () => new SaAdsConfig { KeyConfig = _superAwesomeKeys.Value! });

    private static AdSystem Adverts => AdSystem.Instance;

    private LocalAds Advertisers => (LocalAds)Device.Ads;

    /// <summary>Each network with each kind of trouble.</summary>
    public static TheoryData<string, AdTrouble> Troubles
    {
        get
        {
            var cases = new TheoryData<string, AdTrouble>();
            foreach (AdNetworkInfo each in _networks)
            {
                foreach (AdTrouble trouble in Enum.GetValues<AdTrouble>()) cases.Add(each.network!, trouble);
            }
            return cases;
        }
    }

    [Theory]
    [MemberData(nameof(Troubles))]
    public void The_sound_comes_back_after_a_full_screen_advert_and_the_next_one_is_seen(string network, AdTrouble trouble)
    {
        InstallOnly(network);
        Advertisers.ShowTrouble = trouble;

        Task<bool> wasSeen = FreemiumAds.WatchInterstitialAd();
        Assert.Equal(0, Audio.MasterVolume);
        Assert.False(FreemiumAds.IsInterstitialReady);
        CloseAdvertsUntil(() => wasSeen.IsCompleted);
        Assert.Equal(1, Audio.MasterVolume);

        // Whether an advert counts as seen is tested for these troubles only.
        if (trouble is AdTrouble.None or AdTrouble.Twice) Assert.True(Finish(wasSeen));
        if (trouble is AdTrouble.Silent or AdTrouble.Slow or AdTrouble.Broken) Assert.False(Finish(wasSeen));
        if (trouble == AdTrouble.Slow)
        {
            WaitSeconds(LOADING_SECONDS * 5);
            Assert.False(Advertisers.IsCovering); // an advert that comes too late must not interrupt the game
        }

        // The next advert has no trouble. Whatever still covers the game is closed before it.
        Advertisers.ShowTrouble = AdTrouble.None;
        WaitSeconds(LOADING_SECONDS);
        CloseAdvertsUntil(() => FreemiumAds.IsInterstitialReady && !Advertisers.IsCovering);
        Task<bool> wasNextSeen = FreemiumAds.WatchInterstitialAd();
        WaitUntil(() => Advertisers.IsCovering, maxSeconds: 1);
        CloseAdvertsUntil(() => wasNextSeen.IsCompleted);
        Assert.True(Finish(wasNextSeen));
    }

    [Theory]
    [MemberData(nameof(Troubles))]
    public void An_advert_that_does_not_come_is_asked_for_again(string network, AdTrouble trouble)
    {
        // A network that never answers isn't asked again until the next start of the game.
        if (trouble is AdTrouble.Silent or AdTrouble.Gone) return;

        Advertisers.LoadTrouble = trouble;
        InstallOnly(network, waitsForAdverts: false);
        WaitSeconds(LOADING_SECONDS);

        Advertisers.LoadTrouble = AdTrouble.None;
        WaitUntil(() => FreemiumAds.IsInterstitialReady && FreemiumAds.IsBannerReady, maxSeconds: 2 * LoadAdSystem.RetryDelay);
        Assert.False(Advertisers.GetNetwork(network).Banner.IsShown); // the game shows it only when asked
        if (trouble == AdTrouble.Broken) ExpectError("kit is broken");
        AllowErrors("Exception during RequestAsync");
    }

    [Fact]
    public void The_first_loaded_banner_of_the_highest_priority_is_shown_and_nothing_is_asked_for_offline()
    {
        const string FIRST_CHOICE = AdNetworkNames.SUPER_AWESOME;
        const string SECOND_CHOICE = AdNetworkNames.KIDOZ;
        Adverts.InitializeAsync([], default); // without networks
        AdSystem.Install();
        WaitUntil(() => FreemiumAds.IsAdSystemReady);
        WaitSeconds(LOADING_SECONDS);
        Assert.False(FreemiumAds.IsBannerReady); // the device is offline

        // Once the device is online, the banner of the preferred network is announced last.
        var announced = new List<string?>();
        Adverts.AvailBannerChanged += banner => announced.Add(banner?.NetworkName);
        Device.Reachability = Reachability.Local;
        WaitUntil(() => FreemiumAds.IsBannerReady, maxSeconds: LoadAdSystem.RetryDelay + LOADING_SECONDS);
        WaitSeconds(LOADING_SECONDS);
        Assert.Equal(FIRST_CHOICE, announced.Last());

        Assert.True(FreemiumAds.ShowBannerAd());
        Assert.False(FreemiumAds.ShowBannerAd()); // the banner is shown already
        WaitSeconds(0.1f);
        Assert.True(IsBannerShown(FIRST_CHOICE));

        // When that banner is switched off, the next network takes its place.
        Adverts.BannerAds![0].Enabled = false;
        Assert.False(IsBannerShown(FIRST_CHOICE));
        Assert.True(FreemiumAds.ShowBannerAd());
        WaitSeconds(0.1f);
        Assert.True(IsBannerShown(SECOND_CHOICE));

        FreemiumAds.HideBannerAd();
        Assert.False(IsBannerShown(SECOND_CHOICE));

        bool IsBannerShown(string network) => Advertisers.GetNetwork(network).Banner.IsShown;
    }

    // Sets up the adverts with one network only. The others are switched on again for the next test, which uses the same list.
    private void InstallOnly(string network, bool waitsForAdverts = true)
    {
        Device.Reachability = Reachability.Local;
        foreach (AdNetworkInfo each in _networks) each.enabled = each.network == network;
        AdSystem.Install();
        WaitUntil(() => FreemiumAds.IsAdSystemReady);
        foreach (AdNetworkInfo each in _networks) each.enabled = true;
        if (waitsForAdverts) WaitUntil(() => FreemiumAds.IsInterstitialReady, maxSeconds: LOADING_SECONDS);
    }

    // Closes full-screen adverts as soon as they are shown, as a finger would.
    private void CloseAdvertsUntil(Func<bool> isOver) => WaitUntil(() =>
    {
        foreach (AdNetworkInfo each in _networks) Advertisers.GetNetwork(each.network!).FullScreen.Close();
        return isOver();
    }, LONGEST_SHOW_SECONDS);
}
