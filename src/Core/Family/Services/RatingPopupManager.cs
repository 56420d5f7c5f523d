namespace Framework.Core;

/// <summary>Asks for a rating when the child has just been given something: with each daily gift but the first.</summary>
public class RatingPopupManager : BaseManager<RatingPopupManager>
{
    private DailyGiftManager? _dailyGiftManager;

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

    // It outlives the main scene: after a reload of the game there is another gift manager to listen to.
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
        bool canShow = _dailyGiftManager!.GiftIndex > 0;
        Debug.LogInfo($"{GetType().FullName} Trying to show rating popup");
        Debug.LogInfo($"{GetType().FullName} Can show {canShow}");
        if (canShow) RatingPopup.RequestRatingWindow();
    }
}
