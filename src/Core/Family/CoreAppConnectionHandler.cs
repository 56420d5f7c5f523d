using Framework.UI;
using CoreAppInformation = Framework.Core.CoreAppInformationSaver.CoreAppInformation;

namespace Framework.Core;

/// <summary>
/// Has every app of the family but the core app play in that one's world: it links to its files at the start, looks after
/// the link whenever the game comes back, and starts the game anew on other files if it was lost or found.
/// </summary>
public sealed class CoreAppConnectionHandler
{
    /// <summary>The core app's entry in the catalogue that leads to its page.</summary>
    public const int STORE_LINK_ID = 3001;

    private const string BATTERY_KEY = "popup_battery_optimization_lumaret";
    private const string SHARING_KEY = "popup_game_sharing_lumaret";

    /// <summary>A focus change is being dealt with: the managers rest, and the game does not regain focus yet.</summary>
    public static bool waitForCoreAppPopup;

    private static CoreAppConnectionHandler? _instance;
    private static CoreAppInformation coreAppInformation = new();

    private FileInterfaceConnection? _connection;

    private CoreAppConnectionHandler()
    {
        Game.Current!.FocusChanged += Game_FocusChanged;
        TryToConnect();
    }

    /// <summary>Whether the core app's files are in use, each time that this is settled or changes.</summary>
    public static event Action<bool>? StateChanged;

    /// <summary>A popup that asks for the core app was closed.</summary>
    public static event Action? PopUpDisappeared;

    /// <summary>The focus change is dealt with.</summary>
    public static event Action? OnFocusUnlocked;

    public enum ConnectionState { Connecting, Connected, Disconnected, FailedToConnect }

    public enum CurrentStatus
    {
        Default,
        WasAndIsConnected,
        WasConnectedButNotAnymore,
        WasNotConnectedButMaybeWillBeNow,
        WasNotConnectedAndWillNotBeNow,
    }

    public static ConnectionState State { get; private set; }

    public static string CoreAppIdentifier =>
        GameInformations.Instance?.CoreApplicationIdentifier ?? GameInformations.DEFAULT_CORE_APP;

    /// <summary>This is another app on a device where the core app's files are reached through a link.</summary>
    public static bool IsLinkNeeded =>
        Platform.Current.Kind == PlatformKind.Android && Platform.Current.AppIdentifier != CoreAppIdentifier;

    private static bool IsCoreAppInstalled => Platform.Current.IsAppInstalled(CoreAppIdentifier) == true;

    /// <summary>Links to the core app's files. This waits for the answer, which <see cref="StateChanged"/> gives.</summary>
    public static void Initialize()
    {
        if (_instance is null) _instance = new CoreAppConnectionHandler();
        else _instance.TryToConnect();
        waitForCoreAppPopup = false;
    }

    /// <summary>Has the game save into the core app's files from now on.</summary>
    public static void SetConnected(AndroidCoreAppFileInterface files)
    {
        AppFileInterface.FileInterface = files;
        Debug.Log("Connected and FilteInterface set");
        State = ConnectionState.Connected;
        coreAppInformation.installCoreAppPopupShowed = false;
        coreAppInformation.batteryPopupShowed = false;
        SaveInformation();
    }

    /// <summary>What became of the files that the game was using.</summary>
    public static CurrentStatus GetCurrentStatus()
    {
        switch (AppFileInterface.FileInterface)
        {
            case AndroidCoreAppFileInterface files:
                try
                {
                    files.DirectoryExists(files.RootPath); // only whether it can be asked counts
                    return CurrentStatus.WasAndIsConnected;
                }
                catch (Exception)
                {
                    return CurrentStatus.WasConnectedButNotAnymore;
                }
            case SimpleFileInterface:
                return IsCoreAppInstalled
                    ? CurrentStatus.WasNotConnectedButMaybeWillBeNow
                    : CurrentStatus.WasNotConnectedAndWillNotBeNow;
            default:
                return CurrentStatus.Default;
        }
    }

    /// <summary>Tells the player what keeps the apps from sharing their world, once for each reason unless forced.</summary>
    /// <returns>Whether a popup was shown, for which the caller should wait.</returns>
    public static bool TryToShowPopup(bool force)
    {
        if (GetCurrentStatus() == CurrentStatus.WasAndIsConnected) return false;
        if (IsCoreAppInstalled && (!coreAppInformation.batteryPopupShowed || force))
        {
            Debug.Log("The core app is installed, but does not answer.");
            UIScreenManager.Instance?.ShowSmallCoreAppPopup(BATTERY_KEY, PopupCleared);
            coreAppInformation.batteryPopupShowed = true;
        }
        else if (!coreAppInformation.installCoreAppPopupShowed || force)
        {
            UIScreenManager.Instance?.ShowBigCoreAppPopup(true, SHARING_KEY, PopupCleared, OpenStore);
            coreAppInformation.installCoreAppPopupShowed = true;
        }
        else
        {
            return false;
        }
        SaveInformation();
        return true;
    }

    /// <summary>The player has closed the popup.</summary>
    public static void PopupCleared()
    {
        PopUpDisappeared?.Invoke();
        UnlockEvents();
    }

    public static void UnlockEvents()
    {
        waitForCoreAppPopup = false;
        OnFocusUnlocked?.Invoke();
    }

    public static void ClearUnlockedEvent() => OnFocusUnlocked = null;

    /// <summary>Starts the whole game over, for its world is another one now. One that has yet to read any just goes on.</summary>
    public static void ReloadGame()
    {
        Debug.Log("Reload everything");
        if (ManagerRunner.FindManagerRunner() is { } runner) runner.ReloadGame();
        else UnlockEvents();
    }

    /// <summary>Leads a grown-up to the page from which the core app is installed.</summary>
    public static void OpenStore() => GamesData.Instance?.ShowParentalControl(STORE_LINK_ID);

    // The game goes on if the disk refuses: a popup may come once more.
    private static void SaveInformation() => Guarded.Call(() => CoreAppInformationSaver.Save(coreAppInformation));

    private static void Report(ConnectionState state)
    {
        State = state;
        StateChanged?.Invoke(state == ConnectionState.Connected);
    }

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
        coreAppInformation = new();
        State = ConnectionState.Connecting;
        waitForCoreAppPopup = false;
        OnFocusUnlocked = null;
        PopUpDisappeared = null;
        StateChanged = null;
    }

    private void TryToConnect()
    {
        coreAppInformation = CoreAppInformationSaver.Load();
        _connection?.Dispose(); // or it would bring its files back under a game that has moved on
        if (!FileInterfaceConnection.TryCreate(CoreAppIdentifier, out _connection) || _connection!.FileInterface is not { } files)
        {
            Report(ConnectionState.FailedToConnect);
            return;
        }

        SetConnected(files);
        StateChanged?.Invoke(true);

        // Never on the link's own thread: in the middle of a save, the files must not change.
        _connection.OnConnected += found =>
        {
            if (found is null) return; // lost again
            SetConnected(found);
            StateChanged?.Invoke(true);
        };
        _connection.OnDisconnected += Lost;
        _connection.OnNullBinding += Lost;
        _connection.OnDied += Lost;

        static void Lost() => Report(ConnectionState.Disconnected);
    }

    private void Game_FocusChanged(bool hasFocus)
    {
        if (!hasFocus) return;
        Guarded.Call(ActionQueueRunner.RunQueued); // a link that was lost and found in the background is no loss
        switch (GetCurrentStatus())
        {
            case CurrentStatus.WasAndIsConnected:
                UnlockEvents();
                break;
            case CurrentStatus.WasConnectedButNotAnymore:
                waitForCoreAppPopup = true;
                _connection?.Dispose();
                AppFileInterface.FileInterface =
                    new SimpleFileInterface(FrameworkDirectories.GetSharingPathInternal(GameInformations.Instance?.AppGroup ?? ""));
                ReloadGame();
                break;
            case CurrentStatus.WasNotConnectedButMaybeWillBeNow:
                waitForCoreAppPopup = true;
                StateChanged += ReloadIfConnected;
                TryToConnect();
                break;
            case CurrentStatus.WasNotConnectedAndWillNotBeNow:
                bool isAsking = UIScreenManager.Instance is { BigPopupCoreApp.IsHidden: false };
                if (!isAsking && coreAppInformation.installCoreAppPopupShowed) UnlockEvents();
                break;
        }
    }
}
