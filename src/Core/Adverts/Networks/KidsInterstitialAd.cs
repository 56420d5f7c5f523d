namespace Framework.Ads;

/// <summary>
/// The base of full-screen adverts from the two networks that only have adverts for children. Each advert can be shown once, and a new one
/// is loaded afterwards.
/// </summary>
public abstract class KidsInterstitialAd(IAdSlot slot) : InterstitialAdBase(slot)
{
    private bool _isShowing;
    private bool _hasFailed; // the last show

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

    /// <summary>Ends the show, and marks the advert as used up. <see cref="LoadAdSystem"/> then loads a new one.</summary>
    protected void UseUp()
    {
        _isShowing = false;
        LoadState = AdLoadState.None;
    }
}
