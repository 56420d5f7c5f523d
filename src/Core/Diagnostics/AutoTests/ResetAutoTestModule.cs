namespace Framework.Diagnostics;

/// <summary>
/// A test that resets the world as the main menu's button does: all rooms are laid out anew, and the old world is kept in a folder of its
/// own.
/// </summary>
/// <remarks>The steps: the main menu is loaded, the world is reset there, and the main menu is loaded once more.</remarks>
public class ResetAutoTestModule(AutoTestUI autoTestUI) : AutoTestModule(autoTestUI)
{
    private const float SECONDS_IN_MAIN_MENU = 1; // before the reset

    private readonly ManagerRunner _managerRunner = ManagerRunner.FindManagerRunner()!;
    private readonly RoomManager _roomManager = ManagerRunner.Find<RoomManager>()!;
    private Routine? _resetting;

    /// <summary>Whether the old world is kept in a folder, rather than deleted.</summary>
    public bool KeepsTheWorld { get; set; } = true;

    public override void Start()
    {
        AutoTestUI.Print(">>>>> Starting reset auto testing...");
        _roomManager.OnRoomLoaded += RoomManager_OnMenuLoaded;
        _roomManager.SaveUnloadAndGoToMainMenu();
    }

    public override void Stop()
    {
        if (_managerRunner != null) _managerRunner.StopRoutine(_resetting);
        Reset(); // the main menu may still be loading, and the world would be reset once it is there
    }

    /// <summary>Stops listening to the game. This doesn't touch the world.</summary>
    public override void Reset()
    {
        _roomManager.OnRoomLoaded -= RoomManager_OnMenuLoaded;
        _roomManager.OnRoomLoaded -= RoomManager_OnWorldReset;
    }

    private void RoomManager_OnMenuLoaded(Room room)
    {
        _roomManager.OnRoomLoaded -= RoomManager_OnMenuLoaded;
        _resetting = _managerRunner.StartRoutine(IE_ResetWorld());
    }

    private IEnumerator IE_ResetWorld()
    {
        yield return Wait.Seconds(SECONDS_IN_MAIN_MENU);
        if (!KeepsTheWorld) _managerRunner.GetManager<SaveManager>()!.DeleteSaveFiles();
        _managerRunner.GetManager<MenuManager>()!.menuReset!.ResetAllRooms();
        _roomManager.OnRoomLoaded += RoomManager_OnWorldReset;
    }

    private void RoomManager_OnWorldReset(Room room)
    {
        _roomManager.OnRoomLoaded -= RoomManager_OnWorldReset;
        RaiseEnded();
    }
}
