namespace Engine;

/// <summary>Gives access to the advertisers of this device. On a computer, <see cref="LocalAds"/> stands in for them.</summary>
public interface IAdService
{
    /// <summary>
    /// Whether a full-screen advert lies over the game. The game isn't paused meanwhile, so whoever shows the advert silences the game.
    /// </summary>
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

    /// <summary>
    /// Takes the advert off the screen. <see cref="AdEvent.Closed"/> is reported for a full-screen advert, and nothing for a banner.
    /// </summary>
    void Hide();
}

/// <summary>
/// What has happened to an advert. Normally, it is loaded, shown, perhaps clicked, and closed. But events may come twice, in another order
/// or not at all.
/// </summary>
public enum AdEvent
{
    /// <summary>The advert can be shown now.</summary>
    Loaded,

    /// <summary>The advert could not be loaded, because of an error.</summary>
    FailedToLoad,

    /// <summary>The advertiser had an advert, but what it shows could not be loaded.</summary>
    ContentFailed,

    /// <summary>The advertiser has no advert for this player at present.</summary>
    NoOffer,

    /// <summary>The advert of an earlier request is still there, and can be shown.</summary>
    AlreadyLoaded,

    /// <summary>The advert is on the screen.</summary>
    Shown,

    FailedToShow,

    /// <summary>The player has touched the advert.</summary>
    Clicked,

    /// <summary>A full-screen advert has left the screen.</summary>
    Closed,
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
/// <param name="Network">The network from which the advert came.</param>
/// <param name="Unit">The kind of advert, such as "banner".</param>
/// <param name="Instance">The network's name for the spot in which the advert was shown.</param>
/// <param name="Revenue">What the advertiser pays for it, in US dollars; null if that isn't known.</param>
public readonly record struct AdImpression(string Network, string Unit, string Instance, double? Revenue);
