namespace Framework.Core;

/// <summary>Asks for a rating of the game whenever the child has collected a daily gift, except the first one.</summary>
public class RatingPopupManager : BaseManager<RatingPopupManager>
{
    private DailyGiftManager? _dailyGiftManager; // the one that is listened to

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (Instance == this) Initialize();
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

    protected override void WhenDestroyed() => _dailyGiftManager?.OnCollected -= OnCollected;

    // This service stays when the game starts again, but the gift manager doesn't. So each new gift manager must be found.
    private IEnumerator IE_FollowGifts()
    {
        while (true)
        {
            if (_dailyGiftManager == null && ManagerRunner.Find<DailyGiftManager>() is { } gifts)
            {
                _dailyGiftManager = gifts;
                gifts.OnCollected += OnCollected;
            }
            yield return null;
        }
    }

    private void OnCollected()
    {
        bool canShow = _dailyGiftManager!.GiftIndex > 0; // 0 is the first gift
        Debug.LogInfo($"{GetType().FullName} Trying to show rating popup");
        Debug.LogInfo($"{GetType().FullName} Can show {canShow}");
        if (canShow) RatingPopup.RequestRatingWindow();
    }
}
