namespace Framework.Extensions.Freemium;

/// <summary>Offers a full-screen advert in every fifth room that is entered, but never where a gift waits.</summary>
[Saved]
public class InterstitialAdHandler : AdHandler
{
    private const int ROOMS_BETWEEN = 5;

    private RoomManager? _roomManager;
    private DailyGiftManager? _dailyGiftManager;
    private int _roomLoadCounter; // since the last attempt

    public bool IsInterstitialAdReady => Platform.Current.IsInEditor || FreemiumAds.IsInterstitialReady;

    private static bool IsParcelBeingUnpacked =>
        ManagerRunner.Find<SkinsManager>() is { SkinUnboxAnimationHandler.HasDelivery: true };

    protected override void Start()
    {
        _roomManager = ManagerRunner.Find<RoomManager>();
        _dailyGiftManager = ManagerRunner.Find<DailyGiftManager>();
        _roomManager?.OnRoomLoaded += HandleOnRoomLoaded;
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomLoaded -= HandleOnRoomLoaded;

    public void HandleOnRoomLoaded(Room room)
    {
        if (room.RoomType == Room.RoomTypes.MainMenu) return;
        HandleRoomLoadCount();
        TryShowInterstitialAd();
    }

    public void HandleRoomLoadCount() => _roomLoadCounter++;

    public void TryShowInterstitialAd() => TryShowAsync().Forget();

    /// <summary>No gift comes meanwhile.</summary>
    public async Task<bool> WatchInterstitialAd()
    {
        if (!IsInterstitialAdReady) return false;
        _dailyGiftManager?.MakeWayFor(this);
        try
        {
            return await FreemiumAds.WatchInterstitialAd();
        }
        finally
        {
            _dailyGiftManager.OrNone()?.ReturnFrom(this);
        }
    }

    private async Task TryShowAsync()
    {
        if (_roomLoadCounter == 0 || _roomLoadCounter % ROOMS_BETWEEN != 0) return;
        if (_dailyGiftManager is not { ShouldReceiveGift: false } || IsParcelBeingUnpacked || !CanShow) return;
        Log.Information($"{GetType().Name} Showing interstitial. Room load counter: {_roomLoadCounter}");
        await WatchInterstitialAd();
        _roomLoadCounter = 0;
    }
}
