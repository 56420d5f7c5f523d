using Framework.Ads;
using Framework.Extensions.Freemium;

namespace Core.Tests;

/// <summary>Whatever an advertiser does, the game must get its sound back, and the next advert must come.</summary>
public class AdvertTests() : GameTest(
    new GameSetup { Assemblies = [typeof(AdSystem).Assembly], Assets = [_server, _mediation, _kidoz, _keys, _second] })
{
    private const float LOADS_WITHIN = 2; // seconds
    private const float LONGEST_SILENCE = 40; // seconds

    private static readonly AdNetworkInfo[] _networks =
    [
        new() { network = AdNetworkNames.IRON_SOURCE, priority = 3, enabled = true },
        new() { network = AdNetworkNames.KIDOZ, priority = 2, enabled = true },
        new() { network = AdNetworkNames.SUPER_AWESOME, priority = 1, enabled = true },
    ];

    private static readonly Asset<AdServerConfig> _server =
        new(AdServerConfig.ResourcesConfigName, () => new AdServerConfig { Config = _networks });

    private static readonly Asset<IronSourceAdsConfig> _mediation =
        new(IronSourceAdsConfig.ResourcesConfigName, () => new IronSourceAdsConfig());
    private static readonly Asset<KidozAdsConfig> _kidoz = new(KidozAdsConfig.ResourcesConfigName, () => new KidozAdsConfig());
    private static readonly Asset<AdKeyConfig> _keys = new("Keys", () => new AdKeyConfig());
    private static readonly Asset<SaAdsConfig> _second =
        new(SaAdsConfig.ResourcesConfigName, () => new SaAdsConfig { KeyConfig = _keys.Value! });

    private static AdSystem System => AdSystem.Instance;

    private LocalAds Advertisers => (LocalAds)Device.Ads;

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
        Use(network);
        Advertisers.ShowTrouble = trouble;
        Task<bool> shown = FreemiumAds.WatchInterstitialAd();
        Assert.Equal(0, Audio.MasterVolume);
        Assert.False(FreemiumAds.IsInterstitialReady);
        CloseAdvertsUntil(() => shown.IsCompleted);
        Assert.Equal(1, Audio.MasterVolume);
        if (trouble is AdTrouble.None or AdTrouble.Twice) Assert.True(Finish(shown));
        if (trouble is AdTrouble.Silent or AdTrouble.Slow or AdTrouble.Broken) Assert.False(Finish(shown));
        if (trouble == AdTrouble.Slow)
        {
            Pass(LOADS_WITHIN * 5);
            Assert.False(Advertisers.IsCovering); // nor does it come when the game goes on
        }

        Advertisers.ShowTrouble = AdTrouble.None;
        Pass(LOADS_WITHIN);
        CloseAdvertsUntil(() => FreemiumAds.IsInterstitialReady && !Advertisers.IsCovering);
        shown = FreemiumAds.WatchInterstitialAd();
        PassUntil(() => Advertisers.IsCovering, atMost: 1);
        CloseAdvertsUntil(() => shown.IsCompleted);
        Assert.True(Finish(shown));
    }

    [Theory]
    [MemberData(nameof(Troubles))]
    public void An_advert_that_does_not_come_is_asked_for_again(string network, AdTrouble trouble)
    {
        if (trouble is AdTrouble.Silent or AdTrouble.Gone) return; // that one has given up for this run of the game
        Advertisers.LoadTrouble = trouble;
        Use(network, waitsForAdverts: false);
        Pass(LOADS_WITHIN);
        Advertisers.LoadTrouble = AdTrouble.None;
        PassUntil(() => FreemiumAds.IsInterstitialReady && FreemiumAds.IsBannerReady, atMost: 2 * LoadAdSystem.RetryDelay);
        Assert.False(Advertisers.GetNetwork(network).Banner.IsShown);
        if (trouble == AdTrouble.Broken) ExpectError("kit is broken");
        AllowErrors("Exception during RequestAsync");
    }

    [Fact]
    public void The_first_loaded_banner_of_the_highest_priority_is_shown_and_nothing_is_asked_for_offline()
    {
        System.InitializeAsync([], default);
        AdSystem.Install();
        PassUntil(() => FreemiumAds.IsAdSystemReady);
        Pass(LOADS_WITHIN);
        Assert.False(FreemiumAds.IsBannerReady);

        var announced = new List<string?>();
        System.AvailBannerChanged += banner => announced.Add(banner?.NetworkName);
        Device.Reachability = Reachability.Local;
        PassUntil(() => FreemiumAds.IsBannerReady, atMost: LoadAdSystem.RetryDelay + LOADS_WITHIN);
        Pass(LOADS_WITHIN);
        Assert.Equal(AdNetworkNames.SUPER_AWESOME, announced.Last());
        Assert.True(FreemiumAds.ShowBannerAd());
        Assert.False(FreemiumAds.ShowBannerAd()); // it is there already
        Pass(0.1f);
        Assert.True(Advertisers.GetNetwork(AdNetworkNames.SUPER_AWESOME).Banner.IsShown);

        System.BannerAds![0].Enabled = false;
        Assert.False(Advertisers.GetNetwork(AdNetworkNames.SUPER_AWESOME).Banner.IsShown);
        Assert.True(FreemiumAds.ShowBannerAd());
        Pass(0.1f);
        Assert.True(Advertisers.GetNetwork(AdNetworkNames.KIDOZ).Banner.IsShown);
        FreemiumAds.HideBannerAd();
        Assert.False(Advertisers.GetNetwork(AdNetworkNames.KIDOZ).Banner.IsShown);
    }

    [Fact]
    public void A_pause_of_the_game_lets_only_awaited_work_go_on()
    {
        int frames = 0;
        new GameObject("Counter").AddComponent<Counter>().Counted = () => frames++;
        Tick();
        using (GamePauser pause = GamePauser.Pause())
        {
            Tick(); // the loop is changed from the next frame on
            int before = frames;
            int asked = 0;
            Task done = MainThread.Until(() => ++asked == 3);
            Tick(5);
            Assert.True(done.IsCompleted);
            Assert.Equal(before, frames);
        }
        int still = frames;
        Tick(2);
        Assert.True(frames > still);
    }

    private void Use(string network, bool waitsForAdverts = true)
    {
        Device.Reachability = Reachability.Local;
        foreach (AdNetworkInfo each in _networks) each.enabled = each.network == network;
        AdSystem.Install();
        PassUntil(() => FreemiumAds.IsAdSystemReady);
        foreach (AdNetworkInfo each in _networks) each.enabled = true;
        if (waitsForAdverts) PassUntil(() => FreemiumAds.IsInterstitialReady, atMost: LOADS_WITHIN);
    }

    private void CloseAdvertsUntil(Func<bool> isOver) => PassUntil(() =>
    {
        foreach (AdNetworkInfo each in _networks) Advertisers.GetNetwork(each.network!).FullScreen.Close();
        return isOver();
    }, LONGEST_SILENCE);

    public class Counter : Behaviour
    {
        public Action? Counted;

        protected override void Update(float seconds) => Counted?.Invoke();
    }
}
