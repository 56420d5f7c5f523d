using Framework.Extensions;

namespace Framework.UI;

/// <summary>
/// The round menu in the corner of the screen. A tap on its button unfolds the others: one for each kind of people, which opens the people
/// strip (<see cref="MenuCharacter"/>), and those for the street, the main menu, the sticker book, the hour, the weather and the phone.
/// </summary>
public partial class MenuMain : BaseMenuItem
{
    /// <summary>
    /// So many buttons open the people strip. They come first in the menu, and the index of each is also that of its category in the strip.
    /// </summary>
    public const int CHARACTER_BUTTONS_COUNT = 8;

    public ContextMenuUIButton? mainMenuButton; // unfolds and folds the menu
    public ContextMenuUIButton? entranceButton; // leads into the street
    public ContextMenuUIButton? goToMainMenuButton;
    public ContextMenuUIButton? dayNightButton;
    public ContextMenuUIButton? weatherButton;
    public ContextMenuUIButton? favouritesButton;
    public ContextMenuUIButton? stickerBookButton;
    public ContextMenuUIButton? phoneSystemButton;

    private ContextMenu? _contextMenu; // moves the buttons; null before Init, and for good if the game has no pictures for its menus
    private RoomManager? _roomManager;
    private MenuManager _menuManager = null!;
    private EnvironmentManager? _environmentManager;
    private PhoneSystemManager? _phoneSystemManager;

    public event Action? OnMenuOpen;
    public event Action? OnMenuClose;

    /// <summary>Whether the buttons are unfolded.</summary>
    public bool IsOpen => _contextMenu != null && _contextMenu.isOpen;

    /// <summary>Whether <see cref="Init"/> was called. Before that, the menu has no buttons.</summary>
    public bool ContextMenuInitialized => _contextMenu != null;

    /// <summary>Whether the menu has a list of its buttons.</summary>
    public bool ContextMenuModulesInitialized => _contextMenu?.modules is not null;

    /// <summary>How many buttons unfold.</summary>
    public int ModulesCount => _contextMenu!.modules.Length;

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

        SetShown(weatherButton, _environmentManager is { enableWeather: true });
        SetUpCategoryButtons(menuManager.menuCharacter);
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

    /// <summary>Unfolds the buttons, or folds them if they are unfolded.</summary>
    public void Open() => _contextMenu?.Open();

    /// <inheritdoc cref="ContextMenu.Close()"/>
    public void Close() => _contextMenu?.Close();

    /// <inheritdoc cref="ContextMenu.Close(float, bool, bool)"/>
    public void Close(float duration, bool force, bool silent) => _contextMenu?.Close(duration, force, silent);

    public override void Enable() => _contextMenu?.IsEnabled = true;

    public override void Disable()
    {
        Close(duration: 0, force: true, silent: false);
        _contextMenu?.IsEnabled = false;
    }

    /// <summary>Sets whether the menu folds by itself when nobody has used it for a while.</summary>
    public void ToggleAutoCloseMenu(bool enable) => _contextMenu?.ToggleAutoClose(enable);

    /// <summary>Keeps the menu open for as long as if it had just been unfolded.</summary>
    public void ResetAutoClose() => _contextMenu?.ResetAutoClose();

    /// <inheritdoc cref="ContextMenu.ChangeButtonState"/>
    public void ToggleMenuItem(ContextMenuBase? button, bool enable, bool active) =>
        _contextMenu!.ChangeButtonState(GetModuleIndex(button), enable, active);

    /// <returns>The button's place in the menu, or -1 if it isn't one of those that unfold.</returns>
    public int GetModuleIndex(ContextMenuBase? button) =>
        button == null ? -1 : Array.FindIndex(_contextMenu!.modules, module => module.interactionBase == button);

    public ContextMenuModule GetModuleAt(int index) => _contextMenu!.modules[index];

    private void SetShown(ContextMenuBase? button, bool isShown) => ToggleMenuItem(button, enable: isShown, active: isShown);

    private void RoomLoaded(Room room)
    {
        bool isInStreet = room.RoomType == Room.RoomTypes.Entrance;
        SetShown(entranceButton, !isInStreet);
    }

    private void ContextMenu_onMenuOpen() => OnMenuOpen?.Invoke();

    private void ContextMenu_onMenuClose() => OnMenuClose?.Invoke();
}
