namespace Engine;

/// <summary>A made-up advertiser's banner or full-screen advert.</summary>
public sealed class LocalAdSlot : IAdSlot
{
    /// <summary>A full-screen advert can be closed after so many seconds.</summary>
    public const float CLOSABLE_AFTER = 2;

    // An advert that came back in the frame after it was closed would keep a game silent that waits for its end.
    private static readonly TimeSpan _loading = TimeSpan.FromSeconds(0.5);
    private static readonly TimeSpan _slowness = TimeSpan.FromSeconds(15);

    private readonly LocalAds _ads;
    // The latest is the one that counts.
    private int _loads;
    private int _shows;
    private double _shownAt;
    private GameObject? _picture;

    internal LocalAdSlot(LocalAdNetwork network, LocalAds ads, bool isFullScreen)
    {
        Network = network;
        _ads = ads;
        IsFullScreen = isFullScreen;
    }

    public LocalAdNetwork Network { get; }

    public bool IsFullScreen { get; }

    public bool IsReady { get; private set; }

    public bool IsShown { get; private set; }

    /// <summary>What was last asked for.</summary>
    public AdRequest Request { get; private set; }

    public event Action<AdNotice>? Noticed;

    public void Load(AdRequest request)
    {
        BreakIf(_ads.LoadTrouble);
        Request = request;
        LoadAsync(++_loads).Forget();
    }

    public void Show()
    {
        BreakIf(_ads.ShowTrouble);
        ShowAsync(++_shows).Forget();
    }

    public void Hide()
    {
        _shows++;
        if (!IsShown) return;
        SetShown(false);
        if (IsFullScreen) Tell(AdEvent.Closed, _ads.ShowTrouble);
    }

    /// <summary>The player has had enough of it, which counts after a while.</summary>
    public void Close()
    {
        if (Time.RealNow - _shownAt >= CLOSABLE_AFTER) Hide();
    }

    /// <summary>The player has touched the advert.</summary>
    public void Click() => Tell(AdEvent.Clicked);

    /// <summary>It vanishes without a word, as when the device kills its process.</summary>
    public void Vanish() => SetShown(false);

    private static void BreakIf(AdTrouble trouble)
    {
        if (trouble == AdTrouble.Broken) throw new InvalidOperationException("The advertiser's kit is broken.");
    }

    private async Task LoadAsync(int load)
    {
        AdTrouble trouble = _ads.LoadTrouble;
        await MainThread.Delay(trouble == AdTrouble.Slow ? _slowness : _loading);
        if (load != _loads || trouble is AdTrouble.Silent or AdTrouble.Gone) return;
        IsReady = trouble != AdTrouble.Failing;
        if (trouble == AdTrouble.OutOfOrder) Tell(AdEvent.FailedToLoad);
        Tell(IsReady ? AdEvent.Loaded : AdEvent.FailedToLoad, trouble);
    }

    private async Task ShowAsync(int show)
    {
        AdTrouble trouble = _ads.ShowTrouble;
        await MainThread.Delay(trouble == AdTrouble.Slow ? _slowness : TimeSpan.Zero); // never within the call
        if (show != _shows || trouble == AdTrouble.Silent) return;
        if (trouble == AdTrouble.Failing || (IsFullScreen && !IsReady))
        {
            Tell(AdEvent.FailedToShow);
            return;
        }

        if (IsFullScreen) IsReady = false;
        if (trouble == AdTrouble.OutOfOrder) Tell(AdEvent.Closed);
        SetShown(true);
        Tell(AdEvent.Shown, trouble);
        Network.RaiseSeen(IsFullScreen ? "full-screen" : "banner");
        if (trouble != AdTrouble.Gone) return;
        await MainThread.Delay(_loading);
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

    private void Tell(AdEvent happened, AdTrouble trouble = AdTrouble.None)
    {
        var notice = new AdNotice(happened, Request.Placement, $"{Network.Name} {happened}");
        Noticed?.Invoke(notice);
        if (trouble == AdTrouble.Twice) Noticed?.Invoke(notice);
    }
}
