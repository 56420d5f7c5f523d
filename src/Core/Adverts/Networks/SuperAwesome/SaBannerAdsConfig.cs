namespace Framework.Ads;

/// <summary>The edge of the screen at which the banner lies.</summary>
public enum SaBannerPosition { Top, Bottom }

/// <summary>The sizes of banner that the network has: width and height in units of 1/160 inch.</summary>
public enum SABannerSize { Size300X50, Size320X50, Size728X90, Size300X250 }

/// <summary>Where the banner of <see cref="SaBannerAd"/> lies, and how large it is.</summary>
public class SaBannerAdsConfig
{
    [Saved] private SaBannerPosition _position;
    [Saved] private SABannerSize _size;

    public SaBannerPosition Position { get => _position; init => _position = value; }

    public SABannerSize Size { get => _size; init => _size = value; }
}

public static class SaBannerAdsConfigExtension
{
    /// <summary>Returns a copy of a request with the position and the size from these settings.</summary>
    public static AdRequest Apply(this SaBannerAdsConfig settings, AdRequest request)
    {
        (int width, int height) = settings.Size switch
        {
            SABannerSize.Size300X50 => (300, 50),
            SABannerSize.Size320X50 => (320, 50),
            SABannerSize.Size728X90 => (728, 90),
            SABannerSize.Size300X250 => (300, 250),
            _ => throw new ArgumentOutOfRangeException(nameof(settings), settings.Size, "There is no banner of that size."),
        };
        return request with { IsAtTop = settings.Position == SaBannerPosition.Top, Width = width, Height = height };
    }
}
