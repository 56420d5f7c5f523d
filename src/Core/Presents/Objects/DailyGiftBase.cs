namespace Framework.Core;

/// <summary>
/// One of the seven daily gifts, as an object in a room. It waits there, mostly unseen, until the child collects it on its day
/// (<see cref="DailyGiftManager"/>).
/// </summary>
public abstract class DailyGiftBase : CrossSceneIdentifier
{
    public AppStatusController appStatusController = null!; // names the game of the family that gives it
    public FrameworkEventTransform? GiftReceived = new(); // for content: the gift appears; components listen to OnGiftReceived
    public bool notReceivedYet = true; // the gift has yet to appear in its room, even if the child has collected it

    public event Action<DailyGiftBase>? OnGiftReceived;

    /// <summary>
    /// Whether the child has collected this gift, in whichever game of the family gives it. It is null if the running game has no gifts.
    /// The object then stays as it is.
    /// </summary>
    private protected bool? WasCollected
    {
        get
        {
            if (ManagerRunner.Find<DailyGiftManager>() is not { } gifts) return null;
            return IsGiftFromCurrentGame() ? gifts.GiftWasReceived(this) : gifts.WasGivenElsewhere(this);
        }
    }

    /// <summary>Shows the gift to the child, who has just collected it.</summary>
    public virtual void GiveGift()
    {
        notReceivedYet = false;
        GiftReceived?.Invoke(Transform);
        OnGiftReceived?.Invoke(this);
    }

    public bool IsGiftFromCurrentGame() => appStatusController != null && GamesData.IsActiveGame(appStatusController.BundleId);
}
