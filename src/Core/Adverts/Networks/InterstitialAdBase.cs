namespace Framework.Ads;

/// <summary>
/// The base of all full-screen adverts. Subclasses keep track of what the network reports during a show. A show consists of these calls:
/// <see cref="BeginShow"/>, then <see cref="IsShowOver"/> in every frame until it returns true, and <see cref="EndShow"/>. If the show is
/// given up, <see cref="FailShow"/> comes in between.
/// </summary>
public abstract class InterstitialAdBase(IAdSlot slot) : AdBase(slot), IInterstitialAd
{
    protected override string AlreadyLoadingMessage => $"{GetType().Name} Interstitial already loading!";

    protected override bool HasUnseenAdvert => Slot.IsReady;

    protected virtual string NotReadyMessage => $"{GetType().Name} Interstitial ad not yet ready!";

    /// <inheritdoc/>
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
            EndShow(); // makes the next show possible
            throw;
        }
        await MainThread.Until(IsShowOver);
        return EndShow();
    }

    /// <inheritdoc/>
    public void GiveUpShow()
    {
        if (IsShowOver()) return;
        Slot.Hide(); // otherwise, a slow network might still show the advert later, over a game that goes on
        FailShow();
    }

    /// <summary>Is called just before the network is asked to show the advert.</summary>
    protected abstract void BeginShow();

    /// <summary>Whether the advert has left the screen or has failed to appear.</summary>
    protected abstract bool IsShowOver();

    /// <summary>Marks the show as over and failed, and makes sure that another advert is loaded.</summary>
    protected abstract void FailShow();

    /// <summary>Gets ready for the next show, after this one is over. Returns whether the advert was shown.</summary>
    protected abstract bool EndShow();
}
