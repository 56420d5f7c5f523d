namespace Framework.Ads;

/// <summary>
/// The banner of the mediation network, which passes on the adverts of other networks. The network shows a banner as soon as it is loaded,
/// so this class hides it again until the game wants it.
/// </summary>
public sealed class IronSourceBannerAd : BannerAdBase
{
    // Percentages of the screen's width that a banner may have.
    private const int SMALLEST_PERCENTAGE = 11;
    private const int LARGEST_PERCENTAGE = 100;

    // Banners are measured in units of 1/160 inch.
    private const float UNITS_PER_INCH = 160;
    private const int WIDE_BANNER_WIDTH = 728;
    private const int WIDE_BANNER_HEIGHT = 90;

    private readonly IronSourceBannerSize _bannerSize;
    private readonly BannerPosition _bannerPosition;
    private readonly IronSourceCustomBannerSize _customBannerSize;

    /// <param name="size">The size of the banner, unless <paramref name="customSize"/> is switched on.</param>
    /// <param name="customSize">Makes the size follow from the width of the screen.</param>
    public IronSourceBannerAd(
        IAdNetwork network, IronSourceBannerSize size, BannerPosition position, IronSourceCustomBannerSize customSize)
        : base(network.Banner)
    {
        _bannerSize = size;
        _bannerPosition = position;
        _customBannerSize = customSize;
        Slot.Noticed += Slot_Noticed;
        network.Seen += seen => OnAdImpressionDataReceived?.Invoke(AdImpressionData.FromMediation(seen));
    }

    public event Action<AdImpressionData>? OnAdImpressionDataReceived;

    /// <summary>
    /// Returns the size that follows from the width of the screen: a wide banner if that fits into the wanted share of the width, and an
    /// ordinary one otherwise.
    /// </summary>
    public IronSourceBannerSize GetBannerSize()
    {
        IronSourceBannerSize ordinary = IronSourceBannerSize.Named(BannerSizes.BANNER);
        int percentage = _customBannerSize.PercentageWidth;
        if (percentage is < SMALLEST_PERCENTAGE or > LARGEST_PERCENTAGE)
        {
            Log.Warning($"{GetType().Name} Custom Banner Size Percentage unacceptable,Trying to use Base Smart Size");
            return ordinary;
        }

        float screenWidth = MathF.Floor(Screen.Width * UNITS_PER_INCH / Screen.Dpi);
        float widthForBanner = MathF.Floor(screenWidth * percentage / 100);
        return widthForBanner >= WIDE_BANNER_WIDTH ? new IronSourceBannerSize(WIDE_BANNER_WIDTH, WIDE_BANNER_HEIGHT) : ordinary;
    }

    protected override void StartLoading()
    {
        IronSourceBannerSize size = _customBannerSize.ShouldUseCustomSize ? GetBannerSize() : _bannerSize;
        bool isAtTop = _bannerPosition == BannerPosition.Top;
        Slot.Load(new AdRequest(IsAtTop: isAtTop, Width: size.Width, Height: size.Height));
    }

    protected override void WhileLoading() => Slot.Hide(); // the network may show the banner before it reports that it is loaded

    /// <summary>Is called for each report of the network.</summary>
    private void Slot_Noticed(AdNotice notice)
    {
        switch (notice.Event)
        {
            case AdEvent.Loaded:
                TakeLoadedBanner();
                HideAgainInNextFrameAsync().Forget();
                break;
            case AdEvent.FailedToLoad:
                Log.Warning($"Banner ad: failed to load.Description: {notice.Text} Code:{notice.Code}");
                LoadState = AdLoadState.FailedToLoad;
                break;
        }
    }

    /// <summary>Hides the banner once more, in case the network shows it just after it has reported that it is loaded.</summary>
    private async Task HideAgainInNextFrameAsync()
    {
        await MainThread.Delay(TimeSpan.FromMilliseconds(1));
        if (!IsVisible) Slot.Hide();
    }
}
