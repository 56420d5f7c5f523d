namespace Engine;

/// <summary>One of the made-up advertisers of <see cref="LocalAds"/>.</summary>
public sealed class LocalAdNetwork : IAdNetwork
{
    internal LocalAdNetwork(string name, LocalAds ads)
    {
        Name = name;
        Banner = new LocalAdSlot(this, ads, isFullScreen: false);
        FullScreen = new LocalAdSlot(this, ads, isFullScreen: true);
    }

    public string Name { get; }

    public bool IsInitialized { get; private set; }

    public bool IsPaused { get; private set; }

    public LocalAdSlot Banner { get; }

    public LocalAdSlot FullScreen { get; }

    IAdSlot IAdNetwork.Banner => Banner;

    IAdSlot IAdNetwork.FullScreen => FullScreen;

    public event Action<AdImpression>? Seen;

    public void Initialize(AdAccount account) => IsInitialized = true;

    public void SetPaused(bool isPaused) => IsPaused = isPaused;

    /// <summary>Reports that an advert was shown. A made-up advert earns nothing.</summary>
    /// <param name="unit">The kind of the advert: "banner" or "full-screen".</param>
    internal void RaiseSeen(string unit) => Seen?.Invoke(new AdImpression(Name, unit, $"{Name}-{unit}", Revenue: null));
}
