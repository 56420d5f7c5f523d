namespace Engine;

/// <summary>Gives access to the advertisers of this device. On a computer, <see cref="LocalAds"/> stands in for them.</summary>
public interface IAdService
{
    /// <summary>Whether a full-screen advert lies over the game. The game isn't paused meanwhile.</summary>
    bool IsCovering { get; }

    IAdNetwork GetNetwork(string name);

    /// <summary>Passes a press of the back key to a full-screen advert, which may close.</summary>
    /// <returns>False if no advert lies over the game, so that the key is meant for the game.</returns>
    bool HandleBackKey();
}

/// <summary>One advertiser, which can show a banner along the edge of the screen, and an advert that fills the screen.</summary>
public interface IAdNetwork
{
    /// <summary>Whether adverts can be loaded. Some networks need a while after <see cref="Initialize"/>.</summary>
    bool IsInitialized { get; }

    IAdSlot Banner { get; }

    IAdSlot FullScreen { get; }

    /// <summary>The player has seen an advert, for which the advertiser pays.</summary>
    event Action<AdImpression>? Seen;

    /// <param name="account">The account of the game's maker with this advertiser.</param>
    void Initialize(AdAccount account);

    /// <summary>Tells the advertiser that the game was paused, or that it goes on.</summary>
    void SetPaused(bool isPaused);
}

/// <summary>
/// Loads and shows one advert at a time. No call has a result: whether it worked is reported later by <see cref="Noticed"/>.
/// </summary>
public interface IAdSlot
{
    /// <summary>Whether an advert is loaded and has not been shown yet.</summary>
    bool IsReady { get; }

    /// <summary>Something has happened to the advert, such as the end of a call or a touch.</summary>
    event Action<AdNotice>? Noticed;

    void Load(AdRequest request);

    /// <summary>Shows the loaded advert. If none is loaded, <see cref="AdEvent.FailedToShow"/> is reported.</summary>
    void Show();

    void Hide();
}

/// <summary>What has happened to an advert.</summary>
public enum AdEvent
{
    Loaded, FailedToLoad, ContentFailed, NoOffer, AlreadyLoaded, Shown, FailedToShow, Clicked, Ended, Closed,
}

/// <summary>Reports an event of an advert.</summary>
/// <param name="Placement">The <see cref="AdRequest.Placement"/> of the request that it belongs to.</param>
/// <param name="Text">The advertiser's description of the event.</param>
/// <param name="Code">The advertiser's number for an error.</param>
public readonly record struct AdNotice(AdEvent Event, int Placement = 0, string Text = "", int Code = 0);

/// <summary>Says which advert is wanted.</summary>
/// <param name="Placement">The advertiser's number for the spot in the game at which the advert is shown.</param>
/// <param name="IsAtTop">Whether a banner lies at the upper edge of the screen, and not at the lower one.</param>
/// <param name="Width">The width of a banner in units of 1/160 inch, or 0 to let the advertiser choose its size.</param>
/// <param name="Height">The height of a banner, as <paramref name="Width"/>.</param>
/// <param name="IsClosedByBack">Whether the back key closes a full-screen advert.</param>
public readonly record struct AdRequest(
    int Placement = 0, bool IsAtTop = false, int Width = 0, int Height = 0, bool IsClosedByBack = false);

/// <summary>The account of the game's maker with an advertiser.</summary>
/// <param name="Key">Names the account.</param>
/// <param name="Token">The secret that proves who owns the account; empty if the advertiser wants none.</param>
public readonly record struct AdAccount(string Key, string Token = "")
{
    /// <summary>Returns only the type's name, so that the token never gets into a log.</summary>
    public override string ToString() => nameof(AdAccount);
}

/// <summary>One showing of an advert.</summary>
/// <param name="Revenue">What the advertiser pays for it; null if that isn't known.</param>
public readonly record struct AdImpression(string Network, string Unit, string Instance, double? Revenue);
