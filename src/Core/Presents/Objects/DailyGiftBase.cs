namespace Framework.Core;

/// <summary>A gift that waits in its room until its day is collected.</summary>
public abstract class DailyGiftBase : CrossSceneIdentifier
{
    public AppStatusController appStatusController = null!; // names the app that gives it
    public FrameworkEventTransform? GiftReceived = new();
    public bool notReceivedYet = true;

    public event Action<DailyGiftBase>? OnGiftReceived;

    /// <summary>Whether the app that gives it has done so; none in a game without gifts.</summary>
    private protected bool? WasCollected => ManagerRunner.Find<DailyGiftManager>() is not { } gifts ? null
        : IsGiftFromCurrentGame() ? gifts.GiftWasReceived(this) : gifts.WasGivenElsewhere(this);

    public virtual void GiveGift()
    {
        notReceivedYet = false;
        GiftReceived?.Invoke(Transform);
        OnGiftReceived?.Invoke(this);
    }

    public bool IsGiftFromCurrentGame() => appStatusController != null && GamesData.IsActiveGame(appStatusController.BundleId);
}
