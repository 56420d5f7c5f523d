using Framework.Extensions.Freemium.Banner;

namespace Framework.Extensions.Freemium;

/// <summary>Has a banner on the screen as long as somebody has a reason to show it, and nobody one to hide it.</summary>
[Saved]
public class BannerAdHandler : AdHandler
{
    [Saved] private float _maxYPos; // a thing that is carried up to here gets the banner out of its way

    private readonly RefCounter _showCounter = new();
    private readonly RefCounter _hideCounter = new();
    private BannerAdBehaviour? _inGameBehaviour;
    private BannerAdDraggableBehaviour? _draggableBehaviour;

    public float MaxYPos { set => _maxYPos = value; }

    public override bool CanShow => _showCounter.RefCount > 0 && _hideCounter.RefCount == 0 && base.CanShow;

    protected override void Start()
    {
        if (!base.CanShow) return;
        _showCounter.CountChanged += RefCountChanged;
        _hideCounter.CountChanged += RefCountChanged;
        _inGameBehaviour = new BannerAdBehaviour(this);
        _draggableBehaviour = BannerAdDraggableBehaviour.Create(this, _maxYPos);
    }

    protected override void WhenDestroyed()
    {
        _inGameBehaviour?.Dispose();
        if (_draggableBehaviour != null) Destroy(_draggableBehaviour.GameObject);
        FreemiumAds.HideBannerAd(); // the device would keep it, over whatever scene comes next
    }

    /// <summary>A reason to show the banner, until it is disposed of.</summary>
    public RefCounter.Handle GetShowCounterHandle() => _showCounter.GetHandle();

    /// <summary>A reason to hide it, which outweighs all others.</summary>
    public RefCounter.Handle GetHideCounterHandle() => _hideCounter.GetHandle();

    public void Recheck()
    {
        if (!CanShow) FreemiumAds.HideBannerAd();
        else if (FreemiumAds.IsBannerReady) FreemiumAds.ShowBannerAd(); // in a game without adverts it would complain in each room
    }

    public void RefCountChanged(RefCounter counter, uint count) => Recheck();
}
