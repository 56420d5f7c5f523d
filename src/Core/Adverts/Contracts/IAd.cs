namespace Framework.Ads;

/// <summary>An advert of some network: it is loaded first, and can then be shown.</summary>
public interface IAd
{
    event Action<bool>? EnabledStateChanged;

    bool Enabled { get; set; }

    event Action<AdLoadState>? LoadStateChanged;

    AdLoadState LoadState { get; }

    /// <summary>Loads one, and says how that ended.</summary>
    /// <exception cref="InvalidOperationException">It is loading already.</exception>
    Task<AdLoadState> RequestAsync(CancellationToken cancellation);

    bool CanBeDisplayed { get; }

    string NetworkName { get; set; }
}

/// <summary>A strip at the edge of the screen.</summary>
public interface IBannerAd : IAd
{
    /// <summary>False if none is loaded.</summary>
    bool Show();

    void Hide();

    bool IsVisible { get; }

    event Action<IBannerAd, bool>? VisibleStateChanged;
}

/// <summary>An advert that fills the screen.</summary>
public interface IInterstitialAd : IAd
{
    /// <summary>Ends when the advert has gone, and says whether it counts as shown.</summary>
    Task<bool> ShowAsync();

    /// <summary>Has <see cref="ShowAsync"/> end as not shown, for the network will not say that the advert has gone.</summary>
    void GiveUpShow();
}

/// <summary>An advert that its network knows by a number.</summary>
public interface IPlacementId
{
    int PlacementId { get; }
}
