namespace Framework.Ads;

/// <summary>The kinds of banner that the mediation network has. <see cref="IronSourceBannerSize.Named"/> knows their sizes.</summary>
public enum BannerSizes { BANNER, LARGE, RECTANGLE, SMART }

/// <summary>The size of a banner of the mediation network.</summary>
/// <param name="width">In units of 1/160 inch.</param>
/// <param name="height">In units of 1/160 inch.</param>
public sealed class IronSourceBannerSize(int width, int height)
{
    public int Width => width;

    public int Height => height;

    /// <summary>Whether some networks may choose another height. At present, no network is told of this.</summary>
    public bool IsAdaptive { get; set; }

    /// <summary>
    /// Returns the size of a kind of banner. <see cref="BannerSizes.SMART"/> would be as wide as the screen, and cover the menus in its
    /// corners. So it has the size of an ordinary banner here.
    /// </summary>
    public static IronSourceBannerSize Named(BannerSizes name) => name switch
    {
        BannerSizes.LARGE => new(320, 90),
        BannerSizes.RECTANGLE => new(300, 250),
        _ => new(320, 50),
    };
}

/// <summary>A setting by which the size of a banner follows from the width of the screen.</summary>
public class IronSourceCustomBannerSize
{
    public bool ShouldUseCustomSize; // if false, the banner has one of the BannerSizes
    public int PercentageWidth; // of the screen's width
}
