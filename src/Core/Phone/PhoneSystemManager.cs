using Framework.UI;

namespace Framework.Core.Managers;

/// <summary>Knows which vehicle or phone game runs, and which errands wait for this app or another.</summary>
[Manager(isUnique: false)]
public partial class PhoneSystemManager : ManagerBase
{
    private const string STARTED = "started";

    public PhoneUI? phoneUI;
    public PhoneSystemManagerData? data;
    public bool showMainMenuPhoneNotification; // what a new player's menu begins with
    public bool showFrameworkLogs = true;

    private MenuManagerBase? _menuManagerBase;
    private RoomManager? _roomManager;
    private SaveManager? _saveManager;
    private DailyGiftManager? _dailyGiftManager;
    private AppManager? _appManager;

    public override int Order => ManagerOrder.PHONE_SYSTEM_MANAGER;

    public event Action<ShareableVehicleTask>? OnVehicleTaskStarted;
    public event Action<ShareableVehicleTask>? OnVehicleTaskBecameActive;

    public event Action? OnVehicleTaskEnded;

    public PhoneUI? PhoneUI => phoneUI;

    // The phone's screens ask for tasks before the managers have started.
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
        MarkFirstRun();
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

    public void EnablePhoneButton() => _menuManagerBase?.EnablePhoneButton();

    public void DisablePhoneButton() => _menuManagerBase?.DisablePhoneButton();

    /// <summary>No vehicle is in the way of another that is called: only in the street would it be.</summary>
    internal void FreePhone()
    {
        EndActiveTask();
        if (IsInStreet || Saves.GetQueuedTaskId() == "") EnablePhoneButton(); // elsewhere, the task picked comes first
    }

    internal void Log(string line)
    {
        if (showFrameworkLogs) Debug.LogFramework(line);
    }

    private void MarkFirstRun()
    {
        if (Preferences.Has(OwnBundleId)) return;
        Saves.ShowMainMenuPhoneNotification = showMainMenuPhoneNotification;
        Preferences.SetText(OwnBundleId, STARTED);
    }

    private void RoomManager_OnRoomLoaded(Room room)
    {
        FreePhone();
        if (room.RoomType == Room.RoomTypes.MainMenu) SaveTransaction.Run(SaveTasksToDiskAndJson);
        phoneUI.OrNone()?.HideOnSceneNavigationUI();
        if (IsInStreet) CheckIfAnyTaskShouldStart();
    }

    private void RoomManager_OnBeforeReset()
    {
        EndActiveTask();
        Saves.DeletePhoneTasks();
    }
}
