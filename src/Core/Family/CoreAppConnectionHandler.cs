using Framework.UI;
using CoreAppInformation = Framework.Core.CoreAppInformationSaver.CoreAppInformation;

namespace Framework.Core;

/// <summary>
/// Connects a game of the family to the files of the core app. That is the family's main game, and its files contain the world in which all
/// games play. Without a connection, a game has a world of its own. Each time that the game comes back to the front, this class checks
/// whether the core app has appeared or disappeared. If it has, the game starts again with the other world.
/// </summary>
/// <remarks>
/// There are two questions, each with an enum. <see cref="ConnectionState"/> says how the last attempt to connect has ended.
/// <see cref="CurrentStatus"/> compares the files that the game uses with those that it could use.
/// </remarks>
public sealed class CoreAppConnectionHandler
{
    /// <summary>The id of the core app in the list of games (<see cref="GamesData"/>), which knows the page to install it from.</summary>
    public const int STORE_LINK_ID = 3001;

    // The keys of the popups' texts.
    private const string BATTERY_KEY = "popup_battery_optimization_lumaret";
    private const string SHARING_KEY = "popup_game_sharing_lumaret";

    /// <summary>
    /// Whether the game has come to the front, but must still wait: for a new connection, or until a popup is closed. Until then, managers
    /// aren't updated, and don't hear that the game is in front again.
    /// </summary>
    public static bool waitForCoreAppPopup;

    private static CoreAppConnectionHandler? _instance;
    private static CoreAppInformation _shownPopups = new(); // which popups were shown, also in earlier runs of the game

    private FileInterfaceConnection? _connection;

    private CoreAppConnectionHandler()
    {
        Game.Current!.FocusChanged += Game_FocusChanged;
        TryToConnect();
    }

    /// <summary>
    /// An attempt to connect has ended, or the connection was lost or found again. The argument says whether the game is connected now.
    /// </summary>
    public static event Action<bool>? StateChanged;

    /// <summary>The player has closed a popup of <see cref="TryToShowPopup"/>.</summary>
    public static event Action? PopUpDisappeared;

    /// <summary><see cref="waitForCoreAppPopup"/> has become false, and the game goes on.</summary>
    public static event Action? OnFocusUnlocked;

    public enum ConnectionState { Connecting, Connected, Disconnected, FailedToConnect }

    /// <summary>Compares the files that the game has used so far with those that it could use now.</summary>
    public enum CurrentStatus
    {
        Default, // no files are in use yet
        WasAndIsConnected,
        WasConnectedButNotAnymore,
        WasNotConnectedButMaybeWillBeNow, // the core app is installed now, but may not answer
        WasNotConnectedAndWillNotBeNow, // the core app isn't installed
    }

    public static ConnectionState State { get; private set; }

    /// <summary>The identifier by which the device knows the core app.</summary>
    public static string CoreAppIdentifier =>
        GameInformations.Instance?.CoreApplicationIdentifier ?? GameInformations.DEFAULT_CORE_APP;

    /// <summary>
    /// Whether this game needs a connection to reach the family's world. The core app itself doesn't, nor does a game on a device where all
    /// games may open the same files.
    /// </summary>
    public static bool IsLinkNeeded =>
        Platform.Current.Kind == PlatformKind.Android && Platform.Current.AppIdentifier != CoreAppIdentifier;

    private static bool IsCoreAppInstalled => Platform.Current.IsAppInstalled(CoreAppIdentifier) == true;

    /// <summary>Connects to the core app, and waits until that has succeeded or failed. <see cref="StateChanged"/> tells which.</summary>
    public static void Initialize()
    {
        if (_instance is null) _instance = new CoreAppConnectionHandler();
        else _instance.TryToConnect();
        waitForCoreAppPopup = false;
    }

    /// <summary>Makes the game use the core app's files from now on.</summary>
    public static void SetConnected(AndroidCoreAppFileInterface files)
    {
        AppFileInterface.FileInterface = files;
        Debug.Log("Connected and FilteInterface set");
        State = ConnectionState.Connected;

        // If the connection is lost later on, the popups may come again.
        _shownPopups.installCoreAppPopupShowed = false;
        _shownPopups.batteryPopupShowed = false;
        SaveShownPopups();
    }

    /// <summary>Finds out whether the game still has the right files.</summary>
    public static CurrentStatus GetCurrentStatus() => AppFileInterface.FileInterface switch
    {
        AndroidCoreAppFileInterface files =>
            CanBeReached(files) ? CurrentStatus.WasAndIsConnected : CurrentStatus.WasConnectedButNotAnymore,
        SimpleFileInterface =>
            IsCoreAppInstalled ? CurrentStatus.WasNotConnectedButMaybeWillBeNow : CurrentStatus.WasNotConnectedAndWillNotBeNow,
        _ => CurrentStatus.Default,
    };

    /// <summary>
    /// If the game isn't connected, tells the player why not: the device keeps the core app from running, or the core app isn't installed.
    /// Each of these two popups is shown only once. If the first one was shown already, the second one comes even though the core app is
    /// installed.
    /// </summary>
    /// <param name="force">Whether to show a popup even if it was shown before.</param>
    /// <returns>Whether a popup is shown. <see cref="PopUpDisappeared"/> tells when it is closed.</returns>
    public static bool TryToShowPopup(bool force)
    {
        if (GetCurrentStatus() == CurrentStatus.WasAndIsConnected) return false;
        bool mayShowBattery = force || !_shownPopups.batteryPopupShowed;
        bool mayShowInstall = force || !_shownPopups.installCoreAppPopupShowed;
        if (IsCoreAppInstalled && mayShowBattery)
        {
            Debug.Log("The core app is installed, but does not answer.");
            UIScreenManager.Instance?.ShowSmallCoreAppPopup(BATTERY_KEY, PopupCleared);
            _shownPopups.batteryPopupShowed = true;
        }
        else if (mayShowInstall)
        {
            UIScreenManager.Instance?.ShowBigCoreAppPopup(redirectToStore: true, SHARING_KEY, onCancel: PopupCleared, onStore: OpenStore);
            _shownPopups.installCoreAppPopupShowed = true;
        }
        else
        {
            return false;
        }
        SaveShownPopups();
        return true;
    }

    /// <summary>Is called when the player has closed a popup.</summary>
    public static void PopupCleared()
    {
        PopUpDisappeared?.Invoke();
        UnlockEvents();
    }

    /// <summary>Lets the game go on after it has come to the front.</summary>
    public static void UnlockEvents()
    {
        waitForCoreAppPopup = false;
        OnFocusUnlocked?.Invoke();
    }

    /// <summary>Removes all listeners of <see cref="OnFocusUnlocked"/>.</summary>
    public static void ClearUnlockedEvent() => OnFocusUnlocked = null;

    /// <summary>Starts the whole game again, because it has another world now. If it hasn't read any world yet, it just goes on.</summary>
    public static void ReloadGame()
    {
        Debug.Log("Reload everything");
        if (ManagerRunner.FindManagerRunner() is { } runner) runner.ReloadGame();
        else UnlockEvents();
    }

    /// <summary>Opens the page from which the core app can be installed, after a question that only a grown-up can answer.</summary>
    public static void OpenStore() => GamesData.Instance?.ShowParentalControl(STORE_LINK_ID);

    // If the disk is full, the game must go on all the same. At worst, a popup is shown twice.
    private static void SaveShownPopups() => Guarded.Call(() => CoreAppInformationSaver.Save(_shownPopups));

    private static bool CanBeReached(AndroidCoreAppFileInterface files)
    {
        try
        {
            files.DirectoryExists(files.RootPath); // throws if the connection is lost; the answer doesn't matter
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    private static void ChangeState(ConnectionState state)
    {
        State = state;
        StateChanged?.Invoke(state == ConnectionState.Connected);
    }

    /// <summary>Is called once, with the result of an attempt to connect after the game has come to the front.</summary>
    private static void ReloadIfConnected(bool isConnected)
    {
        StateChanged -= ReloadIfConnected;
        if (isConnected) ReloadGame();
        else UnlockEvents();
    }

    [WhenGameEnds]
    private static void Reset()
    {
        _instance?._connection?.Dispose();
        _instance = null;
        _shownPopups = new();
        State = ConnectionState.Connecting;
        waitForCoreAppPopup = false;
        OnFocusUnlocked = null;
        PopUpDisappeared = null;
        StateChanged = null;
    }

    /// <summary>Tries to connect, and waits for the result. <see cref="StateChanged"/> is raised before this returns.</summary>
    private void TryToConnect()
    {
        _shownPopups = CoreAppInformationSaver.Load();
        _connection?.Dispose(); // or the old connection might replace the files while the game already uses others
        bool isConnected = FileInterfaceConnection.TryCreate(CoreAppIdentifier, out _connection);
        if (!isConnected || _connection!.FileInterface is not { } files)
        {
            ChangeState(ConnectionState.FailedToConnect);
            return;
        }

        SetConnected(files);
        StateChanged?.Invoke(true);

        // These events are raised on the main thread. The files must not be replaced by another thread while the game saves.
        _connection.OnConnected += Connection_OnConnected;
        _connection.OnDisconnected += Connection_OnLost;
        _connection.OnNullBinding += Connection_OnLost;
        _connection.OnDied += Connection_OnLost;
    }

    private static void Connection_OnConnected(AndroidCoreAppFileInterface? files)
    {
        if (files is null) return; // the connection was lost again before this was called
        SetConnected(files);
        StateChanged?.Invoke(true);
    }

    private static void Connection_OnLost() => ChangeState(ConnectionState.Disconnected);

    private void Game_FocusChanged(bool hasFocus)
    {
        if (!hasFocus) return;

        // The connection may have been lost and found again while the game was in the background. The events of that are waiting in this
        // queue, and must be raised before the status is asked for.
        Guarded.Call(ActionQueueRunner.RunQueued);

        switch (GetCurrentStatus())
        {
            case CurrentStatus.WasAndIsConnected:
                UnlockEvents();
                break;
            case CurrentStatus.WasConnectedButNotAnymore:
                waitForCoreAppPopup = true;
                UseOwnFiles();
                ReloadGame();
                break;
            case CurrentStatus.WasNotConnectedButMaybeWillBeNow:
                waitForCoreAppPopup = true;
                StateChanged += ReloadIfConnected; // is called by TryToConnect
                TryToConnect();
                break;
            case CurrentStatus.WasNotConnectedAndWillNotBeNow:
                // An open popup lets the game go on when it is closed.
                bool isPopupOpen = UIScreenManager.Instance is { BigPopupCoreApp.IsHidden: false };
                if (!isPopupOpen && _shownPopups.installCoreAppPopupShowed) UnlockEvents();
                break;
        }
    }

    /// <summary>Makes the game use the world of its own from now on.</summary>
    private void UseOwnFiles()
    {
        _connection?.Dispose();
        string folder = FrameworkDirectories.GetSharingPathInternal(GameInformations.Instance?.AppGroup ?? "");
        AppFileInterface.FileInterface = new SimpleFileInterface(folder);
    }
}
