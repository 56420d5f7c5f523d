namespace Framework.Ads;

/// <summary>A full-screen advert, from the request to its end.</summary>
public abstract class InterstitialAdBase(IAdSlot slot) : AdBase(slot), IInterstitialAd
{
    protected override string AlreadyLoading => $"{GetType().Name} Interstitial already loading!";

    protected override bool HasOneAlready => Slot.IsReady;

    protected virtual string NotReady => $"{GetType().Name} Interstitial ad not yet ready!";

    public virtual async Task<bool> ShowAsync()
    {
        if (!CanBeDisplayed)
        {
            Log.Warning(NotReady);
            return false;
        }
        BeginShow();
        Slot.Show();
        await MainThread.Until(IsShowOver);
        return EndShow();
    }

    public abstract void GiveUpShow();

    protected abstract void BeginShow();

    /// <summary>Asked once a frame.</summary>
    protected abstract bool IsShowOver();

    /// <summary>Whether it counts as shown.</summary>
    protected abstract bool EndShow();
}
