namespace Framework.Core.Managers;

/// <summary>Runs the skins: their button, their chooser, and the boxes in which they arrive.</summary>
[Manager(isUnique: false)]
public partial class SkinsManager : ManagerBase
{
    private const float SLIDES_FOR = 0.6f; // seconds

    public SkinsManagerData data = null!;
    public SkinController skinController = null!; // templates, as are the three boxes
    public AppInfo? appInfoData;
    public DailyGiftUnbox? dailyGiftUnbox;
    public DailyGiftUnbox? truckSkinUnbox;
    public DailyGiftUnbox? boughtSkinsUnbox;
    [NotSaved] public Button? menuSkinsButton;

    private RoomManager? _roomManager;
    private DailyGiftManager? _dailyGiftManager;
    private SaveManager? _saveManager;
    private SkinController? _currentSkinControllerInstance;
    private Skin? _skinItem;
    private bool _isShowingSkinIcons;

    public event Action<SkinTag>? OnSkinSelected;

    /// <summary>The second is also raised when no chooser was open.</summary>
    public event Action? OnControllerEnabled;
    public event Action? OnControllerDisabled;

    public override int Order => ManagerOrder.SKINS_MANAGER;

    /// <summary>Never in a game without daily gifts or without a catalogue.</summary>
    public bool IsSetUp => SkinsNotificationsHandler is not null;

    public AppManager? AppManager { get; private set; }

    public SkinsUnboxAnimationHandler? SkinUnboxAnimationHandler { get; private set; }

    public SkinsNotificationsHandler? SkinsNotificationsHandler { get; private set; }

    public DailyGiftSkinUnboxAnimationHandler DailyGiftSkinUnboxAnimationHandler => field ??= new(dailyGiftUnbox);

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        if (!runner.FillManager(ref _dailyGiftManager) || !_dailyGiftManager.enableDailyGifts) return;
        if (data == null)
        {
            Debug.LogError("Please assign a SkinsManagerData to the SkinsManager", this);
            return;
        }

        _roomManager = runner.GetManager<RoomManager>()!;
        _saveManager = runner.GetManager<SaveManager>()!;
        AppManager = runner.GetManager<AppManager>();
        _dailyGiftManager.shouldGiveGift += GiftManager_ShouldGiveGift;
        _dailyGiftManager.OnCollectTry += GiftManager_OnCollectTry;
        _roomManager.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        _roomManager.OnBeforeRoomLoaded += RoomManager_OnBeforeRoomLoaded;
        _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;

        SkinsNotificationsHandler = new SkinsNotificationsHandler(_roomManager, _dailyGiftManager);
        SetupSkinsMenuButton();
        LoadSavedSkins();
        LoadRecentSkins();
        _isShowingSkinIcons = SkinsNotificationsHandler.IsShowingSkinIcons;
        SkinsNotificationsHandler.SetupMenuButtonState(_isShowingSkinIcons);
        MovePrefsToJson();
        SkinUnboxAnimationHandler = new SkinsUnboxAnimationHandler(this, _saveManager, _roomManager);
    }

    public override void HandleReloadGame()
    {
        base.HandleReloadGame();
        OnSkinSelected = null;
        OnControllerEnabled = OnControllerDisabled = null;
    }

    protected override void WhenDestroyed()
    {
        _dailyGiftManager?.shouldGiveGift -= GiftManager_ShouldGiveGift;
        _dailyGiftManager?.OnCollectTry -= GiftManager_OnCollectTry;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        _roomManager?.OnBeforeRoomLoaded -= RoomManager_OnBeforeRoomLoaded;
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        _roomManager?.OnRoomLoaded -= RoomLoaded_Unboxing;
    }

    /// <summary>Whether something there was ever given a second look, and so a choice.</summary>
    public bool RoomHasSkins(Room room) => IsSetUp && _saveManager!.ReceivedSkinsInRoom(room.Name);

    public void ToggleSkinButtons() => SetOnSceneSkinButtonsState(!_isShowingSkinIcons);

    /// <summary>Shows or hides the icons beside all that has a choice of looks. Either way, no skin is new any more.</summary>
    public void SetOnSceneSkinButtonsState(bool active)
    {
        if (SkinsNotificationsHandler is not { } notifications) return;
        HideController();
        notifications.SetActiveSkinButtons(active, out bool atLeastOneActive);
        _lastReceivedSkinTags.Clear();
        notifications.ResetNewSkins();
        if (!active || atLeastOneActive)
        {
            _isShowingSkinIcons = active;
            notifications.SaveSkinButtonState(active);
        }
        notifications.SetupMenuButtonState(_isShowingSkinIcons);
    }

    public void ActivateAndAnimateNewSkinNotification() => SkinsNotificationsHandler?.ActivateAndAnimateNewSkinNotification();

    public void ShowController(Skin skinItem, Vector2 position, SkinTag[] skinTags)
    {
        HideController();
        _skinItem = skinItem;
        var looks = new OrderedDictionary<SkinTag, Sprite?>();
        foreach (SkinTag tag in skinTags) looks.TryAdd(tag, data.GetIcon(tag));

        _currentSkinControllerInstance = Clone(skinController, position.WithZ(0), Quaternion.Identity);
        _currentSkinControllerInstance.SetItemSkins(looks, skinItem.CurrentIndex);
        _currentSkinControllerInstance.OnSkinSelected += SkinController_OnSkinSelected;
        OnControllerEnabled?.Invoke();
    }

    public bool IsChoosingFor(Skin skinItem) => _currentSkinControllerInstance != null && _skinItem == skinItem;

    public void HideController()
    {
        _currentSkinControllerInstance?.OnSkinSelected -= SkinController_OnSkinSelected;
        DestroyNow(GameObject.Of(_currentSkinControllerInstance));
        _currentSkinControllerInstance = null;
        OnControllerDisabled?.Invoke();
    }

    private void SetupSkinsMenuButton()
    {
        SkinsNotificationsHandler notifications = SkinsNotificationsHandler!;
        menuSkinsButton = notifications.GetSkinsNotificationSetupButton(data.GetSkinsNotificationButtonInfo());
        if (menuSkinsButton == null) return;
        notifications.SetSkinsButtonNotificationImage(menuSkinsButton.Transform.GetChild(0).GetRequiredComponent<Image>());
        menuSkinsButton.Clicked.AddListener(() =>
        {
            SetOnSceneSkinButtonsState(notifications.HasNewSkin || !_isShowingSkinIcons);
            notifications.DeactivateNewSkinNotification();
            if (_isShowingSkinIcons) SlideToAnIcon();
        });
    }

    // Far from all of them, the button would seem to do nothing.
    private void SlideToAnIcon()
    {
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        float[] icons = [.. Skin.AllInCurrentRoom().Select(wearer => wearer.skinReceivedIcon.OrNone())
            .Where(icon => icon is { GameObject.IsActiveInHierarchy: true }).Select(icon => icon!.Transform.X)];
        if (icons.Length == 0 || icons.Any(x => x > view.Min.X && x < view.Max.X)) return;
        float nearest = icons.MinBy(x => MathF.Abs(x - view.Center.X));
        _roomManager!.GameCameraController.TweenCamera(nearest, sendEvents: false, SLIDES_FOR);
    }

    private void SkinController_OnSkinSelected(SkinTag skinTag)
    {
        _skinItem.OrNone()?.Show(skinTag);
        HideController();
        OnSkinSelected?.Invoke(skinTag);
    }

    private void RoomManager_OnRoomBeforeSave(Room room) => HideController();

    private void RoomManager_OnBeforeRoomLoaded(Room room)
    {
        SkinsNotificationsHandler!.DeactivateSkinsButton(); // on the way to the main menu, nothing covers it
        LoadSavedSkins(); // the child may have chosen others in another app
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        if (room.RoomType == Room.RoomTypes.Entrance) return; // the button has left with the last room
        SkinsNotificationsHandler!.ActivateSkinsButton();
        SetOnSceneSkinButtonsState(false); // its things get the gifts that they have missed, and with them a choice
        if (!RoomHasSkins(room)) SkinsNotificationsHandler.DeactivateSkinsButton();
    }
}
