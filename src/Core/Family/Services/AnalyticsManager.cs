using System.Globalization;
using Framework.Extensions;
using Framework.UI;

namespace Framework.Core;

/// <summary>
/// Reports to the analytics service what the child uses: rooms, buttons of the round menu, favourite people, and mini games. It listens to
/// the managers of the game for this.
/// </summary>
/// <remarks>
/// When the game starts again, the main scene creates another one, which listens to the new managers. The first one remains the
/// <see cref="BaseManager{T}.Instance"/>, but its managers are gone.
/// </remarks>
public class AnalyticsManager : BaseManager<AnalyticsManager>
{
    // The name of an event, and names of parameters.
    private const string SCREEN_VIEW = "screen_view";
    private const string ROOM_NAME = "room_name";
    private const string PERSON = "character";
    private const string IS_FAVORITE = "favorite";
    private const string GAME_NAME = "name";
    private const string SCORE = "score";
    private const string HIGH_SCORE = "high_score";
    private const string TIME = "time"; // the time of day when a game starts, and the date when it stops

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
        StopListeningToManagers();
        StopListeningToMiniGame();
    }

    /// <summary>Nothing calls this, so the log lines of this service begin without its name.</summary>
    public override void Initialize()
    {
        base.Initialize();
        IsInitialized = true;
    }

    /// <summary>Reports an event. Spaces in its name become underscores.</summary>
    public void LogEvent(string name) => Send(RemoveWhitespaces(name));

    /// <summary>Reports an event whose name consists of its type and another name.</summary>
    public void LogEvent(EventTypes type, string name) => Send($"{type}_{RemoveWhitespaces(name)}");

    /// <summary>Reports an event that has the name of its type.</summary>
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

    /// <summary>Replaces the spaces of a text by underscores. All names in reports are written like that.</summary>
    public static string RemoveWhitespaces(string text) => text.Replace(' ', '_');

    /// <summary>
    /// Begins to listen to the managers. If the service isn't ready by now, nothing is reported until the game starts again.
    /// </summary>
    public void StartLoggingEvents()
    {
        Debug.Log($"{GetType().Name} StartLoggingEvents");
        if (!IsReady) return;
        ListenToManagers();
    }

    private void ListenToManagers()
    {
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

    private void StopListeningToManagers()
    {
        _menuManager?.menuReset?.OnResetEnd -= HandleResetEnd;
        _menuManager?.menuCharacter?.OnCharacterRemoved -= HandleCharacterRemovedFromMenu;
        _menuManager?.menuCharacter?.OnFavouriteSet -= HandleFavoriteCharacterSet;
        _menu?.OnMenuOpen -= HandleMainMenu_Open;
        foreach (ContextMenuBase button in GetMenuButtons()) button.OnTap -= HandleMenuButton_OnTap;
        _roomManager?.OnRoomLoaded -= HandleRoomLoaded;
    }

    /// <summary>Waits until the game has its managers, and then listens to them.</summary>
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

    /// <summary>
    /// Returns the buttons of the round menu. When the game ends, some of them may be destroyed already, and are left out.
    /// </summary>
    private IEnumerable<ContextMenuBase> GetMenuButtons()
    {
        if (_menu.OrNone() is not { ContextMenuModulesInitialized: true } menu) yield break;
        for (int i = 0; i < menu.ModulesCount; i++)
        {
            if (menu.GetModuleAt(i).interactionBase.OrNone() is { } button) yield return button;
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
        LogEvent(EventTypes.CharacterRemovedFromMenu, new AnalyticsParameter(PERSON, name));
    }

    private void HandleFavoriteCharacterSet(MenuCharacterElement element)
    {
        string name = NameOf(element.character);
        if (IsReady) Debug.Log($"{Tag}Logging event: {EventTypes.FavoriteCharacter}_{name} favorite {element.favourite}");
        LogEvent(
            EventTypes.FavoriteCharacter,
            new AnalyticsParameter(PERSON, name), new AnalyticsParameter(IS_FAVORITE, $"{element.favourite}"));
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
            new AnalyticsParameter(GAME_NAME, gameName),
            new AnalyticsParameter(TIME, Time.LocalNow.ToString("t", CultureInfo.CurrentCulture)));
        _miniGame!.OnGameStop -= MiniGame_onGameStop; // a game may start again without having stopped
        _miniGame.OnGameStop += MiniGame_onGameStop;
    }

    private void MiniGame_onGameStop(int score, int highScore)
    {
        _miniGame!.OnGameStop -= MiniGame_onGameStop;
        LogEvent(
            EventTypes.MiniGameStop,
            new AnalyticsParameter(GAME_NAME, _miniGame.GameName), new AnalyticsParameter(SCORE, score),
            new AnalyticsParameter(HIGH_SCORE, highScore),
            new AnalyticsParameter(TIME, Time.LocalNow.ToString("MM/dd/yyyy", CultureInfo.InvariantCulture)));
    }

    private void StopListeningToMiniGame()
    {
        _miniGame?.OnGameStart -= MiniGame_OnGameStart;
        _miniGame?.OnGameStop -= MiniGame_onGameStop;
        _miniGame = null;
    }

    private static string NameOf(CharacterController character) => RemoveWhitespaces(character.GameObject.Name.Replace(PERSON_PREFIX, ""));
}
