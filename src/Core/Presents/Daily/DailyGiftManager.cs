namespace Framework.Core.Managers;

/// <summary>Gives the child seven gifts, one on each day on which they play.</summary>
/// <remarks>
/// After a while of play, a window shows today's gift (<see cref="DailyGiftMenu"/>). If the child wants it, they are taken to its room, the
/// camera moves to it, and it appears. If they want it later, a present waits in the corner of the screen (<see cref="MenuCollectLater"/>).
/// The other parts of this class count down to the window, and save which gifts the child has got.
/// <para>
/// In a game with skins, the <see cref="SkinsManager"/> gives all gifts, because it has to unpack those that are skins. It answers no to
/// <see cref="shouldGiveGift"/>, unpacks the gift at <see cref="OnCollectTry"/>, and calls <see cref="Collect"/> in the end. In other
/// games, this manager calls it.
/// </para>
/// </remarks>
[Manager(isUnique: false)]
public partial class DailyGiftManager : ManagerBase
{
    // The preferences in which earlier versions of the game saved what the shared save now holds.
    public const string KEY_GIFT_TIMER = "dailygifttimer";
    public const string KEY_GIFT_INDEX = "dailygiftindex";

    private const int LAST_DAY = DailyGiftManagerData.DAY_COUNT - 1; // of the week, counted from 0
    private const int NO_GIFT_YET = SaveManager.NO_GIFT_YET;
    private const float TWEEN_CAMERA_DURATION = 0.2f; // seconds

    /// <summary>
    /// Asks whether this manager may give a gift that the child wants. A listener that answers no takes the gift over, and has to call
    /// <see cref="Collect"/>. Nobody is asked in games whose window opens in all rooms.
    /// </summary>
    public Interogation shouldGiveGift = new();

    /// <summary>
    /// Whether the child gets any gifts at the moment: daily ones, skins and deliveries by truck. A game without gifts has false here from
    /// the start. To pause gifts, call <see cref="PauseFor"/>. Only the <see cref="SkinsManager"/> sets this itself while it unpacks a
    /// gift, and then calls <see cref="ResumeDailyGifts"/>.
    /// </summary>
    public bool enableDailyGifts = true;

    public DailyGiftManagerData data = null!;

    /// <summary>The gifts of the other games of the family. Their rooms are those of this game too.</summary>
    public DailyGiftManagerData[] otherWeeks = [];

    private readonly HashSet<object> _pauseCauses = [];
    private int _giftIndex = NO_GIFT_YET;
    private RoomManager _roomManager = null!;
    private SaveManager _saveManager = null!;
    private bool _hasGifts; // whether this game gives gifts at all: enableDailyGifts at the start

    // What the child has answered to the window. Both are false before the answer, and again once the child has the gift. Both are true if
    // the child first wanted the gift later, and is now on the way to it.
    private bool _shouldReceiveGift; // the child is on the way to the gift's room; only in games whose window opens in all rooms
    private bool _shouldCollectGiftLater; // the window doesn't open by itself any more

    private bool _isGiftMissing; // the next gift is nowhere to be found, so the window isn't opened any more
    private DailyGiftMenu? _dailyGiftMenu;

    /// <summary>The window with the gifts opens.</summary>
    public event Action? OnWindowShow;

    /// <summary>
    /// The child wants the gift now. If they are in its room and this manager gives the gifts, it has already been noted as given.
    /// </summary>
    public event Action? OnCollectTry;

    /// <summary>The child wants the gift later.</summary>
    public event Action? OnCollectLater;

    public event Action? OnCollected;
    public event Action? OnInternalReset;

    public override int Order => ManagerOrder.DAILYGIFT_MANAGER;

    /// <summary>
    /// The day of the last gift that the child has got, from 0, or -1 before the first gift. The next gift is that of the day after.
    /// </summary>
    public int GiftIndex => _giftIndex;

    private int NextDay => _giftIndex + 1;

    /// <summary>Whether the child wants the gift, and is on the way to its room.</summary>
    public bool ShouldReceiveGift => _shouldReceiveGift;

    /// <summary>Whether gifts are paused. It is always false in a game that has none.</summary>
    public bool IsPaused => _hasGifts && !enableDailyGifts;

    /// <summary>Whether this is a bad moment for any surprise: the child is busy, or something covers the room.</summary>
    public bool HasToWait =>
        IsPaused || InputManager.IsRoomCovered || managerRunner.GetManager<InputManager>() is { IsChildBusy: true };

    public bool IsInRoomWithGifts => data.OrNone()?.roomsWithGifts?.Contains(_roomManager.CurrentRoom) == true;

    /// <summary>Whether the skins manager gives the gifts when the child comes into their room. Otherwise this manager does.</summary>
    private bool HasSkinsManager => managerRunner.GetManager<SkinsManager>() is { IsSetUp: true };

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _hasGifts = enableDailyGifts;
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

        // Nobody who listens now will be there after the reload.
        OnWindowShow = null;
        OnCollectTry = null;
        OnCollectLater = null;
        OnCollected = null;
        OnInternalReset = null;
    }

    protected override void WhenDestroyed()
    {
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        managerRunner?.OnFocus -= ManagerRunner_OnFocus;
    }

    /// <summary>Pauses all gifts while something has the screen to itself, such as an advert or a game of the phone.</summary>
    /// <param name="cause">What has the screen. It must call <see cref="EndPauseFor"/> in the end.</param>
    public void PauseFor(object cause)
    {
        _pauseCauses.Add(cause);
        enableDailyGifts = false;
    }

    /// <summary>Ends one pause. Gifts go on when there is no other.</summary>
    public void EndPauseFor(object cause)
    {
        if (_pauseCauses.Remove(cause) && _pauseCauses.Count == 0) ResumeDailyGifts();
    }

    /// <summary>
    /// Lets gifts go on, if this game has any. This ends all pauses, even if their causes still go on: what was unpacked meanwhile can only
    /// be saved while gifts aren't paused.
    /// </summary>
    public void ResumeDailyGifts() => enableDailyGifts = _hasGifts;

    public void ShowCurrentDayGiftWindow()
    {
        OnWindowShow?.Invoke();
        ShowGiftWindow(_giftIndex);
    }

    /// <inheritdoc cref="DailyGiftMenu.Show"/>
    public void ShowGiftWindow(int dayIndex) => _dailyGiftMenu.OrNone()?.Show(dayIndex);

    /// <summary>The child wants the next gift now. They get it here, or are first taken to its room.</summary>
    public void TryToCollectGift()
    {
        if (data.triggerInAllRooms)
        {
            if (data.GetDailyGift(NextDay) is not { } gift) return;
            _shouldReceiveGift = true;
            CollectInItsRoom(gift);
        }
        else if (shouldGiveGift.AllTrue())
        {
            Collect(moveCamera: true);
        }
        OnCollectTry?.Invoke();
        Debug.LogFramework($"Try to collect daily gift in {_roomManager.CurrentRoom}...");
    }

    /// <summary>The child wants the next gift later.</summary>
    public void TryToCollectGiftLater()
    {
        _shouldCollectGiftLater = true;
        OnCollectLater?.Invoke();
    }

    /// <summary>Lets the window open by itself again, though the child wanted the gift later. The game doesn't call this.</summary>
    public void ResetCollectLaterStatus() => _shouldCollectGiftLater = false;

    /// <summary>Gives the next gift. The child must be in its room.</summary>
    /// <param name="moveCamera">
    /// Whether the camera moves to the gift, which then appears. If not, the gift is only noted as given, and the caller shows it.
    /// </param>
    public void Collect(bool moveCamera)
    {
        if (data.GetDailyGiftBase(NextDay) is not { } gift)
        {
            _isGiftMissing = true;
            return;
        }

        StopCountdown();
        IncreasedDailyGiftIndex();
        if (moveCamera)
        {
            _roomManager.GameCameraController.TweenCamera(gift.Transform.X, 0, sendEvents: true, TWEEN_CAMERA_DURATION)
                .Completed += () => gift.OrNone()?.GiveGift();
        }
        _saveManager.AutoSetDailyGiftTimer(); // saves today as the day of the last gift
        OnCollected?.Invoke();
        _shouldCollectGiftLater = false;
        Debug.LogFramework($"Collected daily gift in {_roomManager.CurrentRoom}");
    }

    /// <summary>
    /// Whether the child has got a gift of this game. This is also true for a gift that is not in the list of the week, as it would stay
    /// hidden for ever otherwise.
    /// </summary>
    public bool GiftWasReceived(DailyGiftBase gift)
    {
        int day = data.GetDailyGiftIndex(gift); // -1 if the gift is not in the list
        return day <= _giftIndex;
    }

    /// <summary>Whether the child has got a gift of another game, in that game.</summary>
    internal bool WasGivenElsewhere(DailyGiftBase gift)
    {
        foreach (DailyGiftManagerData week in otherWeeks)
        {
            int day = week.GetDailyGiftIndex(gift);
            if (day >= 0 && day <= _saveManager.DailyGiftIndexOf(week.bundleId)) return true;
        }
        return false;
    }

    /// <summary>Offers a gift again that the child wanted, because they have gone somewhere else before it was given.</summary>
    internal void GiveUpCollecting()
    {
        _shouldReceiveGift = false;
        _shouldCollectGiftLater = false;
        ResumeDailyGifts();
        StartCountdownIn(_roomManager.CurrentRoom);
    }

    /// <summary>Returns what is missing for daily gifts, or null if nothing is.</summary>
    private string? FindSetUpFault()
    {
        if (data == null) return "No DailyGiftManagerData found in DailyGiftManager!";
        if (data.roomsWithGifts is not { Length: > 0 })
            return $"{GetType().FullName} : No rooms with Gifts were given. Dailygifts will be impossible to obtain!";
        return data.menuPrefab == null ? "No DailyGiftMenu found in DailyGiftManagerData!" : null;
    }

    private bool IsNextGiftIn(Room? room) => data.GetDailyGift(NextDay)?.IsIn(room) == true;

    private void CollectInItsRoom(Gift gift)
    {
        Room? room = gift.FindRoom(_roomManager);
        if (room == null) return;
        if (room != _roomManager.CurrentRoom) _roomManager.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
        else if (!HasSkinsManager) Collect(moveCamera: true);
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        if (!enableDailyGifts) return;
        if (!_shouldReceiveGift) StartCountdownIn(room);
        else if (!IsNextGiftIn(room)) GiveUpCollecting();
        else if (!HasSkinsManager) Collect(moveCamera: true);
    }

    private void RoomManager_OnRoomBeforeSave(Room room) => StopCountdown();

    private void ManagerRunner_OnFocus() => StartCountdownIn(_roomManager.CurrentRoom);
}
