namespace Framework.Ads;

/// <summary>A full-screen advert of a network for children. It is used up once it has gone.</summary>
public abstract class KidsInterstitialAd(IAdSlot slot) : InterstitialAdBase(slot)
{
    private bool _isShowing, _wasGivenUp;

    public override void GiveUpShow()
    {
        if (!_isShowing) return;
        _wasGivenUp = true;
        UseUp();
    }

    protected override void BeginShow() => (_isShowing, _wasGivenUp) = (true, false);

    protected override bool IsShowOver() => !_isShowing;

    protected override bool EndShow() => !_wasGivenUp;

    /// <summary>It has gone, or will not come. The next one is loaded at once.</summary>
    protected void UseUp()
    {
        _isShowing = false;
        LoadState = AdLoadState.None;
    }
}
