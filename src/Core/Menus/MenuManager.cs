using Framework.UI;

namespace Framework.Core.Managers;

/// <summary>Finds the menus on the canvas, dresses them, and shows those that belong to the room and the moment.</summary>
[Manager(isUnique: false)]
public partial class MenuManager : MenuManagerBase
{
    public const int DAY_NIGHT_BUTTON_INDEX = 11;

    public MenuManagerData menuManagerData = null!;
    public MenuResetButton resetButton = null!; // a template
    public AnimationCurve? defaultAnimationWoble; // of the gift book's arrows

    // Found in the scene. Each that is missing is reported, and the others work without it.
    [NotSaved] public MenuMain? menuMain;
    [NotSaved] public MenuReset? menuReset;
    [NotSaved] public MenuCollectLater? menuCollectLater;
    [NotSaved] public MenuCharacter? menuCharacter;
    [NotSaved] public GiftMenu? menuGift;
    [NotSaved] public EnvironmentManager? environmentManager;
    [NotSaved] public GameObject? bottomRightButtons;

    private RoomManager? _roomManager;
    private SoundManager? _soundManager;
    private PhoneSystemManager? _phoneSystemManager;
    private SaveManager? _saveManager;
    private MainMusic _music = null!;

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _roomManager = runner.GetManager<RoomManager>();
        _saveManager = runner.GetManager<SaveManager>();
        _soundManager = runner.GetManager<SoundManager>();
        environmentManager = runner.GetManager<EnvironmentManager>();
        _phoneSystemManager = runner.GetManager<PhoneSystemManager>();
        _music = new MainMusic(_soundManager);

        menuMain = Scenes.FindComponent<MenuMain>();
        menuReset = Scenes.FindComponent<MenuReset>();
        menuCharacter = Scenes.FindComponent<MenuCharacter>();
        menuCollectLater = Scenes.FindComponent<MenuCollectLater>();
        bottomRightButtons = menuCollectLater?.Transform.Parent?.GameObject;

        environmentManager?.onDaytimeChanging += EnvironmentManager_OnDateTimeChange;
        environmentManager?.OnWeatherChanged += EnvironmentManager_OnWeatherChanged;
        _roomManager?.OnBeforeRoomLoaded += RoomManager_RoomLoading;
        _roomManager?.OnRoomLoaded += RoomManager_RoomLoaded;
        runner.OnFocus += ManagerRunner_OnFocus;
        menuReset?.OnResetEnd += MenuReset_OnResetEnd;
        DressMenus();
    }

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        menuCharacter?.Init(this);
        _roomManager?.GameCameraController.OnCameraTweenStarted += Camera_OnTweenStarted;
        _roomManager?.GameCameraController.OnCameraTweenEnded += ChangeToGamePlay;

        StopMainMusic();
        if (!Platform.Current.IsCalled) runner.StartRoutine(IE_StartMusic());
    }

    protected override void WhenDestroyed()
    {
        environmentManager?.onDaytimeChanging -= EnvironmentManager_OnDateTimeChange;
        environmentManager?.OnWeatherChanged -= EnvironmentManager_OnWeatherChanged;
        _roomManager?.OnBeforeRoomLoaded -= RoomManager_RoomLoading;
        _roomManager?.OnRoomLoaded -= RoomManager_RoomLoaded;
        managerRunner?.OnFocus -= ManagerRunner_OnFocus;
        menuReset?.OnResetEnd -= MenuReset_OnResetEnd;
        _roomManager?.GameCameraController.OnCameraTweenStarted -= Camera_OnTweenStarted;
        _roomManager?.GameCameraController.OnCameraTweenEnded -= ChangeToGamePlay;
    }

    public override void PlayMainMusic(float delay) => _music.Play(delay);

    public override void StopMainMusic() => _music.Stop();

    // The splash has a tune of its own.
    private IEnumerator IE_StartMusic()
    {
        if (_roomManager != null) yield return _roomManager.WaitForSkyAnimation();
        if (_music.TryToGreet()) PlayMainMusic(0);
        else Debug.LogWarning($"{GetType().Name} no game start sound defined!", this);
    }

    private void DressMenus()
    {
        if (menuManagerData == null)
        {
            Debug.LogError("<color=red>No <b>MenuManager</b> Data was given to the Menu Manager!</color>", this);
            return;
        }
        menuManagerData.SetupMainMenu(menuMain, this);
        if (menuMain != null) menuGift = menuManagerData.SetupGiftMenu(menuMain);
        menuMain?.Hide();
        menuManagerData.SetupResetMenu(menuReset, resetButton);
        menuManagerData.SetupCharacterMenu(menuCharacter);
    }

    private void RoomManager_RoomLoading(Room room) => ChangeMenuToPreset(MenuPreset.Disabled);

    private void RoomManager_RoomLoaded(Room room)
    {
        if (room.IsMainMenu) PlayMainMusic(0);
        else _music.FadeOut();

        if (room.RoomType == Room.RoomTypes.Entrance) CheckIfShouldDisplayMenuNotification();
        if (_saveManager?.GetQueuedTaskId() is { Length: > 0 }) DisablePhoneButton();
        ChangeMenuToPreset(room.menuPreset);
    }

    private void ManagerRunner_OnFocus()
    {
        if (_roomManager?.CurrentRoom is { } room) ChangeMenuToPreset(room.menuPreset);
    }

    private void Camera_OnTweenStarted(float target) => ChangeToDisabled();

    private void MenuReset_OnResetEnd() => StopMainMusic();
}
