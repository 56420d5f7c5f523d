namespace Framework.Ads;

/// <summary>
/// The base of full-screen adverts from the two networks that only have adverts for children. Each advert can be shown once, and a new one
/// is loaded afterwards. Subclasses call <see cref="UseUp"/> when the network reports that the advert was closed.
/// </summary>
public abstract class KidsInterstitialAd(IAdSlot slot) : InterstitialAdBase(slot)
{
    private bool _isShowing;
    private bool _hasLastShowFailed;

    protected override void BeginShow()
    {
        _isShowing = true;
        _hasLastShowFailed = false;
    }

    protected override bool IsShowOver() => !_isShowing;

    protected override void FailShow()
    {
        _hasLastShowFailed = true;
        UseUp();
    }

    protected override bool EndShow() => !_hasLastShowFailed;

    /// <summary>Ends the show, and marks the advert as used up.</summary>
    protected void UseUp()
    {
        _isShowing = false;
        LoadState = AdLoadState.None; // makes LoadAdSystem load a new advert
    }
}
