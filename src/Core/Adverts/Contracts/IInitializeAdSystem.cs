namespace Framework.Ads;

/// <summary>Sets up one advert network when the game starts. There is a class for each network.</summary>
public interface IInitializeAdSystem
{
    /// <summary>Networks with a lower number are set up first, and their adverts are preferred.</summary>
    int Priority { get; set; }

    /// <summary>One of <see cref="AdNetworkNames"/>.</summary>
    string NetworkName { get; set; }

    /// <summary>Signs in to the network.</summary>
    /// <returns>The network's adverts, which are still to be loaded.</returns>
    Task<(IBannerAd Banner, IInterstitialAd Interstitial)> InitializeAsync(CancellationToken cancellation);
}

/// <summary>Is implemented by an <see cref="IInitializeAdSystem"/> whose network doesn't work on every device.</summary>
public interface IValidateAdSystem
{
    /// <summary>Whether the network works on this device.</summary>
    bool ShouldUse();
}
