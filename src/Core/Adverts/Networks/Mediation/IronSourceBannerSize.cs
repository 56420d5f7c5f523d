namespace Framework.Ads;

/// <summary>The kinds of banner that the mediation network has. <see cref="IronSourceBannerSize.Named"/> knows their sizes.</summary>
public enum BannerSizes { BANNER, LARGE, RECTANGLE, SMART }

/// <summary>The size of a banner of the mediation network.</summary>
/// <param name="width">In units of 1/160 inch.</param>
/// <param name="height">In the same units.</param>
public sealed class IronSourceBannerSize(int width, int height)
{
    public int Width => width;

    public int Height => height;

    /// <summary>Returns the size of a kind of banner.</summary>
    public static IronSourceBannerSize Named(BannerSizes name) => name switch
    {
        BannerSizes.LARGE => new(320, 90),
        BannerSizes.RECTANGLE => new(300, 250),
        _ => new(320, 50), // BANNER, and also SMART: a banner as wide as the screen would cover the menus in the corners
    };
}

/// <summary>A setting by which the size of a banner follows from the width of the screen.</summary>
public class IronSourceCustomBannerSize
{
    public bool ShouldUseCustomSize; // whether this setting is switched on; otherwise, the banner has one of the BannerSizes
    public int PercentageWidth; // of the screen's width
}
