namespace Engine;

/// <summary>The companies from which the device gets adverts.</summary>
public interface IAdService
{
    /// <summary>A full-screen advert lies over the game, which plays on below it.</summary>
    bool IsCovering { get; }

    IAdNetwork GetNetwork(string name);

    /// <summary>While an advert lies over the game, the back key is the advert's.</summary>
    bool HandleBackKey();
}

/// <summary>One company's programming kit: a strip along the edge of the screen, and a picture that fills it.</summary>
public interface IAdNetwork
{
    /// <summary>Some networks need a while from <see cref="Initialize"/> on.</summary>
    bool IsInitialized { get; }

    IAdSlot Banner { get; }

    IAdSlot FullScreen { get; }

    /// <summary>Somebody has seen an advert, which is worth this much.</summary>
    event Action<AdImpression>? Seen;

    /// <param name="account">Whose game it is, and the proof of that, if the network wants one.</param>
    void Initialize(AdAccount account);

    /// <summary>The game has been paused, or goes on.</summary>
    void SetPaused(bool isPaused);
}

/// <summary>Room for one advert. Everything that it does, it tells afterwards.</summary>
public interface IAdSlot
{
    /// <summary>An advert is here, and has not been shown.</summary>
    bool IsReady { get; }

    event Action<AdNotice>? Noticed;

    void Load(AdRequest request);

    /// <summary>With nothing loaded it fails, and says so.</summary>
    void Show();

    void Hide();
}

public enum AdEvent
{
    Loaded, FailedToLoad, ContentFailed, NoOffer, AlreadyLoaded, Shown, FailedToShow, Clicked, Ended, Closed,
}

/// <summary>Something that happened to an advert, with the network's own words.</summary>
public readonly record struct AdNotice(AdEvent Event, int Placement = 0, string Text = "", int Code = 0);

/// <summary>Which advert is wanted, and for a banner where it lies and how large it is: 0 by 0 for as the network likes.</summary>
/// <param name="Width">In units of 1/160 inch, as the height.</param>
public readonly record struct AdRequest(
    int Placement = 0, bool IsAtTop = false, int Width = 0, int Height = 0, bool IsClosedByBack = false);

/// <summary>What the maker of a game is known by to a network.</summary>
public readonly record struct AdAccount(string Key, string Token = "")
{
    /// <summary>Keeps the token out of every log.</summary>
    public override string ToString() => nameof(AdAccount);
}

public readonly record struct AdImpression(string Network, string Unit, string Instance, double? Revenue);
