namespace Framework.Diagnostics;

/// <summary>
/// A test that resets the world as the main menu's button does: all rooms are laid out anew, and the old world is kept in a folder of its
/// own.
/// </summary>
public class ResetAutoTestModule(AutoTestUI autoTestUI) : AutoTestModule(autoTestUI)
{
    private ManagerRunner? _managerRunner;
    private RoomManager? _roomManager;
    private MenuManager? _menuManager;
    private Routine? _resetting;

    /// <summary>
    /// Whether the next reset keeps the old world in a folder, and doesn't delete it. <see cref="Reset"/> sets this to true.
    /// </summary>
    public bool KeepsTheWorld { get; set; } = true;

    public override void Start()
    {
        AutoTestUI.Print(">>>>> Starting reset auto testing...");
        _managerRunner = ManagerRunner.FindManagerRunner()!;
        _managerRunner.FillManager(ref _roomManager);
        _managerRunner.FillManager(ref _menuManager);
        _roomManager!.OnRoomLoaded += RoomManager_OnMenuLoaded;
        _roomManager.SaveUnloadAndGoToMainMenu();
    }

    public override void Stop()
    {
        if (_managerRunner != null) _managerRunner.StopRoutine(_resetting);
        Reset(); // the main menu may still be loading, and the world would be reset once it is there
    }

    public override void Reset()
    {
        _roomManager?.OnRoomLoaded -= RoomManager_OnMenuLoaded;
        _roomManager?.OnRoomLoaded -= RoomManager_OnWorldReset;
        KeepsTheWorld = true;
    }

    private IEnumerator IE_ResetWorld()
    {
        yield return Wait.Seconds(1);
        if (!KeepsTheWorld) _managerRunner!.GetManager<SaveManager>()!.DeleteSaveFiles();
        _menuManager!.menuReset!.ResetAllRooms();
        _roomManager!.OnRoomLoaded += RoomManager_OnWorldReset; // the main menu is loaded once more after the reset
    }

    private void RoomManager_OnMenuLoaded(Room room)
    {
        _roomManager!.OnRoomLoaded -= RoomManager_OnMenuLoaded;
        _resetting = _managerRunner!.StartRoutine(IE_ResetWorld());
    }

    private void RoomManager_OnWorldReset(Room room)
    {
        _roomManager!.OnRoomLoaded -= RoomManager_OnWorldReset;
        RaiseEnded();
    }
}
