namespace Framework.Core;

/// <summary>Shows the room that the child is in.</summary>
[Manager(isUnique: false)]
public class RoomManager : ManagerBase
{
    public event Action<Room>? OnRoomBeforeSave, OnRoomLoaded;

    public event Action? OnSimpleUnfocusFocus;

    public override int Order => ManagerOrder.ROOM_MANAGER;

    public Room? CurrentRoom { get; private set; }

    public RuntimeAssetDatabase? AssetDatabase { get; private set; }

    public MainCameraController GameCameraController { get; private set; } = null!;

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        GameCameraController = new MainCameraController(this);
        runner.OnUnfocus += () => { if (CurrentRoom != null) OnRoomBeforeSave?.Invoke(CurrentRoom); };
        runner.OnFocus += () => OnSimpleUnfocusFocus?.Invoke();
    }

    public override void HandleUpdate(ManagerRunner runner)
    {
        base.HandleUpdate(runner);
        GameCameraController.FollowScreenSize();
    }

    public void Show(Room room)
    {
        CurrentRoom = room;
        GameCameraController.MoveCameraToInitialPosition(room, -1);
        OnRoomLoaded?.Invoke(room);
    }

    public void SaveUnloadAndGoToMainMenu() { }
}
