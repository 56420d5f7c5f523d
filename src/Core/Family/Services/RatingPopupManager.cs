namespace Framework.Core;

/// <summary>Asks for a rating of the game whenever the child has collected a daily gift, except the first one.</summary>
public class RatingPopupManager : BaseManager<RatingPopupManager>
{
    private DailyGiftManager? _dailyGiftManager; // the one that is listened to

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (Instance == this) Initialize(); // another one is destroyed soon, and must do nothing
    }

    public override void Initialize()
    {
        base.Initialize();
        IsInitialized = true;
    }

    protected override void Start()
    {
        if (Instance != this) return;
        RatingPopup.Initialize();
        StartRoutine(IE_FollowGifts());
    }

    protected override void WhenDestroyed() => _dailyGiftManager?.OnCollected -= AskForRating;

    // This service stays when the game starts again, but the gift manager doesn't. So each new gift manager must be found.
    private IEnumerator IE_FollowGifts()
    {
        while (true)
        {
            if (_dailyGiftManager == null && ManagerRunner.Find<DailyGiftManager>() is { } gifts)
            {
                _dailyGiftManager = gifts;
                gifts.OnCollected += AskForRating;
            }
            yield return null;
        }
    }

    private void AskForRating()
    {
        bool canShow = _dailyGiftManager!.GiftIndex > 0; // the first gift has the index 0
        Debug.LogInfo($"{GetType().FullName} Trying to show rating popup");
        Debug.LogInfo($"{GetType().FullName} Can show {canShow}");
        if (canShow) RatingPopup.RequestRatingWindow();
    }
}
