namespace Framework.Ads;

/// <summary>
/// The numbers by which an advert network knows the adverts of this game. The network gives each game its own.
/// </summary>
public class AdKeyConfig : DataAsset
{
    [Saved] private AdUnitKey _interstitial = new();
    [Saved] private AdUnitKey _banner = new();

    public int Interstitial => _interstitial.Key;

    public int Banner => _banner.Key;

    /// <summary>The number of one advert. All platforms use Android's, and only the save format needs the others.</summary>
    public class AdUnitKey
    {
        public int Android;
        public int Ios;
        public int Huawei;

        public int Key { get => Android; set => Android = value; }
    }
}

/// <summary>
/// The names by which an advert network knows the adverts of this game. Only the save format needs this class: no network uses names now.
/// </summary>
public class AdKeyConfigString : DataAsset
{
    [Saved] private AdUnitKey _interstitial = new();
    [Saved] private AdUnitKey _banner = new();

    public string Interstitial => _interstitial.Key;

    public string Banner => _banner.Key;

    /// <summary>The name of one advert. All platforms use Android's.</summary>
    public class AdUnitKey
    {
        public string Android = "";
        public string Ios = "";
        public string Huawei = "";

        public string Key { get => Android; set => Android = value; }
    }
}
