using Framework.UI;

namespace Framework.Core;

/// <summary>
/// Connects a game of the family to the files of the core app. That is the family's main game, and its files contain the world in which all
/// games play. Without a connection, a game has a world of its own. Each time that the game comes back to the front, this class checks
/// whether the core app has appeared or disappeared. If it has, the game starts again with the other world.
/// </summary>
/// <remarks>
/// There are two questions, each with an enum. <see cref="ConnectionState"/> says how the last attempt to connect has ended.
/// <see cref="CurrentStatus"/> compares the files that the game uses with those that it could use. Which files the game uses shows by the
/// type of <see cref="AppFileInterface.FileInterface"/>: <see cref="AndroidCoreAppFileInterface"/> stands for those of the core app, and
/// <see cref="SimpleFileInterface"/> for the game's own ones.
/// </remarks>
public sealed partial class CoreAppConnectionHandler
{
    /// <summary>
    /// Whether the game has come to the front, but must still wait for a new connection, or for the new start after its world has changed.
    /// Until then, managers aren't updated, and don't hear that the game is in front again. Only <see cref="Game_FocusChanged"/> sets this
    /// to true. <see cref="UnlockEvents"/> sets it to false, and so does a new start of the game.
    /// </summary>
    public static bool waitForCoreAppPopup;

    private static CoreAppConnectionHandler? _instance;

    private FileInterfaceConnection? _connection;

    private CoreAppConnectionHandler() => Game.Current!.FocusChanged += Game_FocusChanged;

    /// <summary>
    /// An attempt to connect has ended, or the connection was lost or found again. The argument says whether the game is connected now.
    /// </summary>
    public static event Action<bool>? StateChanged;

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
        _instance ??= new CoreAppConnectionHandler();
        _instance.TryToConnect();
        waitForCoreAppPopup = false;
    }

    /// <summary>Makes the game use the core app's files from now on. This doesn't raise <see cref="StateChanged"/>.</summary>
    public static void SetConnected(AndroidCoreAppFileInterface files)
    {
        AppFileInterface.FileInterface = files;
        Debug.Log("Connected and FilteInterface set");
        State = ConnectionState.Connected;
        AllowPopupsAgain();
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

    private static void SetConnectedAndTell(AndroidCoreAppFileInterface files)
    {
        SetConnected(files);
        StateChanged?.Invoke(true);
    }

    private static void ChangeState(ConnectionState state)
    {
        State = state;
        StateChanged?.Invoke(state == ConnectionState.Connected);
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
    /// <returns>Whether the game uses the files of the core app now.</returns>
    private bool TryToConnect()
    {
        _shownPopups = CoreAppInformationSaver.Load();
        _connection?.Dispose(); // or the old connection might replace the files while the game already uses others
        bool hasConnected = FileInterfaceConnection.TryCreate(CoreAppIdentifier, out _connection);
        AndroidCoreAppFileInterface? files = hasConnected ? _connection!.FileInterface : null; // also null if it was lost again at once
        if (files is null)
        {
            ChangeState(ConnectionState.FailedToConnect);
            return false;
        }

        SetConnectedAndTell(files);

        // These events are raised on the main thread. The files must not be replaced by another thread while the game saves.
        _connection!.OnConnected += Connection_OnConnected;
        _connection.OnDisconnected += Connection_OnLost;
        _connection.OnNullBinding += Connection_OnLost;
        _connection.OnDied += Connection_OnLost;
        return true;
    }

    private static void Connection_OnConnected(AndroidCoreAppFileInterface? files)
    {
        if (files is not null) SetConnectedAndTell(files); // null if the connection was lost again before this was called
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
                if (TryToConnect()) ReloadGame();
                else UnlockEvents();
                break;
            case CurrentStatus.WasNotConnectedAndWillNotBeNow:
                // A popup lets the game go on when it is closed: one that is open now, or one that the main menu has still to show.
                bool isPopupOpen = UIScreenManager.Instance is { BigPopupCoreApp.IsHidden: false };
                bool isPopupToCome = !_shownPopups.installCoreAppPopupShowed;
                if (!isPopupOpen && !isPopupToCome) UnlockEvents();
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
