namespace Framework.Ads;

/// <summary>By which numbers a network knows this app's adverts.</summary>
public class AdKeyConfig : DataAsset
{
    [Saved] private AdUnitKey _interstitial = new();
    [Saved] private AdUnitKey _banner = new();

    public int Interstitial => _interstitial.Key;

    public int Banner => _banner.Key;

    public class AdUnitKey
    {
        public int Android;
        public int Ios;
        public int Huawei;

        public int Key { get => Android; set => Android = value; }
    }
}

/// <summary>The same for networks that use names.</summary>
public class AdKeyConfigString : DataAsset
{
    [Saved] private AdUnitKey _interstitial = new();
    [Saved] private AdUnitKey _banner = new();

    public string Interstitial => _interstitial.Key;

    public string Banner => _banner.Key;

    public class AdUnitKey
    {
        public string Android = "";
        public string Ios = "";
        public string Huawei = "";

        public string Key { get => Android; set => Android = value; }
    }
}
