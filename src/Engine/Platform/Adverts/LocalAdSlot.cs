namespace Engine;

/// <summary>
/// A made-up banner or full-screen advert of <see cref="LocalAds"/>. It behaves as a real one, or as badly as <see cref="AdTrouble"/> says.
/// </summary>
public sealed class LocalAdSlot : IAdSlot
{
    /// <summary>How long a full-screen advert is shown before a player can close it.</summary>
    public const float SECONDS_UNTIL_CLOSABLE = 2;

    // The game waits for a frame without adverts before it plays sound again. If loading took no time, the next advert could be
    // shown right after the last one was closed, and there would be no such frame.
    private static readonly TimeSpan _loadingTime = TimeSpan.FromSeconds(0.5);
    private static readonly TimeSpan _slowTime = TimeSpan.FromSeconds(15);
    private static readonly TimeSpan _timeUntilGone = TimeSpan.FromSeconds(0.5); // for AdTrouble.Gone

    private readonly LocalAds _ads;

    // The numbers of the latest calls. An earlier call that is still waiting finds another number here, and gives up.
    private int _latestLoad;
    private int _latestShow;

    private double _shownAt; // real time in seconds
    private GameObject? _picture;

    internal LocalAdSlot(LocalAdNetwork network, LocalAds ads, bool isFullScreen)
    {
        Network = network;
        _ads = ads;
        IsFullScreen = isFullScreen;
    }

    public LocalAdNetwork Network { get; }

    /// <summary>Whether this is a full-screen advert, and not a banner.</summary>
    public bool IsFullScreen { get; }

    public bool IsReady { get; private set; }

    public bool IsShown { get; private set; }

    /// <summary>The request of the latest call of <see cref="Load"/>.</summary>
    public AdRequest Request { get; private set; }

    public event Action<AdNotice>? Noticed;

    public void Load(AdRequest request)
    {
        ThrowIfBroken(_ads.LoadTrouble);
        Request = request;
        _latestLoad++;
        LoadAsync(_latestLoad).Forget();
    }

    public void Show()
    {
        ThrowIfBroken(_ads.ShowTrouble);
        _latestShow++;
        ShowAsync(_latestShow).Forget();
    }

    public void Hide()
    {
        _latestShow++; // cancels a call of Show that is still waiting
        if (!IsShown) return;
        SetShown(false);
        if (IsFullScreen) Notify(AdEvent.Closed, _ads.ShowTrouble);
    }

    /// <summary>Closes the advert for the player, unless it was shown too short a time ago.</summary>
    public void Close()
    {
        if (Time.RealNow - _shownAt >= SECONDS_UNTIL_CLOSABLE) Hide();
    }

    /// <summary>Reports that the player has touched the advert.</summary>
    public void Click() => Notify(AdEvent.Clicked);

    /// <summary>Removes the advert without raising an event, as happens when the device ends the advert's process.</summary>
    public void Vanish() => SetShown(false);

    private static void ThrowIfBroken(AdTrouble trouble)
    {
        if (trouble == AdTrouble.Broken) throw new InvalidOperationException("The advertiser's kit is broken.");
    }

    private async Task LoadAsync(int load)
    {
        AdTrouble trouble = _ads.LoadTrouble;
        await MainThread.Delay(trouble == AdTrouble.Slow ? _slowTime : _loadingTime);
        if (load != _latestLoad || trouble is AdTrouble.Silent or AdTrouble.Gone) return;

        IsReady = trouble != AdTrouble.Failing;
        if (trouble == AdTrouble.OutOfOrder) Notify(AdEvent.FailedToLoad);
        Notify(IsReady ? AdEvent.Loaded : AdEvent.FailedToLoad, trouble);
    }

    private async Task ShowAsync(int show)
    {
        AdTrouble trouble = _ads.ShowTrouble;
        // Even a delay of zero ends in a later phase of the frame, because events are never raised within the call of Show.
        await MainThread.Delay(trouble == AdTrouble.Slow ? _slowTime : TimeSpan.Zero);
        if (show != _latestShow || trouble == AdTrouble.Silent) return;

        bool isMissing = IsFullScreen && !IsReady;
        if (trouble == AdTrouble.Failing || isMissing)
        {
            Notify(AdEvent.FailedToShow);
            return;
        }

        if (IsFullScreen) IsReady = false; // a full-screen advert is shown once, a banner again and again
        if (trouble == AdTrouble.OutOfOrder) Notify(AdEvent.Closed);
        SetShown(true);
        Notify(AdEvent.Shown, trouble);
        Network.RaiseSeen(IsFullScreen ? "full-screen" : "banner");

        if (trouble != AdTrouble.Gone) return;
        await MainThread.Delay(_timeUntilGone);
        Vanish();
    }

    private void SetShown(bool isShown)
    {
        if (IsShown == isShown) return;
        IsShown = isShown;
        _shownAt = Time.RealNow;
        Object.Destroy(_picture);
        _picture = isShown ? _ads.PictureFactory?.Invoke(this) : null;
        if (_picture != null) Object.SurviveSceneLoads(_picture);
    }

    /// <param name="trouble">With <see cref="AdTrouble.Twice"/>, the event is raised twice. Other troubles change nothing here.</param>
    private void Notify(AdEvent happened, AdTrouble trouble = AdTrouble.None)
    {
        var notice = new AdNotice(happened, Request.Placement, $"{Network.Name} {happened}");
        Noticed?.Invoke(notice);
        if (trouble == AdTrouble.Twice) Noticed?.Invoke(notice);
    }
}
