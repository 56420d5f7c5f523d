namespace Framework.Extensions.Freemium;

/// <summary>
/// Shows a full-screen advert in every fifth room that the child enters. If a gift or a parcel waits in that room, no advert is shown
/// before the tenth one.
/// </summary>
[Saved]
public class InterstitialAdHandler : AdHandler
{
    private const int ROOMS_BETWEEN_ADVERTS = 5;

    private RoomManager? _roomManager;
    private DailyGiftManager? _dailyGiftManager;
    private int _roomsSinceAdvert; // how many rooms the child has entered since the last advert

    public bool IsInterstitialAdReady => FreemiumAds.IsInterstitialReady;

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

    public void HandleRoomLoadCount() => _roomsSinceAdvert++;

    /// <summary>Shows an advert if this is the fifth room since the last one, or the tenth, and if no gift or parcel waits here.</summary>
    public void TryShowInterstitialAd() => TryShowAsync().Forget();

    /// <summary>Shows an advert, and waits until it has left the screen. No gift appears in the meantime.</summary>
    /// <returns>Whether an advert was shown.</returns>
    public async Task<bool> WatchInterstitialAd()
    {
        if (!IsInterstitialAdReady) return false;
        _dailyGiftManager?.PauseFor(this);
        try
        {
            return await FreemiumAds.WatchInterstitialAd();
        }
        finally
        {
            _dailyGiftManager.OrNone()?.EndPauseFor(this);
        }
    }

    private async Task TryShowAsync()
    {
        bool isAdvertDue = _roomsSinceAdvert > 0 && _roomsSinceAdvert % ROOMS_BETWEEN_ADVERTS == 0;
        if (!isAdvertDue) return;
        bool isSureOfNoGift = _dailyGiftManager is { ShouldReceiveGift: false };
        if (!isSureOfNoGift || IsParcelBeingUnpacked || !CanShow) return;

        Log.Information($"{GetType().Name} Showing interstitial. Room load counter: {_roomsSinceAdvert}");
        await WatchInterstitialAd();
        _roomsSinceAdvert = 0; // also if the advert has failed
    }
}
