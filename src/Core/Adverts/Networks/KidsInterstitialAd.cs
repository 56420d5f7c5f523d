namespace Framework.Ads;

/// <summary>A full-screen advert of a network for children. It is used up once it has gone.</summary>
public abstract class KidsInterstitialAd(IAdSlot slot) : InterstitialAdBase(slot)
{
    private bool _isShowing;
    private bool _hasFailed;

    protected override void BeginShow()
    {
        _isShowing = true;
        _hasFailed = false;
    }

    protected override bool IsShowOver() => !_isShowing;

    protected override void FailShow()
    {
        _hasFailed = true;
        UseUp();
    }

    protected override bool EndShow() => !_hasFailed;

    /// <summary>It has gone, or will not come. The next one is loaded at once.</summary>
    protected void UseUp()
    {
        _isShowing = false;
        LoadState = AdLoadState.None;
    }
}
