namespace Framework.Core.Managers;

/// <summary>
/// Runs the skins, which are other looks for furniture. With a button, the child shows an icon beside each piece of furniture that can
/// change its look. A tap on the icon opens a chooser, the <see cref="SkinController"/>. New skins arrive in boxes, as gifts or by a truck.
/// </summary>
/// <remarks>
/// In the names of methods, "skin buttons" are the icons beside the furniture. The "skins button" or "menu button" is the one on the screen
/// that shows and hides them, and the "notification" is the badge on it.
/// </remarks>
[Manager(isUnique: false)]
public partial class SkinsManager : ManagerBase
{
    private const float SLIDE_SECONDS = 0.6f;

    public SkinsManagerData data = null!;
    public AppInfo? appInfoData;

    // Templates of the chooser and of the boxes.
    public SkinController skinController = null!;
    public DailyGiftUnbox? dailyGiftUnbox;
    public DailyGiftUnbox? truckSkinUnbox;
    public DailyGiftUnbox? boughtSkinsUnbox;
    [NotSaved] public Button? menuSkinsButton;

    private RoomManager? _roomManager;
    private DailyGiftManager? _dailyGiftManager;
    private SaveManager? _saveManager;
    private SkinController? _chooser; // null while it is closed
    private Skin? _furniture; // for which the chooser was opened last
    private bool _isShowingSkinIcons; // the icons beside the furniture

    public event Action<SkinTag>? OnSkinSelected;

    /// <summary>The chooser opens.</summary>
    public event Action? OnControllerEnabled;

    /// <summary>The chooser closes. This is also raised if it wasn't open.</summary>
    public event Action? OnControllerDisabled;

    public override int Order => ManagerOrder.SKINS_MANAGER;

    /// <summary>Whether this game has skins. They need daily gifts and a list of skins.</summary>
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
        LoadNewSkins();
        MoveTruckGiftsToSave();
        _isShowingSkinIcons = SkinsNotificationsHandler.IsShowingSkinIcons;
        SkinsNotificationsHandler.SetupMenuButtonState(_isShowingSkinIcons);
        SkinUnboxAnimationHandler = new SkinsUnboxAnimationHandler(this, _saveManager, _roomManager);
    }

    /// <summary>Forgets all listeners, which belong to the scenes that go away now.</summary>
    public override void HandleReloadGame()
    {
        base.HandleReloadGame();
        OnSkinSelected = null;
        OnControllerEnabled = null;
        OnControllerDisabled = null;
    }

    protected override void WhenDestroyed()
    {
        _dailyGiftManager?.shouldGiveGift -= GiftManager_ShouldGiveGift;
        _dailyGiftManager?.OnCollectTry -= GiftManager_OnCollectTry;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        _roomManager?.OnBeforeRoomLoaded -= RoomManager_OnBeforeRoomLoaded;
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        _roomManager?.OnRoomLoaded -= RoomLoaded_Unboxing; // if a gift is on its way
    }

    /// <summary>Whether any furniture in a room has received a skin, so that the child has a choice there.</summary>
    public bool RoomHasSkins(Room room) => IsSetUp && _saveManager!.ReceivedSkinsInRoom(room.Name);

    public void ToggleSkinButtons() => SetOnSceneSkinButtonsState(!_isShowingSkinIcons);

    /// <summary>
    /// Shows or hides the icon beside each piece of furniture that has a choice of skins. From now on, no skin counts as new.
    /// </summary>
    public void SetOnSceneSkinButtonsState(bool active)
    {
        if (SkinsNotificationsHandler is not { } notifications) return;
        HideController();
        notifications.SetActiveSkinButtons(active, out bool isAnyIconShown);
        ForgetNewSkins();

        bool isDone = !active || isAnyIconShown; // where no furniture has a choice, the icons still count as hidden
        if (isDone)
        {
            _isShowingSkinIcons = active;
            notifications.SaveSkinButtonState(active);
        }
        notifications.SetupMenuButtonState(_isShowingSkinIcons);
    }

    public void ActivateAndAnimateNewSkinNotification() => SkinsNotificationsHandler?.ActivateAndAnimateNewSkinNotification();

    /// <summary>Opens the chooser for a piece of furniture.</summary>
    /// <param name="position">Where in the room the chooser appears.</param>
    /// <param name="skinTags">The skins to choose from.</param>
    public void ShowController(Skin furniture, Vector2 position, SkinTag[] skinTags)
    {
        HideController();
        _furniture = furniture;
        var icons = new OrderedDictionary<SkinTag, Sprite?>();
        foreach (SkinTag tag in skinTags) icons.TryAdd(tag, data.GetIcon(tag));

        _chooser = Clone(skinController, position.WithZ(0), Quaternion.Identity);
        _chooser.SetItemSkins(icons, furniture.CurrentIndex);
        _chooser.OnSkinSelected += SkinController_OnSkinSelected;
        OnControllerEnabled?.Invoke();
    }

    /// <summary>Returns whether the chooser is open for a piece of furniture.</summary>
    public bool IsChoosingFor(Skin furniture) => _chooser != null && _furniture == furniture;

    /// <summary>Closes the chooser, if it is open.</summary>
    public void HideController()
    {
        if (_chooser != null)
        {
            _chooser.OnSkinSelected -= SkinController_OnSkinSelected;
            DestroyNow(_chooser.GameObject);
            _chooser = null;
        }
        OnControllerDisabled?.Invoke();
    }

    /// <summary>Makes the button that shows and hides the icons beside the furniture.</summary>
    private void SetupSkinsMenuButton()
    {
        SkinsNotificationsHandler notifications = SkinsNotificationsHandler!;
        menuSkinsButton = notifications.GetSkinsNotificationSetupButton(data.GetSkinsNotificationButtonInfo());
        if (menuSkinsButton == null) return;
        menuSkinsButton.Clicked.AddListener(() =>
        {
            bool showsIcons = notifications.HasNewSkin || !_isShowingSkinIcons; // a new skin is always shown
            SetOnSceneSkinButtonsState(showsIcons);
            notifications.DeactivateNewSkinNotification();
            if (_isShowingSkinIcons) SlideToAnIcon();
        });
    }

    /// <summary>Slides the view to the nearest icon if none can be seen. Otherwise, the button would seem to do nothing.</summary>
    private void SlideToAnIcon()
    {
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        List<float> iconXs = [];
        foreach (Skin furniture in Skin.AllInCurrentRoom())
        {
            if (furniture.skinReceivedIcon.OrNone() is { GameObject.IsActiveInHierarchy: true } icon) iconXs.Add(icon.Transform.X);
        }
        if (iconXs.Count == 0 || iconXs.Exists(x => x > view.Min.X && x < view.Max.X)) return;
        float nearest = iconXs.MinBy(x => MathF.Abs(x - view.Center.X));
        _roomManager!.GameCameraController.TweenCamera(nearest, sendEvents: false, SLIDE_SECONDS);
    }

    private void SkinController_OnSkinSelected(SkinTag skinTag)
    {
        _furniture.OrNone()?.Show(skinTag);
        HideController();
        OnSkinSelected?.Invoke(skinTag);
    }

    private void RoomManager_OnRoomBeforeSave(Room room) => HideController();

    private void RoomManager_OnBeforeRoomLoaded(Room room)
    {
        SkinsNotificationsHandler!.DeactivateSkinsButton(); // now, because on the way to the main menu no loading screen covers the button
        LoadSavedSkins(); // the child may have chosen other skins in another app
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        if (room.RoomType == Room.RoomTypes.Entrance) return; // the button was hidden before the room was loaded
        SkinsNotificationsHandler!.ActivateSkinsButton();
        SetOnSceneSkinButtonsState(false); // this also gives the furniture its missing gifts, so that the room may have skins only now
        if (!RoomHasSkins(room)) SkinsNotificationsHandler.DeactivateSkinsButton();
    }
}
