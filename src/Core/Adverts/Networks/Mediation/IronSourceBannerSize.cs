namespace Framework.Ads;

public enum BannerSizes { BANNER, LARGE, RECTANGLE, SMART }

/// <summary>A banner's size, in units of 1/160 inch.</summary>
public sealed class IronSourceBannerSize(int width, int height)
{
    public int Width => width;

    public int Height => height;

    public bool IsAdaptive { get; set; }

    /// <summary>None spans the screen: the corners belong to the game's menus.</summary>
    public static IronSourceBannerSize Named(BannerSizes name) => name switch
    {
        BannerSizes.LARGE => new(320, 90),
        BannerSizes.RECTANGLE => new(300, 250),
        _ => new(320, 50),
    };
}

/// <summary>Has a banner take up a share of the screen's width.</summary>
public class IronSourceCustomBannerSize
{
    public bool ShouldUseCustomSize;
    public int PercentageWidth;
}
