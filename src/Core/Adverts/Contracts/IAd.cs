namespace Framework.Ads;

/// <summary>The banner or the full-screen advert of one network. An advert must be loaded before it can be shown.</summary>
public interface IAd
{
    /// <summary><see cref="Enabled"/> has changed to this value.</summary>
    event Action<bool>? EnabledStateChanged;

    /// <summary>Whether the game wants this kind of advert from this network. If not, nothing is loaded or shown.</summary>
    bool Enabled { get; set; }

    /// <summary><see cref="LoadState"/> was set to this value, which may be the same as before.</summary>
    event Action<AdLoadState>? LoadStateChanged;

    AdLoadState LoadState { get; }

    /// <summary>Asks the network for an advert, and waits until it is loaded or has failed to load.</summary>
    /// <returns>The state in which loading has ended.</returns>
    /// <exception cref="InvalidOperationException">The last request hasn't ended yet.</exception>
    Task<AdLoadState> RequestAsync(CancellationToken cancellation);

    /// <summary>Whether an advert is loaded and wanted.</summary>
    bool CanBeDisplayed { get; }

    /// <summary>One of <see cref="AdNetworkNames"/>.</summary>
    string NetworkName { get; set; }
}

/// <summary>An advert in a strip at the edge of the screen. The game goes on beside it.</summary>
public interface IBannerAd : IAd
{
    /// <summary>Shows the banner. Returns false if it can't be displayed.</summary>
    bool Show();

    void Hide();

    bool IsVisible { get; }

    /// <summary>This banner was shown (true) or hidden (false).</summary>
    event Action<IBannerAd, bool>? VisibleStateChanged;
}

/// <summary>An advert that fills the screen until the player closes it.</summary>
public interface IInterstitialAd : IAd
{
    /// <summary>Shows the advert, and waits until it has left the screen.</summary>
    /// <returns>Whether the advert was shown.</returns>
    Task<bool> ShowAsync();

    /// <summary>
    /// Ends a running <see cref="ShowAsync"/>, which then returns false. This is for networks that never report that their advert has
    /// left the screen.
    /// </summary>
    void GiveUpShow();
}

/// <summary>An advert that its network knows by a number.</summary>
public interface IPlacementId
{
    int PlacementId { get; }
}
