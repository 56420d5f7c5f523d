namespace Framework.Diagnostics;

/// <summary>Makes the whole world new as the main menu's button does, which keeps the old one beside it.</summary>
public class ResetAutoTestModule(AutoTestUI autoTestUI) : AutoTestModule(autoTestUI)
{
    private ManagerRunner? _managerRunner;
    private RoomManager? _roomManager;
    private MenuManager? _menuManager;
    private Routine? _resetting;

    /// <summary>Whether the world as it is now is kept. After a <see cref="Reset"/> it is.</summary>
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
        Reset(); // or the main menu that is still to come would have the world reset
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
        _roomManager!.OnRoomLoaded += RoomManager_OnWorldReset;
    }

    private void RoomManager_OnMenuLoaded(Room room)
    {
        _roomManager!.OnRoomLoaded -= RoomManager_OnMenuLoaded;
        _resetting = _managerRunner!.StartRoutine(IE_ResetWorld());
    }

    private void RoomManager_OnWorldReset(Room room)
    {
        _roomManager!.OnRoomLoaded -= RoomManager_OnWorldReset;
        TellEnded();
    }
}
