using System.Globalization;
using Framework.Extensions;
using Framework.UI;

namespace Framework.Core;

/// <summary>
/// Reports to the analytics service what the child uses: rooms, buttons of the round menu, favourite people, and mini games. It listens to
/// the managers of the game for this.
/// </summary>
public class AnalyticsManager : BaseManager<AnalyticsManager>
{
    // Names of an event and of its parameter.
    private const string SCREEN_VIEW = "screen_view";
    private const string ROOM_NAME = "room_name";

    // Objects have these before their names. Reports leave them out.
    private const string MENU_BUTTON_PREFIX = "Menu Button ";
    private const string PERSON_PREFIX = "CH_";

    private ManagerRunner? _managerRunner;
    private MenuManager? _menuManager;
    private MenuMain? _menu;
    private RoomManager? _roomManager;
    private MiniGameBase? _miniGame; // the one in the present room; null if there is none

    public enum EventTypes { FavoriteCharacter, CharacterRemovedFromMenu, Menu, Reset, Play, MiniGameStart, MiniGameStop }

    private static bool IsReady => ServicesManager.IsAnalyticsReady;

    protected override void Start() => StartRoutine(IE_WaitForRunner());

    protected override void WhenDestroyed()
    {
        if (_managerRunner is null) return;
        _menuManager?.menuReset?.OnResetEnd -= HandleResetEnd;
        _menuManager?.menuCharacter?.OnCharacterRemoved -= HandleCharacterRemovedFromMenu;
        _menuManager?.menuCharacter?.OnFavouriteSet -= HandleFavoriteCharacterSet;
        _menu?.OnMenuOpen -= HandleMainMenu_Open;
        foreach (ContextMenuBase button in GetMenuButtons()) button.OnTap -= HandleMenuButton_OnTap;
        _roomManager?.OnRoomLoaded -= HandleRoomLoaded;
        StopListeningToMiniGame();
    }

    public override void Initialize()
    {
        base.Initialize();
        IsInitialized = true;
    }

    /// <summary>Reports an event. Spaces in its name become underscores.</summary>
    public void LogEvent(string name) => Send(RemoveWhitespaces(name));

    public void LogEvent(EventTypes type, string name) => Send($"{type}_{RemoveWhitespaces(name)}");

    public void LogEvent(EventTypes type, params ReadOnlySpan<AnalyticsParameter> parameters)
    {
        if (!IsReady) return;
        Debug.Log($"{Tag}Logging event {type} with parameters:");
        ServicesManager.SendEvent($"{type}", parameters);
    }

    /// <summary>Reports that a room was entered.</summary>
    public void LogScreen(string name)
    {
        if (!IsReady) return;
        Debug.Log($"{Tag}Logging screen: {name}");
        ServicesManager.SendEvent(SCREEN_VIEW, new AnalyticsParameter(ROOM_NAME, RemoveWhitespaces(name)));
    }

    public static string RemoveWhitespaces(string text) => text.Replace(' ', '_');

    /// <summary>
    /// Begins to listen to the managers. If the service isn't ready by now, nothing is reported until the game starts again.
    /// </summary>
    public void StartLoggingEvents()
    {
        Debug.Log($"{GetType().Name} StartLoggingEvents");
        if (!IsReady) return;
        _menuManager = _managerRunner!.GetManager<MenuManager>();
        _menuManager?.menuReset?.OnResetEnd += HandleResetEnd;
        _menuManager?.menuCharacter?.OnCharacterRemoved += HandleCharacterRemovedFromMenu;
        _menuManager?.menuCharacter?.OnFavouriteSet += HandleFavoriteCharacterSet;
        if (_menuManager?.menuMain is { ContextMenuInitialized: true } menu)
        {
            _menu = menu;
            menu.OnMenuOpen += HandleMainMenu_Open;
            foreach (ContextMenuBase button in GetMenuButtons()) button.OnTap += HandleMenuButton_OnTap;
        }
        _roomManager = _managerRunner.GetManager<RoomManager>();
        _roomManager?.OnRoomLoaded += HandleRoomLoaded;
    }

    private IEnumerator IE_WaitForRunner()
    {
        _managerRunner = ManagerRunner.FindManagerRunner();
        while (_managerRunner is null)
        {
            yield return null;
            _managerRunner = ManagerRunner.FindManagerRunner();
        }
        StartLoggingEvents();
    }

    /// <summary>Returns the buttons of the round menu that are there now.</summary>
    private IEnumerable<ContextMenuBase> GetMenuButtons()
    {
        if (_menu is not { ContextMenuModulesInitialized: true } menu || menu == null) yield break;
        for (int i = 0; i < menu.ModulesCount; i++)
        {
            if (menu.GetModuleAt(i).interactionBase is { } button && button != null) yield return button;
        }
    }

    private void Send(string name)
    {
        if (!IsReady) return;
        Debug.Log($"{Tag}Logging event: {name}");
        ServicesManager.SendEvent(name);
    }

    private void HandleResetEnd() => LogEvent($"{EventTypes.Reset}");

    private void HandleMainMenu_Open() => LogEvent(EventTypes.Menu, "Open");

    private void HandleMenuButton_OnTap(ContextMenuBase button, int index) =>
        LogEvent(EventTypes.Menu, button.GameObject.Name.Replace(MENU_BUTTON_PREFIX, ""));

    private void HandleCharacterRemovedFromMenu(CharacterController character)
    {
        string name = NameOf(character);
        if (IsReady) Debug.Log($"{Tag}Logging event: {EventTypes.CharacterRemovedFromMenu}_{name}");
        LogEvent(EventTypes.CharacterRemovedFromMenu, new AnalyticsParameter("character", name));
    }

    private void HandleFavoriteCharacterSet(MenuCharacterElement element)
    {
        string name = NameOf(element.character);
        if (IsReady) Debug.Log($"{Tag}Logging event: {EventTypes.FavoriteCharacter}_{name} favorite {element.favourite}");
        LogEvent(
            EventTypes.FavoriteCharacter,
            new AnalyticsParameter("character", name), new AnalyticsParameter("favorite", $"{element.favourite}"));
    }

    private void HandleRoomLoaded(Room room)
    {
        LogScreen(room.Name);
        StopListeningToMiniGame();
        _miniGame = Scenes.FindComponent<MiniGameBase>();
        if (_miniGame is null) return;
        Debug.Log($"{Tag}Mini game found with name: {_miniGame.GameName}");
        _miniGame.OnGameStart += MiniGame_OnGameStart;
    }

    private void MiniGame_OnGameStart(string gameName)
    {
        LogEvent(
            EventTypes.MiniGameStart,
            new AnalyticsParameter("name", gameName),
            new AnalyticsParameter("time", Time.LocalNow.ToString("t", CultureInfo.CurrentCulture)));
        _miniGame!.OnGameStop -= MiniGame_onGameStop; // a game may start again without having stopped
        _miniGame.OnGameStop += MiniGame_onGameStop;
    }

    private void MiniGame_onGameStop(int score, int highScore)
    {
        _miniGame!.OnGameStop -= MiniGame_onGameStop;
        LogEvent(
            EventTypes.MiniGameStop,
            new AnalyticsParameter("name", _miniGame.GameName), new AnalyticsParameter("score", score),
            new AnalyticsParameter("high_score", highScore),
            new AnalyticsParameter("time", Time.LocalNow.ToString("MM/dd/yyyy", CultureInfo.InvariantCulture)));
    }

    private void StopListeningToMiniGame()
    {
        _miniGame?.OnGameStart -= MiniGame_OnGameStart;
        _miniGame?.OnGameStop -= MiniGame_onGameStop;
        _miniGame = null;
    }

    private static string NameOf(CharacterController character) => RemoveWhitespaces(character.GameObject.Name.Replace(PERSON_PREFIX, ""));
}
