namespace Framework.Ads;

/// <summary>The banner of the network that passes on other networks' adverts.</summary>
public sealed class IronSourceBannerAd : BannerAdBase
{
    private const int SMALLEST_PERCENTAGE = 11;
    private const int ALL = 100;
    private const int WIDE_BANNER = 728;
    private const int WIDE_BANNER_HEIGHT = 90;
    private const float UNITS_AN_INCH = 160;

    private static readonly TimeSpan _patience = TimeSpan.FromMilliseconds(1);

    private readonly IronSourceBannerSize _bannerSize;
    private readonly BannerPosition _bannerPosition;
    private readonly IronSourceCustomBannerSize _customBannerSize;
    private readonly bool _adaptiveAdMob;

    public IronSourceBannerAd(
        IAdNetwork network, IronSourceBannerSize size, BannerPosition position, IronSourceCustomBannerSize customSize, bool isAdaptive)
        : base(network.Banner)
    {
        _bannerSize = size;
        _bannerPosition = position;
        _customBannerSize = customSize;
        _adaptiveAdMob = isAdaptive;
        size.IsAdaptive = isAdaptive;
        Slot.Noticed += Slot_Noticed;
        network.Seen += seen => OnAdImpressionDataReceived?.Invoke(AdImpressionData.Of(seen));
    }

    public event Action<AdImpressionData>? OnAdImpressionDataReceived;

    /// <summary>A share of the screen's width, as one of the sizes that there are.</summary>
    public IronSourceBannerSize GetBannerSize()
    {
        if (_customBannerSize.PercentageWidth is < SMALLEST_PERCENTAGE or > ALL)
        {
            Log.Warning($"{GetType().Name} Custom Banner Size Percentage unacceptable,Trying to use Base Smart Size");
            return IronSourceBannerSize.Named(BannerSizes.BANNER);
        }
        float width = MathF.Floor(Screen.Width * UNITS_AN_INCH / Screen.Dpi);
        return MathF.Floor(width * _customBannerSize.PercentageWidth / ALL) >= WIDE_BANNER
            ? new IronSourceBannerSize(WIDE_BANNER, WIDE_BANNER_HEIGHT)
            : IronSourceBannerSize.Named(BannerSizes.BANNER);
    }

    protected override void StartLoading()
    {
        IronSourceBannerSize size = _customBannerSize.ShouldUseCustomSize ? GetBannerSize() : _bannerSize;
        size.IsAdaptive = _adaptiveAdMob;
        Slot.Load(new AdRequest(IsAtTop: _bannerPosition == BannerPosition.Top, Width: size.Width, Height: size.Height));
    }

    // This network shows a banner as soon as it has one.
    protected override bool IsLoadingOver()
    {
        if (LoadState != AdLoadState.Loading) return true;
        Slot.Hide();
        return false;
    }

    private void Slot_Noticed(AdNotice notice)
    {
        switch (notice.Event)
        {
            case AdEvent.Loaded:
                TakeLoaded();
                HideLaterAsync().Forget();
                break;
            case AdEvent.FailedToLoad:
                Log.Warning($"Banner ad: failed to load.Description: {notice.Text} Code:{notice.Code}");
                LoadState = AdLoadState.FailedToLoad;
                break;
        }
    }

    private async Task HideLaterAsync()
    {
        await MainThread.Delay(_patience);
        if (!IsVisible) Slot.Hide();
    }
}
