using Framework.Extensions.Freemium.Banner;

namespace Framework.Extensions.Freemium;

/// <summary>
/// Shows and hides the banner. Several parts of the game may ask for the banner, or ask that it be hidden, at the same time. It is on the
/// screen while at least one asks for it and none asks that it be hidden.
/// </summary>
[Saved]
public class BannerAdHandler : AdHandler
{
    [Saved] private float _maxYPos; // see BannerBottomY

    private readonly RefCounter _showCounter = new(); // how many ask for the banner
    private readonly RefCounter _hideCounter = new(); // how many ask that it be hidden

    // These two ask for the banner, or ask that it be hidden. Both are null if this family gets no adverts.
    private BannerAdBehaviour? _inGameBehaviour;
    private BannerAdDraggableBehaviour? _draggableBehaviour;

    /// <summary>
    /// The lower edge of the banner, in units. While a thing is carried this high or higher, the banner hides. This must be set before the
    /// component starts.
    /// </summary>
    public float BannerBottomY { set => _maxYPos = value; }

    /// <summary>Whether the banner may be on the screen now: somebody asks for it, and nobody asks that it be hidden.</summary>
    public override bool CanShow => _showCounter.RefCount > 0 && _hideCounter.RefCount == 0 && base.CanShow;

    protected override void Start()
    {
        bool getsAdverts = base.CanShow;
        if (!getsAdverts) return;

        _showCounter.CountChanged += RefCountChanged;
        _hideCounter.CountChanged += RefCountChanged;
        _inGameBehaviour = new BannerAdBehaviour(this);
        _draggableBehaviour = BannerAdDraggableBehaviour.Create(this, _maxYPos);
    }

    protected override void WhenDestroyed()
    {
        _inGameBehaviour?.Dispose();
        if (_draggableBehaviour != null) Destroy(_draggableBehaviour.GameObject);
        FreemiumAds.HideBannerAd(); // the banner belongs to the device, and would stay on the screen after this scene
    }

    /// <summary>Asks for the banner until the returned handle is disposed of.</summary>
    public RefCounter.Handle GetShowCounterHandle() => _showCounter.GetHandle();

    /// <summary>Asks that the banner be hidden, until the returned handle is disposed of.</summary>
    public RefCounter.Handle GetHideCounterHandle() => _hideCounter.GetHandle();

    /// <summary>
    /// Shows or hides the banner, according to <see cref="CanShow"/>. A banner that loads only later appears at the next call.
    /// </summary>
    public void Recheck()
    {
        if (!CanShow) FreemiumAds.HideBannerAd();
        else if (FreemiumAds.IsBannerReady) FreemiumAds.ShowBannerAd(); // would log a warning if no banner were ready
    }

    public void RefCountChanged(RefCounter counter, uint count) => Recheck();
}
