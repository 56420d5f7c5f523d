namespace Framework.Ads;

/// <summary>
/// The base of all full-screen adverts. It shows the advert and waits for its end. Subclasses keep track of what the network reports
/// meanwhile.
/// </summary>
public abstract class InterstitialAdBase(IAdSlot slot) : AdBase(slot), IInterstitialAd
{
    protected override string AlreadyLoadingMessage => $"{GetType().Name} Interstitial already loading!";

    protected override bool HasUnseenAdvert => Slot.IsReady;

    protected virtual string NotReadyMessage => $"{GetType().Name} Interstitial ad not yet ready!";

    public virtual async Task<bool> ShowAsync()
    {
        if (!CanBeDisplayed)
        {
            Log.Warning(NotReadyMessage);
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
        Slot.Hide(); // or a slow network might still show the advert later, over a game that goes on
        FailShow();
    }

    /// <summary>Is called just before the network is asked to show the advert.</summary>
    protected abstract void BeginShow();

    /// <summary>Whether the advert has left the screen or has failed to appear. This is asked in every frame.</summary>
    protected abstract bool IsShowOver();

    /// <summary>Marks the show as over and failed, and makes sure that another advert is loaded.</summary>
    protected abstract void FailShow();

    /// <summary>Is called when the show is over. Returns whether the advert was shown.</summary>
    protected abstract bool EndShow();
}
