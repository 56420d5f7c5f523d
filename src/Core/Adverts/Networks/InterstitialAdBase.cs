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
        try
        {
            Slot.Show();
        }
        catch
        {
            GiveUpShow();
            EndShow();
            throw;
        }
        await MainThread.Until(IsShowOver);
        return EndShow();
    }

    public void GiveUpShow()
    {
        if (IsShowOver()) return;
        Slot.Hide(); // it must not cover the game later on, when nobody waits for it any more
        FailShow();
    }

    protected abstract void BeginShow();

    /// <summary>Asked once a frame.</summary>
    protected abstract bool IsShowOver();

    /// <summary>Has the show be over without success, and another advert be loaded.</summary>
    protected abstract void FailShow();

    /// <summary>Whether it counts as shown.</summary>
    protected abstract bool EndShow();
}
