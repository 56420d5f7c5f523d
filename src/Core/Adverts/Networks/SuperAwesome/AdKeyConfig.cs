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

    /// <summary>The numbers of one advert, with one for each platform. All platforms use Android's.</summary>
    public class AdUnitKey
    {
        public int Android;
        public int Ios; // not used
        public int Huawei; // not used

        public int Key { get => Android; set => Android = value; }
    }
}

/// <summary>The names by which an advert network knows the adverts of this game. The present networks use numbers or nothing.</summary>
public class AdKeyConfigString : DataAsset
{
    [Saved] private AdUnitKey _interstitial = new();
    [Saved] private AdUnitKey _banner = new();

    public string Interstitial => _interstitial.Key;

    public string Banner => _banner.Key;

    /// <summary>The names of one advert, with one for each platform. All platforms use Android's.</summary>
    public class AdUnitKey
    {
        public string Android = "";
        public string Ios = ""; // not used
        public string Huawei = ""; // not used

        public string Key { get => Android; set => Android = value; }
    }
}
