using Framework.Extensions;

namespace Framework.UI;

/// <summary>The round menu in the corner: people by kind, the ways out, the gift book, hour, weather and phone.</summary>
public partial class MenuMain : BaseMenuItem
{
    public const int CHARACTER_BUTTONS_COUNT = 8;

    private const int BACK_BUTTON_INDEX = 8;

    public ContextMenuUIButton? mainMenuButton;
    public ContextMenuUIButton? entranceButton;
    public ContextMenuUIButton? goToMainMenuButton;
    public ContextMenuUIButton? dayNightButton;
    public ContextMenuUIButton? weatherButton;
    public ContextMenuUIButton? favouritesButton;
    public ContextMenuUIButton? stickerBookButton;
    public ContextMenuUIButton? phoneSystemButton;

    private ContextMenu _contextMenu = null!;
    private RoomManager? _roomManager;
    private MenuManager _menuManager = null!;
    private EnvironmentManager? _environmentManager;
    private PhoneSystemManager? _phoneSystemManager;

    public event Action? OnMenuOpen;
    public event Action? OnMenuClose;

    public bool IsOpen => ContextMenuInitialized && _contextMenu.isOpen;

    public bool ContextMenuInitialized => _contextMenu != null;

    public bool ContextMenuModulesInitialized => _contextMenu?.modules is not null;

    public int ModulesCount => _contextMenu.modules.Length;

    public void Init(MenuManager menuManager)
    {
        _contextMenu = GetRequiredComponent<ContextMenu>();
        _contextMenu.OnMenuOpen += ContextMenu_onMenuOpen;
        _contextMenu.OnMenuClose += ContextMenu_onMenuClose;

        _menuManager = menuManager;
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomLoaded += RoomLoaded;
        _environmentManager = ManagerRunner.Find<EnvironmentManager>();
        _phoneSystemManager = ManagerRunner.Find<PhoneSystemManager>();

        bool hasWeather = _environmentManager is { enableWeather: true };
        ToggleMenuItem(weatherButton, hasWeather, hasWeather);
        SetupCharacterButtons(menuManager.menuCharacter);
        AddOptionButtonsEvents();
    }

    protected override void WhenDisabled() => StopPointing();

    protected override void WhenDestroyed()
    {
        _contextMenu?.OnMenuOpen -= ContextMenu_onMenuOpen;
        _contextMenu?.OnMenuClose -= ContextMenu_onMenuClose;
        _roomManager?.OnRoomLoaded -= RoomLoaded;
        RemoveOptionButtonsEvents();
    }

    public void Open() => _contextMenu?.Open();

    public void Close(float duration, bool force, bool silent) => _contextMenu?.Close(duration, force, silent);

    public override void Enable() => _contextMenu?.IsEnabled = true;

    public override void Disable()
    {
        Close(0, force: true, silent: false);
        _contextMenu?.IsEnabled = false;
    }

    public void ToggleAutoCloseMenu(bool enable) => _contextMenu?.ToggleAutoClose(enable);

    public void ResetAutoClose() => _contextMenu?.ResetAutoClose();

    public void ToggleMenuItem(ContextMenuBase? button, bool enable, bool active) =>
        _contextMenu.ChangeButtonState(GetModuleIndex(button), enable, active);

    /// <summary>−1 for a button that is not in the menu.</summary>
    public int GetModuleIndex(ContextMenuBase? button) =>
        button == null ? -1 : Array.FindIndex(_contextMenu.modules, module => module.interactionBase == button);

    public ContextMenuModule GetModuleAt(int index) => _contextMenu.modules[index];

    private void RoomLoaded(Room room)
    {
        bool leadsSomewhere = room.RoomType != Room.RoomTypes.Entrance;
        _contextMenu.ChangeButtonState(BACK_BUTTON_INDEX, leadsSomewhere, leadsSomewhere);
    }

    private void ContextMenu_onMenuOpen() => OnMenuOpen?.Invoke();

    private void ContextMenu_onMenuClose() => OnMenuClose?.Invoke();
}
