using Framework.UI;

namespace Framework.Core.Managers;

/// <summary>
/// Runs the tasks that the child starts with the toy phone. A task is a vehicle that drives into the street, or a small game on the phone.
/// One task runs at a time.
/// </summary>
/// <remarks>
/// A task goes through these stages:
/// <list type="bullet">
/// <item>The queued task was chosen outside the street, and starts when the child comes there. There is one at most.</item>
/// <item>The running task is <see cref="CurrentlyStartedTask"/>. There is one at most.</item>
/// <item>Sent vehicles are on their way from one game of the family to another. They are listed in the shared save file, a JSON file, which
/// is why some names call them "json tasks". The other game lets them drive in.</item>
/// </list>
/// </remarks>
[Manager(isUnique: false)]
public partial class PhoneSystemManager : ManagerBase
{
    // A preference that has the game's identifier as its name and this as its value marks the game as started before.
    private const string STARTED = "started";

    public PhoneUI? phoneUI;
    public PhoneSystemManagerData? data;
    public bool showMainMenuPhoneNotification; // whether the main menu's phone has a badge when the game is started for the first time
    public bool showFrameworkLogs = true;

    private MenuManagerBase? _menuManagerBase;
    private RoomManager? _roomManager;
    private SaveManager? _saveManager;
    private DailyGiftManager? _dailyGiftManager;
    private AppManager? _appManager;

    public override int Order => ManagerOrder.PHONE_SYSTEM_MANAGER;

    /// <summary>The phone has started a vehicle.</summary>
    public event Action<ShareableVehicleTask>? OnVehicleTaskStarted;

    /// <summary>A vehicle that was in the street already has become the running task.</summary>
    public event Action<ShareableVehicleTask>? OnVehicleTaskBecameActive;

    /// <summary>A vehicle has left the street.</summary>
    public event Action? OnVehicleTaskEnded;

    public PhoneUI? PhoneUI => phoneUI;

    // Found at the first use, because the phone's screens ask for tasks before HandleStart.
    private SaveManager Saves => _saveManager ??= ManagerRunner.Find<SaveManager>()!;

    private static string OwnBundleId => Platform.Current.AppIdentifier;

    private bool IsInStreet => _roomManager?.CurrentRoom?.RoomType == Room.RoomTypes.Entrance;

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        if (runner.FillManager(ref _roomManager))
        {
            _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
            _roomManager.OnBeforeReset += RoomManager_OnBeforeReset;
        }
        PrepareFirstRun();
        if (runner.FillManager(ref _dailyGiftManager)) _dailyGiftManager.OnWindowShow += HidePhoneUI;
        runner.FillManager(ref _menuManagerBase);
        runner.FillManager(ref _appManager);
        HidePhoneUI();
    }

    public override void HandleReloadGame()
    {
        base.HandleReloadGame();
        OnVehicleTaskStarted = null;
        OnVehicleTaskBecameActive = null;
        OnVehicleTaskEnded = null;
    }

    protected override void WhenDestroyed()
    {
        _dailyGiftManager?.OnWindowShow -= HidePhoneUI;
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        _roomManager?.OnBeforeReset -= RoomManager_OnBeforeReset;
    }

    public void ShowPhoneUI() => phoneUI.OrNone()?.Show();

    public void HidePhoneUI() => phoneUI.OrNone()?.Hide();

    /// <summary>Lets the child open the phone with the round menu's button.</summary>
    public void EnablePhoneButton() => _menuManagerBase?.EnablePhoneButton();

    public void DisablePhoneButton() => _menuManagerBase?.DisablePhoneButton();

    /// <summary>
    /// Forgets the running task, and lets the child use the phone. Outside the street, a phone that is off stays off while a task is
    /// queued. In the street, the queued task is about to start, which switches the phone off again.
    /// </summary>
    internal void FreePhone()
    {
        EndActiveTask();
        bool isTaskQueued = Saves.GetQueuedTaskId() != "";
        if (IsInStreet || !isTaskQueued) EnablePhoneButton();
    }

    internal void Log(string line)
    {
        if (showFrameworkLogs) Debug.LogFramework(line);
    }

    /// <summary>Sets what the first start of this game begins with. Later starts change nothing.</summary>
    private void PrepareFirstRun()
    {
        if (Preferences.Has(OwnBundleId)) return;
        Saves.ShowMainMenuPhoneNotification = showMainMenuPhoneNotification;
        Preferences.SetText(OwnBundleId, STARTED);
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        FreePhone();
        bool isInMainMenu = room.RoomType == Room.RoomTypes.MainMenu;
        if (isInMainMenu) SaveTransaction.Run(SaveTasksToDiskAndJson);
        phoneUI.OrNone()?.HideOnSceneNavigationUI();
        if (IsInStreet) CheckIfAnyTaskShouldStart();
    }

    private void RoomManager_OnBeforeReset()
    {
        EndActiveTask();
        Saves.DeletePhoneTasks();
    }
}
