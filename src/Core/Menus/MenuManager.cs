using Framework.UI;

namespace Framework.Core.Managers;

/// <summary>
/// Gives the menus of the screen their pictures and sounds, shows those that belong to the current room, and plays the main menu's music.
/// </summary>
[Manager(isUnique: false)]
public partial class MenuManager : MenuManagerBase
{
    /// <summary>
    /// The index of the button for day and night in the round menu. It must fit <see cref="MenuManagerData.SetupMainMenu"/>.
    /// </summary>
    public const int DAY_NIGHT_BUTTON_INDEX = 11;

    public MenuManagerData menuManagerData = null!;
    public MenuResetButton resetButton = null!; // a template
    public AnimationCurve? defaultAnimationWoble; // how the arrows of the sticker book swell and settle

    // Found in the main scene. The game also runs without one of them, but reports it.
    [NotSaved] public MenuMain? menuMain; // the round menu
    [NotSaved] public MenuReset? menuReset; // the button that resets the world
    [NotSaved] public MenuCollectLater? menuCollectLater; // the present that waits in the corner
    [NotSaved] public MenuCharacter? menuCharacter; // the people strip
    [NotSaved] public GiftMenu? menuGift; // the sticker book
    [NotSaved] public EnvironmentManager? environmentManager;
    [NotSaved] public GameObject? bottomRightButtons; // the parent of the present that waits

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
        SetUpMenus();
    }

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        menuCharacter?.Init(this);

        // While the camera glides by itself, the child sees no menus.
        _roomManager?.GameCameraController.OnCameraTweenStarted += Camera_OnTweenStarted;
        _roomManager?.GameCameraController.OnCameraTweenEnded += ChangeToGamePlay;

        StopMainMusic();
        bool skipsMainMenu = Platform.Current.WasOpenedByOtherApp; // another game of the family has opened this one, right in a room
        if (!skipsMainMenu) runner.StartRoutine(IE_StartMusic());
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

    /// <summary>Plays the jingle and the main menu's music as soon as the splash screen is over, which has a tune of its own.</summary>
    private IEnumerator IE_StartMusic()
    {
        if (_roomManager != null) yield return _roomManager.WaitForSkyAnimation();
        if (_music.TryToPlayJingle()) PlayMainMusic(delay: 0);
        else Debug.LogWarning($"{GetType().Name} no game start sound defined!", this);
    }

    private void SetUpMenus()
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
        if (room.IsMainMenu) PlayMainMusic(delay: 0); // does nothing if the music is playing already
        else _music.FadeOut();

        bool isStreet = room.RoomType == Room.RoomTypes.Entrance;
        if (isStreet) CheckIfShouldDisplayMenuNotification();
        bool waitsForVehicle = _saveManager?.GetQueuedTaskId() is { Length: > 0 }; // the phone has called one into the street
        if (waitsForVehicle) DisablePhoneButton(); // PhoneSystemManager enables it again
        ChangeMenuToPreset(room.menuPreset);
    }

    private void ManagerRunner_OnFocus()
    {
        if (_roomManager?.CurrentRoom is { } room) ChangeMenuToPreset(room.menuPreset);
    }

    private void Camera_OnTweenStarted(float target) => ChangeToDisabled();

    private void MenuReset_OnResetEnd() => StopMainMusic();
}
