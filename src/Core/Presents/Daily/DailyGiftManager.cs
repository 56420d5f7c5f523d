namespace Framework.Core.Managers;

/// <summary>Gives seven gifts, one on each day that the child comes to play, and brings the camera to them.</summary>
[Manager(isUnique: false)]
public partial class DailyGiftManager : ManagerBase
{
    // Of older versions.
    public const string KEY_GIFT_TIMER = "dailygifttimer";
    public const string KEY_GIFT_INDEX = "dailygiftindex";

    private const int MAX_GIFTS_INDEX = DailyGiftManagerData.DAY_COUNT - 1;
    private const int NO_GIFT_YET = SaveManager.NO_GIFT_YET;
    private const float TWEEN_CAMERA_DURATION = 0.2f; // seconds

    /// <summary>Asked before a gift is collected, unless gifts are offered in all rooms. Who says no takes it over.</summary>
    public Interogation shouldGiveGift = new();

    /// <summary>
    /// Gifts, skins and trucks as a whole. What takes the screen pauses them by <see cref="MakeWayFor"/>; only a gift that is
    /// being unpacked switches this off itself, until <see cref="ResumeDailyGifts"/>.
    /// </summary>
    public bool enableDailyGifts = true;

    public DailyGiftManagerData data = null!;

    /// <summary>The gifts of the family's other apps, which lie in the same rooms.</summary>
    public DailyGiftManagerData[] otherWeeks = [];

    private readonly HashSet<object> _onStage = []; // each has the screen to itself
    private int _giftIndex = NO_GIFT_YET;
    private RoomManager _roomManager = null!;
    private SaveManager _saveManager = null!;
    private bool _isReceivingGift;
    private bool _shouldReceiveGift;
    private bool _shouldCollectGiftLater;
    private bool _isEnabledAsAuthored;
    private DailyGiftMenu? _dailyGiftMenu;

    public event Action? OnWindowShow;
    public event Action? OnCollectTry;
    public event Action? OnCollectLater;
    public event Action? OnCollected;
    public event Action? OnInternalReset;

    public override int Order => ManagerOrder.DAILYGIFT_MANAGER;

    /// <summary>The day, from 0, of the last gift that was collected; −1 before the first.</summary>
    public int GiftIndex => _giftIndex;

    /// <summary>The child has said yes, and the gift is yet to come.</summary>
    public bool ShouldReceiveGift => _shouldReceiveGift;

    /// <summary>Something has the screen to itself. Never in a game without gifts.</summary>
    public bool IsPaused => _isEnabledAsAuthored && !enableDailyGifts;

    /// <summary>The child is in the middle of something, or something covers the room: what comes unasked waits.</summary>
    public bool HasToWait =>
        IsPaused || InputManager.IsRoomCovered || managerRunner.GetManager<InputManager>() is { IsChildBusy: true };

    public bool IsInRoomWithGifts => data.OrNone()?.roomsWithGifts?.Contains(_roomManager.CurrentRoom) == true;

    private bool HasSkinsManager => managerRunner.GetManager<SkinsManager>() is { IsSetUp: true };

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _isEnabledAsAuthored = enableDailyGifts;
        _giftIndex = NO_GIFT_YET;
        _saveManager = runner.GetManager<SaveManager>()!;
        _roomManager = runner.GetManager<RoomManager>()!;
        LoadGiftIndex();
    }

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        if (!enableDailyGifts) return;
        if (FindSetUpFault() is { } fault)
        {
            Debug.LogError(fault, this);
            return;
        }

        _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
        _roomManager.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        runner.OnFocus += ManagerRunner_OnFocus;

        if (runner.GetUIParent() is { } parent) _dailyGiftMenu = parent.AddCentredCopy(data.menuPrefab!);
        else Debug.LogError("Parent GameObject not found for Daily Gift Menu!", this);
        Debug.LogFramework($"##{GetType().Name}: <b>true</b> ({_giftIndex})");
    }

    public override void HandleReloadGame()
    {
        base.HandleReloadGame();
        OnWindowShow = OnCollectTry = OnCollectLater = OnCollected = OnInternalReset = null;
    }

    protected override void WhenDestroyed()
    {
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        managerRunner?.OnFocus -= ManagerRunner_OnFocus;
    }

    /// <summary>From now on something has the screen to itself. Gifts go on once nothing does any more.</summary>
    public void MakeWayFor(object screen)
    {
        _onStage.Add(screen);
        enableDailyGifts = false;
    }

    public void ReturnFrom(object screen)
    {
        if (_onStage.Remove(screen) && _onStage.Count == 0) ResumeDailyGifts();
    }

    /// <summary>Ends a pause with the authored value, not the one found: pauses overlap.</summary>
    public void ResumeDailyGifts() => enableDailyGifts = _isEnabledAsAuthored;

    public void ShowCurrentDayGiftWindow()
    {
        OnWindowShow?.Invoke();
        ShowGiftWindow(_giftIndex);
    }

    public void ShowGiftWindow(int dayIndex) => _dailyGiftMenu.OrNone()?.Show(dayIndex);

    public void TryToCollectGift()
    {
        if (data.triggerInAllRooms)
        {
            if (data.GetDailyGift(_giftIndex + 1) is not { } gift) return;
            _shouldReceiveGift = true;
            Room? room = gift.FindRoom(_roomManager);
            if (room != null && room != _roomManager.CurrentRoom)
                _roomManager.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
            else if (room != null && !HasSkinsManager) Collect(moveCamera: true);
        }
        else if (shouldGiveGift.AllTrue())
        {
            Collect(moveCamera: true);
        }
        OnCollectTry?.Invoke();
        Debug.LogFramework($"Try to collect daily gift in {_roomManager.CurrentRoom}...");
    }

    public void TryToCollectGiftLater()
    {
        _shouldCollectGiftLater = true;
        OnCollectLater?.Invoke();
    }

    public void ResetCollectLaterStatus() => _shouldCollectGiftLater = false;

    /// <summary>Gives the next gift, whose room must be the current one.</summary>
    public void Collect(bool moveCamera)
    {
        _isReceivingGift = true;
        if (data.GetDailyGiftBase(_giftIndex + 1) is not { } gift) return;

        StopCountdown();
        IncreasedDailyGiftIndex();
        if (moveCamera)
        {
            _roomManager.GameCameraController.TweenCamera(gift.Transform.X, 0, sendEvents: true, TWEEN_CAMERA_DURATION)
                .Completed += () => gift.OrNone()?.GiveGift();
        }
        _saveManager.AutoSetDailyGiftTimer();
        OnCollected?.Invoke();
        _shouldCollectGiftLater = false;
        Debug.LogFramework($"Collected daily gift in {_roomManager.CurrentRoom}");
    }

    /// <summary>A gift of no day counts as received.</summary>
    public bool GiftWasReceived(DailyGiftBase gift) => _giftIndex >= data.GetDailyGiftIndex(gift);

    /// <summary>Whether it is another app's gift, and a child has collected it there.</summary>
    internal bool WasGivenElsewhere(DailyGiftBase gift) => Array.Exists(otherWeeks, week =>
        week.GetDailyGiftIndex(gift) is >= 0 and var day && day <= _saveManager.DailyGiftIndexOf(week.bundleId));

    /// <summary>The child has left before the gift came: it is offered anew.</summary>
    internal void GiveUpCollecting()
    {
        _shouldReceiveGift = _shouldCollectGiftLater = false;
        ResumeDailyGifts();
        CheckRoomTriggeringStatus(_roomManager.CurrentRoom);
    }

    private string? FindSetUpFault()
    {
        if (data == null) return "No DailyGiftManagerData found in DailyGiftManager!";
        if (data.roomsWithGifts is not { Length: > 0 })
            return $"{GetType().FullName} : No rooms with Gifts were given. Dailygifts will be impossible to obtain!";
        return data.menuPrefab == null ? "No DailyGiftMenu found in DailyGiftManagerData!" : null;
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        if (!enableDailyGifts) return;
        if (!_shouldReceiveGift) CheckRoomTriggeringStatus(room);
        else if (data.GetDailyGift(_giftIndex + 1)?.IsIn(room) != true) GiveUpCollecting();
        else if (!HasSkinsManager) Collect(moveCamera: true);
    }

    private void RoomManager_OnRoomBeforeSave(Room room) => StopCountdown();

    private void ManagerRunner_OnFocus() => CheckRoomTriggeringStatus(_roomManager.CurrentRoom);
}
